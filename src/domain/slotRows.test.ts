/*
 * Checks the rows that are sent for booked half hours, one per cell, and the names that go with
 * them. One late-evening booking feeds both holdRows and hostRows, which share the same base rows;
 * rowsPrice then has to get the booking's total back from such rows. Courts and game names are
 * tested on their own.
 */
import { expect, test } from 'vitest';
import type { Venue } from './records';
import { courtsByName, gameNameOf, holdRows, hostRows, rowsPrice } from './slotRows';

const venue = {
  _id: 'turf',
  type: 'football',
  venue: { name: 'Turf', venue_display_picture: undefined },
} as unknown as Venue;
const user = { _id: 'one', handle: 'blue fox', name: 'Fox', phone: '9000000001' };
/**
 * Costs 2 × 600 × 2 = 2400 before offers, so 2200 leaves a discount of 200 to share between two
 * rows.
 */
const booking = {
  cells: ['2300-2330', '2330-0000'].map((timeRepresentation) => ({ timeRepresentation, price: 600 })),
  discountedPrice: 2200,
  courts: 2,
  format: '5s' as const,
  // Still the 14th where the tests run.
  day: '2025-03-15T00:00:00+05:30',
  venue,
  user,
};

// The "Z" of start_time is no real UTC: 23:00 in India is 17:30 in start_time_utc. The slot that
// ends at 0000 must end on the 16th, since its end would otherwise lie before its start.
test('half hours are sent as Indian clock readings, with the true times of a game that is booked later', () => {
  const rows = hostRows(booking);
  expect(rows).toMatchObject([
    {
      booking_date: '2025-03-15T00:00:00Z',
      start_time: '2025-03-15T23:00:00Z',
      end_time: '2025-03-15T23:30:00Z',
      start_time_utc: '2025-03-15T17:30:00Z',
      end_time_utc: '2025-03-15T18:00:00Z',
      limit: 10,
    },
    {
      start_time: '2025-03-15T23:30:00Z',
      end_time: '2025-03-16T00:00:00Z',
      end_time_utc: '2025-03-15T18:30:00Z',
    },
  ]);
  // Each row carries 600 × 2 = 1200 and half of the discount, 100.
  expect(holdRows(booking)[0]).toMatchObject({ amount: 1200, commission: 100, players: 10 });
});

test('rows add up to what the slots cost, also where a discount cannot be shared evenly', () => {
  const cells = [...booking.cells, { timeRepresentation: '0000-0030', price: 600 }];
  // Three rows share a discount of 100, so each carries 33.333…; rounding them one by one would
  // lose part of it, and the sum would miss 3500.
  const rows = holdRows({ ...booking, cells, discountedPrice: 3500 });
  expect(rowsPrice(rows)).toEqual({ price: 3600, discountedPrice: 3500 });
});

// Chosen courts win over the venue's order, and without court_allocation the names in court_data
// are ignored.
test('a booking names the courts that were chosen, else the first ones, and none where they have no names', () => {
  const court_data = ['A', 'B', 'C'].map((value) => ({ value }));
  const named = { court_allocation: true, court_data };
  expect(courtsByName(named, 2, [])).toEqual(['A', 'B']);
  expect(courtsByName(named, 1, [{ value: 'C' }])).toEqual(['C']);
  expect(courtsByName({ ...named, court_allocation: false }, 2, [])).toEqual([]);
});

// Only the first word is used, and the name steps in when the handle is empty.
test.each([
  [user, "blue's game"],
  [{ handle: '', name: 'Asha Raman' }, "Asha's game"],
])('a game has its name from its host', (host, name) => {
  expect(gameNameOf(host)).toBe(name);
});
