import type {
  HyperSdkAnswer,
  HyperSdkEvent,
  HyperSdkRequest,
  JuspayPaymentMethod,
  UpiApp,
} from '@/domain/records';
import { closeSheet, collect, type PaymentEnd } from './collecting';

type Payload = HyperSdkRequest['payload'];

/**
 * Stands in for the payment orchestrator's SDK until that is built in: it takes the same requests as JSON text, and
 * answers by the same events.
 */
export const hyperSdk = {
  isInitialised: async () => isInitialised,
  /** Comes before each session. */
  createHyperServices: () => {
    hasServices = true;
  },
  initiate: (request: string) => {
    const { payload }: HyperSdkRequest = JSON.parse(request);
    isInitialised = hasServices && Boolean(payload.customerId);
    emit({ event: 'initiate_result', error: !isInitialised });
  },
  process: (request: string) => {
    if (!isInitialised) return;
    const { payload }: HyperSdkRequest = JSON.parse(request);
    const read = reads[payload.action] ?? (payload.getAvailableApps ? { availableApps } : undefined);
    if (read) answer(payload, read);
    else charge(payload);
  },
  onBackPressed: closeSheet,
  terminate: () => {
    closeSheet();
    isInitialised = false;
    hasServices = false;
  },
  /** Hears every event as JSON text. The result ends the listening. */
  listen: (listener: (event: string) => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};

let hasServices = false;
let isInitialised = false;
const listeners = new Set<(event: string) => void>();

const emit = (event: HyperSdkEvent) => {
  for (const listener of [...listeners]) listener(JSON.stringify(event));
};

const answer = ({ action }: Payload, more: Partial<HyperSdkAnswer>, error = false) =>
  emit({
    event: 'process_result',
    error,
    payload: { action: action as HyperSdkAnswer['action'], ...more },
  });

const charge = async (payload: Payload) => {
  const orderId = `${payload.orderId}`;
  emit({ event: 'hide_loader' });
  const { paidWith, method } = methodOf(payload);
  try {
    const { status } = await collect(orderId, paidWith, method);
    answer(payload, { orderId, status: words[status] }, status !== 'charged');
  } catch {
    answer(payload, { orderId, status: 'api_failure' }, true);
  }
};

const words: Record<PaymentEnd, string> = {
  charged: 'CHARGED',
  failed: 'AUTHENTICATION_FAILED',
  cancelled: 'user_aborted',
};

/** What may be offered next time. The card's number and its code stay here. */
const methodOf = (payload: Payload): { paidWith: string; method?: object } => {
  const field = (name: string) => `${payload[name] ?? ''}`;
  if (payload.action === 'upiTxn') {
    const app = availableApps.find(({ packageName }) => packageName === payload.payWithApp);
    const upi = {
      txn_flow_type: app ? 'INTENT' : 'COLLECT',
      payer_vpa: field('custVpa'),
      payer_app: field('payWithApp'),
    };
    return { paidWith: app?.appName ?? field('custVpa'), method: { type: 'UPI', upi } };
  }
  if (payload.action === 'nbTxn') {
    const bankName = field('paymentMethod');
    const bank = paymentMethods.find(({ paymentMethod }) => paymentMethod === bankName);
    return { paidWith: bank?.description ?? bankName, method: { type: 'NB', netbanking: { bankName } } };
  }
  if (payload.action === 'cardTxn') {
    const number = field('cardNumber');
    const card_brand = field('paymentMethod');
    if (!number)
      return { paidWith: card_brand, method: { type: 'CARD', card: { card_token: field('cardToken') } } };
    const card = { card_brand, card_isin: number.slice(0, 6), last_four_digits: number.slice(-4) };
    return {
      paidWith: `${card_brand} ending in ${card.last_four_digits}`,
      method: { type: 'CARD', card: payload.saveToLocker ? card : undefined },
    };
  }
  return { paidWith: field('paymentMethod'), method: { type: 'WALLET' } };
};

const availableApps: UpiApp[] = [
  { appName: 'Google Pay', packageName: 'com.google.android.apps.nbu.paisa.user' },
  { appName: 'PhonePe', packageName: 'com.phonepe.app' },
  { appName: 'Paytm', packageName: 'net.one97.paytm' },
];

const bank = (paymentMethod: string, description: string): JuspayPaymentMethod => ({
  paymentMethodType: 'NB',
  paymentMethod,
  juspayBankCode: paymentMethod,
  description,
  nickName: description,
});

const paymentMethods: JuspayPaymentMethod[] = [
  { paymentMethodType: 'UPI', paymentMethod: 'UPI', description: 'UPI' },
  ...['VISA', 'MASTERCARD', 'RUPAY', 'AMEX'].map(
    (name): JuspayPaymentMethod => ({ paymentMethodType: 'CARD', paymentMethod: name, description: name }),
  ),
  bank('NB_HDFC', 'HDFC Bank'),
  bank('NB_SBI', 'State Bank of India'),
  bank('NB_ICICI', 'ICICI Netbanking'),
  bank('NB_AXIS', 'Axis Bank'),
  bank('NB_KOTAK', 'Kotak Bank'),
  bank('NB_YESB', 'Yes Bank'),
  bank('NB_FED', 'Federal Bank'),
  bank('NB_IOB', 'Indian Overseas Bank'),
  bank('NB_KARUR', 'Karur Vysya'),
  bank('NB_SCB', 'Standard Chartered Bank'),
  bank('NB_CANR', 'Canara Bank'),
  bank('NB_INDB', 'Indian Bank'),
  ...['Amazon Pay', 'PhonePe', 'Paytm'].map((description): JuspayPaymentMethod => {
    const code = description.toUpperCase().replace(' ', '');
    return { paymentMethodType: 'WALLET', paymentMethod: code, juspayBankCode: code, description };
  }),
];

/** What is asked without money. Cards and wallets are nowhere kept here. */
const reads: Partial<Record<Payload['action'], Partial<HyperSdkAnswer>>> = {
  getPaymentMethods: { paymentMethods },
  cardList: { cards: [] },
  deleteCard: {},
  createWallet: {},
};
