/*
 * Pins how rupee amounts are written and rounded, mostly as tables of inputs with their exact
 * results. The rounding functions differ below a paisa: one rounds to the nearest and then
 * corrects upwards, one cuts, one goes up. The last test covers sums and comparisons made in whole
 * paise.
 */
import { expect, test } from 'vitest';
import {
  addAmounts,
  compareAmounts,
  indianRupeeComma,
  indianRupeeComma1,
  naiveRound,
  newRoundOff,
  roundOff,
} from './money';

// -123 guards the minus sign: no comma may come between it and the first digit.
test.each([
  [1234567, '12,34,567'],
  [12345678, '1,23,45,678'],
  [1000, '1,000'],
  [999, '999'],
  [-1234, '-1,234'],
  [-123, '-123'],
  ['250000', '2,50,000'],
  [null, '0'],
  ['', '0'],
])('whole amounts are grouped the Indian way: %s → %s', (amount, result) => {
  expect(indianRupeeComma(amount)).toBe(result);
});

test.each([
  [1234567.891, '12,34,567.891'],
  [100000, '1,00,000'],
  [1234.5, '1,234.5'],
  ['50.00', '50'],
  [0.12345, '0.123'],
  [-1234, '-1,234'],
  [undefined, '0'],
  ['', '0'],
  ['free', 'NaN'],
])('amounts with paise are grouped too: %s → %s', (amount, result) => {
  expect(indianRupeeComma1(amount)).toBe(result);
});

// 1000 / 3 first rounds to 333.33; its third decimal, a 3, shows that something was cut, so a
// paisa is added: 333.34.
test.each([
  [1000 / 3, 333.34],
  [10 / 3, 3.34],
  [1000 / 6, 166.67],
  [100 / 7, 14.29],
  [1.214, 1.22],
  [1.204, 1.2],
  [1.2301, 1.23],
  [1.293, 1.3],
  [1.993, 2],
  [2.003, 2],
  [1.005, 1],
  [0.125, 0.13],
  [99.999, 100],
  [250.25, 250.25],
  [300, 300],
])('amounts to pay count a started paisa in full: %s → %s', (amount, result) => {
  expect(naiveRound(amount)).toBe(result);
});

// 0.0000001 turns into the text "1e-7", without three decimals to find, so the exponent itself has
// to trigger the cut.
test.each([
  [12.345, 12.34],
  [99.999, 99.99],
  [12.34, 12.34],
  [12.3, 12.3],
  [0.1 + 0.2, 0.3],
  [0.0000001, 0],
  ['12.30', '12.30'],
  ['12.345', 12.34],
])('displayed amounts are cut to paise: %s → %s', (amount, result) => {
  expect(roundOff(amount)).toBe(result);
});

// Float leftovers count as a started paisa: 0.1 + 0.2 makes 30.000000000000004 paise, hence 0.31.
test.each([
  [12.341, 12.35],
  [12.34, 12.34],
  [0.1 + 0.2, 0.31],
  [1.005, 1.01],
  ['12.345', 12.35],
])('service fees go up to the next paisa: %s → %s', (amount, result) => {
  expect(newRoundOff(amount)).toBe(result);
});

test('whole paise are added, subtracted and compared without leftovers', () => {
  expect(addAmounts(64.1, -2)).toBe(62.1);
  expect(addAmounts(0.1, 0.2)).toBe(0.3);
  // 1.15 * 100 is 114.99999999999999, so each amount is rounded before the sum: 115 + 230 paise.
  expect(addAmounts(1.15, 2.3, undefined, null)).toBe(3.45);
  expect(addAmounts(0.3, -0.1, -0.2)).toBe(0);
  expect(compareAmounts(0.1 + 0.2, 0.3)).toBe(0);
  expect(compareAmounts(99.99, 100)).toBeLessThan(0);
  expect(compareAmounts(100.01, 100)).toBeGreaterThan(0);
});
