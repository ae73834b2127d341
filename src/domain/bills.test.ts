import { expect, test } from 'vitest';
import {
  AmountTobePaid,
  combineValues1,
  getBookingAmountPrice,
  getBookingPrice,
  getPrice,
  getPrice1,
  getPrice2,
  splitShare,
} from './bills';

test('the advance is a part of the price, 10 percent when none is set, and the whole fee', () => {
  expect(getBookingAmountPrice(1000, 0, 20)).toBe(120);
  expect(getBookingAmountPrice(1000, 25)).toBe(250);
});

test('the rows of a booking add up, with ever more taken off', () => {
  const rows = [
    { amount: 500.5, commission: 50, coupon_amount: 20, coins: 100, booking_amount: 60.25 },
    { amount: 300 },
  ];
  const sums = [getPrice, getPrice1, getPrice2, AmountTobePaid, getBookingPrice].map((sum) => sum(rows));
  expect(sums).toEqual([801, 751, 731, 570, 60.25]);
  // A coupon of 100 and 1501.5 rupees, shared out over three rows.
  const thirds = Array.from({ length: 3 }, () => ({ amount: 1501.5 / 3, coupon_amount: 100 / 3 }));
  expect([combineValues1(thirds, 'coupon_amount'), getPrice(thirds), getPrice2(thirds)]).toEqual([
    100, 1502, 1402,
  ]);
});

test.each([
  ['who owes a rupee or more pays it', [300, 250], 301.4],
  ['less than a rupee is nobody’s to pay', [0, 300.7, 250], 300.7],
  ['nor is what that leaves of another payment', [300, 300.7, 250], 300],
])('of a bill of 1205.60 for four, %s', (_, paid, share) => {
  expect(splitShare(1205.6, 4, paid)).toBe(share);
});
