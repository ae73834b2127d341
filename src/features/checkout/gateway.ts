import { addAmounts } from '@/domain/money';
import type { PopupName } from '@/domain/popups';
import type { AnyGame, Game, RazorpayOrderRequest, RazorpayResult, UserRecord } from '@/domain/records';
import { settings } from '@/domain/settings';
import { openCheckout } from '@/platform/gatewayCheckout';
import { wait } from '@/platform/wait';
import { type Answer, isRefused } from '@/server/ask';
import { createRazorpayOrder, refundTheMoney } from './requests';
import { changeSession, type Told } from './sessionState';

/** How a checkout ended for the cart that stays open: with a popup, or with another question. */
export interface CheckoutEnd extends Pick<Told, 'failed' | 'isKnown'> {
  popup?: PopupName;
  again?: () => Promise<CheckoutEnd>;
}

/** The player knows already how it ended, or waits for it no more. */
export const noPopup: CheckoutEnd = {};

/** What is bought through the payment gateway. */
interface GatewayPurchase<Bought> {
  request: RazorpayOrderRequest;
  description: string;
  user: UserRecord;
  /** Before the checkout opens, with the order's id. False ends it there. */
  prepare?: (order_id: string) => Promise<boolean>;
  /** What the player has of it by now; null while there is nothing. */
  find: () => Promise<Answer<Bought | null>>;
  /** Asks for it with a payment that has arrived. */
  claim: (payment: RazorpayResult) => Promise<Answer<Bought | null>>;
}

export type GatewayEnd<Bought> =
  | { end: 'done'; order_id: string; bought: Bought }
  /** The money is on its way back. */
  | { end: 'refunded'; order_id: string }
  /** Nothing was taken. */
  | { end: 'unpaid'; order_id: string }
  /** The order was not made. */
  | { end: 'refused'; message: string; isFinal: boolean }
  | { end: 'stopped' }
  /** Money may have been taken, and nobody could tell what it bought: asking again is all that may follow. */
  | Unclear<Bought>;

interface Unclear<Bought> extends Required<Pick<Told, 'isKnown'>> {
  end: 'unclear';
  again: () => Promise<GatewayEnd<Bought>>;
}

/** The cart waits until somebody can tell, and then ends as `end` says. */
export const askAgain = <Bought>(
  { again, isKnown }: Unclear<Bought>,
  end: (ended: GatewayEnd<Bought>) => Promise<CheckoutEnd>,
): CheckoutEnd => ({ popup: 'unclear', isKnown, again: async () => end(await again()) });

/** Has the gateway's own checkout collect the money for an order, and sees to it that it buys something or goes back. */
export const payByGateway = async <Bought extends Game | AnyGame>(
  purchase: GatewayPurchase<Bought>,
): Promise<GatewayEnd<Bought>> => {
  const { request, description, user, prepare, find } = purchase;
  const order = await createRazorpayOrder(request);
  if (!order.ok) return { end: 'refused', message: order.message, isFinal: isRefused(order) };
  const order_id = order.data.id;
  if (prepare && !(await prepare(order_id))) return { end: 'stopped' };
  const payment = await openCheckout({
    description,
    image: settings.logo,
    currency: 'INR',
    key: settings.paymentGatewayKey,
    amount: request.amount,
    name: 'Zendaro',
    order_id,
    prefill: { email: user.email ?? '', contact: user.phone, name: user.name || user.handle },
    theme: { color: '#0956e6' },
  }).catch(() => undefined);
  return payment ? confirm(purchase, payment) : makeSure(find, order_id);
};

/** A payment that seems to have failed may have gone through. */
const makeSure = async <Bought>(
  find: GatewayPurchase<Bought>['find'],
  order_id: string,
): Promise<GatewayEnd<Bought>> => {
  const found = await find();
  if (found.ok && found.data) return { end: 'done', order_id, bought: found.data };
  if (found.ok || isRefused(found)) return { end: 'unpaid', order_id };
  return unclear(find, () => makeSure(find, order_id));
};

/** What was refused would be so again, until something has been bought. */
const unclear = <Bought>(
  find: GatewayPurchase<Bought>['find'],
  again: Unclear<Bought>['again'],
  wasRefused = false,
): Unclear<Bought> => ({
  end: 'unclear',
  again,
  isKnown: async () => {
    const found = await find();
    return found.ok && (!wasRefused || found.data !== null);
  },
});

const tries = 6;

const confirm = async <Bought>(
  purchase: GatewayPurchase<Bought>,
  payment: RazorpayResult,
): Promise<GatewayEnd<Bought>> => {
  changeSession({ isConfirming: true });
  const end = await claim(purchase, payment);
  changeSession({ isConfirming: false });
  return end;
};

const claim = async <Bought>(
  purchase: GatewayPurchase<Bought>,
  payment: RazorpayResult,
): Promise<GatewayEnd<Bought>> => {
  const { razorpay_order_id: order_id, razorpay_payment_id } = payment;
  let wasRefused = false;
  for (let at = 0; at < tries; at += 1) {
    if (at > 0) await wait(3000);
    wasRefused = false;
    const found = await purchase.find();
    if (!found.ok) continue;
    const bought = found.data ? found : await purchase.claim(payment);
    if (bought.ok && bought.data) return { end: 'done', order_id, bought: bought.data };
    if (!bought.ok && !isRefused(bought)) continue;
    const refund = await refundTheMoney(razorpay_payment_id);
    if (refund.ok) return { end: 'refunded', order_id };
    wasRefused = isRefused(refund);
  }
  return unclear(purchase.find, () => confirm(purchase, payment), wasRefused);
};

/** The gateway alone counts in paise. */
export const inPaise = (amount: number) => Math.round(addAmounts(amount) * 100);
