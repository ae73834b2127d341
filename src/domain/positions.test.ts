/*
 * Checks that setting a position replaces the entry of that sport or appends a new one, with a
 * missing list treated as empty.
 */
import { expect, test } from 'vitest';
import { withPosition } from './positions';
import type { SportInterest } from './records';

// Football is held without a position at first, so the first case fills in that entry instead of
// adding a second.
test('a player has one position in each sport, and keeps those in the others', () => {
  const held: SportInterest[] = [{ sport: 'cricket', position: 'Batsman' }, { sport: 'football' }];
  const [cricket] = held;
  const goalkeeper = { sport: 'football', position: 'Goalkeeper' };
  expect(withPosition(held, 'football', 'Goalkeeper')).toEqual([cricket, goalkeeper]);
  expect(withPosition([cricket], 'football', 'Goalkeeper')).toEqual([cricket, goalkeeper]);
  expect(withPosition(undefined, 'football', 'Goalkeeper')).toEqual([goalkeeper]);
});
