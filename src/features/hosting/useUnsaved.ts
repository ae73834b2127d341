import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';
import { useNoWayBack } from '@/ui/useNoWayBack';

/** Asks before what was entered is lost, whichever way the player goes back. */
export const useUnsaved = (isChanged: boolean) => {
  const [isAsking, setAsking] = useState(false);
  const [isDone, setDone] = useState(false);
  useNoWayBack(isChanged && !isDone, () => setAsking(true));
  useEffect(() => {
    if (isDone) back();
  }, [isDone]);

  return {
    isAsking,
    stay: () => setAsking(false),
    /** Closes the screen without a question. */
    leave: () => {
      setAsking(false);
      setDone(true);
    },
  };
};
