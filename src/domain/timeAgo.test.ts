/*
 * Checks the short wordings of time spans against a fixed now, with one table for what lies ahead
 * and one for what lies behind.
 */
import { expect, test } from 'vitest';
import { timeToGo, toGo } from './timeAgo';

test.each([
  [0.3, '1 min'],
  [1, '1 min'],
  [20, '20 mins'],
  [50, '1 hr'],
  [180, '3 hrs'],
  [26 * 60, '26 hrs'],
  [3 * 24 * 60, '3d'],
  [30 * 24 * 60, '1 month'],
])('a game that begins in %d minutes is %s away', (minutes, words) => {
  const now = Date.parse('2027-03-05T18:00:00+05:30');
  expect(timeToGo(now + minutes * 60_000, now)).toBe(words);
});

// 30 hours 40 minutes is "a day" to dayjs, so toGo counts whole hours instead: 30 hrs.
test.each([
  [12, '12 minutes'],
  [60, '1 hr'],
  [5 * 60, '5 hrs'],
  [30 * 60 + 40, '30 hrs'],
  [3 * 24 * 60, '3 days'],
  [30 * 24 * 60, '1 month'],
  [120 * 24 * 60, '4 months'],
])('what was written %d minutes ago is %s old', (minutes, words) => {
  const now = Date.parse('2027-03-05T18:00:00+05:30');
  expect(toGo(now - minutes * 60_000, now)).toBe(words);
});
