/*
 * Checks how search entries are sorted into kinds of rows, how many are kept, and which of them
 * count as recent searches.
 */
import { expect, test } from 'vitest';
import type { SearchEntry } from '@/domain/records';
import { recentRows, searchRows } from './searchRows';

const player = { _id: 'p', handle: 'vikram', name: 'Vikram', profile_picture: '' };
const entries = (...list: object[]) => list as SearchEntry[];

// The first entry has a `venue` as well but becomes a player, so that kind is tried earlier. Sixty
// entries are cut to fifty rows.
test('each entry is of the first kind that it fits, and what fits none is no row', () => {
  const found = entries({ ...player, venue: {} }, { venue: {} }, { privacy: 'public' }, { name: 'Nobody' });
  expect(searchRows(found).map(({ kind }) => kind)).toEqual(['player', 'venue', 'club']);
  expect(searchRows(Array(60).fill(player))).toHaveLength(50);
});

test('players without a photo are no recent searches', () => {
  const withPhoto = { ...player, profile_picture: '/pictures/player/vikram.svg' };
  expect(recentRows(entries(player, withPhoto)).map(({ entry }) => entry)).toEqual([withPhoto]);
});
