/*
 * Turns what is loaded of the Venues tab into one flat list of rows, from the search field down to
 * the end mark. Collections are first split into one featured and the others, then the parts that
 * are missing or still loading are worked out, and last the rows are laid out in screen order.
 * Sorting is done on copies, so the lists passed in stay as they were.
 */
import type { FavouriteVenue, SportKey, Venue, VenueCollection } from '@/domain/records';
import type { ExplorePart, ExploreParts } from '@/store/slices/venue';

export type ExploreRow =
  | { kind: 'search' | 'heading' | 'loading' | 'failed' | 'end' }
  | { kind: 'divider'; below: 'sports' | 'favourites' | 'collections' }
  | { kind: 'sports'; sports: SportKey[] }
  | { kind: 'missing'; names: string }
  /** Stands where a part will be once it is there. */
  | { kind: 'coming'; part: ExplorePart }
  | { kind: 'featured' | 'collection'; collection: VenueCollection }
  | { kind: 'favourites'; favourites: FavouriteVenue[] }
  | { kind: 'venue'; venue: Venue };

interface Explored {
  collection: VenueCollection[];
  city_wise_sports: SportKey[];
  user_fav_venues: FavouriteVenue[];
  explore_parts: ExploreParts;
  venues_around: Venue[];
  load_more_venues: boolean;
  /** The next page could not be loaded. */
  isCutShort?: boolean;
}

/** The Venues tab from top to bottom. */
export const exploreRows = ({
  collection: collections,
  city_wise_sports: sports,
  user_fav_venues,
  explore_parts,
  venues_around,
  load_more_venues,
  isCutShort,
}: Explored): ExploreRow[] => {
  // Empty collections go first, so that one at position 0 without venues cannot take the featured
  // place from a later one that has some.
  const filled = collections.filter(({ venues }) => venues.length > 0);
  const featured = filled.find(({ position }) => position === 0);
  const others = inOrder(filled.filter(({ position }) => position !== 0));
  // `sort` works in place, hence the copy. The later date comes first.
  const favourites = [...user_fav_venues].sort(
    (one, other) => Date.parse(other.modified_at) - Date.parse(one.modified_at),
  );
  // What an earlier load has brought still stands.
  const held = { sports, collections, favourites };
  // A part counts only if it is in the given state and nothing of it is held: "missing" favourites
  // with one entry still show that entry and are not named.
  const lacking = (state: ExploreParts[ExplorePart]) =>
    (Object.keys(partNames) as ExplorePart[]).filter(
      (part) => explore_parts[part] === state && held[part].length === 0,
    );
  const missing = lacking('missing');
  // Gives one row or none, as a list that can be spread into place.
  const coming = (part: ExplorePart) =>
    lacking('loading').includes(part) ? [{ kind: 'coming' as const, part }] : [];
  // The sports row is there even when it is empty. A failed page shows only while more venues are
  // expected; otherwise the last row is "end".
  return [
    { kind: 'search' },
    ...(missing.length > 0
      ? [{ kind: 'missing' as const, names: inWords(missing.map((part) => partNames[part])) }]
      : []),
    { kind: 'sports', sports },
    ...coming('sports'),
    ...coming('collections'),
    ...(featured
      ? [{ kind: 'featured' as const, collection: { ...featured, venues: inOrder(featured.venues) } }]
      : []),
    { kind: 'divider', below: 'sports' },
    ...(favourites.length > 0
      ? [
          { kind: 'favourites' as const, favourites },
          { kind: 'divider' as const, below: 'favourites' as const },
        ]
      : []),
    ...coming('favourites'),
    ...others.map((collection) => ({ kind: 'collection' as const, collection })),
    ...(others.length > 0 ? [{ kind: 'divider' as const, below: 'collections' as const }] : []),
    { kind: 'heading' },
    ...venues_around.map((venue) => ({ kind: 'venue' as const, venue })),
    { kind: load_more_venues ? (isCutShort ? 'failed' : 'loading') : 'end' },
  ];
};

/**
 * The order of these keys is the order in which missing parts are named.
 */
const partNames: Record<ExplorePart, string> = {
  sports: 'Sports',
  collections: 'Collections',
  favourites: 'Favourites',
};

/** "Sports, Collections and Favourites". */
const inWords = (names: string[]) => names.join(', ').replace(/, ([^,]*)$/, ' and $1');

/**
 * Entries of equal position keep the order they came in.
 */
const inOrder = <Entry extends { position: number }>(entries: Entry[]): Entry[] =>
  [...entries].sort((one, other) => one.position - other.position);
