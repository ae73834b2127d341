import type { BookingSlotRow, Coupon, VenueCoupons } from './records';
import { indianClock } from './time';
import { isTimeBetween } from './timeOfDay';

/** What a coupon takes off a price in rupees, not rounded. One of an unknown kind takes nothing off. */
export const couponDiscount = ({ discount_type, discount }: Coupon, price: number): number =>
  ({ discount: (discount / 100) * price, discountAmount: discount })[discount_type] ?? 0;

/** The backend's words for a coupon that doesn't hold for a booking, or not any more. */
export const couponRefusal = 'This coupon cannot be used for this booking.';

type Times = Pick<BookingSlotRow, 'start_time' | 'end_time'>;

/** Whether the coupon's hours cover a booking. Its day is no part of this. */
export const coversBooking = ({ start_time, end_time }: Coupon, rows: Times[]): boolean => {
  const [from, to] = [start_time, end_time].map(clockOf);
  const starts = rows.map((row) => row.start_time).sort();
  const ends = rows.map((row) => row.end_time).sort();
  return [clockOf(starts[0]), clockOf(ends[ends.length - 1])].every((time) =>
    isTimeBetween(time, from, to === '00:00' ? '23:59' : to),
  );
};

export const canBeUsed = (
  { code, usage_limit_per_user }: Coupon,
  used: VenueCoupons['used_coupon'],
): boolean => used.filter(({ coupons_used }) => coupons_used === code).length < usage_limit_per_user;

const clockOf = (reading: string) => indianClock(reading).format('HH:mm');
