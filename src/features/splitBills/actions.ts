import { isOfOlderKind } from '@/domain/games';
import { fetchAppConfigWithUserCoins } from '@/features/booking/actions';
import { fetchViewReceipt, loadBesideGame, loadGame } from '@/features/games/actions';
import { keepOfGame } from '@/store/actions/ownGame';
import type { Asking } from '@/store/store';

/** Keeps for whom the player pays in a game's cart, beside themselves. */
export const payingSplitBillForPeople = (gameId: string, selected_users_to_pay: string[] = []) =>
  keepOfGame(gameId, { selected_users_to_pay });

/** Loads what the cart of a game's shares shows: who owes what, the bill, and the player's coins. */
export const loadSplitBill =
  (gameId: string): Asking<unknown> =>
  async (dispatch) => {
    const game = await dispatch(loadGame({ gameId }));
    if (!game.ok) return game;
    const [bill] = await Promise.all([
      dispatch(isOfOlderKind(game.data) ? fetchViewReceipt(gameId) : loadBesideGame(gameId)),
      dispatch(fetchAppConfigWithUserCoins(game.data.venue._id)),
    ]);
    return bill;
  };
