/*
 * Writes reviews for every venue and then the venue's average from them. How many there are, who
 * wrote them, their stars and whether they have words is drawn from a chance keyed by the venue.
 * Texts come from a common list and one for the venue's sport, and are matched to the stars
 * already drawn, so words and rating agree. Players and venues must be seeded first.
 */
import type { SportKey } from '@/domain/records';
import { india } from '@/domain/time';
import { ratingOf } from '../endpoints/reviews';
import { chance } from '../random';
import type { State, StoredReview } from '../state';
import { ago, day } from './ago';

type Words = [rating: number, text: string][];

/** What players write, with their stars. */
const words: Words = [
  [5, 'Best place around, we come every week.'],
  [5, 'Good surface and bright lights, even for a late game.'],
  [5, 'Easy to book, starts on time, friendly staff.'],
  [5, 'Clean toilets! I never thought I would write that in a review.'],
  [5, 'The manager found my keys and called me. Thank you!'],
  [5, 'Came once, booked the next four weeks on the way home.'],
  [5, 'You can hear the traffic but you forget it after a minute.'],
  [5, 'Tea stall right outside. What else do you need?'],
  [5, 'My kids love it, and so do I.'],
  [5, 'Worth the drive from the other side of town.'],
  [5, 'Cold water, hot showers, in that order.'],
  [4, 'Good place. Parking gets tight in the evening.'],
  [4, 'Well kept. The changing room could be larger.'],
  [4, 'A little slippery after rain, otherwise great.'],
  [4, 'Nice staff. Please fix the fan near the entrance.'],
  [4, 'Hard to find the first time: it is behind the bakery, not next to it.'],
  [4, 'Good value before six, a bit much after.'],
  [4, 'All good, only the water cooler was empty.'],
  [4, 'Bring mosquito spray in the evening.'],
  [4, 'Solid. Would be five stars with a second toilet.'],
  [4, 'Game before us ran over by ten minutes, they gave us ten more.'],
  [3, 'All right for the price.'],
  [3, 'Good in the morning, crowded after six.'],
  [3, 'Okay. The photos are from a better year.'],
  [3, 'Nice ground, but nobody picks up the phone.'],
  [3, 'Loud music from the wedding hall next door.'],
  [2, 'Two of the lights were out.'],
  [2, 'Started twenty minutes late, ended on time.'],
  [2, 'It was closed when we came. They did give the money back.'],
  [2, 'Needs a broom and some love.'],
];

/** What only players of this sport would. */
const ofSport: Record<SportKey, Words> = {
  football: [
    [5, 'Soft on the knees. Mine say thank you.'],
    [4, 'There is a hole in the far net, so every goal needs a witness.'],
    [3, 'I still have rubber bits in my shoes.'],
  ],
  cricket: [
    [5, 'True bounce. When I got out it was really my fault.'],
    [4, 'Bring your own bat, theirs have seen things.'],
  ],
  badminton: [
    [5, 'No wind, good light, shuttles at the counter.'],
    [4, 'Lines on the last court are fading.'],
  ],
  basketball: [
    [5, 'Tight rims, dry floor.'],
    [4, 'Half court gets busy on Sundays.'],
  ],
  tennis: [
    [5, 'Freshly rolled every morning.'],
    [4, 'Fences could be higher, we lost three balls to the neighbours.'],
  ],
  pickleball: [
    [5, 'They lend you paddles and explain the rules twice.'],
    [4, 'Great fun, a bit echoey.'],
  ],
  padel: [
    [5, 'Clean glass, lively balls. I am hooked.'],
    [4, 'Rackets for rent are fine, bring your own grip tape.'],
  ],
  squash: [
    [5, 'Warm court, good bounce, no queue at lunch.'],
    [4, 'The door sticks. Pull, don’t push.'],
  ],
  swimming: [
    [5, 'Clean water and a lifeguard who looks up.'],
    [4, 'Lovely early, soup after nine.'],
  ],
};

export const seedReviews = (state: State, now: Date) => {
  // The first player has yet to write one.
  const [, ...players] = Object.keys(state.users);
  for (const venue of Object.values(state.venues)) {
    const luck = chance(`${venue._id} stars`);
    // A few new venues have none yet, and some too few for an average.
    const isNew = luck.happens(0.12);
    // The test for no reviews at all comes first and overrides `isNew`. Otherwise a new venue
    // draws from 2 to 9 and any other from 12 to 34.
    const count = luck.happens(0.08) ? 0 : isNew ? luck.whole(2, 9) : luck.whole(12, 34);
    // Nobody reads the same twice on a venue's page.
    const unsaid = luck.some([...words, ...ofSport[venue.type]], Number.POSITIVE_INFINITY);
    // The id is made of venue and player, so there is room for one review by each player at a
    // venue.
    const reviews = luck.some(players, count).map((user_id): StoredReview => {
      // Repeated values are weights: three in eight are fives, three are fours, and three and two
      // stars have one each, which averages 4. One star is left out, and no text exists for it
      // either.
      const rating = luck.pick([5, 5, 5, 4, 4, 4, 3, 2]);
      // Gives -1 both when the player leaves only stars and when no text with these stars remains.
      // There are four texts for two stars, for instance, so a fifth such review at a venue stays
      // without words.
      const at = luck.happens(0.6) ? unsaid.findIndex(([stars]) => stars === rating) : -1;
      // Taking the text out of `unsaid` is what keeps it from being used again at this venue. The
      // list is built anew for the next one.
      return {
        _id: `review_${venue._id}_${user_id}`,
        venue_id: venue._id,
        user_id,
        rating,
        review: at < 0 ? '' : unsaid.splice(at, 1)[0][1],
        created_at: india(ago(now, luck.whole(60, 140 * day))).format(),
        status: true,
      };
    });
    for (const review of reviews) state.reviews[review._id] = review;
    // Worked out by the function the review endpoint has, from the complete list. A venue without
    // reviews passes an empty one.
    venue.ratings_and_reviews = ratingOf(reviews);
  }
};
