import type { Game } from './game';
import type { GameFormat, SportKey, VenueType } from './sport';

/**
 * One held or booked half hour.
 * `booking_date`, `start_time` and `end_time` are Indian clock readings although they end in "Z".
 */
export interface BookingSlotRow {
  /** One for all rows of a hold. */
  booking_id?: string;
  /** The true start of the hold. */
  modified_at?: string;
  booking_date: string;
  start_time: string;
  /** An end at midnight is 00:00 of the next day. */
  end_time: string;
  /** The same two as true instants. */
  start_time_utc?: string;
  end_time_utc?: string;
  /** "0630-0700". */
  slot_time: string;
  venue_id: string;
  /** The venue's name. */
  venue: string;
  sport_name: SportKey;
  sport: SportKey;
  venue_type: VenueType;
  courts: number;
  court_blocked: string[];
  /** Price times courts in a hold; the total shared among the rows in a booking. */
  amount: number;
  /** This row's discount, twice. */
  offer_amount: number;
  commission: number;
  /** The player limit, of a hold. */
  players?: number;
  /** The player limit, of a hosted or booked game. */
  limit?: number;
  format?: GameFormat;
  game_name: string;
  image: string;
  input: string;
  user_id: string;
  /** The player's handle. */
  name: string;
  phone: string;
  email: string;
  booking_type: string;
  /** Shared among the rows, like the next two. */
  booking_amount?: number;
  coins?: number;
  coupon_amount?: number;
  /** The whole fee, on every row. */
  service_fee?: number;
  coupons_used?: string;
  /** The gateway's payment id, or "free_slot". */
  transaction_id?: string;
  order_id?: string;
  private_game?: boolean;
  subtitle?: string;
  description?: string;
}

export interface BookingConfig {
  /** Seconds that slots are held. */
  block_time: number;
  /** A rate such as 0.03, not an amount. */
  service_fee: number;
  /** Hours. */
  safe_to_leave: number;
  /** Seconds that a spot is held. */
  pay_to_join_block_time: number;
  /** Percent. */
  advance_percentage: number;
}

/** Holds a spot of a pay-to-join game, then confirms or releases it. */
export interface BlockSpotRequest {
  game: string;
  user_id: string;
  booking_id: string;
  payment_status: 'blocked' | 'paid';
  refund_status?: false;
  order_id?: string;
  amount?: number;
  coins?: number;
  /** The whole share. */
  order_amount?: number;
  service_fee: number;
  joining_service_fee: number;
  /** The gateway's payment id, or "vesk_coin". */
  payment_id?: string;
  /** Paise. */
  razorpay_amount?: number;
  /** The id of the hold. */
  _id?: string;
}

/** A held spot of a pay-to-join game. */
export interface GamePayment {
  _id: string;
  order_id: string;
  created_at: string;
  modified_at: string;
}

export interface HeldSpot {
  /** Missing when the game was full. */
  game_payment?: GamePayment;
}

/** What joining a game costs the viewer. */
export interface GamePaymentDetails {
  /** The next three together. */
  total: number;
  your_share: number;
  /** The joining fee in rupees; 0 off the feed. */
  service_fee: number;
  added_exp_share: number;
  added_exp: number;
  aaded_exp_details: { type: string; amount: number }[];
}

export type BookingStatusMessage =
  | 'slot is booked'
  | 'waiting for juspay'
  | 'slot is not booked'
  | 'slot got timeout'
  | 'slot got refunded'
  | 'slot got cancelled';

export type JoiningStatusMessage = 'joined' | 'waiting for juspay' | 'timeout' | 'cancelled' | 'refunded';

export type SharePaymentStatusMessage = 'paid' | 'waiting for juspay' | 'timeout' | 'cancelled' | 'refunded';

/** What a check after a payment answers as `message`. Any other text means: not known yet. */
export type PaymentStatusMessage = BookingStatusMessage | JoiningStatusMessage | SharePaymentStatusMessage;

/** Answers with "slot booked" and the game, or with "slot failed", which only means not booked yet. */
export interface BookingIdCheck {
  game?: Game;
}
