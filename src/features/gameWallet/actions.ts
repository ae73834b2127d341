/*
 * Loads a game's wallet into the store and sends the host their money. The delicate part is the
 * payout, whose reply can get lost although the money left. So the wallet is read again after each
 * attempt, and what has been sent to the host before and after settles the matter.
 */
import { bookingHost } from '@/domain/games';
import { compareAmounts } from '@/domain/money';
import type { Game, SplitBillData, WalletHistory } from '@/domain/records';
import { chosenMethod, methodOfGame } from '@/domain/refunds';
import { withDrawToast } from '@/domain/toasts';
import { thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { orAsItStands } from '@/server/asItStands';
import { inTime } from '@/server/ask';
import { loadBesideGame, loadGame } from '@/store/actions/games';
import { keepOfGame } from '@/store/actions/ownGame';
import { showToast } from '@/store/actions/toasts';
import type { Asking, Deferred } from '@/store/store';
import { getWalletHistory, processhostPayout } from './requests';
import { sentToHost } from './rules';

/** Loads a game with its split and the player's receipt. */
export const loadWallet =
  (gameId: string): Asking<SplitBillData> =>
  async (dispatch) => {
    const [game, beside] = await Promise.all([
      dispatch(loadGame({ gameId })),
      dispatch(loadBesideGame(gameId)),
    ]);
    // Both loads run side by side, but a failed game load decides the answer even if the split
    // arrived.
    return game.ok ? beside : game;
  };

export const fetchWalletTrancactions =
  (gameId: string): Asking<WalletHistory> =>
  async (dispatch) => {
    const answer = await getWalletHistory(gameId);
    if (answer.ok) dispatch(keepOfGame(gameId, { wallet: answer.data }));
    return answer;
  };

/** Sends the host what lies in the wallet for them. The answer tells whether the wallet was read anew. */
export const withdraw =
  (game: Game): Asking<unknown> =>
  async (dispatch, getState) => {
    // Taken before the first wait, so that the success toast doesn't turn up on a screen the user
    // has moved on to.
    const isStillOpen = thisScreen();
    const gameId = game._id;
    const { split } = getState().gameReducer.games[gameId] ?? {};
    // The amount sent so far is the yardstick for the check below, so it has to be read before the
    // payout is asked for.
    const before = split ? sentToHost(split) : 0;
    const given = await processhostPayout({
      host_id: game.host[0]._id,
      game_id: gameId,
      prefrenace: 'cash',
      fund_id: dispatch(fundOf(game)),
    });
    const read = await inTime(dispatch(loadWallet(gameId)));
    // A failed reply still counts as success if the sent amount grew, say from 0 to 412.
    const answer = await orAsItStands<unknown>(given, async () =>
      read.ok && compareAmounts(sentToHost(read.data), before) > 0 ? read : undefined,
    );
    if (!answer.ok) say(answer.message);
    else if (isStillOpen()) dispatch(showToast(withDrawToast()));
    // The caller gets the result of the reading, not of the payout, because another withdrawal
    // should start from fresh figures.
    return read;
  };

/** Of the UPI id that gets the host's refund. Nobody but whoever booked the slot knows theirs. */
const fundOf =
  (game: Game): Deferred<string> =>
  (_, getState) => {
    const { loginReducer, refundMethodReducer } = getState();
    const methods = refundMethodReducer.refundMethods;
    // For anybody but the booker this is false, and the request then carries 'NA' instead of a
    // fund id.
    const method = bookingHost(game)?._id === loginReducer.user._id && methodOfGame(game, methods);
    return (method && chosenMethod(method, methods)?.rpx_fund_id) || 'NA';
  };
