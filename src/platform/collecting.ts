import { settings } from '@/domain/settings';

/** How a payment ended, as the player has chosen on the sheet. */
export type PaymentEnd = 'charged' | 'failed' | 'cancelled';

/** What the backend learns of a payment past the app. */
interface ToldPayment {
  status: PaymentEnd;
  payment_id: string;
  method?: object;
}

/** How the orchestrator and the gateway reach the backend: over the network, or in this very process. */
export interface PaymentLine {
  read: (orderId: string) => Promise<{ amount: number }>;
  tell: (orderId: string, told: ToldPayment) => Promise<unknown>;
}

/** Stands in for the pages of banks and apps until real money is taken. */
export interface PaymentSheet {
  /** Rupees. */
  amount: number;
  /** What it is paid with, such as a UPI id. */
  paidWith: string;
  /** Rejects when the backend could not be told of a charge: nothing has happened then. */
  choose: (end: PaymentEnd) => Promise<void>;
}

/** Has the player pay an order on the sheet. Nothing is taken before the backend has heard of it. */
export const collect = async (
  orderId: string,
  paidWith: string,
  method?: object,
): Promise<Pick<ToldPayment, 'status' | 'payment_id'>> => {
  const before = givenUp;
  const { amount } = await line.read(orderId);
  // Told twice, it is one payment.
  const payment_id = `pay_${Math.random().toString(36).slice(2)}${Date.now().toString(36)}`;
  return new Promise((resolve) => {
    const mine: PaymentSheet = {
      amount,
      paidWith,
      choose: async (status) => {
        const told = line.tell(orderId, { status, payment_id, method });
        const hide = () => sheet === mine && show(undefined);
        if (status === 'charged') await told;
        hide();
        // Whoever gives up isn't kept waiting: an order that nobody pays ends by itself.
        await told.catch(() => {});
        resolve({ status, payment_id });
      },
    };
    if (givenUp === before) show(mine);
    else mine.choose('cancelled');
  });
};

export const openSheet = () => sheet;

/** Gives the payment up on the player's behalf, also one whose sheet is still to open. */
export const closeSheet = () => {
  givenUp += 1;
  sheet?.choose('cancelled');
};

let givenUp = 0;

/** Whoever draws the sheet. The result ends the listening. */
export const onSheet = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Changes to another kind of line; an open sheet closes. */
export const changePaymentLine = (other: PaymentLine) => {
  line = other;
  show(undefined);
};

const listeners = new Set<() => void>();
let sheet: PaymentSheet | undefined;

const show = (next?: PaymentSheet) => {
  sheet = next;
  for (const listener of [...listeners]) listener();
};

const overNetwork = async (orderId: string, told?: ToldPayment) => {
  const reply = await fetch(`${settings.backendOrigin}/payments/${encodeURIComponent(orderId)}`, {
    ...(told && {
      method: 'POST',
      // Arrives also when the page is closed at once.
      keepalive: true,
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(told),
    }),
  });
  if (!reply.ok) throw new Error(`HTTP status ${reply.status}`);
  return reply.json();
};

let line: PaymentLine = { read: overNetwork, tell: overNetwork };
