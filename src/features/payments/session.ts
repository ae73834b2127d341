import { AppState } from 'react-native';
import { isAmong } from '@/domain/games';
import type { Game, HyperSdkEvent, UserRecord } from '@/domain/records';
import { cartLoading } from '@/features/checkout/actions';
import { returnToCart } from '@/features/checkout/checkoutScreens';
import { isHoldExpired, orderRequest, thingOf } from '@/features/checkout/order';
import {
  changeSession,
  type End,
  type Payment,
  type Purchase,
  readSession,
  showPopup,
  unclear,
  whenEmptied,
} from '@/features/checkout/sessionState';
import { hyperSdk } from '@/platform/hyperSdk';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import { isRefused } from '@/server/ask';
import type { Deferred } from '@/store/store';
import { type Attempt, advance, endIn, type Happening, newAttempt, verdictOf } from './attempt';
import { paymentDone, paymentFailed } from './outcome';
import { getOrderId } from './requests';
import { type Collect, fetchMethods, initialeJuspay } from './sdk';
import { wareOf } from './wares';

interface Running extends Payment {
  attempt: Attempt;
  questions: number;
  /** The backend gave no answer to the last one. */
  isUnheard?: boolean;
}

/** The one under way. */
let current: Running | undefined;

/** Paid, failed or given up. */
const ended = new WeakSet<Purchase>();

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
  unclear.clear();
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
export const timeOut = (): Deferred<boolean> => (dispatch) => {
  const { purchase } = readSession();
  if (purchase && !isHoldExpired(purchase, Date.now())) return false;
  dispatch(tellTimeOut(purchase));
  return true;
};

const tellTimeOut =
  (purchase?: Purchase): Deferred<Promise<void>> =>
  async (dispatch) => {
    if (purchase && (await dispatch(tellOtherEnd(thingOf(purchase.order), true, purchase)))) return;
    showPopup(purchase ? wareOf(purchase.order).timeOut : 'otherPaymentFullTimeout', { purchase });
  };

/**
 * Something is to be paid for, or its time has run out. A payment for it whose end nobody knew may have bought it all the
 * same, or still do so: then the player hears of that. Money that comes back is told of in place of the time alone.
 */
export const tellOtherEnd =
  (thing: string, isOver: boolean, purchase = unclear.get(thing)?.purchase): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    const payment = unclear.get(thing);
    if (!purchase || !payment) return false;
    const { order_id, isAwaited } = payment;
    dispatch(cartLoading(true));
    const end = await dispatch(clearUp(purchase));
    dispatch(cartLoading(false));
    if (end === 'unknown') tellUnknown(purchase, payment);
    const isBack = isOver && (end === 'refunded' || (end === 'timeout' && isAwaited));
    if (isBack) dispatch(paymentFailed(purchase, order_id, end, isAwaited));
    return Boolean(isBack) || end === 'done' || end === 'unknown';
  };

const tellUnknown = (purchase: Purchase, { order_id, isAwaited }: Payment) =>
  isAwaited ? showConfirming(purchase, order_id) : say('No connection. Check your internet and try again.');

/** Money may have left the player, and nobody knows yet what it has bought. */
export const showConfirming = (purchase: Purchase, order_id: string) =>
  showPopup('confirming', {
    purchase,
    failed: { order_id, isRefunded: false },
    isKnown: async () => {
      const answer = await wareOf(purchase.order).status(purchase.order, order_id);
      if (!answer.ok) return isRefused(answer);
      return endIn(purchase.order.transactionType, answer.data.message) !== 'failed';
    },
  });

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
    const { purchase, jusPayUser, user } = readSession();
    if (dispatch(timeOut()) || !purchase) return;
    if (!jusPayUser || !user) return void dispatch(stop('Payments are not ready yet. Please try again.'));
    const { order } = purchase;
    const mine: Running = {
      purchase,
      order_id: '',
      attempt: newAttempt(order.transactionType),
      questions: 0,
    };
    current = mine;
    dispatch(cartLoading(true));
    const before = unclear.get(thingOf(order));
    const end = await dispatch(clearUp(purchase));
    if (current !== mine) return;
    if (before && end === 'unknown') {
      dispatch(stop());
      return void tellUnknown(purchase, before);
    }
    const answer = await getOrderId(orderRequest(order, jusPayUser, user, save_details));
    if (current !== mine) return;
    if (!answer.ok) {
      dispatch(stop(answer.message));
      if (isRefused(answer)) dispatch(returnWithRefusal(purchase, answer.message));
      return;
    }
    mine.order_id = answer.data.order_id;
    mine.attempt = advance(mine.attempt, { what: 'ordered' }).attempt;
    changeSession({ order_id: mine.order_id });
    dispatch(wareOf(order).ordered(order, mine.order_id));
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

const returnWithRefusal =
  ({ order }: Purchase, refusal: string): Deferred =>
  (dispatch) => {
    returnToCart(order);
    const refresh = wareOf(order).refresh?.(order, refusal);
    if (refresh) dispatch(refresh);
  };

