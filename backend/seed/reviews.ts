import { india } from '@/domain/time';
import { ratingOf } from '../reviews';
import type { State, StoredReview } from '../state';
import { ago } from './ago';
import { chance } from './random';

const words: Record<number, string[]> = {
  5: [
    'Best place around. We come every week.',
    'Great surface and bright lights, even for a late game.',
    'Easy to book, starts on time, friendly staff.',
    '',
  ],
  4: [
    'Good place. Parking gets tight in the evening.',
    'Well kept. The changing room could be larger.',
    'Nice ground, a little slippery after rain.',
    '',
  ],
  3: ['All right for the price.', 'Good in the morning, crowded after six.', ''],
  2: ['The nets need repair.', 'Two of the lights were out.'],
};

export const seedReviews = (state: State, now: Date) => {
  const players = Object.keys(state.users);
  for (const venue of Object.values(state.venues)) {
    const luck = chance(`${venue._id} reviews`);
    // A few new venues have none yet, and some too few for an average.
    const isNew = luck.happens(0.12);
    const count = luck.happens(0.08) ? 0 : isNew ? luck.whole(2, 9) : luck.whole(12, 34);
    const reviews = luck.some(players, count).map((user_id): StoredReview => {
      const rating = luck.pick([5, 5, 5, 4, 4, 4, 3, 2]);
      return {
        _id: `review_${venue._id}_${user_id}`,
        venue_id: venue._id,
        user_id,
        rating,
        review: luck.pick(words[rating]),
        created_at: india(ago(now, luck.whole(60, 200_000))).format(),
        status: true,
      };
    });
    for (const review of reviews) state.reviews[review._id] = review;
    venue.ratings_and_reviews = ratingOf(reviews);
  }
};
