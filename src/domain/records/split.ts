import type { PlayerSummary } from './user';

type PersonShown = Pick<PlayerSummary, 'handle' | 'name' | 'profile_picture'>;

/** The figures of a game's split and wallet. */
export interface SplitBillData {
  /** 0: not split. */
  final_number_of_players_splitting: number;
  final_share_per_head: number;
  /** Before deductions. */
  orignal_venue_bill: number;
  /** After deductions, without added expenses. */
  venue_bill: number;
  no_shows: BillDeduction[];
  cancel_players: BillDeduction[];
  /** A player without an entry owes nothing. */
  pending_amount_due_from_players: PendingPlayerDue[];
  /** The guests'. */
  pending_amount_due_from_players_offline: PendingPlayerDue[];
  /** The host's refund, as fixed at the split. */
  to_refund_host_at_bill_split: number;
  /** Still to come; may be negative. */
  to_refund_host: number;
  host_amt_available: number;
  /** Collected by the host outside the app. */
  held_by_host_offline?: number;
  /** 0: the venue is paid. */
  balance_to_pay_venue: number;
  /** Below 1 counts as 0. */
  total_balance_to_collect_from_players: number;
  /** Refunded to players in all. */
  refundAmt: number;
  booking_advance: number;
  /** "venue", "auto_complete" or other. */
  game_completed_by?: string;
  wallet_history: WalletTransaction[];
}

/** A payment taken off the bill. */
export interface BillDeduction extends PersonShown {
  amount: number;
}

export interface PendingPlayerDue {
  /** A user's or a guest's id. */
  _id: string;
  /** The guest's id again. */
  user_id?: string;
  guestId?: string;
  status: 'pending' | 'marked_by_host_as_paid' | 'paid';
  amount: number | string;
  userDetails?: Pick<PlayerSummary, 'handle' | 'name'>;
  handle?: string;
  name: string;
  profile_picture?: string;
  joining_service_fee?: number;
}

export interface PreSplitExtras {
  /** The host's advance. */
  bookingAdvance: number;
  /** The host's expenses. */
  addedExpense: number;
}

/** By user's or guest's id: another payer holds the share. */
export type SharePaymentStatus = Record<string, boolean>;

/** A share in an open split cart. */
export interface SplitPayee {
  _id: string;
  /** The joining fee included. */
  amount: number;
  handle?: string;
  name: string;
  profile_picture?: string;
  joining_service_fee?: number;
  guest?: true;
  type?: 'guest';
  guestId?: string;
  /** Its mark in the picking list. */
  select?: boolean;
}

export interface AddedExpenseSummary {
  added_expense: number;
  added_expense_details: AddedExpense[];
  /** A player has joined: the sum may only fall. */
  added_expense_locked: boolean;
  /** The ceiling of a locked sum. */
  added_expense_locked_at: number;
  /** The game's. */
  revision?: number;
}

export interface AddedExpense {
  sno: number;
  /** Its name. */
  type: string;
  amount: number;
}

/** One movement of a game's wallet. */
export interface WalletTransaction {
  /** Above 0 into the wallet, below 0 out of it. */
  amount: number;
  gwt_id: {
    reason: WalletReason;
    /** "wallet_to_host", "wallet_to_venue", "offline_collection_venue" or other. */
    transaction_type: string;
    /** "Faux": a book entry, hidden and left out of sums. */
    transaction_reference?: string;
    userDetails: PersonShown;
    modified_at: string;
    /** The payer's id. */
    by_whom: string;
    /** The whole payment. */
    total_amount: number;
  };
}

export type WalletReason =
  | 'booking_advance'
  | 'joining_advance'
  | 'player_paying_after_split'
  | 'player_refund_after_split'
  | 'host_refund_after_split_auto'
  | 'host_refund_after_split_manual'
  | 'venue_completing_game'
  | 'payment_to_venue'
  | 'payment to venue2'
  | 'host_refund_host_cancellation'
  | 'host_refund_venue_cancellation'
  | 'player_refund_player_leaving'
  | 'player_refund_host_kick'
  | 'player_refund_venue_cancellation'
  | 'player_refund_left_spot_replaced'
  | 'player_reserve_player_leaving';

export interface WalletHistory {
  wallet_history: WalletTransaction[];
  wallet_balance: number;
}
