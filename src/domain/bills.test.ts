import { expect, test } from 'vitest';
import {
  AmountTobePaid,
  combineValues1,
  findPendingUsers,
  getBookingAmountPrice,
  getBookingPrice,
  getPrice,
  getPrice1,
  getPrice2,
} from './bills';

test('the advance is a part of the price, 10 percent when none is set, and the whole fee', () => {
  expect(getBookingAmountPrice(1000, 0, 20)).toBe(120);
  expect(getBookingAmountPrice(1000, 25)).toBe(250);
});

test('players owe until their money and coins reach the share to the rupee', () => {
  const players = ['asha', 'ravi', 'meera', 'john'].map((_id) => ({ _id }));
  const payments = [
    { user: players[0], amount: 240, coin: 9.4 },
    { user: players[1], amount: 240, coin: 9.5 },
    { amount: 500 },
  ];
  const pending = findPendingUsers(payments, players, 249.5, [{ user: 'john' }]);
  expect(pending).toEqual([players[0], players[2]]);
  expect(findPendingUsers(payments, [], 249.5)).toEqual([]);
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
