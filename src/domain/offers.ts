import type { Coupon, Offer } from './records';
import { dayKey, india, indianClock, type Time } from './time';

type Validity = Pick<Offer, 'offer_type' | 'days' | 'status' | 'start_date' | 'end_date'>;

/** The offers or coupons that hold on a day. */
export const showOffersForToday = <Entry extends Validity>(day: Time, entries: Entry[]): Entry[] => {
  const key = dayKey(day);
  const weekday = india(day).format('dddd').toLowerCase();
  return entries.filter((entry) => {
    if (key < dayKey(entry.start_date) || key > dayKey(entry.end_date)) return false;
    if (entry.offer_type !== 'customDay') return entry.status;
    return Boolean(entry.days?.some((chosen) => chosen.day === weekday && chosen.isFixed));
  });
};

/** "6:30 am - 11 am"; nothing when the offer holds on all slots. */
export const showOfferTimings = ({
  start_time,
  end_time,
}: Pick<Offer, 'start_time' | 'end_time'>): string => {
  if (start_time === '00:00' && end_time === '24:00') return '';
  return `${shortClock(start_time)} - ${shortClock(end_time)}`;
};

const shortClock = (clock: string) => {
  const [hour, minutes] = clock.split(':').map(Number);
  const time = indianClock('2000-01-01').hour(hour).minute(minutes);
  return time.format(minutes ? 'h:mm a' : 'h a');
};

/** "06:00 am - 11:30 pm"; nothing when the coupon holds on all slots: from midnight to midnight. */
export const showCouponTimings = ({
  start_time,
  end_time,
}: Pick<Coupon, 'start_time' | 'end_time'>): string => {
  const ends = [start_time, end_time].map((time) => indianClock(time).format('hh:mm a'));
  return ends.every((end) => end === '12:00 am') ? '' : ends.join(' - ');
};

/** How often one player may use a coupon. */
export const couponValidType = (count: number): string =>
  `Valid ${{ 1: 'once', 2: 'twice', 3: 'thrice' }[count] ?? `${count} times`} per user`;
