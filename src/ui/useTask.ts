import { useRef, useState } from 'react';
import type { Answer } from '@/server/ask';

/** What a press starts, such as a save: one at a time, further presses are ignored until it has ended. */
export const useTask = () => {
  const [isBusy, setBusy] = useState(false);
  const [failure, setFailure] = useState('');
  // Two presses may come before the first one is drawn.
  const isRunning = useRef(false);

  /** The work ends with the backend's answer, or with nothing when nothing was asked. */
  const run = async (work: () => Promise<Answer<unknown> | undefined>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    setFailure('');
    const answer = await work().finally(() => {
      isRunning.current = false;
      setBusy(false);
    });
    if (answer && !answer.ok) setFailure(answer.message);
  };

  return {
    isBusy,
    /** Why the last one failed, in words for the player; "" otherwise. */
    failure,
    forgetFailure: () => setFailure(''),
    run,
  };
};
