/*
 * Checks which rows the Venues tab has and in what order. Each case replaces some fields of
 * `base`, and `inShort` turns the resulting rows into words, so one joined string proves presence,
 * absence and order together.
 */
import { expect, test } from 'vitest';
import type { FavouriteVenue, Venue, VenueCollection } from '@/domain/records';
import { type ExploreRow, exploreRows } from './exploreRows';

/**
 * Nothing but the id is filled in, which is all that these cases read of a venue.
 */
const venue = (_id: string) => ({ _id }) as Venue;
/**
 * Each spot becomes a venue whose id is that number as text, in the order given. Spots 2, 1
 * therefore show in the result whether the banners were sorted, and no spots make an empty
 * collection.
 */
const collection = (name: string, position: number, ...spots: number[]) =>
  ({
    name,
    position,
    venues: spots.map((spot) => ({ position: spot, venue_id: venue(`${spot}`) })),
  }) as VenueCollection;
const favourite = (_id: string, modified_at: string): FavouriteVenue => ({ venue: venue(_id), modified_at });

/**
 * Cases are spread over this one level deep, so a case that changes `explore_parts` has to give
 * all three states.
 */
const base = {
  collection: [],
  city_wise_sports: ['football' as const],
  user_fav_venues: [],
  explore_parts: { sports: 'there', collections: 'there', favourites: 'there' } as const,
  venues_around: [venue('a')],
  load_more_venues: false,
};

/** A row in a word, with the order of what it holds. */
const inShort = (row: ExploreRow) => {
  // An array in a template joins with a bare comma, hence "new,old" within a row but ", " between
  // rows.
  if (row.kind === 'favourites') return `favourites ${row.favourites.map((entry) => entry.venue._id)}`;
  if (row.kind === 'venue') return row.venue._id;
  if (row.kind === 'missing') return `missing ${row.names}`;
  if (row.kind === 'coming') return `coming ${row.part}`;
  // Past this line only the featured and the other collections are left. A divider's `below` and
  // the sports of a row are not in the word, so no case checks them.
  if (!('collection' in row)) return row.kind;
  return `${row.kind} ${row.collection.name} ${row.collection.venues.map((entry) => entry.venue_id._id)}`;
};

// In the case with collections, "second main" yields no row at all, as position 0 keeps it from
// the others too. "later" keeps 2,1 because only the featured banners are sorted.
test.each<[string, Partial<Parameters<typeof exploreRows>[0]>, string]>([
  ['nothing but venues', {}, 'search, sports, divider, heading, a, end'],
  [
    'favourites, the newest first',
    { user_fav_venues: [favourite('old', '2027-01-01'), favourite('new', '2027-01-02')] },
    'search, sports, divider, favourites new,old, divider, heading, a, end',
  ],
  [
    'the first featured collection that has venues, its banners in their order, and the others by position',
    {
      collection: [
        collection('later', 2, 2, 1),
        collection('empty', 0),
        collection('main', 0, 2, 1),
        collection('second main', 0, 1),
        collection('sooner', 1, 1),
        collection('none', 3),
      ],
    },
    'search, sports, featured main 1,2, divider, collection sooner 1, collection later 2,1, divider, heading, a, end',
  ],
  [
    'parts that could not be loaded, unless they are held',
    {
      city_wise_sports: [],
      explore_parts: { sports: 'missing', collections: 'missing', favourites: 'missing' },
      user_fav_venues: [favourite('old', '2027-01-01')],
    },
    'search, missing Sports and Collections, sports, divider, favourites old, divider, heading, a, end',
  ],
  [
    'parts that are still on their way, unless they are held',
    {
      city_wise_sports: [],
      explore_parts: { sports: 'loading', collections: 'there', favourites: 'loading' },
      user_fav_venues: [favourite('old', '2027-01-01')],
    },
    'search, sports, coming sports, divider, favourites old, divider, heading, a, end',
  ],
  ['more to come', { load_more_venues: true }, 'search, sports, divider, heading, a, loading'],
  [
    'a next page that failed',
    { load_more_venues: true, isCutShort: true },
    'search, sports, divider, heading, a, failed',
  ],
])('the tab with %s', (_, explored, rows) => {
  expect(
    exploreRows({ ...base, ...explored })
      .map(inShort)
      .join(', '),
  ).toBe(rows);
});