/**
 * Before something is paid for again or let go: asks once more about a payment for it whose end nobody knew. If it was
 * paid, success follows.
 */
export const clearUp =
  (purchase: Purchase): Deferred<Promise<End | 'free' | 'unknown'>> =>
  async (dispatch, getState) => {
    const thing = thingOf(purchase.order);
    const payment = unclear.get(thing);
    if (!payment) return 'free';
    const { order_id, purchase: before } = payment;
    const answer = await wareOf(before.order).status(before.order, order_id);
    // Somebody else has asked, too, and was answered first, or the player has signed out.
    if (unclear.get(thing) !== payment) return payment.end ?? 'done';
    if (!answer.ok && !isRefused(answer)) return 'unknown';
    const { message, game = null } = answer.ok ? answer.data : {};
    const told = answer.ok ? endIn(before.order.transactionType, message) : 'free';
    const isGivenUp = told === 'done' && hasLeft(before, game, getState().loginReducer.user._id);
    const end = isGivenUp ? 'free' : told;
    // An order may begin when its cart's time ends, and then runs as long again: nobody waits for much longer.
    const latestEnd = before.order.slot_time * 1000 + 60_000;
    if (end === 'failed' && payment.isAwaited && !isHoldExpired(before, Date.now() - latestEnd))
      return 'unknown';
    unclear.delete(thing);
    payment.end = end;
    if (end === 'done') dispatch(succeed({ purchase, order_id }, game));
    // The popup on show still tells that it failed.
    else if (end === 'refunded' && readSession().told?.failed?.order_id === order_id)
      dispatch(paymentFailed(before, order_id, end));
    return end;
  };

/** Whoever has paid to join, and left the game since, pays anew to come back. */
const hasLeft = ({ order }: Purchase, game: Game | null, userId: string): boolean =>
  order.transactionType === 'pay_and_join_game' &&
  game !== null &&
  game.users.length > 0 &&
  !isAmong(game.users, userId);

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
    if (attempt.phase === 'asking') changeSession({ isConfirming: attempt.verdict === 'charged' });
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
    const { order_id } = payment;
    const { order } = payment.purchase;
    const ware = wareOf(order);
    if (ware.asked) dispatch(ware.asked(order));
    const answer = await ware.status(order, order_id);
    if (!isAwaited()) return;
    payment.isUnheard = !answer.ok;
    const { message, game } = answer.ok ? answer.data : {};
    dispatch(happen({ what: 'answered', message }, game));
  };

/** What has ended leaves the session; payments for other things go on. */
const finish =
  (purchase: Purchase): Deferred =>
  (dispatch) => {
    ended.add(purchase);
    if (readSession().purchase === purchase) changeSession({ purchase: undefined });
    if (current && thingOf(current.purchase.order) !== thingOf(purchase.order)) return;
    current = undefined;
    hiddenAt = undefined;
    changeSession({ order_id: undefined, isConfirming: false });
    dispatch(cartLoading(false));
  };

/** No popup and no button comes back to what was paid. */
const succeed =
  ({ purchase, order_id }: Payment, game: Game | null): Deferred =>
  (dispatch) => {
    unclear.delete(thingOf(purchase.order));
    showPopup('');
    dispatch(finish(purchase));
    dispatch(paymentDone(purchase, order_id, game));
  };

const fail =
  (
    { purchase, order_id, attempt, isUnheard }: Running,
    end: Exclude<Attempt['end'], 'done' | undefined>,
  ): Deferred =>
  (dispatch) => {
    // What is paid on a sheet that is still open would only come back.
    hyperSdk.onBackPressed();
    const isAwaited = isUnheard && attempt.verdict !== 'failed';
    if (end === 'failed') {
      // One that the SDK itself wasn't sure of has more likely failed.
      const isCharged = isAwaited && attempt.verdict === 'charged';
      unclear.set(thingOf(purchase.order), { purchase, order_id, isAwaited: isCharged });
    }
    dispatch(finish(purchase));
    if (isAwaited) {
      returnToCart(purchase.order);
      showConfirming(purchase, order_id);
      return;
    }
    dispatch(paymentFailed(purchase, order_id, end, attempt.verdict !== 'failed'));
    dispatch(unBlock(purchase));
  };

/** Lets go of the spot or the shares that were kept for a payment, unless it went through after all. */
export const unBlock =
  (purchase: Purchase): Deferred<Promise<void>> =>
  async (dispatch) => {
    const { order } = purchase;
    const ware = wareOf(order);
    if (ware.release && !['done', 'unknown'].includes(await dispatch(clearUp(purchase))))
      await ware.release(order);
  };

/** The payment options were closed, by the player or together with other screens, without a payment under way. */
export const leaveOptions =
  (purchase: Purchase): Deferred =>
  (dispatch, getState) => {
    if (ended.has(purchase) || current?.purchase === purchase || !getState().loginReducer.token) return;
    ended.add(purchase);
    if (readSession().purchase === purchase) changeSession({ purchase: undefined });
    dispatch(unBlock(purchase));
  };
