import type { PlayerSummary, SearchEntry, SearchedClub, Venue } from '@/domain/records';

export type SearchRow =
  | { kind: 'player'; entry: PlayerSummary }
  | { kind: 'venue'; entry: Venue }
  | { kind: 'club'; entry: SearchedClub };

const most = 50;

export const searchRows = (entries: SearchEntry[]): SearchRow[] => entries.flatMap(rowOf).slice(0, most);

/** Players without a photo are left out: among them are accounts that are gone. */
export const recentRows = (entries: SearchEntry[]): SearchRow[] =>
  entries.flatMap(rowOf).filter((row) => row.kind !== 'player' || row.entry.profile_picture !== '');

const rowOf = (entry: SearchEntry): SearchRow[] => {
  if ('handle' in entry) return [{ kind: 'player', entry }];
  if ('venue' in entry) return [{ kind: 'venue', entry }];
  return 'privacy' in entry ? [{ kind: 'club', entry }] : [];
};
