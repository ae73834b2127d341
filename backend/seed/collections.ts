/*
 * Groups the state's venues into named collections, with a test for each, keeping the first eight
 * that pass in the order of the state; a venue may turn up in several.
 */
import type { Venue } from '@/domain/records';
import { slug } from '../random';
import type { State } from '../state';

const mostVenues = 8;

/** The first is the featured one. */
const collections: [name: string, belongs: (venue: Venue) => boolean][] = [
  [
    'Loved by players',
    ({ ratings_and_reviews: { rating = 0, total_ratings = 0 } }) => rating >= 4 && total_ratings > 5,
  ],
  ['Football under the lights', ({ type }) => type === 'football'],
  ['Indoors when it rains', ({ type }) => type === 'badminton' || type === 'squash'],
  ['Try a new racket', ({ type }) => type === 'padel' || type === 'pickleball'],
  ['Deals of the week', ({ offers }) => offers.length > 0],
];

export const seedCollections = (state: State) => {
  collections.forEach(([name, belongs], position) => {
    const _id = `collection_${slug(name)}`;
    const venues = Object.values(state.venues).filter(belongs).slice(0, mostVenues);
    // At least one venue has to pass the test, as the first one's third picture becomes the cover.
    // The second picture of each venue gives the path of its ad.
    state.collections[_id] = {
      _id,
      name,
      region: 'Chennai',
      position,
      collection_cover_pic: venues[0].venue.venue_cover_picture[2],
      venues: venues.map((venue, at) => ({
        venue_id: venue._id,
        position: at,
        venue_ad: { image: venue.venue.venue_cover_picture[1].replace('/venue/', '/ad/') },
      })),
    };
  });
};
