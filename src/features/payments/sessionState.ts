import type { PaymentOrderDetails, PaymentSdkData } from '@/domain/records';

/** What is being paid for, and how it stands. One for the whole app; whoever signs out leaves it empty. */
interface PaymentSession extends PaymentSdkData {
  order?: PaymentOrderDetails;
  /** When the hold of the order began. */
  startTime?: number;
  /** Of the payment under way. */
  order_id?: string;
  /** Name of the popup on show, "" for none. */
  modal: string;
  /** The order that a popup tells of. */
  failed?: { order_id: string; isRefunded: boolean };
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
  for (const end of endings) end();
  endings.clear();
  changeSession({ ...emptied, ...empty });
};

const emptied: { [Field in keyof PaymentSession]?: undefined } = {
  order: undefined,
  startTime: undefined,
  order_id: undefined,
  failed: undefined,
  jusPayUser: undefined,
  paymentMethods: undefined,
  user: undefined,
  initTime: undefined,
};

export const setModalStatus = (modal: string) => changeSession({ modal });

/** Takes an order over from a cart. Its hold began with the held slots, else it begins now. */
export const setOrderDetails = (order: PaymentOrderDetails) => {
  const heldAt = order.transactionType === 'booking_a_slot' && order.time1;
  changeSession({ order, startTime: heldAt ? Date.parse(heldAt) : Date.now(), failed: undefined });
};
