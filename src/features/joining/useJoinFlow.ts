import { useState } from 'react';
import { isUnanswered } from '@/domain/positions';
import type { AnyGame } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { go, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { fetchUserPaidState } from '@/store/actions/refunds';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useTask } from '@/ui/useTask';
import { changeStanding, joinFreeGame, type StandingChange } from './actions';
import { gameJoined, joinCartOpened } from './events';
import type { JoinStep } from './rules';

interface JoinFlowOptions {
  /** Where the games stand, for the statistics. */
  from: 'Game Profile' | 'Lumo';
  /** Where back leads from the page of the game that was joined. */
  returns?: Pick<Routes['GameInfo'], 'from' | 'prev_page'>;
  /** For lists, whose copy of the game may be old: false ends the joining, and whoever says so shows why. */
  check?: (game: AnyGame) => Promise<boolean>;
}

/** The sheets that a player may meet on the way into a game. */
type JoinSheet = 'position' | 'confirm' | 'full' | 'dues';

interface Asked {
  game: AnyGame;
  step: JoinStep;
  /** None once it was closed: what it said stays until it has slid away. */
  sheet?: JoinSheet;
}

/**
 * The one way into a game: joining, paying, waiting for a spot, asking to be let in. A screen has one flow for all
 * games on it, draws `JoinSheets` once, and calls `press` with what `nextStep` says about a game.
 */
export const useJoinFlow = ({ from, returns = { from: 'pay_to_join' }, check }: JoinFlowOptions) => {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  const interests = useAppSelector(({ loginReducer }) => loginReducer.user.sports_interest);
  const isJuspay = useAppSelector(({ userReducer }) => userReducer.paymentGateway.pay_to_join_juspay_new);
  const [asked, setAsked] = useState<Asked>();
  const { isBusy, run } = useTask();

  const show = (sheet?: JoinSheet) => setAsked((before) => before && { ...before, sheet });
  const close = () => show();

  /** What fails leaves the sheet, and says why. */
  const attempt = (work: () => Promise<Answer<unknown> | undefined>) =>
    run(async () => {
      const answer = await work();
      if (answer?.ok === false) {
        close();
        say(answer.message);
      }
      return answer;
    });

  const press = (game: AnyGame, step: JoinStep) => {
    if (isGuest) return go('MobileNumber');
    if (step === 'withdraw') return change(game, step);
    const isRequest = step === 'request' || step === 'request_invite';
    const isAsked = !isRequest && isUnanswered(interests, game.sport_name);
    setAsked({ game, step, sheet: isAsked ? 'position' : 'confirm' });
  };

  const change = (game: AnyGame, step: StandingChange) => {
    close();
    if (step === 'join_waitlist')
      dispatch(storeMixPanelEvent('Game - Join Waitlist', { 'Game name': game.name, 'Game ID': game._id }));
    return attempt(() => dispatch(changeStanding(game._id, step)));
  };

  const join = (game: AnyGame, step: 'join' | 'pay') =>
    attempt(async () => {
      const isStillOpen = thisScreen();
      const paidUp = await dispatch(fetchUserPaidState());
      if (!paidUp.ok) return paidUp;
      if (!paidUp.data) return void show('dues');
      if (check && !(await check(game))) return void close();
      if (step === 'pay') {
        close();
        if (!isStillOpen()) return;
        push(isJuspay ? 'GamePayJoinCart' : 'RazorPayJoinGame', { game });
        return void dispatch(joinCartOpened(game, from));
      }
      const joined = await dispatch(joinFreeGame(game._id));
      if (!joined.ok) return joined;
      if (joined.data === 'full') return void setAsked({ game, step: 'join_waitlist', sheet: 'full' });
      close();
      dispatch(gameJoined(game));
      if (isStillOpen())
        push('GameInfoScreen', {
          screen: 'GameInfo',
          params: { channel: { _id: game.channel, game }, ...returns },
        });
    });

  return {
    asked,
    /** From the press of a button until the backend has answered. */
    isBusy,
    press,
    /** Tells that the last spot has just gone, and offers to wait. */
    offerWaiting: (game: AnyGame) => setAsked({ game, step: 'join_waitlist', sheet: 'full' }),
    show,
    close,
    confirm: () => {
      if (!asked) return;
      const { game, step } = asked;
      return step === 'join' || step === 'pay' ? join(game, step) : change(game, step);
    },
  };
};

export type JoinFlow = ReturnType<typeof useJoinFlow>;
