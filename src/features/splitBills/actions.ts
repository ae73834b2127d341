import { hasSplitBill, isOfOlderKind } from '@/domain/games';
import type { Game } from '@/domain/records';
import { fetchViewReceipt } from '@/features/games/actions';
import { orAsItStands } from '@/server/asItStands';
import { type Failure, inTime } from '@/server/ask';
import { loadBesideGame, loadGame } from '@/store/actions/games';
import { keepOfGame } from '@/store/actions/ownGame';
import type { Asking, Deferred } from '@/store/store';
import { type HostPaymentDetails, splitBill, splitOlderBill } from './requests';

/** Keeps for whom the player pays in a game's cart, beside themselves. */
export const payingSplitBillForPeople = (gameId: string, selected_users_to_pay: string[] = []) =>
  keepOfGame(gameId, { selected_users_to_pay });

/** The cart is left. After a sign-out nothing is kept any more. */
export const payingForNobody =
  (gameId: string): Deferred =>
  (dispatch, getState) => {
    if (getState().gameReducer.games[gameId]) dispatch(payingSplitBillForPeople(gameId));
  };

/** Loads the bill of a game, and who owes what of it. */
export const loadSplitBill =
  (gameId: string): Asking<unknown> =>
  async (dispatch) => {
    const game = await dispatch(loadGame({ gameId }));
    if (!game.ok) return game;
    if (!isOfOlderKind(game.data)) return dispatch(loadBesideGame(gameId));
    const receipt = await dispatch(fetchViewReceipt(gameId));
    return receipt.ok && receipt.data.booking.total === undefined ? noBill : receipt;
  };

const noBill: Failure = {
  ok: false,
  message: 'The bill could not be loaded. Please try again.',
  offline: false,
};

export interface Split {
  /** How many share the bill. */
  players: number;
  /** In games of the older kind: what the host has read. */
  amount?: number;
  /** In games of the older kind: who shares no part of it. */
  dropped?: string[];
  refundTo?: HostPaymentDetails;
}

/** Where no refund is due, the host wasn't asked. */
export const noRefund: HostPaymentDetails = { id: '', type: 'Source', isDafault: false };

/** Splits a game's bill for good. It may be done although no answer has said so. */
export const splitForGood =
  (game: Game, { players, amount = 0, dropped = [], refundTo = noRefund }: Split): Asking<unknown> =>
  async (dispatch) => {
    const gameId = game._id;
    const given = await (isOfOlderKind(game)
      ? splitOlderBill(gameId, { split: players, splitup_amount: amount, players: dropped })
      : splitBill({ game_id: gameId, numOfUsers: players, host_payment_details: refundTo, demo: false }));
    const read = await inTime(dispatch(loadGame({ gameId })));
    return orAsItStands<unknown>(given, async () => (read.ok && hasSplitBill(read.data) ? read : undefined));
  };
