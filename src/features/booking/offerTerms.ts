import { couponValidType, showCouponTimings, showOfferTimings } from '@/domain/offers';
import type { Coupon, Offer } from '@/domain/records';
import { setKeyForSport } from '@/domain/sports';
import { capitalizeFirstLetter } from '@/domain/text';
import { india, indianClock } from '@/domain/time';

export const isCoupon = (offer: Offer | Coupon): offer is Coupon => 'code' in offer && Boolean(offer.code);

/** "20%" or "₹100". */
export const discountText = ({ discount_type, discount }: Offer | Coupon) =>
  discount_type === 'discountAmount' ? `₹${discount}` : `${discount}%`;

/** "on all slots", or the hours in which it holds. */
export const discountWindow = (offer: Offer | Coupon) => {
  const timings = isCoupon(offer) ? showCouponTimings(offer) : showOfferTimings(offer);
  if (!timings) return 'on all slots';
  return `${isCoupon(offer) ? 'from' : 'From'} ${timings}`;
};

/** What the player should know before they count on it. */
export const offerTerms = (offer: Offer | Coupon): string[] => {
  const days = offer.days?.filter(({ isFixed }) => isFixed) ?? [];
  const lastDay = india(offer.end_date).format('MMMM Do');
  return [
    ...(isCoupon(offer)
      ? [
          `Coupon valid till ${lastDay}, ${indianClock(offer.end_time).format('hh:mm a')}`,
          couponValidType(offer.usage_limit_per_user),
        ]
      : [`Offer valid till ${lastDay}, ${clockText(offer.end_time)}`, ...shortestBooking(offer)]),
    ...(offer.offer_type !== 'allDay' && days.length > 0
      ? [`Valid on ${days.map(({ day }) => capitalizeFirstLetter(day.slice(0, 3))).join(', ')}`]
      : []),
    ...(!isCoupon(offer) && offer.set_format_status
      ? [`Valid on only booking ${setKeyForSport(offer.format)}`]
      : []),
  ];
};

/** "16:00" → "04:00 pm"; "24:00" is the midnight that ends the day. */
const clockText = (clock: string) =>
  indianClock(`2000-01-01T${clock.replace('24:', '00:')}`).format('hh:mm a');

const shortestBooking = ({ minhours }: Offer) =>
  minhours ? [`Applicable only on ${minhours} ${minhours === 1 ? 'hour' : 'hours'} bookings.`] : [];

/** The two lines of an offer's card. */
export const offerLines = (entry: Offer | Coupon): [title: string, subtitle: string] => {
  const { discount, discount_type } = entry;
  const title = discount_type === 'discountAmount' ? `Flat Rs. ${discount} off` : `${discount}% off`;
  if (isCoupon(entry)) return [title, `Use code ${entry.code}`];
  const timings = showOfferTimings(entry);
  return [title, timings ? `From ${timings}` : 'On all slots'];
};
