import type { Club } from './club';
import type { PlayerSummary } from './user';
import type { Venue } from './venue';

/** A player has `handle`, a venue `venue`, a club `privacy`; look in this order. */
export type SearchEntry = PlayerSummary | Venue | SearchedClub;

export type SearchedClub = Pick<Club, '_id' | 'name' | 'display_picture' | 'channel' | 'privacy'> &
  Partial<Club>;

export interface SearchReply {
  /** Mixed. When it is empty, all four count as empty. */
  data: SearchEntry[];
  users: PlayerSummary[];
  venues: Venue[];
  clubs: SearchedClub[];
}

/** What is left after an entry was removed. */
export interface SearchHistory {
  history: SearchEntry[];
}
