import { isOfOlderKind } from '@/domain/games';
import type { Game } from '@/domain/records';
import { push } from '@/platform/navigation';
import type { Deferred } from '@/store/store';

/** Opens the cart in which a player pays their share of the split bill. */
export const openSplitCart =
  (game: Pick<Game, '_id' | 'split_status'>): Deferred =>
  (_, getState) => {
    const { split_payment_juspay_new } = getState().userReducer.paymentGateway;
    const cart = isOfOlderKind(game) ? 'SplitupCart' : 'NewSplitupCart';
    push(split_payment_juspay_new ? cart : 'RazorPaySplitCart', { gameId: game._id });
  };
