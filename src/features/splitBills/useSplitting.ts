import { useEffect } from 'react';
import type { Game } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import { useTask } from '@/ui/useTask';
import { type Split, splitForGood } from './actions';
import { leaveSplit } from './leaveSplit';
import { hasSplitBill } from './rules';

/** Splits a game's bill, once. As soon as that is done, here or elsewhere, its screens close. */
export const useSplitting = (game: Game, readAgain: () => void) => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, run } = useTask();
  const isDone = hasSplitBill(game);
  useEffect(() => {
    if (isDone) leaveSplit(game);
  }, [isDone]);

  const split = (how: Split) =>
    run(async () => {
      const answer = await dispatch(splitForGood(game, how));
      if (answer.ok) leaveSplit(game);
      // Why it failed may be that things have changed; and without an answer it may be done.
      else readAgain();
      return answer;
    });
  return { isSplitting: isBusy, failure, split };
};
