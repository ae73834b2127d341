import { isAmong } from '@/domain/games';
import type { Game, LegacyGameReceipt } from '@/domain/records';
import { closeGamePage, turnAway } from '@/doors/game';
import { gameOfChannel, getGameInfoNew } from '@/store/actions/games';
import { latestAbout } from '@/store/actions/latest';
import { keepOfGame } from '@/store/actions/ownGame';
import type { Asking } from '@/store/store';
import { getLeavePayments, getOlderPayments, getOlderReceipt } from './requests';

/** Of each question only the last one counts. */
const lastQuestion = latestAbout();

/** Loads the receipt of a game of the older kind. */
export const fetchViewReceipt =
  (gameId: string): Asking<LegacyGameReceipt> =>
  async (dispatch) => {
    const isLatest = lastQuestion(`receipt ${gameId}`);
    const answer = await getOlderReceipt(gameId);
    if (answer.ok && isLatest()) dispatch(keepOfGame(gameId, { olderReceipt: answer.data }));
    return answer;
  };

/** Loads the receipt of a game of the older kind with all that was paid. The answer tells whether it is whole. */
export const gameDatawithPayments =
  (gameId: string): Asking<unknown> =>
  async (dispatch) => {
    const isLatest = lastQuestion(`payments ${gameId}`);
    const [receipt, payments, leaving] = await Promise.all([
      dispatch(fetchViewReceipt(gameId)),
      getOlderPayments(gameId),
      getLeavePayments(gameId),
    ]);
    if (isLatest())
      dispatch(
        keepOfGame(gameId, {
          ...(payments.ok && { olderPayments: payments.data }),
          ...(leaving.ok && { leavePayments: leaving.data }),
        }),
      );
    return [receipt, payments].find(({ ok }) => !ok) ?? leaving;
  };

/**
 * Loads an open page anew after a notice in the game's chat. `gone`: whom the notice says to be out; for the signed-in
 * player the page closes.
 */
export const getGame2 =
  (channelId: string, gone?: string): Asking<Game> =>
  async (dispatch, getState) => {
    const gameId = gameOfChannel(getState().gameReducer.games, channelId)?.game?._id;
    const answer = await dispatch(getGameInfoNew(channelId, gameId));
    const { loginReducer, gameReducer } = getState();
    const me = loginReducer.user._id;
    // Some are told nothing more about a game that they are not in.
    const isOut = answer.ok ? !isAmong(answer.data.users, me) : [403, 404].includes(answer.status ?? 0);
    // Whoever is just leaving needs no words about it.
    if (gone === me && isOut)
      (gameReducer.leave_game_loading === gameId ? closeGamePage : turnAway)(channelId);
    return answer;
  };
