import { expect, test } from 'vitest';
import { type Moving, movingRows } from './useMovingRows';

const rows = (ids: string) => Array.from(ids, (_id) => ({ _id }));
const still = (ids: string): Moving<{ _id: string }>[] => rows(ids).map((row) => ({ row }));

test.each([
  ['the first ones', '', 'abc', 'abc'],
  ['a new one before the others', 'bc', 'abc', '+abc'],
  ['an older page behind them', 'ab', 'abcd', 'abcd'],
  ['answered ones', 'abcd', 'ad', 'a-b-cd'],
  ['the only one', 'a', '', '-a'],
  ['one that makes way for another', 'abc', 'xbc', '-a+xbc'],
])('%s: from "%s" to "%s" the list shows "%s"', (_, before, after, shown) => {
  const marks = { comes: '+', goes: '-' };
  const drawn = movingRows(still(before), rows(after));
  expect(drawn.map(({ row, motion }) => (motion ? marks[motion] : '') + row._id).join('')).toBe(shown);
});
