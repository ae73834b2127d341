import type { PopupName } from '@/domain/popups';
import type {
  BookingOrderDetails,
  Game,
  JoinOrderDetails,
  PaymentOrderDetails,
  SplitOrderDetails,
} from '@/domain/records';
import { slotBooked } from '@/features/booking/afterBooking';
import { reportPurchase } from '@/features/booking/gameEvents';
import { refreshBookingPage } from '@/features/booking/releaseHold';
import { isAtCheckout, leaveCheckout, returnToCart } from '@/features/checkout/checkoutScreens';
import { paymentStep, shareStep } from '@/features/checkout/events';
import { gameOf, isHoldExpired, thingOf } from '@/features/checkout/order';
import { reloadShares, showPaidGame } from '@/features/checkout/paidGame';
import { type End, type Purchase, showPopup } from '@/features/checkout/sessionState';
import { joinSold, joinStep } from '@/features/joining/joinEvents';
import { say } from '@/platform/shortMessage';
import { keepGame } from '@/store/actions/ownGame';
import type { Deferred } from '@/store/store';

/** It is paid: the booked or joined game opens, and no way back leads to the checkout. */
export const paymentDone =
  ({ order }: Purchase, order_id: string, game: Game | null): Deferred =>
  (dispatch) => {
    if (order.transactionType === 'booking_a_slot') {
      if (!game) return say('Your slot is booked.');
      const { venue, coupon_discount, total_amount, coins1, price, from } = order;
      const cart = { venue, coupon_discount, totals: { total_amount, coins1 } };
      dispatch(reportPurchase(game, cart, { amount: price, order_id }));
      return dispatch(slotBooked(game, from, isAtCheckout(thingOf(order))));
    }
    if (order.transactionType === 'pay_and_join_game') {
      dispatch(joinStep('Joined', order.game, order_id));
      dispatch(joinSold({ ...order, total: order.total_share }, order_id));
    } else {
      dispatch(shareStep('share - Payment paid', order.gameData, order_id));
      dispatch(reloadShares(order.gameData));
    }
    showPaidGame(game ?? gameOf(order));
    if (game) dispatch(keepGame(game));
  };

/** Back at the cart, a popup tells what has happened. */
export const paymentFailed =
  (purchase: Purchase, order_id: string, end: End): Deferred =>
  (dispatch) => {
    const { order } = purchase;
    returnToCart(order);
    const failed = { order_id, isRefunded: end === 'refunded' };
    const popup =
      order.transactionType === 'booking_a_slot'
        ? dispatch(bookingFailed(order, end, isHoldExpired(purchase, Date.now())))
        : dispatch(
            order.transactionType === 'pay_and_join_game'
              ? joinFailed(order, order_id, end)
              : splitFailed(order, order_id, end),
          );
    showPopup(popup, { purchase, failed });
  };

const bookingFailed =
  (order: BookingOrderDetails, end: End, isLate: boolean): Deferred<PopupName> =>
  (dispatch) => {
    if (end === 'refunded') {
      dispatch(paymentStep('slot got refunded, Retry', order));
      if (order.from === 'game_info') return 'retry';
      dispatch(leaveBooking(order));
      return 'slotRefunded';
    }
    const isOver = end === 'timeout' || (end === 'failed' && isLate);
    dispatch(paymentStep(isOver ? 'Sorry you ran out of time, Retry' : 'Cancelled, Retry', order));
    return isOver ? 'fullTimeout' : 'retry';
  };

/** With the cart its slots are let go. The player knows why: should they be lost, the slot screen says no more. */
export const leaveBooking =
  (order: PaymentOrderDetails): Deferred =>
  (dispatch) => {
    dispatch(refreshBookingPage(true));
    leaveCheckout(thingOf(order));
  };

const joinFailed =
  ({ game }: JoinOrderDetails, order_id: string, end: End): Deferred<PopupName> =>
  (dispatch) => {
    const { step, popup } = joinEnds[end] ?? { step: 'Cancelled', popup: 'transactionFailed' };
    dispatch(joinStep(`Juspay ${step}`, game, order_id));
    return popup;
  };

const joinEnds: Partial<Record<End, { step: string; popup: PopupName }>> = {
  timeout: { step: 'timeout', popup: 'payjoinTimeout' },
  refunded: { step: 'refunded', popup: 'spotUnavailable' },
};

const splitFailed =
  ({ gameData }: SplitOrderDetails, order_id: string, end: End): Deferred<PopupName> =>
  (dispatch) => {
    if (end !== 'failed') dispatch(shareStep(`share - Payment ${end}`, gameData, order_id));
    dispatch(shareStep('share - Razorpay Order ID failure', gameData, order_id));
    return end === 'refunded' ? 'SplitPaymentFailed' : 'SplitPaymentRetry';
  };
