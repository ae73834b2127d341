import type { PopupName } from '@/domain/popups';
import type { Game, PaymentOrderDetails, PaymentTransactionType } from '@/domain/records';
import { billAnew } from '@/features/booking/actions';
import { slotBooked } from '@/features/booking/afterBooking';
import { reportPurchase } from '@/features/booking/gameEvents';
import { refreshBookingPage } from '@/features/booking/releaseHold';
import { findBookedGame } from '@/features/booking/requests';
import { cartLoading } from '@/features/checkout/actions';
import { isAtCheckout, leaveCheckout, returnToCart } from '@/features/checkout/checkoutScreens';
import { paymentStep, shareStep } from '@/features/checkout/events';
import { type OrderOf, sharesOf, thingOf } from '@/features/checkout/order';
import { reloadShares, showPaidGame } from '@/features/checkout/paidGame';
import { type End, readSession } from '@/features/checkout/sessionState';
import { joinSold, joinStep } from '@/features/joining/joinEvents';
import { deleteBlockedSpot } from '@/features/joining/requests';
import { payingSplitBillForPeople } from '@/features/splitBills/actions';
import { splitBillOf } from '@/features/splitBills/bill';
import { unBlockTheSplitPayment } from '@/features/splitBills/requests';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { keepGame } from '@/store/actions/ownGame';
import type { Deferred } from '@/store/store';
import { bookingStatus, joiningStatus, type OrderStatus, splitStatus } from './requests';

type Deed = Deferred<unknown>;

interface Ware<Order> {
  /** How an order for it ended, as far as the backend knows. */
  status(order: Order, order_id: string): Promise<Answer<OrderStatus>>;
  /** The backend has taken the order, and the money can be collected. */
  ordered(order: Order, order_id: string): Deed;
  /** The backend is asked how it ended. */
  asked?(order: Order): Deed;
  /** Price, coins, coupon or open shares are not what the cart took them for: it reads them anew. */
  refresh?(order: Order, refusal?: string): Deed;
  /** It is the player's. */
  paid(order: Order, order_id: string, game: Game | null): Deed;
  /** Back at the cart, this popup tells what has happened. */
  failed(order: Order, order_id: string, end: End, isLate: boolean): Deferred<PopupName>;
  /** The popup for whose time has run out. */
  timeOut: PopupName;
  /** Lets go of what was kept for a payment alone. Held slots belong to their cart. */
  release?(order: Order): Promise<unknown>;
  /** The player wants it no more. */
  giveUp?(order: Order): Deed;
}

