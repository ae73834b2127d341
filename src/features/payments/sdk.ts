import { uuid } from '@/domain/ids';
import type {
  HyperSdkEvent,
  HyperSdkRequest,
  JuspayPaymentMethod,
  PaymentMethodGroups,
  UserRecord,
} from '@/domain/records';
import { settings } from '@/domain/settings';
import { changeSession, readSession, whenEmptied } from '@/features/checkout/sessionState';
import { hyperSdk } from '@/platform/hyperSdk';
import { wait } from '@/platform/wait';
import type { Deferred } from '@/store/store';
import { createCustomer, getJusPayCustomer } from './requests';

type Payload = HyperSdkRequest['payload'];

const merchantId = settings.orchestratorMerchantId;
const endUrls = [settings.returnUrl];

const requestText = (payload: Payload) => {
  const request: HyperSdkRequest = { requestId: uuid(), service: 'in.juspay.hyperapi', payload };
  return JSON.stringify(request);
};

/** False when the SDK isn't ready, or something is missing: then nothing was sent. */
const request = async (payload: Payload, ...needed: string[]): Promise<boolean> => {
  if (!needed.every(Boolean) || !(await hyperSdk.isInitialised())) return false;
  hyperSdk.process(requestText(payload));
  return true;
};

/** Has the SDK collect the money of an order in one way. */
export type Collect = (clientAuthToken: string, orderId: string) => Promise<boolean>;

interface NewCard {
  /** The brand. */
  paymentMethod: string;
  cardNumber: string;
  cardNickName: string;
  cardExpMonth: string;
  cardExpYear: string;
  cardSecurityCode: string;
  /** Whether it may be offered next time. */
  isSaved: boolean;
}

export const cardPayment =
  ({ isSaved, ...card }: NewCard): Collect =>
  (clientAuthToken, orderId) =>
    request(
      {
        action: 'cardTxn',
        orderId,
        endUrls,
        ...card,
        saveToLocker: isSaved,
        clientAuthToken,
        tokenize: isSaved,
      },
      clientAuthToken,
      card.paymentMethod,
    );

export const savedCardPayment =
  (card: { paymentMethod: string; cardToken: string; cardSecurityCode: string }): Collect =>
  (clientAuthToken, orderId) =>
    request(
      { action: 'cardTxn', orderId, endUrls, ...card, clientAuthToken, showLoader: true, tokenize: true },
      clientAuthToken,
      card.paymentMethod,
    );

export const netBankingPayment =
  (paymentMethod: string): Collect =>
  (clientAuthToken, orderId) =>
    request(
      { action: 'nbTxn', orderId, endUrls, paymentMethod, clientAuthToken },
      clientAuthToken,
      paymentMethod,
    );

export const walletRedirectPayment =
  (paymentMethod: string): Collect =>
  (clientAuthToken, orderId) =>
    request(
      { action: 'walletTxn', orderId, paymentMethod, endUrls, clientAuthToken, showLoader: true },
      clientAuthToken,
    );

/** Asks the owner of a UPI id for the money. */
export const upiCollect =
  (custVpa: string): Collect =>
  (clientAuthToken, orderId) =>
    request(
      {
        action: 'upiTxn',
        orderId,
        custVpa,
        upiSdkPresent: false,
        endUrls,
        displayNote: 'UPI Collect',
        clientAuthToken,
      },
      clientAuthToken,
    );

/** Opens a UPI app on this phone, given by its package. */
export const upiIntent =
  (payWithApp: string): Collect =>
  (clientAuthToken, orderId) =>
    request(
      {
        action: 'upiTxn',
        orderId,
        upiSdkPresent: true,
        payWithApp,
        displayNote: 'UPI Intent',
        clientAuthToken,
        showLoader: true,
      },
      clientAuthToken,
    );

/** Has a saved card forgotten, by its token. */
export const deleteCard = (clientAuthToken: string, cardToken: string) =>
  request({ action: 'deleteCard', cardToken, clientAuthToken, merchantId });

/** Waits for a use. Links a wallet to the player. */
export const walletCreate = (clientAuthToken: string, walletName: string) =>
  request({ action: 'createWallet', walletName, clientAuthToken, showLoader: true }, clientAuthToken);

