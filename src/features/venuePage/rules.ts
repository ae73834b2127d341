import type { Coupon, Offer, Venue } from '@/domain/records';
import type { OfVenue } from '@/domain/routes';

/** Opens any screen of a venue. */
export const venueRoute = ({ _id, type }: Venue): OfVenue => ({ venue_id: _id, sport: type });

/** "(24 ratings)"; nothing while there are none. */
export const ratingCount = ({ ratings_and_reviews }: Venue): string => {
  const count = ratings_and_reviews?.total_ratings ?? 0;
  return count > 0 ? `(${count} ${count === 1 ? 'rating' : 'ratings'})` : '';
};

/** Special offers first, then the others, then coupons; none of them twice. */
export const offersAndCoupons = ({
  offers = [],
  coupons = [],
}: Pick<Venue, 'offers' | 'coupons'>): (Offer | Coupon)[] => {
  const sorted = [...offers.filter(isSpecial), ...offers.filter((offer) => !isSpecial(offer))];
  const first = sorted.filter(({ _id }, at) => sorted.findIndex((other) => other._id === _id) === at);
  return [...first, ...coupons];
};

const isSpecial = ({ special_offer }: Offer) => Boolean(special_offer);
