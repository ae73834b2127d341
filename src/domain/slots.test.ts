/*
 * Checks how computeAvailability marks slots for a day, a format, a number of courts and the
 * present moment. The mark helper wraps one slot in a group, reports a number of free courts for
 * it in the format '5s' and returns the marked slot. Time flags and availability are tested
 * separately, because a slot that is over can still have free courts. The last test covers slots
 * without data and the untouched input.
 */
import { expect, test } from 'vitest';
import type { Slot, SlotGroup } from './records';
import { computeAvailability } from './slots';

/**
 * Starts with available false and toggle true, the opposite of what a marked slot with free courts
 * has, so the tests can tell a marked slot from an untouched one.
 */
const slot = (sId: number, timeRepresentation: string): Slot => ({
  sId,
  timeRepresentation,
  time: '',
  timeEnd: '',
  representation: 'PM',
  price: 600,
  available: false,
  timeOut: false,
  toggle: true,
});

/**
 * The last slot ends at '0000', which has to be read as the midnight after its start.
 */
const six = slot(37, '1800-1830');
const eleven = slot(47, '2300-2330');
const last = slot(48, '2330-0000');

/**
 * The day defaults to the present moment, which makes the slot one of today.
 */
const mark = (asked: Slot, free: number | string, now: string, { day = now, courts = 1 } = {}) => {
  const groups: SlotGroup[] = [{ id: 3, text: 'Evening', item: [asked] }];
  const known = { slots_available: { [asked.timeRepresentation]: { '5s': free } } };
  const [group] = computeAvailability(groups, known, '5s', day, courts, now);
  return group.item[0];
};

const open = { timeOut: false, blocked: false };
const past = { timeOut: true, blocked: false };

// Times are Indian ones; the tests run where it is still the day before.
test.each<[string, Slot, string, Partial<Slot>]>([
  ['a minute before its start', six, '2026-01-05T17:59:59+05:30', { ...open, current_time: false }],
  ['in the minute of its start', six, '2026-01-05T18:00:40+05:30', { ...open, current_time: true }],
  ['from the minute after its start', six, '2026-01-05T18:01:00+05:30', { ...past, current_time: true }],
  ['at its end', six, '2026-01-05T18:30:00+05:30', { ...past, current_time: false }],
  ['before the last one', eleven, '2026-01-05T23:45:00+05:30', { ...past, current_time: false }],
  ['the last one before its start', last, '2026-01-05T23:29:00+05:30', { ...open, current_time: false }],
  ['the last one until midnight', last, '2026-01-05T23:59:00+05:30', { ...open, current_time: true }],
])('a slot of today: %s', (_, asked, now, expected) => {
  // Start times count by the minute: at 18:00:40 the slot is still open, at 18:01 it is timed out
  // though still the current one. The last slot differs and stays open until midnight. In all rows
  // available is true, whether the time has passed or not.
  expect(mark(asked, 2, now)).toMatchObject({ ...expected, available: true, show_time: true, toggle: false });
});

test('after midnight the last slot is of a past day, and the next day is open', () => {
  // Ten past midnight in India is still 18:40 on the 5th in UTC, so a comparison of UTC dates
  // would take the 5th for today. show_time is false for both days, as neither is the present one.
  const now = '2026-01-06T00:10:00+05:30';
  expect(mark(last, 2, now, { day: '2026-01-05T00:00:00+05:30' })).toMatchObject({
    ...past,
    show_time: false,
  });
  expect(mark(six, 2, now, { day: '2026-01-07T00:00:00+05:30' })).toMatchObject({
    ...open,
    show_time: false,
  });
});

// Free courts may come as text: '2' counts like 2, while 'unknown' makes the slot unavailable.
// Enough courts must be free for the whole booking, so 2 do not serve 3.
test.each([
  [2, 2, true],
  [2, 3, false],
  ['2', 2, true],
  [0, 1, false],
  ['unknown', 1, false],
])('with %s courts free, %i can be booked: %s', (free, courts, available) => {
  expect(mark(six, free, '2026-01-05T09:00:00+05:30', { courts }).available).toBe(available);
});

test('slots of which nothing is known stay as they are, and the given ones are never changed', () => {
  const groups: SlotGroup[] = [{ id: 3, text: 'Evening', item: [six, eleven] }];
  // The copy is needed because a result that is the changed input itself would still equal groups
  // in the next check.
  const before = structuredClone(groups);
  const now = '2026-01-05T23:45:00+05:30';
  // At 23:45 both slots are over, yet without data not even timeOut is set.
  expect(computeAvailability(groups, {}, '5s', now, 1, now)).toEqual(groups);
  // The second slot is known for '7s' alone, so for '5s' it must come back just as it was given.
  const known = { slots_available: { '1800-1830': { '5s': 1 }, '2300-2330': { '7s': 1 } } };
  const [{ item }] = computeAvailability(groups, known, '5s', now, 1, now);
  expect(item).toEqual([expect.objectContaining({ available: true, timeOut: true }), eleven]);
  expect(groups).toEqual(before);
});
