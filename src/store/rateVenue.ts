import type { Venue } from '@/domain/records';

export type RatedVenue = Pick<Venue, '_id' | 'ratings_and_reviews'>;

/**
 * Gives every copy of a venue its new rating, wherever a list, a game or a favourite holds one. What holds
 * none stays the very same object, so that its screens don't draw anew.
 */
export const rateVenue = <Held>(held: Held, rated: RatedVenue): Held => {
  if (typeof held !== 'object' || held === null) return held;
  if ('ratings_and_reviews' in held && '_id' in held && held._id === rated._id) {
    return { ...held, ratings_and_reviews: { ...rated.ratings_and_reviews } };
  }
  const changed = Object.entries(held)
    .map(([key, value]) => [key, value, rateVenue(value, rated)] as const)
    .filter(([, before, after]) => before !== after)
    .map(([key, , after]) => [key, after]);
  if (changed.length === 0) return held;
  return Object.assign(Array.isArray(held) ? [...held] : { ...held }, Object.fromEntries(changed));
};
