import type { DateTimeFilter, SportFormatOption, Venue, VenueAd } from '@/domain/records';

export type SportRow =
  | {
      kind: 'title' | 'when' | 'chips' | 'noChips' | 'refiltering' | 'nothing' | 'failed' | 'loading' | 'end';
    }
  | { kind: 'ads'; ads: VenueAd[] }
  | { kind: 'time'; filter: DateTimeFilter }
  | { kind: 'venue'; venue: Venue };

interface SportVenues {
  ads: VenueAd[];
  venues: Venue[];
  /** Other filters were picked, and their venues are on the way. */
  format_change_loading: boolean;
  /** The wish for a day and time, where one can be given. */
  when?: DateTimeFilter | 'any';
  venue_list_more_venues: boolean;
  /** The chips that are picked. */
  venue_type: SportFormatOption['key'][];
  /** The filters could not be loaded. */
  lacksFilters?: boolean;
  /** What was asked for last could not be loaded. */
  hasFailed: boolean;
}

/** A sport's venues from top to bottom. */
export const sportRows = (list: SportVenues): SportRow[] => [
  ...(list.ads.length > 0 ? [{ kind: 'ads' as const, ads: list.ads }] : []),
  { kind: 'title' },
  ...whenRows(list),
  ...inOrder(list).map((venue) => ({ kind: 'venue' as const, venue })),
  { kind: lastRow(list) },
];

/** The courts are a part of the wish for a day and time. */
const whenRows = ({ when, lacksFilters }: SportVenues): SportRow[] => {
  const chips = { kind: lacksFilters ? 'noChips' : 'chips' } as const;
  if (when === undefined) return [chips];
  return when === 'any' ? [{ kind: 'when' }, chips] : [{ kind: 'time', filter: when }];
};

/** The cheapest first, if the player has asked for that. */
const inOrder = ({ venues, venue_type }: SportVenues) =>
  venue_type.includes('price')
    ? [...venues].sort((one, other) => (one.price ?? 0) - (other.price ?? 0))
    : venues;

const lastRow = ({ venues, format_change_loading, venue_list_more_venues, hasFailed }: SportVenues) => {
  if (format_change_loading) return 'refiltering';
  if (hasFailed) return 'failed';
  if (venues.length === 0) return 'nothing';
  return venue_list_more_venues ? 'loading' : 'end';
};
