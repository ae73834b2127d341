import { AppState } from 'react-native';
import type { Game, HyperSdkEvent, PaymentOrderDetails, UserRecord } from '@/domain/records';
import { cartLoading, fetchBookingConfigWithUserCoins } from '@/features/booking/actions';
import { isRefused } from '@/features/booking/requests';
import { hyperSdk } from '@/platform/hyperSdk';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import type { Deferred } from '@/store/store';
import { type Attempt, advance, begin, type Happening, verdictOf } from './attempt';
import { hostingStep, shareStep } from './events';
import { joinStep } from './joinEvents';
import { isHoldExpired, orderRequest, thingOf } from './order';
import { paymentDone, paymentFailed, returnToCart } from './outcome';
import { askOrderStatus, deleteBlockedSpot, getOrderId, unBlockTheSplitPayment } from './requests';
import { type Collect, fetchMethods, initialeJuspay } from './sdk';
import { changeSession, readSession, setModalStatus, whenEmptied } from './sessionState';

/** A payment keeps its own order to its end, whatever the carts hand over meanwhile. */
interface Payment {
  order: PaymentOrderDetails;
  order_id: string;
}

interface Running extends Payment {
  attempt: Attempt;
  questions: number;
  /** The backend gave no answer to the last one. */
  isUnheard?: boolean;
}

/** The one under way. */
let current: Running | undefined;

/** The last one of which nobody could tell how it ended: it may be paid. */
let unclear: Payment | undefined;

/** When the SDK last gave the screen to a bank's page. */
let hiddenAt: number | undefined;

/** Starts the payment session of the signed-in player. */
export const initJuspay =
  (user: UserRecord): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    whenEmptied(forgetPayments);
    returns ??= AppState.addEventListener('change', (state) => {
      if (state === 'active') dispatch(lookAgain());
    });
    return dispatch(initialeJuspay(user, (event) => dispatch(hear(event))));
  };

let returns: { remove: () => void } | undefined;

const forgetPayments = () => {
  current = undefined;
  unclear = undefined;
  returns?.remove();
  returns = undefined;
};

const patience = 180_000;

/** Back in the app: a payment that was silent for so long is asked about, and the phone may have ended the SDK. */
export const lookAgain = (): Deferred<Promise<void>> => async (dispatch) => {
  if (hiddenAt && Date.now() - hiddenAt >= patience) dispatch(happen({ what: 'paid', verdict: 'charged' }));
  const { user, jusPayUser } = readSession();
  if (user && jusPayUser && !(await hyperSdk.isInitialised())) dispatch(initJuspay(user));
};

/** True when the hold has run out, which the player is told. */
export const timeOut = (): boolean => {
  const { order, startTime } = readSession();
  const isOver = isHoldExpired(order, startTime, Date.now());
  const isBooking = order?.transactionType === 'booking_a_slot';
  if (isOver) setModalStatus(isBooking ? 'fullTimeout' : 'otherPaymentFullTimeout');
  return isOver;
};

/** Orders what a cart has handed over, and has the SDK collect the money for it in one way. */
export const pay =
  (collect: Collect, save_details = true): Deferred<Promise<void>> =>
  async (dispatch) => {
    if (current) return;
    const order_id = await dispatch(createOrderId(save_details));
    const token = readSession().jusPayUser?.juspay.client_auth_token ?? '';
    if (order_id && !(await collect(token, order_id)))
      dispatch(stop('This payment could not be started. Please try again.'));
  };

const createOrderId =
  (save_details: boolean): Deferred<Promise<string | undefined>> =>
  async (dispatch) => {
    const { order, jusPayUser, user } = readSession();
    if (timeOut() || !order) return void dispatch(stop());
    if (!jusPayUser || !user) return void dispatch(stop('Payments are not ready yet. Please try again.'));
    const mine: Running = { order, order_id: '', attempt: begin(order.transactionType), questions: 0 };
    current = mine;
    dispatch(cartLoading(true));
    const before = await dispatch(clearUp(order));
    if (current !== mine) return;
    if (before === 'unknown') return void dispatch(stop('No connection. Check your internet and try again.'));
    const answer = await getOrderId(orderRequest(order, jusPayUser, user, save_details));
    if (current !== mine) return;
    if (!answer.ok) {
      dispatch(stop(answer.message));
      if (isRefused(answer)) dispatch(billAnew(order));
      return;
    }
    mine.order_id = answer.data.order_id;
    mine.attempt = advance(mine.attempt, { what: 'ordered' }).attempt;
    changeSession({ order_id: mine.order_id });
    dispatch(reportOrder(mine));
    return mine.order_id;
  };

/** Ends a payment that never reached the SDK. */
const stop =
  (message = ''): Deferred =>
  (dispatch) => {
    current = undefined;
    changeSession({ order_id: undefined });
    dispatch(cartLoading(false));
    if (message) say(message);
  };

/** Price, coins or coupon are not what the cart took them for. */
const billAnew =
  (order: PaymentOrderDetails): Deferred =>
  (dispatch) => {
    returnToCart();
    if (order.transactionType === 'booking_a_slot')
      dispatch(fetchBookingConfigWithUserCoins(order.booking_data[0].booking_id ?? ''));
  };

