import { isAmong } from '@/domain/games';
import type { Game, GameInvite } from '@/domain/records';
import { orAsItStands } from '@/server/asItStands';
import { type Answer, inTime } from '@/server/ask';
import { gameRequests, loadGame } from '@/store/actions/games';
import { latestAbout } from '@/store/actions/latest';
import { keepGame, keepOfGame } from '@/store/actions/ownGame';
import type { Asking, AskingLatest, Deferred, RootState, StoreAction } from '@/store/store';
import * as requests from './requests';
import { type JoinStep, nextStep } from './rules';

/** By game: its page may be open twice, and is loaded anew after each change. */
const newStanding = latestAbout();

/** Loads a game together with how the player stands to it. Guests have no standing. */
export const loadGameDetails =
  (gameId: string): Asking<Game> =>
  async (dispatch, getState) => {
    const isGuest = !getState().loginReducer.token;
    const [game, invite] = await Promise.all([
      dispatch(loadGame({ gameId })),
      isGuest ? undefined : dispatch(loadStanding(gameId)),
    ]);
    if (game.ok) dispatch(keepWaiting(gameId, isAmong(game.data.waitlist, getState().loginReducer.user._id)));
    // What can be done about a private game is unknown without it.
    return game.ok && game.data.private_game && invite?.ok === false ? invite : game;
  };

const loadStanding =
  (gameId: string): AskingLatest<GameInvite | null> =>
  async (dispatch) => {
    const isLatest = newStanding(gameId);
    const keeping = async <T>(reading: Promise<Answer<T>>, keep: (data: T) => StoreAction) => {
      const answer = await reading;
      if (answer.ok && isLatest()) dispatch(keep(answer.data));
      return answer;
    };
    // The page can do without the last two until they are there.
    keeping(requests.getInvitesToGame(gameId), (invitesToMe) => keepOfGame(gameId, { invitesToMe }));
    keeping(requests.getJoinPrice(gameId), (joinPrice) => keepOfGame(gameId, { joinPrice }));
    const invite = await keeping(requests.getOwnInvite(gameId), (own) => keepOfGame(gameId, { invite: own }));
    return isLatest() ? invite : undefined;
  };

const changes: Record<
  Exclude<JoinStep, 'join' | 'pay'>,
  (gameId: string) => ReturnType<typeof requests.declineInvite>
> = {
  join_waitlist: requests.requestToJoinWaitlist,
  leave_waitlist: requests.revokeRequestToJoinWaitlist,
  request: requests.requestToJoinGame,
  request_invite: requests.requestToJoinGame,
  withdraw: requests.revokeRequestToJoinGame,
};

export type StandingChange = keyof typeof changes;

/** Waits for a spot, asks to be let in, or takes either back. */
export const changeStanding =
  (gameId: string, change: StandingChange): Asking<null> =>
  async (dispatch, getState) => {
    const answer = await changes[change](gameId);
    if (answer.ok) {
      dispatch(keepChange(gameId, change));
      return answer;
    }
    return orAsItStands(answer, async () => {
      const game = await dispatch(loadGameDetails(gameId));
      const isDone = game.ok && stepInto(game.data, getState()) !== change;
      return isDone ? { ...game, data: null } : undefined;
    });
  };

const stepInto = (game: Game, { loginReducer, gameReducer }: RootState): JoinStep =>
  nextStep(game, loginReducer.user._id, gameReducer.games[game._id]?.invite?.invitee_status);

/** What was accepted shows at once, also if the game can't be loaded anew. */
const keepChange =
  (gameId: string, change: StandingChange): Deferred =>
  (dispatch, getState) => {
    const { loginReducer, gameReducer } = getState();
    const { _id, handle = '', name = '', profile_picture = '' } = loginReducer.user;
    const me = { _id, handle, name, profile_picture };
    if (!change.endsWith('waitlist')) {
      // What was asked for before knows nothing of it.
      newStanding(gameId);
      const request: GameInvite = { _id: '', sender: me, invitee_status: 'requested' };
      dispatch(keepOfGame(gameId, { invite: change === 'withdraw' ? null : request }));
      return;
    }
    const isWaiting = change === 'join_waitlist';
    dispatch(keepWaiting(gameId, isWaiting));
    const game = gameReducer.games[gameId]?.game;
    if (!game) return;
    const others = (game.waitlist ?? []).filter((player) => player._id !== _id);
    dispatch(keepGame({ ...game, waitlist: isWaiting ? [...others, me] : others }));
  };

const keepWaiting = (gameId: string, isWaiting: boolean) =>
  keepOfGame(gameId, { waiting: { isWaiting, since: Date.now() } });

export type JoinOutcome = 'joined' | 'full' | 'request' | 'request_invite';

/** Joins a game that costs nothing to join. One that doesn't take the player is loaded anew, to show why. */
export const joinFreeGame =
  (gameId: string): Asking<JoinOutcome> =>
  async (dispatch, getState) => {
    let answer = await requests.joinGame(gameId);
    if (answer.ok && answer.data === 'unsettled') answer = await requests.joinGame(gameId);
    if (answer.ok && answer.data === 'joined') return { ...answer, data: 'joined' };
    const game = await inTime(dispatch(loadGameDetails(gameId)));
    // Only the answer may have got lost.
    if (game.ok && isAmong(game.data.users, getState().loginReducer.user._id))
      return { ...game, data: 'joined' };
    if (!answer.ok) {
      // It has become private since the player looked at it.
      const next = game.ok && stepInto(game.data, getState());
      return game.ok && (next === 'request' || next === 'request_invite') ? { ...game, data: next } : answer;
    }
    return answer.data === 'full'
      ? { ...answer, data: 'full' }
      : { ok: false, message: 'The game could not be joined. Please try again.', offline: false };
  };

/** Lets a player in, or not. */
export const decideRequest =
  (gameId: string, inviteId: string, decision: requests.GameRequestAnswer): Asking<GameInvite[]> =>
  async (dispatch) => {
    const answer = await requests.answerGameRequest(decision, inviteId);
    if (answer.ok) dispatch(keepOfGame(gameId, { requests: answer.data }));
    // Another host may have been faster, or only the answer got lost.
    const left = answer.ok ? answer : await inTime(dispatch(gameRequests(gameId)));
    const isAnswered = left.ok && left.data.every(({ _id }) => _id !== inviteId);
    // The game's page lies beneath: it shows its players, and whether anybody still asks.
    if (isAnswered) dispatch(loadGame({ gameId }));
    return orAsItStands(answer, async () => (isAnswered ? left : undefined));
  };

/** Takes back invites that a game's hosts and players have sent. */
export const revokeInvites =
  (game: string, ids: string[]): Asking<unknown> =>
  async (_, getState) => {
    const sender = getState().loginReducer.user._id;
    return orAsItStands<unknown>(await requests.revokeGameInvites({ ids, sender, game }), async () => {
      const left = await requests.sentGameInvites(game);
      return left.ok && !left.data.some(({ _id }) => ids.includes(_id)) ? left : undefined;
    });
  };
