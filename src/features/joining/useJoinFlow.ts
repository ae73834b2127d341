import { useRef, useState } from 'react';
import { isUnanswered } from '@/domain/positions';
import type { AnyGame } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { openGamePage } from '@/doors/game';
import { go, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { type Answer, type Failure, inTime } from '@/server/ask';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { fetchUserPaidState } from '@/store/actions/refunds';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useCheck } from '@/ui/useCheck';
import { useTask } from '@/ui/useTask';
import {
  changeStanding,
  type JoinOutcome,
  joinFreeGame,
  loadGameDetails,
  type StandingChange,
} from './actions';
import { gameJoined, joinCartOpened } from './events';
import type { JoinStep } from './rules';

/** Shows the player why they can't join; null where nothing keeps them out. */
export type Hindrance = (() => void) | null;

interface JoinFlowOptions {
  /** Where the games stand, for the statistics. */
  from: 'Game Profile' | 'Lumo';
  /** Where back leads from the page of the game that was joined. */
  returns?: Pick<Routes['GameInfo'], 'from' | 'prev_page'>;
  /** For lists, whose copy of the game may be old. */
  check?: (game: AnyGame) => Promise<Answer<Hindrance>>;
}

/** The sheets that a player may meet on the way into a game. */
type JoinSheet = 'position' | 'confirm' | 'full' | 'private' | 'dues';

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
  /** What has to be known before a join; whoever closes the sheet meanwhile doesn't join. */
  const question = useCheck([asked]);
  const deed = useTask();
  /** The sheet of the join that is on its way is still open. Closing it doesn't call the join off. */
  const isAwaited = useRef(false);

  const show = (sheet?: JoinSheet) => setAsked((before) => before && { ...before, sheet });
  const close = () => {
    isAwaited.current = false;
    show();
  };
  const fail = ({ message }: Failure) => {
    show();
    say(message);
  };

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
    return deed.run(async () => {
      const answer = await dispatch(changeStanding(game._id, step));
      if (!answer.ok) say(answer.message);
      // Others may have changed it, too.
      dispatch(loadGameDetails(game._id));
      return answer;
    });
  };

  const findHindrance = async (game: AnyGame): Promise<Answer<Hindrance>> => {
    const paidUp = await dispatch(fetchUserPaidState());
    if (!paidUp.ok) return paidUp;
    if (!paidUp.data) return { ...paidUp, data: () => show('dues') };
    return check ? check(game) : { ...paidUp, data: null };
  };

  const join = async (game: AnyGame, step: 'join' | 'pay') => {
    const hindrance = await question.run(() => findHindrance(game));
    if (!hindrance) return;
    if (!hindrance.ok) return fail(hindrance);
    if (step === 'join' && !hindrance.data) return joinFree(game);
    close();
    if (hindrance.data) return hindrance.data();
    push(isJuspay ? 'GamePayJoinCart' : 'RazorPayJoinGame', { game });
    dispatch(joinCartOpened(game, from));
  };

  const joinFree = (game: AnyGame) =>
    deed.run(async () => {
      const isStillOpen = thisScreen();
      isAwaited.current = true;
      const joined = await dispatch(joinFreeGame(game._id));
      if (!isAwaited.current) {
        if (joined.ok && joined.data === 'joined') dispatch(gameJoined(game));
        // It may have been opened anew meanwhile.
        setAsked((before) => (before?.game._id === game._id ? { ...before, sheet: undefined } : before));
        say(joined.ok ? endings[joined.data](game.name) : joined.message);
        await inTime(dispatch(loadGameDetails(game._id)));
        return undefined;
      }
      if (!joined.ok) fail(joined);
      else if (joined.data === 'full') setAsked({ game, step: 'join_waitlist', sheet: 'full' });
      else if (joined.data !== 'joined') setAsked({ game, step: joined.data, sheet: 'private' });
      else {
        close();
        dispatch(gameJoined(game));
        if (isStillOpen()) openGamePage(game, returns);
        else say(endings.joined(game.name));
      }
      return undefined;
    });

  return {
    asked,
    /** From the press of a button until the backend has answered. */
    isBusy: question.isRunning || deed.isBusy,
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

/** For whoever has gone on before the backend answered. */
const endings: Record<JoinOutcome, (game: string) => string> = {
  joined: (game) => `You have joined ${game}.`,
  full: (game) => `${game} is full.`,
  request: (game) => `${game} has become private.`,
  request_invite: (game) => `${game} has become private.`,
};

export type JoinFlow = ReturnType<typeof useJoinFlow>;
