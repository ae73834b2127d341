import { afterCoins, usualFeePart } from '@/domain/cart';
import { isAmong, isOver } from '@/domain/games';
import { newRoundOff, roundOff } from '@/domain/money';
import type { AnyGame, BlockSpotRequest, GamePaymentDetails, UserRecord } from '@/domain/records';
import { isFull } from '@/domain/spots';
import { type Sale, shareOf } from './joinEvents';

/** A spot in a game as its cart shows it and as it is paid. */
export interface JoinCart extends Sale {
  user: UserRecord;
  /** For the statistics and the request. What is charged is `joining_service_fee`. */
  service_fee: number;
}

interface Given {
  game: AnyGame;
  user: UserRecord;
  bill: GamePaymentDetails;
  coinApplied: boolean;
  user_coins: number;
  /** As the settings have it; 0 where they don't say. */
  feeRate: number;
}

export const joinCartOf = ({ bill, coinApplied, user_coins, feeRate, ...given }: Given): JoinCart => {
  const total = roundOff(bill.total);
  return {
    ...given,
    total,
    ...afterCoins(total, coinApplied ? user_coins : 0),
    service_fee: newRoundOff(shareOf(given.game) * (feeRate || usualFeePart)),
    joining_service_fee: given.game.feed ? bill.service_fee : 0,
  };
};

/** Whoever is in the game by now isn't turned away. */
export const isOpenTo = (game: AnyGame, userId: string, now: Date): boolean =>
  isAmong(game.users, userId) || !(isFull(game) || isOver(game, now));

export const spotRequest = (
  cart: JoinCart,
  payment: Pick<BlockSpotRequest, 'payment_status' | 'order_id'> & Partial<BlockSpotRequest>,
): BlockSpotRequest => ({
  game: cart.game._id,
  user_id: cart.user._id,
  booking_id: cart.game.booking_id,
  service_fee: cart.service_fee,
  refund_status: false,
  amount: cart.price,
  coins: cart.coins,
  order_amount: cart.total,
  joining_service_fee: cart.joining_service_fee,
  ...payment,
});
