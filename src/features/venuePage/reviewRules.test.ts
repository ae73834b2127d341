/*
 * Checks when an average is shown and how it is rounded, and how reviews are listed and split by
 * stars.
 */
import { expect, test } from 'vitest';
import type { Review, Venue } from '@/domain/records';
import { averageRating, listedReviews, ratingShares } from './reviewRules';

const rated = (rating?: number, total_ratings?: number) =>
  ({ ratings_and_reviews: { rating, total_ratings } }) as Venue;

// 4.35 is stored slightly below its decimal value, so a plain toFixed(1) would give 4.3 and not
// 4.4. The 4.9 stays hidden because 9 ratings are one short of the ten required.
test.each([
  [4.16, 12, '4.2'],
  [4.25, 10, '4.3'],
  [4.35, 10, '4.4'],
  [4.9, 9, '--'],
  [undefined, undefined, '--'],
])('an average of %s from %s ratings shows as %s', (rating, total, shown) => {
  expect(averageRating(rated(rating, total))).toBe(shown);
});

test('the breakdown counts hidden reviews, as a part of all ratings; the list leaves them out', () => {
  const author = { _id: 'user' } as Review['user_id'];
  const reviews = [
    { _id: 'a', rating: 5, status: true, user_id: author },
    { _id: 'b', rating: '5', status: false, user_id: author },
    { _id: 'c', rating: 2, status: true, user_id: null },
  ] as Review[];
  expect(listedReviews(reviews).map(({ _id }) => _id)).toEqual(['a']);

  const shares = (venue: Venue) =>
    ratingShares(venue, reviews).map(({ stars, count, share }) => `${stars}: ${count}, ${share}`);
  // Two of 8 ratings have five stars, one of them hidden and stored as the string "5", which gives
  // 0.25.
  expect(shares(rated(4, 8))).toEqual(['5: 2, 0.25', '4: 0, 0', '3: 0, 0', '2: 1, 0.125', '1: 0, 0']);
  expect(shares(rated())[0]).toBe('5: 2, 0');
});
