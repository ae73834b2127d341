import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { followedBy } from '@/domain/pages';
import { onReturn } from '@/platform/foreground';
import type { Answer } from '@/server/ask';
import { useLoad } from './useLoad';

/** Asks for what follows the `skip` entries that are held. */
export type LoadPage<Entry> = (skip: number) => Promise<Answer<Entry[]>>;

interface Pages<Entry> {
  entries: Entry[];
  hasMore: boolean;
  /** Another one after each answer. */
  version: number;
}

/**
 * A list that grows page by page. Without a page's size the first reply holds it all. Whoever comes back to it finds it
 * as it is by then.
 */
export const usePages = <Entry extends { _id: string }>(
  loadPage?: LoadPage<Entry>,
  pageSize = Number.POSITIVE_INFINITY,
) => {
  const isFocused = useIsFocused();
  /** What was asked for, until it has come: everything anew, each time by another object, or one more page. */
  const wishes = useRef<{ anew?: object; next: boolean }>({ next: false });

  const { data, failure, isLoading, load } = useLoad<Pages<Entry>>(
    (held = { entries: [], hasMore: true, version: 0 }) => {
      const { anew, next } = wishes.current;
      if (!loadPage || !(anew || next)) return;
      const wanted = held.entries.length + (next ? 1 : 0);
      return readOn(loadPage, pageSize, anew ? { ...held, entries: [] } : held, wanted)
        .then((answer) => {
          // Whoever has asked for it again meanwhile wants a later answer.
          if (answer.ok && wishes.current.anew === anew) wishes.current.anew = undefined;
          return answer;
        })
        .finally(() => {
          if (next) wishes.current.next = false;
        });
    },
  );
  const reload = () => {
    wishes.current.anew = {};
    load();
  };
  useEffect(() => {
    if (!isFocused) return;
    reload();
    return onReturn(reload);
  }, [isFocused]);

  return {
    ...data,
    failure,
    isLoading,
    reload,
    /** Asks for the next page, unless that is on its way. */
    load: () => {
      if (wishes.current.next) return;
      wishes.current.next = true;
      load();
    },
  };
};

/** Of all lists: two answers to the same list never share a number. */
let answers = 0;

/** Adds pages to what is held until there are as many entries as the player has come to see, and one page at least. */
const readOn = async <Entry extends { _id: string }>(
  loadPage: LoadPage<Entry>,
  pageSize: number,
  held: Pages<Entry>,
  wanted: number,
): Promise<Answer<Pages<Entry>>> => {
  const answer = await loadPage(held.entries.length);
  if (!answer.ok) return answer;
  const entries = followedBy(held.entries, answer.data);
  const hasMore = answer.data.length >= pageSize && entries.length > held.entries.length;
  answers += 1;
  const pages = { entries, hasMore, version: answers };
  return hasMore && entries.length < wanted
    ? readOn(loadPage, pageSize, pages, wanted)
    : { ...answer, data: pages };
};
