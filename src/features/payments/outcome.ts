import type {
  AnyGame,
  BookingOrderDetails,
  Game,
  JoinOrderDetails,
  PaymentOrderDetails,
  SplitOrderDetails,
} from '@/domain/records';
import { paymentScreens, slotBooked } from '@/features/booking/actions';
import { reportPurchase } from '@/features/booking/gameEvents';
import { close, isOpen, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { keepGame } from '@/store/actions/ownGame';
import type { Deferred } from '@/store/store';
import type { End } from './attempt';
import { hostingStep, shareStep } from './events';
import { joinSold, joinStep } from './joinEvents';
import { isHoldExpired } from './order';
import { readSession, setModalStatus } from './sessionState';

/** It is paid: the booked or joined game opens, and no way back leads to the checkout. */
export const paymentDone =
  (order: PaymentOrderDetails, order_id: string, game: Game | null): Deferred =>
  (dispatch) => {
    const isAwaited = isOpen([...paymentScreens, ...joinCarts, 'Confirm']);
    if (order.transactionType === 'booking_a_slot') {
      if (!game) return say('Your slot is booked.');
      const { venue, coupon_discount, total_amount, coins1, price, from } = order;
      const cart = { venue, coupon_discount, totals: { total_amount, coins1 } };
      dispatch(reportPurchase(game, cart, { amount: price, order_id }));
      return dispatch(slotBooked(game, from, isAwaited));
    }
    if (order.transactionType === 'pay_and_join_game') {
      dispatch(joinStep('Joined', order.game, order_id));
      dispatch(joinSold({ ...order, total: order.total_share }, order_id));
    } else dispatch(shareStep('Payment paid', order, order_id));
    const paid = order.transactionType === 'pay_and_join_game' ? order.game : order.gameData;
    showPaidGame(game ?? paid, isAwaited);
    if (game) dispatch(keepGame(game));
  };

const joinCarts = ['GamePayJoinCart', 'RazorPayJoinGame', 'SplitupCart', 'NewSplitupCart'];

/** The player has paid for their place in a game. */
export const showPaidGame = (game: AnyGame, isAwaited = true) => {
  if (isAwaited) push('PaymentSucess', { game, channel: { _id: game.channel } });
  else say(`Your payment for ${game.name} went through.`);
  closeAll([...joinCarts, ...paymentScreens]);
};

const closeAll = (names: string[]) => close((screens) => screens.filter(({ name }) => names.includes(name)));

export const closeJoinCart = () => closeAll(joinCarts);

/** The cart lies below the screens on which one pays. */
export const returnToCart = () => closeAll(paymentScreens);

/** With the cart its slots are let go. */
export const leaveBooking = () => {
  returnToCart();
  close((screens) => screens.filter(({ name }) => name === 'Confirm').slice(-1));
};

/** Back at the cart, a popup tells what has happened. */
export const paymentFailed =
  (order: PaymentOrderDetails, order_id: string, end: End): Deferred =>
  (dispatch) => {
    returnToCart();
    if (order.transactionType === 'booking_a_slot') dispatch(bookingFailed(order, end));
    else if (order.transactionType === 'pay_and_join_game') dispatch(joinFailed(order, order_id, end));
    else dispatch(splitFailed(order, order_id, end));
  };

const bookingFailed =
  (order: BookingOrderDetails, end: End): Deferred =>
  (dispatch) => {
    const { startTime } = readSession();
    if (end === 'refunded') {
      dispatch(hostingStep('slot got refunded, Retry', order));
      if (order.from === 'game_info') return setModalStatus('retry');
      leaveBooking();
      return setModalStatus('slotRefunded');
    }
    const isOver = end === 'timeout' || (end === 'failed' && isHoldExpired(order, startTime, Date.now()));
    dispatch(hostingStep(isOver ? 'Sorry you ran out of time, Retry' : 'Cancelled, Retry', order));
    setModalStatus(isOver ? 'fullTimeout' : 'retry');
  };

const joinFailed =
  ({ game }: JoinOrderDetails, order_id: string, end: End): Deferred =>
  (dispatch) => {
    const steps: Partial<Record<End, string>> = { timeout: 'timeout', refunded: 'refunded' };
    dispatch(joinStep(`Juspay ${steps[end] ?? 'Cancelled'}`, game, order_id));
    setModalStatus(end === 'timeout' ? 'payjoinTimeout' : 'transactionFailed');
  };

const splitFailed =
  (order: SplitOrderDetails, order_id: string, end: End): Deferred =>
  (dispatch) => {
    if (end !== 'failed') dispatch(shareStep(`Payment ${end}`, order, order_id));
    dispatch(shareStep('Razorpay Order ID failure', order, order_id));
    setModalStatus(end === 'refunded' ? 'SplitPaymentFailed' : 'SplitPaymentRetry');
  };
