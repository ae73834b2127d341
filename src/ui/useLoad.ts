import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { onReturn } from '@/platform/foreground';
import type { Answer, Failure } from '@/server/ask';

type Values = readonly unknown[];

type Read<Data> = (held?: Data) => Promise<Answer<Data> | undefined> | undefined;

interface Held<Data> {
  about: Values;
  data?: Data;
  failed?: Failure;
  isLoading: boolean;
}

/**
 * Reads what a screen shows. `about` names what it asks for: once that changes, nothing counts of what was read before.
 * After any of the `changes` it asks the same once more, and keeps what it holds if that fails. `read` is given what is
 * held, and hands back nothing where there is nothing to ask for.
 */
export const useLoad = <Data>(read: Read<Data>, about: Values = [], changes: Values = []) => {
  const [held, setHeld] = useState<Held<Data>>({ about, isLoading: true });
  const [turn, setTurn] = useState(0);
  const latest = useRef<{ about: Values; askedAt: number; isOver: boolean; again: boolean }>(undefined);
  /** When was asked what is shown. */
  const shownSince = useRef(0);
  const { data, failed, isLoading }: Held<Data> = isSame(held.about, about)
    ? held
    : { about, isLoading: true };
  const load = () => setTurn((last) => last + 1);

  const run = async () => {
    const question = read(data);
    const own = question && { about, askedAt: Date.now(), isOver: false, again: false };
    // While there is nothing to ask, the answer that is on its way still counts.
    if (own || !latest.current || !isSame(latest.current.about, about)) latest.current = own;
    setHeld({ about, data, failed, isLoading: own !== undefined });
    if (!own) return;
    const answer = await question.finally(() => {
      own.isOver = true;
    });
    const newer = latest.current;
    const isNews = answer?.ok && own.askedAt >= shownSince.current;
    if (isNews) shownSince.current = own.askedAt;
    if (newer !== own) {
      // One that is still open may take as long: until then this is the latest that is known.
      if (isNews && newer && !newer.isOver && isSame(newer.about, about))
        setHeld({ about, data: answer.data, isLoading: true });
      return;
    }
    setHeld((now) => ({
      about,
      data: answer?.ok ? answer.data : isSame(now.about, about) ? now.data : undefined,
      failed: answer?.ok ? undefined : answer,
      isLoading: own.again,
    }));
    if (own.again) load();
  };
  useEffect(() => {
    const { current } = latest;
    const isOpen = current && !current.isOver && isSame(current.about, about);
    // Its answer may lack what has changed since it was asked: another one follows it, or takes its place if it hangs.
    if (isOpen && Date.now() - current.askedAt < patience) current.again = true;
    else run();
  }, [...about, ...changes, turn]);

  return {
    data,
    /** Why the last one failed, in words for the player; "" otherwise. */
    failure: isLoading || !failed ? '' : failed.message,
    /** The backend's number for it. */
    status: failed?.status,
    isLoading,
    /** Nothing has been answered yet. */
    isFirst: data === undefined && !failed,
    load,
  };
};

/** In milliseconds. */
const patience = 10_000;

/** The same for what may have changed whenever the player comes back to its screen, also from another app. */
export const useLoadInView = <Data>(read: Read<Data>, about: Values = [], changes: Values = []) => {
  const isFocused = useIsFocused();
  const loaded = useLoad<Data>((held) => (isFocused ? read(held) : undefined), about, [
    isFocused,
    ...changes,
  ]);
  useEffect(() => {
    if (isFocused) return onReturn(loaded.load);
  }, [isFocused]);
  return loaded;
};

const isSame = (some: Values, others: Values) => some.every((value, at) => Object.is(value, others[at]));
