import type { ListedGame } from './game';
import type { WalletReason } from './split';
import type { SportKey } from './sport';
import type { VenuePlace } from './venue';

/** Where refunds go. */
export interface CreditMethod {
  id: string;
  /** "vpa" is a UPI id; others are not listed. */
  account_type: string;
  vpa?: { address: string };
  /** None set: the source account. */
  default?: boolean;
  /** Stands for coins. */
  isCoin?: boolean;
}

/** A refund, or a host's withdrawal. */
export interface RefundPayout {
  _id: string;
  /**
   * Done: "completed", "Completed", "success".
   * Under way: "queued", "scheduled", "initiated", "processing", "pending". Anything else failed.
   */
  status: string;
  total_amount: number;
  /** Missing where a backend doesn't tell, and where a payment bought nothing. */
  reason?: WalletReason;
  /** Coins, in the player's list. */
  coin?: number;
  /** The player's list has the game in one of these two; both are records. */
  game_id?: RefundedGame;
  game?: RefundedGame;
  /** Coins, in the list of one game. */
  coins?: number;
  cash_amt?: number;
  /** "Coins", "source" or a UPI address. */
  method?: string;
  /** The bank's reference, "" until known. */
  utr?: string;
  /** 1 to 4. */
  failedCount?: number;
  /** Oldest first. */
  statusTimeLine?: RefundTimelineEntry[];
}

export type RefundedGame = Pick<
  ListedGame,
  '_id' | 'name' | 'booking_date' | 'start_time' | 'end_time' | 'venue'
>;

export interface RefundTimelineEntry {
  /** "queued", "initiated", "processing", "completed", "reversed"; anything else failed. */
  status: string;
  created_at: string;
  /** Why it was reversed. */
  status_details?: { reason?: string };
  /** The next try. */
  retry_time?: string;
}

type RefundedVenue = { venue: Pick<VenuePlace, 'name' | 'area' | 'venue_display_picture'> };

/** A gateway's refund of a booking. Its times are true instants. */
export interface LegacyRefund {
  _id: string;
  payment_id: string;
  /** "processed"; anything else is still running. */
  razorpay_refund_status?: string;
  booking?: { start_time: string; end_time: string; venue_data: RefundedVenue };
  game?: ListedGame;
}

export interface LegacyRefundStatus {
  booking: {
    booking_id: string;
    booking_date: string;
    start_time: string;
    end_time: string;
    sport_name: SportKey;
    venue_data: RefundedVenue;
  };
  game?: ListedGame;
  /** Only the first is shown. */
  payment: LegacyRefundPayment[];
  status: string;
}

export interface LegacyRefundPayment {
  /** "processed" and "refunded" are done. */
  status: string;
  /** "partial" is shown as processed. */
  refund_status?: string;
  /** Paise. */
  amount_refunded: number;
  method: string;
  refund_processed_date?: string;
  created_at: string;
}
