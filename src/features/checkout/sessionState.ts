import type { PopupName } from '@/domain/popups';
import type { PaymentOrderDetails, PaymentSdkData } from '@/domain/records';
import { closeSheet } from '@/platform/collecting';
import type { PopupAction } from './popups';

/** "failed": nobody knows, or the payment never began. The other ends are the backend's own words. */
export type End = 'done' | 'timeout' | 'refunded' | 'cancelled' | 'failed';

/** What a cart has handed over. Each payment screen pays its own: another checkout may lie above it or below. */
export interface Purchase {
  order: PaymentOrderDetails;
  /** When its hold began. */
  startTime: number;
  /** Has the cart check out anew. */
  payAgain?: () => void;
}

/** A payment keeps to what it is for, whatever the carts hand over meanwhile. */
export interface Payment {
  purchase: Purchase;
  order_id: string;
  /** The player was told that it is being confirmed: until it is, nothing else pays for the same. */
  isAwaited?: boolean;
  /** Once it is known after all. */
  end?: End | 'free';
}

/** Those of which nobody could tell how they ended, by what they are for: they may be paid. */
export const unclear = new Map<string, Payment>();

/** What a popup tells of. */
export interface Told {
  purchase?: Purchase;
  failed?: { order_id: string; isRefunded: boolean };
  /** Asks, without a sign of it, whether the backend can tell by now how a payment has ended. */
  isKnown?: () => Promise<boolean>;
  /** A cart that runs its checkout itself takes the answer, too. */
  answer?: (action: PopupAction) => void;
}

/** One for the whole app; whoever signs out leaves it empty. */
interface PaymentSession extends PaymentSdkData {
  /** What the payment screen in front pays. */
  purchase?: Purchase;
  /** Of the payment under way. */
  order_id?: string;
  /** It was charged, and the backend is asked what it has bought. */
  isConfirming?: boolean;
  /** The popup on show, "" for none. */
  modal: PopupName | '';
  told?: Told;
}

const empty: PaymentSession = { modal: '', availableApps: [], cards: [] };

let session = empty;
const listeners = new Set<() => void>();
const endings = new Set<() => void>();

export const readSession = () => session;

export const changeSession = (change: Partial<PaymentSession>) => {
  session = { ...session, ...change };
  for (const listener of [...listeners]) listener();
};

export const onSession = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Runs when the player signs out. */
export const whenEmptied = (end: () => void) => {
  endings.add(end);
};

export const emptySession = () => {
  // Whoever collects the money, nobody pays for a player who has left.
  closeSheet();
  for (const end of endings) end();
  endings.clear();
  changeSession({ ...emptied, ...empty });
};

const emptied: { [Field in keyof PaymentSession]?: undefined } = {
  purchase: undefined,
  order_id: undefined,
  isConfirming: undefined,
  told: undefined,
  jusPayUser: undefined,
  paymentMethods: undefined,
  user: undefined,
  initTime: undefined,
};

/** Shows a popup over whatever screen is open. */
export const showPopup = (modal: PopupName | '', told?: Told) => changeSession({ modal, told });

export const setModalStatus = (modal: PopupName | '') => showPopup(modal);

/** Takes an order over from a cart. Its hold began with the held slots, else it begins now. */
export const setOrderDetails = (order: PaymentOrderDetails, payAgain?: () => void) => {
  const heldAt = 'time1' in order && order.time1;
  const startTime = heldAt ? Date.parse(heldAt) : Date.now();
  changeSession({ purchase: { order, startTime, payAgain } });
};
