import { showCouponTimings, showOfferTimings } from '@/domain/offers';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { setKeyForSport } from '@/domain/sports';

/** "4.3", with an exact half rounded up, or "--" while nobody has rated the venue. */
export const ratingText = ({ ratings_and_reviews }: Venue): string => {
  const { rating } = ratings_and_reviews ?? {};
  return rating ? (Math.round(Number((rating * 10).toFixed(6))) / 10).toFixed(1) : '--';
};

/** What can be booked, digits before letters: "10 v 10", "5 v 5", "Nets". */
export const courtLabels = ({ configuration }: Venue): string[] =>
  [...configuration.types]
    .sort((one, other) => one.charCodeAt(0) - other.charCodeAt(0))
    .map((type) => setKeyForSport(type));

export interface Discount {
  kind: 'special' | 'offer' | 'coupon';
  text: string;
}

/** The one discount that a card shows: the first offer, or else the first coupon. */
export const shownDiscount = ({ offers, coupons }: Venue): Discount | undefined => {
  const [offer] = offers ?? [];
  const [coupon] = coupons ?? [];
  if (offer?.special_offer) return { kind: 'special', text: `${amount(offer)} - Special offer` };
  if (offer) return { kind: 'offer', text: amount(offer) + when(showOfferTimings(offer)) };
  if (coupon) return { kind: 'coupon', text: amount(coupon) + when(showCouponTimings(coupon)) };
};

const amount = ({ discount_type, discount }: Offer | Coupon) =>
  discount_type === 'discountAmount' ? `Flat ${discount} off` : `${discount}% off`;

const when = (timings: string) => (timings ? ` from ${timings}` : ' on all slots');
