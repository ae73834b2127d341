import { useEffect, useRef, useState } from 'react';
import { thisScreen } from '@/platform/navigation';

/** A question about what is picked. Its answer counts as long as nothing else is picked and the screen is in front. */
export const useCheck = (about: unknown[]) => {
  const [isRunning, setRunning] = useState(false);
  const asked = useRef<object>(null);
  useEffect(() => {
    asked.current = null;
    setRunning(false);
  }, about);

  const run = async <Result>(ask: () => Promise<Result>): Promise<Result | undefined> => {
    if (asked.current) return;
    const mine = {};
    asked.current = mine;
    const isStillOpen = thisScreen();
    setRunning(true);
    const answer = await ask();
    if (asked.current !== mine) return;
    asked.current = null;
    setRunning(false);
    return isStillOpen() ? answer : undefined;
  };
  return { isRunning, run };
};
