/*
 * Checks the pure booking rules on small made-up values: which half hours stay picked, how their
 * time reads and how offers are sorted.
 */
import { expect, test } from 'vitest';
import type { Offer, Slot } from '@/domain/records';
import { offersInOrder, pickSlot, timeText } from './rules';

test.each([
  ['a run grows', [10, 11, 12], [10, 11, 12]],
  ['also from its end to its start', [12, 11, 10], [10, 11, 12]],
  ['a press elsewhere begins anew', [10, 11, 12, 14], [14]],
  ['an end can be taken back', [10, 11, 12, 12], [10, 11]],
  ['a middle cannot: it stays alone', [10, 11, 12, 11], [11]],
  ['the only one can', [10, 10], []],
])('%s', (_, presses, picked) => {
  // Each press works on the result of the one before: taking 11 out of 10, 11, 12 leaves a gap, so
  // only 11 remains.
  expect(presses.reduce(pickSlot, [] as number[])).toEqual(picked);
});

test('the picked time goes from the first start to the last end', () => {
  const cells = [
    { time: '11 PM', timeEnd: '11:30', representation: 'PM' },
    { time: '11:30 PM', timeEnd: '12', representation: 'AM' },
  ] as Slot[];
  // AM comes from the last cell, whose end is past midnight though its start is not.
  expect(timeText(cells)).toBe('11 PM - 12 AM');
  expect(timeText([])).toBe('');
});

test('the applied offer stands before the special ones, and each stands once', () => {
  const offer = (_id: string, special_offer = false) => ({ _id, special_offer }) as Offer;
  const offers = [offer('a'), offer('b', true), offer('c'), offer('a')];
  const ids = (applied: string | 0) => offersInOrder(offers, applied).map(({ _id }) => _id);
  // Equal ranks keep their given order, so `a` stays before `c`.
  expect(ids(0)).toEqual(['b', 'a', 'c']);
  expect(ids('c')).toEqual(['c', 'b', 'a']);
});
