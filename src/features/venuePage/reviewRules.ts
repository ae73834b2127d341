import type { Venue } from '@/domain/records';

/** Fewer ratings than this say too little for an average. */
const enoughRatings = 10;

/** "4.3", with an exact half rounded up, or "--" while few have rated the venue. */
export const averageRating = ({ ratings_and_reviews }: Venue): string => {
  const { rating, total_ratings = 0 } = ratings_and_reviews ?? {};
  if (!rating || total_ratings < enoughRatings) return '--';
  return (Math.round(Number((rating * 10).toFixed(6))) / 10).toFixed(1);
};
