import { backToFirst, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { useTask } from '@/ui/useTask';

/** One pick of a place at a time. It closes the picker once it is saved; a failed one says why. */
export const usePick = () => {
  const { isBusy, failure, run } = useTask();

  const pick = (save: () => Promise<Answer<unknown> | undefined>) =>
    run(async () => {
      const isHere = thisScreen();
      const answer = await save();
      const isSaved = answer?.ok !== false;
      if (isSaved && isHere()) backToFirst();
      if (!isSaved && !isHere()) say('Your location could not be changed.');
      return answer;
    });

  return { isBusy, failure, pick };
};
