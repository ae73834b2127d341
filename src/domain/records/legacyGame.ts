import type { PlayerSummary } from './user';

type Payer = Pick<PlayerSummary, '_id' | 'handle' | 'profile_picture'>;

/** A player's due in the older kind of split. */
export interface LegacySplitShare {
  user: PlayerSummary;
  amount: number;
  paid: boolean;
  /** The host was given it outside the app. */
  paid_offline?: boolean;
  paid_amount?: number;
  /** Paid in excess. */
  refund_amount?: number;
  /** Above 0 the fee rate comes on top. */
  joining_service_fee?: number;
  service_fee?: number;
  coin?: number;
}

/** The receipt of a game without `split_status`. It stands in `response`, not in `data`. */
export interface LegacyGameReceipt {
  booking: {
    /** The slot. */
    amount: number;
    /** The venue's offer. */
    commission?: number;
    coupon_amount?: number;
    service_fee: number;
    /** Missing where nobody tells what was booked. */
    total?: number;
  };
  /** Used when the game has no `payment_flag`. */
  pending_users?: LegacySplitShare[];
  no_of_players: number;
  split_up_amount: number;
  added_expense?: number;
  added_expense_details?: { type: string; amount: number }[];
  no_show_amount?: number;
  no_show_users?: ChargedPlayer[];
  /** Paid for cancelling. */
  penalized_users?: ChargedPlayer[];
  /** Coins included. */
  penalized_amount?: number;
}

/** The player is in `user`, else in `user_id`, which holds a record too. */
export interface ChargedPlayer {
  user?: PlayerSummary;
  user_id?: PlayerSummary;
  amount: number;
  coins?: number;
  joining_service_fee?: number;
  type?: string;
  charged_percentage?: string;
  payment_id?: string;
}

export interface LegacyGamePayment {
  user?: Payer;
  /** The joining fee included. */
  amount: number;
  coin?: number;
  joining_service_fee?: number;
  service_fee?: number;
  guest?: boolean;
  /** The guests paid for. */
  guest_user_id?: string[];
}

/** A refund to, or a charge of, a player who left or was removed. */
export interface CancelledLeavePayment {
  user: Payer;
  amount: number;
  coin?: number;
  joining_service_fee?: number;
  /** "refund"; anything else is a charge. */
  type: string;
  /** "100%" when missing. */
  charged_percentage?: '50%' | '100%';
  /** "kicked_out" or other. */
  reason?: string;
  /** Tracks the refund. */
  payment_id?: string;
}
