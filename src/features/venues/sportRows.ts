import type { Venue, VenueAd } from '@/domain/records';

export type SportRow =
  | { kind: 'title' | 'chips' | 'refiltering' | 'nothing' | 'failed' | 'loading' | 'end' }
  | { kind: 'ads'; ads: VenueAd[] }
  | { kind: 'venue'; venue: Venue };

interface SportVenues {
  ads: VenueAd[];
  venues: Venue[];
  /** Other filters were picked, and their venues are on the way. */
  format_change_loading: boolean;
  venue_list_more_venues: boolean;
  /** What was asked for last could not be loaded. */
  hasFailed: boolean;
}

/** A sport's venues from top to bottom. */
export const sportRows = (list: SportVenues): SportRow[] => [
  ...(list.ads.length > 0 ? [{ kind: 'ads' as const, ads: list.ads }] : []),
  { kind: 'title' },
  { kind: 'chips' },
  ...list.venues.map((venue) => ({ kind: 'venue' as const, venue })),
  { kind: lastRow(list) },
];

const lastRow = ({ venues, format_change_loading, venue_list_more_venues, hasFailed }: SportVenues) => {
  if (format_change_loading) return 'refiltering';
  if (hasFailed) return 'failed';
  if (venues.length === 0) return 'nothing';
  return venue_list_more_venues ? 'loading' : 'end';
};