/** What one can pay for. */
const wares: { [Type in PaymentTransactionType]: Ware<OrderOf<Type>> } = {
  booking_a_slot: {
    status: bookingStatus,
    ordered: (order) => paymentStep('Juspay OrderId Created', order),
    asked: (order) => paymentStep('Back From Razorpay ', order),
    refresh: (order, refusal = '') => billAnew(thingOf(order), refusal),
    paid: (order, order_id, given) => async (dispatch) => {
      const game = given ?? (await dispatch(bookedGame(order)));
      if (!game) {
        say('Your slot is booked.');
        // With the cart its slots would be let go.
        return returnToCart(order);
      }
      const { venue, coupon_discount, total_amount, coins1, price, from } = order;
      const cart = { venue, coupon_discount, totals: { total_amount, coins1 } };
      dispatch(reportPurchase(game, cart, { amount: price, order_id }));
      dispatch(slotBooked(game, from, isAtCheckout(thingOf(order))));
    },
    failed: (order, _order_id, end, isLate) => (dispatch) => {
      if (end === 'refunded') {
        dispatch(paymentStep('slot got refunded, Retry', order));
        if (order.from === 'game_info') return 'retry';
        dispatch(leaveBooking(order));
        return 'slotRefunded';
      }
      const isOver = end === 'timeout' || isLate;
      dispatch(paymentStep(isOver ? 'Sorry you ran out of time, Retry' : 'Cancelled, Retry', order));
      return isOver ? 'fullTimeout' : 'retry';
    },
    timeOut: 'fullTimeout',
    giveUp: (order) => leaveBooking(order),
  },

  pay_and_join_game: {
    status: joiningStatus,
    ordered: ({ game }, order_id) => joinStep('Juspay Order ID Created', game, order_id),
    paid: (order, order_id, game) => (dispatch) => {
      dispatch(joinStep('Joined', order.game, order_id));
      dispatch(joinSold({ ...order, total: order.total_share }, order_id));
      showPaidGame(game ?? order.game);
      if (game) dispatch(keepGame(game));
    },
    failed:
      ({ game }, order_id, end) =>
      (dispatch) => {
        const { step, popup } = joinEnds[end] ?? { step: 'Cancelled', popup: 'transactionFailed' };
        dispatch(joinStep(`Juspay ${step}`, game, order_id));
        return popup;
      },
    timeOut: 'otherPaymentFullTimeout',
    release: ({ game, game_data }) => deleteBlockedSpot(game._id, game_data.data.game_payment?._id ?? ''),
  },

  split_bill_payment: {
    status: splitStatus,
    ordered: ({ gameData }, order_id) => shareStep('share - Razorpay Order ID Created', gameData, order_id),
    refresh: ({ gameData }) => reloadShares(gameData),
    paid: (order, order_id, game) => (dispatch) => {
      const { gameData } = order;
      const isLeft = dispatch(hasMoreToPay(order));
      dispatch(shareStep('share - Payment paid', gameData, order_id));
      dispatch(reloadShares(gameData));
      if (isLeft) say(`Your earlier payment for ${gameData.name} went through.`);
      else showPaidGame(game ?? gameData);
      if (game) dispatch(keepGame(game));
    },
    failed:
      ({ gameData }, order_id, end) =>
      (dispatch) => {
        if (end !== 'failed') dispatch(shareStep(`share - Payment ${end}`, gameData, order_id));
        dispatch(shareStep('share - Razorpay Order ID failure', gameData, order_id));
        return end === 'refunded' ? 'SplitPaymentFailed' : 'SplitPaymentRetry';
      },
    timeOut: 'otherPaymentFullTimeout',
    release: (order) =>
      unBlockTheSplitPayment({ users: sharesOf(order), game: order.game_id }, () => {
        const { purchase } = readSession();
        // A new try has them by the same ids.
        return purchase !== undefined && thingOf(purchase.order) === thingOf(order);
      }),
    giveUp: (order) => (dispatch) => {
      dispatch(payingSplitBillForPeople(order.game_id));
      dispatch(reloadShares(order.gameData));
    },
  },
};

export const wareOf = ({ transactionType }: PaymentOrderDetails): Ware<PaymentOrderDetails> =>
  wares[transactionType];

const joinEnds: Partial<Record<End, { step: string; popup: PopupName }>> = {
  timeout: { step: 'timeout', popup: 'payjoinTimeout' },
  refunded: { step: 'refunded', popup: 'spotUnavailable' },
};

/**
 * Whether the game's cart is for other shares, too: an earlier payment may turn out to have gone through, and nobody may
 * take these for paid.
 */
const hasMoreToPay =
  (order: OrderOf<'split_bill_payment'>): Deferred<boolean> =>
  (_, getState) => {
    const own = getState().gameReducer.games[order.game_id];
    const owed = own && splitBillOf(own, 0)?.owed.map(({ _id }) => _id);
    const paid = sharesOf(order);
    return (own?.selected_users_to_pay ?? []).some((id) => owed?.includes(id) && !paid.includes(id));
  };

const bookedGame =
  (order: OrderOf<'booking_a_slot'>): Deferred<Promise<Game | null>> =>
  async (dispatch) => {
    dispatch(cartLoading(true));
    const found = await findBookedGame(thingOf(order));
    dispatch(cartLoading(false));
    return found.ok ? found.data : null;
  };

/** With the cart its slots are let go. The player knows why: should they be lost, the slot screen says no more. */
const leaveBooking =
  (order: OrderOf<'booking_a_slot'>): Deferred =>
  (dispatch) => {
    dispatch(refreshBookingPage(true));
    leaveCheckout(thingOf(order));
  };
