import { useEffect, useRef, useState } from 'react';
import type { Game, GameReceipt } from '@/domain/records';
import { type CreditMethodId, methodOfGame } from '@/domain/refunds';
import { changeGameMethod, setRefundMethods } from '@/features/refunds/actions';
import { keepOfGame } from '@/store/actions/ownGame';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLoad } from '@/ui/useLoad';
import { useTask } from '@/ui/useTask';
import { refundChoice, refundTo, type Trial } from './rules';

/** Where the host's refund of a game goes. What they choose holds for the game at once. */
export const useRefundMethod = (game: Game, receipt?: GameReceipt, trial?: Trial) => {
  const dispatch = useAppDispatch();
  const methods = useAppSelector(({ refundMethodReducer }) => refundMethodReducer.refundMethods);
  const tempSelected = useAppSelector(({ gameReducer }) => gameReducer.games[game._id]?.tempSelected);
  const [chosen, setChosen] = useState<CreditMethodId>();
  const loading = useLoad(() => dispatch(setRefundMethods()));
  const changing = useTask();

  const selected = chosen ?? methodOfGame(game, methods);
  const choice =
    methods && receipt && trial
      ? refundChoice({ receipt, split: trial.split, methods, selected, tempSelected })
      : undefined;

  const choose = (method: CreditMethodId) =>
    changing.run(async () => {
      // The other way stays on offer.
      const [other] = choice?.ways ?? [];
      if (other && other !== 'veskcoins') dispatch(keepOfGame(game._id, { tempSelected: other }));
      setChosen(method);
      const answer = await dispatch(changeGameMethod(game._id, method));
      setChosen(undefined);
      return answer;
    });

  const isKnown = choice !== undefined;
  const wasKnown = useRef(false);
  useEffect(() => {
    // Only at first: what they pick themselves stays, also after a try to split that failed.
    if (choice?.isUnsuited && !wasKnown.current) choose('veskcoins');
    wasKnown.current ||= isKnown;
  }, [isKnown]);

  const isOffered = selected !== undefined && choice?.ways.includes(selected);
  return {
    selected,
    choice,
    choose,
    load: loading.load,
    loadFailure: loading.failure,
    failure: changing.failure,
    /** For the split; nothing while it isn't settled. */
    refundTo: isOffered && !changing.isBusy && methods ? refundTo(selected, methods) : undefined,
  };
};
