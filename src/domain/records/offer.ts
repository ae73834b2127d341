import type { VenueType } from './sport';

type Weekday = 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday' | 'sunday';

interface Discount {
  _id: string;
  /** Every day, or by `days`. */
  offer_type: 'allDay' | 'customDay';
  days?: { day: Weekday; isFixed: boolean }[];
  status: boolean;
  /** First and last day, both included. */
  start_date: string;
  end_date: string;
  /** Percent, or a flat amount in rupees. */
  discount_type: 'discount' | 'discountAmount';
  discount: number;
  special_offer?: boolean;
}

/** A venue's discount on its slots. */
export interface Offer extends Discount {
  name?: string;
  /** "HH:mm"; "00:00" to "24:00" is the whole day, an end before the start runs across midnight. */
  start_time: string;
  end_time: string;
  /** Whole hours. */
  minhours: number;
  /** Only bookings wholly inside the window, discounted in whole blocks. */
  min_hour_exculsive?: boolean;
  /** Limits the offer to the kind in `format`. */
  set_format_status?: boolean;
  format?: VenueType;
}

/** A code for checkout. */
export interface Coupon extends Discount {
  /** Its presence tells a coupon from an offer. */
  code: string;
  title: string;
  description: string;
  /** An instant of which only the clock time in its own offset counts, unlike an offer's. */
  start_time: string;
  end_time: string;
  usage_limit_per_user: number;
}

export interface VenueCoupons {
  coupon: Coupon[];
  /** One entry for each earlier use. */
  used_coupon: { coupons_used: string }[];
}
