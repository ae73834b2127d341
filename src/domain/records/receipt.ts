import type { WalletReason } from './split';
import type { PlayerSummary } from './user';

/** One viewer's receipt of a game. */
export interface GameReceipt {
  slot_cost: number;
  /** Preferred when not 0. */
  slot_cost_with_offer?: number;
  venue_offer?: number;
  coupon_amount?: number;
  /** Of the booking. */
  service_fee: number;
  booking_service_fee: number;
  /** The player's fee while `joining_service_fee` is 0. */
  booking_service_fee_split: number;
  joining_service_fee: number;
  added_expense: number;
  added_expense_details?: { type: string; amount: number }[];
  no_show_amount?: number;
  no_show_users?: { user_details: PlayerSummary; amount: number }[];
  /** Charged to those who left. */
  cancellatinAmount?: number;
  cancellation_users?: CancellationCharge[];
  /** Above 0 once the host has paid. */
  booking_advance_host?: number;
  /** Coins in that advance. */
  host_coins_avl?: number;
  /** A user's first entry is the booking or joining payment. */
  incoming_payments: IncomingPayment[];
  individual_split: number | 'NA';
  number_of_players_split: number | 'NA';
  /** The last one that is not 0 is a host's withdrawal. */
  refund_details?: ReceiptRefund[];
}

export interface CancellationCharge {
  /** A record, despite its name. */
  for_whom_user_id: PlayerSummary;
  reason: WalletReason;
  game_amount: number;
  cash_amt: number;
  transaction_reference?: string;
}

export interface IncomingPayment {
  user_details: PlayerSummary;
  amount: number;
  service_fee?: number;
  /** Missing where a backend doesn't tell. */
  reason?: WalletReason;
}

export interface ReceiptRefund {
  user_details: Pick<PlayerSummary, '_id' | 'handle' | 'profile_picture'>;
  amount: number;
  reason: WalletReason;
  transaction_reference?: string;
  hostManualRefundCount?: number;
}
