/*
 * Checks which offers hold on a given Indian day and how their hours and use limits read. Three
 * sample offers share one date range and differ in status and weekdays, so each expected list
 * shows which rule let an entry through. All times carry the +05:30 offset, which keeps the
 * results independent of the machine's time zone.
 */
import { expect, test } from 'vitest';
import { couponValidType, showCouponTimings, showOffersForToday, showOfferTimings } from './offers';
import type { Offer } from './records';

type Validity = Pick<Offer, 'offer_type' | 'days' | 'status' | 'start_date' | 'end_date'>;

const everyDay: Validity = {
  offer_type: 'allDay',
  status: true,
  start_date: '2024-03-01T00:00:00+05:30',
  end_date: '2024-03-31T00:00:00+05:30',
};
const paused: Validity = { ...everyDay, status: false };
/**
 * Keeps the false status of `paused` on purpose: with custom days only a weekday with `isFixed`
 * decides, so Saturday 2 March holds and Monday 4 March doesn't.
 */
const saturdays: Validity = {
  ...paused,
  offer_type: 'customDay',
  days: [
    { day: 'monday', isFixed: false },
    { day: 'saturday', isFixed: true },
  ],
};

// Both end dates count as whole days: 31 March at 23:59 still holds, although `end_date` is that
// day's midnight.
test.each([
  ['2024-02-29T23:59:00+05:30', []],
  ['2024-03-01T00:00:00+05:30', [everyDay]],
  ['2024-03-02T12:00:00+05:30', [everyDay, saturdays]],
  ['2024-03-04T12:00:00+05:30', [everyDay]],
  ['2024-03-31T23:59:00+05:30', [everyDay]],
  ['2024-04-06T00:00:00+05:30', []],
])('what holds on %s', (day, valid) => {
  expect(showOffersForToday(day, [everyDay, paused, saturdays])).toEqual(valid);
});

// 24:00 rolls over to the next midnight and reads "12 am".
test.each([
  ['06:00', '11:00', '6 am - 11 am'],
  ['06:30', '22:30', '6:30 am - 10:30 pm'],
  ['07:05', '09:45', '7:05 am - 9:45 am'],
  ['00:00', '12:00', '12 am - 12 pm'],
  ['18:00', '24:00', '6 pm - 12 am'],
  ['00:00', '24:00', ''],
])('an offer from %s to %s: "%s"', (start_time, end_time, text) => {
  expect(showOfferTimings({ start_time, end_time })).toBe(text);
});

// Only midnight at both ends gives an empty text; noon to midnight is still written out.
test.each([
  ['06:00', '23:30', '06:00 am - 11:30 pm'],
  ['00:00', '00:00', ''],
  ['12:00', '00:00', '12:00 pm - 12:00 am'],
  ['00:00', '12:30', '12:00 am - 12:30 pm'],
])('a coupon from %s to %s: "%s"', (start, end, text) => {
  const coupon = { start_time: `2024-03-01T${start}:00+05:30`, end_time: `2024-03-01T${end}:00+05:30` };
  expect(showCouponTimings(coupon)).toBe(text);
});

test('how often a coupon can be used', () => {
  expect([1, 3, 5].map(couponValidType)).toEqual([
    'Valid once per user',
    'Valid thrice per user',
    'Valid 5 times per user',
  ]);
});
