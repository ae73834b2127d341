/*
 * Carries the payment for shares of a split bill from the press of the button to its end.
 * `checkOutShares` asks whether somebody else is paying, holds the shares on the backend, and then
 * dispatches either the coin payment or the collector it was given. One collector passes the order
 * to the Payment screen, the other runs the gateway's checkout itself. Coin and gateway payments
 * both claim the shares through `claimShares` and finish in `sharesPaid`. Whoever takes over after
 * the hold also has to let it go when the payment fails, as `payWithCoins` and `payForShares` do.
 */
import { spotHold } from '@/domain/holdCountdown';
import { compareAmounts } from '@/domain/money';
import type { AnyGame, SplitPayee, UserRecord } from '@/domain/records';
import { cartLoading } from '@/features/checkout/actions';
import { shareStep } from '@/features/checkout/events';
import {
  askAgain,
  type CheckoutEnd,
  type GatewayEnd,
  inPaise,
  noPopup,
  payByGateway,
} from '@/features/checkout/gateway';
import { reloadShares, showPaidGame } from '@/features/checkout/paidGame';
import { setOrderDetails } from '@/features/checkout/sessionState';
import { push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { inTime, isRefused } from '@/server/ask';
import type { Deferred } from '@/store/store';
import {
  blockTheSplitPayment,
  checkUserPaymentisBlocked,
  hasPaidShares,
  payGuestUserSplitPayment,
  paySplitPayment,
  unBlockTheSplitPayment,
} from './requests';

/** Shares of a split bill, as their cart shows them and as they are paid. */
export interface ShareCart {
  game: AnyGame;
  user: UserRecord;
  /**
   * Players and guests mixed. `apart` separates them before the backend is asked to mark them as
   * paid.
   */
  payees: SplitPayee[];
  /** Rupees before coins. */
  total: number;
  /** To collect. */
  price: number;
  /**
   * Sent with the claim even where money is collected besides, so the backend can settle both
   * parts together.
   */
  coins: number;
}

/** Collects what coins don't cover. */
export type CollectForShares = (cart: ShareCart, payAgain?: () => void) => Deferred<Promise<CheckoutEnd>>;

const idsOf = (payees: SplitPayee[]) => payees.map(({ _id }) => _id);

/**
 * Checking, holding, releasing and looking up a payment all use this one form, so they speak of
 * the same ids.
 */
const sharesIn = ({ game, payees }: ShareCart) => ({ users: idsOf(payees), game: game._id });

/** Shares of guests are paid under their own names. Each of these marks makes one. */
const apart = (payees: SplitPayee[]) => {
  const isGuest = ({ guest, type, guestId }: SplitPayee) => Boolean(guest || type === 'guest' || guestId);
  return { guests: payees.filter(isGuest), players: payees.filter((payee) => !isGuest(payee)) };
};

/** From the press of "Pay" on. The shares are kept for the player until they are paid or let go. */
export const checkOutShares =
  (
    cart: ShareCart,
    collect: CollectForShares,
    { payAgain }: { payAgain?: () => void } = {},
  ): Deferred<Promise<CheckoutEnd>> =>
  async (dispatch) => {
    // Taken before the first wait: an answer that comes after the player has left must not open a
    // popup or start a payment.
    const isStillOpen = thisScreen();
    const shares = sharesIn(cart);
    const taken = await checkUserPaymentisBlocked(shares);
    if (!isStillOpen()) return noPopup;
    if (!taken.ok) {
      say(taken.message);
      return noPopup;
    }
    // True as soon as one of the shares is being paid by somebody else, so one such share stops
    // the whole cart.
    if (taken.data) return { popup: 'SplitPaymentBlocked' };
    const held = await blockTheSplitPayment(shares);
    // With a total of 330 and 330 of it covered by coins, the price is 0 and no collector is
    // needed. If the screen was left while the hold was on its way, this is skipped and the hold
    // is released below.
    if (held.ok && isStillOpen())
      return dispatch(compareAmounts(cart.price, 0) > 0 ? collect(cart, payAgain) : payWithCoins(cart));
    if (isRefused(held)) {
      // Somebody was faster: they are still paying, or have paid by now.
      const paying = await checkUserPaymentisBlocked(shares);
      if (isStillOpen() && paying.ok && paying.data) return { popup: 'SplitPaymentBlocked' };
    } else {
      // Without an answer they may be kept all the same.
      unBlockTheSplitPayment(shares);
    }
    // A successful hold on a screen that was left also gets here, but has nothing to tell.
    if (!held.ok && isStillOpen()) say(held.message);
    return noPopup;
  };

/** Hands the order over: the player chooses how to pay for it. */
export const orderShares: CollectForShares = (cart, payAgain) => async () => {
  const { game, payees, total, price, coins } = cart;
  const { guests: guestUsers, players } = apart(payees);
  const online_users = idsOf(players);
  // Where guests are among the payees, `users` names them alone and the players go in
  // `online_users`: for asha and guest_1 that is guest_1 in the one and asha in the other. Without
  // guests both lists name the players. The details have to be set before the Payment screen
  // opens.
  setOrderDetails(
    {
      transactionType: 'split_bill_payment',
      price,
      coins,
      totalAmount: total,
      game_id: game._id,
      gameData: game,
      online_users,
      guestUsers,
      sport_name: game.sport_name,
      booking_id: game.booking_id,
      users: guestUsers.length > 0 ? idsOf(guestUsers) : online_users,
      slot_time: spotHold,
    },
    payAgain,
  );
  push('Payment');
  return noPopup;
};

const payWithCoins =
  (cart: ShareCart): Deferred<Promise<CheckoutEnd>> =>
  async (dispatch) => {
    dispatch(cartLoading(true));
    // A function, so that the very same claim can be sent a second time. The amount is 0 because
    // the gateway has taken nothing.
    const pay = () => claimShares(cart, { amount: 0, order_id: '', payment_id: 'vesk_coin' });
    // A refusal is final. Just a claim that got no clear answer is repeated, since the first one
    // may have gone through.
    const first = await pay();
    // It may have been heard. Asked twice, they are paid once.
    const answer = first.ok || isRefused(first) ? first : await inTime(pay());
    dispatch(cartLoading(false));
    if (answer.ok) dispatch(sharesPaid(cart.game));
    else {
      say(answer.message);
      // Without this the unpaid shares would stay held after the failed attempt.
      await unBlockTheSplitPayment(sharesIn(cart));
    }
    return noPopup;
  };

/**
 * Shared by coins and gateway; `amount` is in rupees. One guest among the payees is enough to send
 * the whole claim to the guests' endpoint, with the players listed apart and the payer named.
 */
const claimShares = (cart: ShareCart, payment: { amount: number; order_id: string; payment_id: string }) => {
  const { game, payees, user, coins } = cart;
  const { guests, players } = apart(payees);
  const paid = { ...payment, game: game._id, coins };
  if (guests.length === 0) return paySplitPayment({ ...paid, users: idsOf(payees) });
  return payGuestUserSplitPayment({
    ...paid,
    users: idsOf(guests),
    user_paid_by: user._id,
    online_users: idsOf(players),
  });
};

const sharesPaid =
  (game: AnyGame): Deferred =>
  (dispatch) => {
    dispatch(reloadShares(game));
    showPaidGame(game);
  };

/** Has the gateway's checkout collect the money. */
export const payForShares: CollectForShares = (cart) => async (dispatch) => {
  const { game, payees, user, price, total, coins } = cart;
  const shares = sharesIn(cart);
  // Filled in by `prepare` once the gateway has an order. The reported steps, `find` and the popup
  // for a failed payment read it afterwards.
  let order = '';
  const step = (name: string) => dispatch(shareStep(name, game, order));

  // Passes itself to `askAgain` while the outcome is unclear. Until that is settled the cart keeps
  // loading and the shares stay held, because the money may still arrive.
  const end = async (ended: GatewayEnd<AnyGame>): Promise<CheckoutEnd> => {
    if (ended.end === 'unclear') return askAgain(ended, end);
    dispatch(cartLoading(false));
    if (ended.end === 'done') {
      step('Share - Payment is successful');
      dispatch(sharesPaid(game));
      return noPopup;
    }
    // From here on the shares were not paid, so others may have them, and a retry has to hold them
    // anew.
    await unBlockTheSplitPayment(shares);
    if (ended.end === 'refused') say(ended.message);
    // The remaining ends offer no retry popup; a refusal has already been told by its message.
    if (ended.end !== 'unpaid' && ended.end !== 'refunded') return noPopup;
    const isRefunded = ended.end === 'refunded';
    step(isRefunded ? 'share - Payment Failed' : 'share - Razorpay Order ID Cancelled');
    return {
      popup: isRefunded ? 'SplitPaymentFailed' : 'SplitPaymentRetry',
      failed: { order_id: order, isRefunded },
    };
  };

  dispatch(cartLoading(true));
  // The gateway is asked in paise, so 600 rupees go out as 60000, while the notes and the later
  // claim stay in rupees.
  return end(
    await payByGateway<AnyGame>({
      request: {
        amount: inPaise(price),
        currency: 'INR',
        receipt: '',
        notes: {
          game_id: game._id,
          type: apart(payees).guests.length > 0 ? 'guest_split_payment' : 'split_payment',
          user_id: user._id,
          users: shares.users.join(),
          amount: total,
          coins,
        },
      },
      description: 'Zendaro',
      user,
      // The shares are already held by `checkOutShares`, so this just remembers the order before
      // the other callbacks need it.
      prepare: async (order_id) => {
        order = order_id;
        step('share - Razorpay Order ID Created');
        return true;
      },
      // Keeps three outcomes apart: the game where this order has paid, null where it has not, and
      // the failed answer itself where nobody could tell.
      find: async () => {
        const answer = await hasPaidShares(order, shares);
        return answer.ok ? { ...answer, data: answer.data ? game : null } : answer;
      },
      // Takes the ids that come with the payment. The game replaces the answer's data so that
      // `find` and `claim` yield the same kind of result.
      claim: async ({ razorpay_payment_id: payment_id, razorpay_order_id: order_id }) => {
        const answer = await claimShares(cart, { amount: price, order_id, payment_id });
        return answer.ok ? { ...answer, data: game } : answer;
      },
    }),
  );
};
