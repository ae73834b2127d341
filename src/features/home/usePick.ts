import { useState } from 'react';
import { backToFirst, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';

/** One pick of a place at a time. It closes the picker once it is saved; a failed one says why. */
export const usePick = () => {
  const [isBusy, setBusy] = useState(false);
  const [failure, setFailure] = useState('');

  const pick = async (save: () => Promise<Answer<unknown> | undefined>) => {
    if (isBusy) return;
    setBusy(true);
    setFailure('');
    const isHere = thisScreen();
    const answer = await save();
    setBusy(false);
    if (answer?.ok !== false) {
      if (isHere()) backToFirst();
    } else if (isHere()) setFailure(answer.message);
    else say('Your location could not be changed.');
  };

  return { isBusy, failure, pick };
};