/**
 * Starts the SDK's session of a player, unless it runs. What it then tells reaches `onResult`, or the payment session.
 * False when it could not be started.
 */
export const initialeJuspay =
  (user: UserRecord, onResult: (event: HyperSdkEvent) => void): Deferred<Promise<boolean>> =>
  async (_, getState) => {
    const { token } = getState().loginReducer;
    if (!token || getState().loginReducer.user._id !== user._id) return true;
    stopListening();
    stopListening = hyperSdk.listen((text) => hear(JSON.parse(text), onResult));
    whenEmptied(stopSdk);
    changeSession({ user });
    if (await hyperSdk.isInitialised()) return true;
    const isStillIn = () => getState().loginReducer.token === token;
    const mine = starting ?? startSdk(user, isStillIn);
    starting = mine;
    const isStarted = await mine;
    if (starting === mine) starting = undefined;
    return isStarted;
  };

/** Home and the ways to pay may both ask for it. */
let starting: Promise<boolean> | undefined;

/** Milliseconds for the SDK to say whether it has started. */
const patience = 10_000;

const startSdk = async (user: UserRecord, isStillIn: () => boolean) => {
  const customer = await findCustomer(user);
  if (!customer || !isStillIn()) return false;
  changeSession({ jusPayUser: customer });
  const answer = new Promise<boolean>((resolve) => {
    tellStarted = resolve;
  });
  hyperSdk.createHyperServices();
  hyperSdk.initiate(
    requestText({
      action: 'initiate',
      merchantId,
      clientId: merchantId,
      environment: settings.backendOrigin === settings.productionBackendOrigin ? 'production' : 'sandbox',
      customerId: customer.id,
    }),
  );
  return Promise.race([answer, wait(patience).then(() => hyperSdk.isInitialised())]);
};

let tellStarted = (_isStarted: boolean) => {};

let stopListening = () => {};

const stopSdk = () => {
  starting = undefined;
  stopListening();
  hyperSdk.terminate();
};

const findCustomer = async (user: UserRecord) => {
  const known = await getJusPayCustomer(user.email ?? '');
  if (known.ok && 'juspay' in known.data) return known.data;
  const isUnknown = known.ok || (known.reply as { customer?: unknown } | undefined)?.customer === false;
  const created = isUnknown ? await createCustomer(user) : known;
  if (created.ok && 'juspay' in created.data) return created.data;
};

const hear = (event: HyperSdkEvent, onResult: (event: HyperSdkEvent) => void) => {
  if (event.event === 'initiate_result') {
    tellStarted(!event.error);
    if (!event.error) fetchMethods();
    return;
  }
  if (event.event !== 'process_result') return onResult(event);
  const { action, paymentMethods, availableApps, cards } = event.payload ?? {};
  if (action === 'getPaymentMethods' && paymentMethods)
    learn({ paymentMethods: groupPaymentMethods(paymentMethods) });
  else if (action === 'upiTxn' && availableApps) learn({ availableApps });
  else if (action === 'cardList' && cards) learn({ cards });
  // No end of a payment, but the player can pay in other ways now.
  else if (action === 'deleteCard' || action === 'createWallet') fetchMethods();
  else onResult(event);
};

/** Each piece is there for the screens as soon as it has arrived. */
const learn = (piece: Parameters<typeof changeSession>[0]) =>
  changeSession({ ...piece, initTime: Date.now() });

export const fetchMethods = () => {
  const clientAuthToken = readSession().jusPayUser?.juspay.client_auth_token ?? '';
  request({ action: 'getPaymentMethods', clientAuthToken, merchantId });
  request({ action: 'cardList', clientAuthToken, merchantId });
  request({ action: 'upiTxn', getAvailableApps: true, showLoader: false });
};

/** By type and by name, in the order in which each was first met. */
const groupPaymentMethods = (methods: JuspayPaymentMethod[]): PaymentMethodGroups => {
  const groups: PaymentMethodGroups = {};
  for (const method of methods) {
    const { paymentMethodType: type, description } = method;
    groups[type] = { ...groups[type], [description]: method };
  }
  return groups;
};
