import { useEffect, useRef, useState } from 'react';
import type { Answer } from '@/server/ask';
import { latest } from '@/store/actions/latest';

/**
 * Reads what a screen shows, and again whenever something in `about` changes: then only the answer to the new question
 * counts. `read` hands back nothing where there is nothing to ask for. A failed reload keeps what was read before.
 */
export const useLoad = <Data>(
  read: () => Promise<Answer<Data> | undefined> | undefined,
  about: readonly unknown[] = [],
) => {
  const [data, setData] = useState<Data>();
  const [failure, setFailure] = useState('');
  const [isLoading, setLoading] = useState(true);
  const [turn, setTurn] = useState(0);
  const [newQuestion] = useState(latest);
  const running = useRef<{ again: boolean }>(undefined);

  const run = async () => {
    const isLast = newQuestion();
    const own = { again: false };
    running.current = own;
    setLoading(true);
    setFailure('');
    const answer = await read();
    if (!isLast()) return;
    running.current = undefined;
    setLoading(false);
    if (answer?.ok) setData(answer.data);
    else if (answer) setFailure(answer.message);
    if (own.again) load();
  };
  useEffect(() => {
    run();
  }, [...about, turn]);

  /** What has changed since the running one was asked may be missing in its answer: then another one follows it. */
  const load = () => {
    if (running.current) running.current.again = true;
    else setTurn((last) => last + 1);
  };

  return {
    data,
    /** Why the last one failed, in words for the player; "" otherwise. */
    failure,
    isLoading,
    load,
  };
};