const reportOrder = ({ order, order_id }: Payment) => {
  if (order.transactionType === 'booking_a_slot') return hostingStep('Juspay OrderId Created', order);
  if (order.transactionType === 'pay_and_join_game')
    return joinStep('Juspay Order ID Created', order.game, order_id);
  return shareStep('Razorpay Order ID Created', order, order_id);
};

/**
 * Before something is paid for again or let go: asks once more about a payment for it whose end nobody knew. If it was
 * paid, success follows.
 */
export const clearUp =
  (order: PaymentOrderDetails): Deferred<Promise<'free' | 'paid' | 'unknown'>> =>
  async (dispatch) => {
    const payment = unclear;
    if (!payment || thingOf(payment.order) !== thingOf(order)) return 'free';
    const answer = await askOrderStatus(payment.order, payment.order_id);
    if (unclear !== payment) return 'free';
    if (!answer.ok && !isRefused(answer)) return 'unknown';
    unclear = undefined;
    if (!answer.ok) return 'free';
    const asking: Attempt = { ...begin(order.transactionType), phase: 'asking', verdict: 'failed' };
    const { attempt } = advance(asking, { what: 'answered', message: answer.data.message });
    if (readSession().failed)
      changeSession({ failed: { order_id: payment.order_id, isRefunded: attempt.end === 'refunded' } });
    if (attempt.end !== 'done') return 'free';
    dispatch(succeed(payment, answer.data.game));
    return 'paid';
  };

/** What the SDK tells. Results of earlier orders are no news. */
const hear =
  (event: HyperSdkEvent): Deferred =>
  (dispatch) => {
    if (event.event === 'hide_loader') {
      hiddenAt = Date.now();
      return;
    }
    const isAway = AppState.currentState === 'background';
    const verdict = verdictOf(event, isAway);
    const { orderId = current?.order_id } = event.payload ?? {};
    if (!verdict || orderId !== current?.order_id) return;
    if (!isAway) hiddenAt = undefined;
    const { user } = readSession();
    if (event.errorMessage === 'Invalid Card Token' && user) {
      hyperSdk.terminate();
      dispatch(initJuspay(user));
    }
    dispatch(happen({ what: 'paid', verdict }));
    // What was paid with is offered next time.
    if (verdict === 'charged') wait(5000).then(fetchMethods);
  };

const happen =
  (happening: Happening, game: Game | null = null): Deferred =>
  (dispatch) => {
    if (!current) return;
    const { attempt, askIn } = advance(current.attempt, happening);
    current.attempt = attempt;
    if (attempt.end === 'done') dispatch(succeed(current, game));
    else if (attempt.end) dispatch(fail(current, attempt.end));
    else if (askIn !== undefined) dispatch(askSoon(askIn));
  };

/** One question at a time: a newer one takes the place of the one before. */
const askSoon =
  (milliseconds: number): Deferred<Promise<void>> =>
  async (dispatch) => {
    const payment = current;
    if (!payment) return;
    payment.questions += 1;
    const mine = payment.questions;
    const isAwaited = () => current === payment && payment.questions === mine;
    await wait(milliseconds);
    if (!isAwaited()) return;
    const { order, order_id } = payment;
    if (order.transactionType === 'booking_a_slot') dispatch(hostingStep('Back From Razorpay ', order));
    const answer = await askOrderStatus(order, order_id);
    if (!isAwaited()) return;
    payment.isUnheard = !answer.ok;
    const { message, game } = answer.ok ? answer.data : {};
    dispatch(happen({ what: 'answered', message }, game));
  };

/** What was paid leaves the session: no popup and no button comes back to it. */
const succeed =
  ({ order, order_id }: Payment, game: Game | null): Deferred =>
  (dispatch) => {
    current = undefined;
    unclear = undefined;
    changeSession({ order: undefined, order_id: undefined, failed: undefined, modal: '' });
    dispatch(cartLoading(false));
    dispatch(paymentDone(order, order_id, game));
  };

/** What failed stays until the player has answered its popup. */
const fail =
  (
    { order, order_id, attempt, isUnheard }: Running,
    end: Exclude<Attempt['end'], 'done' | undefined>,
  ): Deferred =>
  (dispatch) => {
    current = undefined;
    unclear = end === 'failed' ? { order, order_id } : undefined;
    changeSession({ order_id: undefined, failed: { order_id, isRefunded: end === 'refunded' } });
    dispatch(cartLoading(false));
    dispatch(paymentFailed(order, order_id, end));
    // Money has left the player, and nobody knows yet what it has bought.
    if (isUnheard && attempt.verdict === 'charged') setModalStatus('unclear');
    else dispatch(unBlock(order));
  };

/** Lets go of the spot or the shares that were kept for a payment, unless it went through after all. */
export const unBlock =
  (order: PaymentOrderDetails): Deferred<Promise<void>> =>
  async (dispatch) => {
    // Held slots belong to their cart.
    if (order.transactionType === 'booking_a_slot') return;
    if ((await dispatch(clearUp(order))) !== 'free') return;
    if (order.transactionType === 'split_bill_payment')
      await unBlockTheSplitPayment(order.users, order.game_id);
    else await deleteBlockedSpot(order.game._id, order.game_data.data.game_payment?._id ?? '');
  };

/** The payment options were closed without a payment under way. */
export const leaveOptions =
  (order?: PaymentOrderDetails): Deferred =>
  (dispatch) => {
    const session = readSession();
    if (order && order === session.order && !session.failed && !current) dispatch(unBlock(order));
  };
