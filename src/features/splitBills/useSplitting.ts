import { useEffect } from 'react';
import { hasSplitBill, isOfOlderKind } from '@/domain/games';
import type { Game } from '@/domain/records';
import { splitBillToast } from '@/domain/toasts';
import { showToast } from '@/store/actions/toasts';
import { useAppDispatch } from '@/store/hooks';
import { useTask } from '@/ui/useTask';
import { type Split, splitForGood } from './actions';
import { leaveSplit } from './leaveSplit';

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
      if (answer.ok) {
        if (isOfOlderKind(game)) dispatch(showToast(splitBillToast()));
        leaveSplit(game);
      } else {
        // Things may have changed; and without an answer it may be done.
        readAgain();
      }
      return answer;
    });
  return { isSplitting: isBusy, failure, split };
};
