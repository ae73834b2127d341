import type { BookingSlotRow, HeldSpot } from './booking';
import type { AnyGame } from './game';
import type { ApiReply } from './reply';
import type { SplitPayee } from './split';
import type { GameFormat, SportKey } from './sport';
import type { Venue } from './venue';

export type PaymentTransactionType = 'booking_a_slot' | 'pay_and_join_game' | 'split_bill_payment';

/** What a cart hands to the payment session. Amounts are rupees. */
export type PaymentOrderDetails = BookingOrderDetails | JoinOrderDetails | SplitOrderDetails;

export interface BookingOrderDetails {
  transactionType: 'booking_a_slot';
  /** To collect now, after coins. */
  price: number;
  coins: number;
  /** Seconds that the slots are held. */
  slot_time: number;
  booking_data: BookingSlotRow[];
  venue: Venue;
  /** The start of the hold, by the phone's clock. */
  time1?: string;
  type?: GameFormat;
  sport: SportKey;
  format?: GameFormat;
  limit: number;
  service_fee: number;
  coupon_discount: number;
  coupon_code: string;
  /** After offers, with the fee, before the coupon. */
  total_amount: number;
  fullPayment: boolean;
  /** The full amount after coins. */
  actualSum: number;
  /** The advance after coins. */
  booking_amount: number;
  /** The same two before coins. */
  total_amount_to_show: number;
  booking_amount_to_show: number;
  /** Where to return. */
  from: 'others' | 'game_info';
  discountedPrice: number;
  props_price: number;
  time_selected: string;
  total_final_price: string;
  coinApplied: boolean;
  coins1: number;
  order_id: string;
}

export interface JoinOrderDetails {
  transactionType: 'pay_and_join_game';
  price: number;
  coins: number;
  /** Seconds that the spot is kept. */
  slot_time: number;
  game: AnyGame;
  /** The whole reply to the hold, not only its `data`. */
  game_data: ApiReply<HeldSpot>;
  /** The order id that the hold was made for. */
  createdOrderId: string;
  final_amount: number;
  joining_service_fee: number;
  /** Before coins. */
  total_share: number;
}

export interface SplitOrderDetails {
  transactionType: 'split_bill_payment';
  price: number;
  coins: number;
  /** Seconds that the shares are kept. */
  slot_time: number;
  /** The sum of the shares. */
  totalAmount: number;
  gameData: AnyGame;
  game_id: string;
  booking_id: string;
  sport_name: SportKey;
  /** The guests' ids when any guest is paid for, else those of all payees. */
  users: string[];
  online_users: string[];
  guestUsers: SplitPayee[];
}

type AddressPart =
  'first_name' | 'last_name' | 'line1' | 'line2' | 'city' | 'state' | 'country' | 'postal_code';

type BlankAddresses = Record<`${'billing' | 'shipping'}_address_${AddressPart}`, ''>;

export interface JuspayOrderRequest extends BlankAddresses {
  order_id: string;
  order_creation_type: PaymentTransactionType;
  /** To collect. */
  amount: number;
  /** The token itself. */
  get_client_auth_token: string;
  customer_id: string;
  customer_email: string;
  customer_phone: string;
  currency: 'INR';
  payment_type: 'juspay';
  return_url: string;
  save_details: boolean;
  booking_id: string;
  coins: number;
  /** Before coins, but after them for a player who joins. */
  total_amount: number;
  coupon_code?: string;
  coupon_discount?: number;
  limit?: number;
  type?: GameFormat;
  sport?: SportKey;
  service_fee?: number;
  price?: number;
  game_id?: string;
  amount_sent_to_juspay?: number;
  user_id?: string;
  joining_service_fee?: number;
  online_users?: string[];
  offline_users?: SplitPayee[];
  sport_name?: SportKey;
}

export interface JuspayCustomer {
  id: string;
  juspay: { client_auth_token: string };
}

/** Stands in place of the customer when the player is not known yet. */
export interface UnknownJuspayCustomer {
  customer: false;
}

export interface SavedCard {
  /** Three groups joined by "-"; the third holds the last four digits. */
  card_number: string;
  card_brand: string;
  /** The leading digits. */
  card_isin: string;
  card_token: string;
}

export interface PreferredPaymentMethod {
  type: 'UPI' | 'CARD' | 'NB';
  upi?: {
    /** "COLLECT" for a UPI id, anything else for a UPI app. */
    txn_flow_type: string;
    payer_vpa: string;
    /** The app's package name. */
    payer_app: string;
  };
  card?: { last_four_digits: string };
  /** Equals a bank's `paymentMethod`. */
  netbanking?: { bankName: string };
}

export interface RazorpayOrderRequest {
  /** Whole paise. */
  amount: number;
  currency: 'INR';
  receipt?: string;
  notes: RazorpayOrderNotes;
}

export interface RazorpayOrderNotes {
  type: 'booking_a_slot' | 'pay_to_join_game' | 'split_payment' | 'guest_split_payment';
  user_id: string;
  booking_id?: string;
  game_id?: string;
  coins?: number;
  coupon_code?: string;
  coupon_discount?: number;
  booking_amount?: number;
  service_fee?: number;
  limit?: number;
  format?: GameFormat;
  /** True instants, of the first row only. */
  start_time_utc?: string;
  end_time_utc?: string;
  /** Ids joined by ",". */
  users?: string;
  /** Rupees before coins. */
  amount?: number;
}

export interface RazorpayCheckoutOptions {
  key: string;
  image: string;
  name: string;
  description: string;
  currency: 'INR';
  order_id: string;
  /** Paise. */
  amount: number;
  prefill: { email: string; contact: string; name: string };
  theme?: { color: string };
}

export interface RazorpayResult {
  razorpay_payment_id: string;
  razorpay_order_id: string;
}
