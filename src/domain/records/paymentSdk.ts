import type { JuspayCustomer } from './payment';
import type { UserRecord } from './user';

export type HyperSdkAction =
  | 'getPaymentMethods'
  | 'cardList'
  | 'deleteCard'
  | 'createWallet'
  | 'upiTxn'
  | 'cardTxn'
  | 'nbTxn'
  | 'walletTxn';

/** Travels as JSON text. */
export interface HyperSdkRequest {
  requestId: string;
  service: 'in.juspay.hyperapi';
  payload: { action: HyperSdkAction | 'initiate'; [field: string]: unknown };
}

/** Travels as JSON text. */
export interface HyperSdkEvent {
  event: 'initiate_result' | 'process_result' | 'hide_loader';
  error?: boolean;
  /** "Invalid Card Token" restarts the session. */
  errorMessage?: string;
  payload?: HyperSdkAnswer;
}

export interface HyperSdkAnswer {
  action: HyperSdkAction;
  /** Of a payment. */
  orderId?: string;
  /** "CHARGED" when paid; the failures come in any letter case. */
  status?: string;
  paymentMethods?: JuspayPaymentMethod[];
  availableApps?: UpiApp[];
  cards?: unknown[];
}

export interface UpiApp {
  appName: string;
  packageName: string;
}

export type PaymentMethodType = 'UPI' | 'CARD' | 'WALLET' | 'NB';

export interface JuspayPaymentMethod {
  paymentMethodType: PaymentMethodType;
  /** The name that players see. */
  description: string;
  /** The code that a payment carries. */
  paymentMethod: string;
  juspayBankCode?: string;
  nickName?: string;
}

/** By type, then by `description`. */
export type PaymentMethodGroups = Partial<Record<PaymentMethodType, Record<string, JuspayPaymentMethod>>>;

/** What the payment SDK has told so far. */
export interface PaymentSdkData {
  jusPayUser?: JuspayCustomer;
  paymentMethods?: PaymentMethodGroups;
  availableApps: UpiApp[];
  cards: unknown[];
  user?: UserRecord;
  initTime?: number;
}
