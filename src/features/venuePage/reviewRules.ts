import type { Review, Venue } from '@/domain/records';
import { ratingText } from '@/features/venues/rules';

/** "4.3", or "--" while too few have rated the venue to say anything. */
export const averageRating = (venue: Venue, enoughRatings = 10): string =>
  (venue.ratings_and_reviews?.total_ratings ?? 0) < enoughRatings ? '--' : ratingText(venue);

/** Without hidden reviews and those whose author is gone. */
export const listedReviews = (reviews: Review[]) =>
  reviews.filter(({ user_id, status }) => user_id && status);

const verdicts = { Excellent: 5, 'Very Good': 4, Average: 3, Poor: 2, Terrible: 1 };

/** How many gave how many stars, hidden reviews included, and which part of all ratings they are. */
export const ratingShares = ({ ratings_and_reviews }: Venue, reviews: Review[]) =>
  Object.entries(verdicts).map(([title, stars]) => {
    const count = reviews.filter(({ rating }) => Number(rating) === stars).length;
    const total = ratings_and_reviews?.total_ratings;
    return { title, stars, count, share: total ? Math.min(1, count / total) : 0 };
  });
