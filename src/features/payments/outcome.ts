import type { Game } from '@/domain/records';
import { returnToCart } from '@/features/checkout/checkoutScreens';
import { isHoldExpired } from '@/features/checkout/order';
import { type End, type Purchase, showPopup } from '@/features/checkout/sessionState';
import type { Deferred } from '@/store/store';
import { wareOf } from './wares';

/** It is paid: the booked or joined game opens, and no way back leads to the checkout. */
export const paymentDone = ({ order }: Purchase, order_id: string, game: Game | null) =>
  wareOf(order).paid(order, order_id, game);

/** Back at the cart, a popup tells what has happened, and of the money where that may have been taken. */
export const paymentFailed =
  (purchase: Purchase, order_id: string, end: End, mayBeCharged = false): Deferred =>
  (dispatch) => {
    const { order } = purchase;
    returnToCart(order);
    const popup = dispatch(wareOf(order).failed(order, order_id, end, isHoldExpired(purchase, Date.now())));
    const told = mayBeCharged && popup === 'fullTimeout' ? 'timeOut' : popup;
    showPopup(told, { purchase, failed: { order_id, isRefunded: end === 'refunded' } });
  };
