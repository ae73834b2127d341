import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { followedBy } from '@/domain/pages';
import type { Answer } from '@/server/ask';
import { useTask } from './useTask';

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
  const [pages, setPages] = useState<Pages<Entry>>();
  const { failure, run } = useTask();

  /** Adds to these entries until there are as many as the player has come to see, and one page at least. */
  const read = async (before: Entry[], wanted: number) => {
    let entries = before;
    let hasMore = true;
    let isRead = false;
    await run(async () => {
      do {
        const answer = await loadPage?.(entries.length);
        if (!answer?.ok) return answer;
        const all = followedBy(entries, answer.data);
        hasMore = answer.data.length >= pageSize && all.length > entries.length;
        entries = all;
      } while (hasMore && entries.length < wanted);
      isRead = true;
      return undefined;
    });
    // Not before that has ended: the new last row asks for the next page as soon as it is drawn.
    if (isRead) setPages((last) => ({ entries, hasMore, version: (last?.version ?? 0) + 1 }));
  };
  const reload = () => read([], pages?.entries.length ?? 0);
  useEffect(() => {
    if (isFocused) reload();
  }, [isFocused]);

  return { ...pages, failure, reload, load: () => read(pages?.entries ?? [], 0) };
};
