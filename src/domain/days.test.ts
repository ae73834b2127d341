/*
 * Pins the day helpers to fixed moments, so no result depends on when the tests run. The present
 * is handed in as an argument wherever a helper needs one. Labels are checked on both sides of
 * midnight and of a week's end, groupings by their keys and order.
 */
import { expect, test } from 'vitest';
import {
  getDates,
  getDay,
  groupByInviteDay,
  groupByMonth,
  groupByResults,
  isItTodayrTom,
  toGoDate,
} from './days';

// Wednesday in India, still Tuesday elsewhere.
const now = '2024-01-17T00:30:00+05:30';

// Calendar days count, not hours: 23:59 on the 17th is still today, and one minute later is
// tomorrow although both lie about a day ahead. Bare day keys work like full times. Yesterday has
// a word only in the short form, and isn't near.
test.each([
  ['2024-01-15T20:00:00+05:30', 'Monday', 'Mon', false],
  ['2024-01-16T23:59:00+05:30', 'Tuesday', 'Yesterday', false],
  ['2024-01-17T23:59:00+05:30', 'Today', 'Today', true],
  ['2024-01-18T00:00:00+05:30', 'Tomorrow', 'Tomorrow', true],
  ['20240118', 'Tomorrow', 'Tomorrow', true],
  ['20240119', 'Friday', 'Fri', false],
])('the day of %s', (day, name, shortName, isNear) => {
  expect(getDay(day, now)).toBe(name);
  expect(getDates(day, now)).toBe(shortName);
  expect(isItTodayrTom(day, now)).toBe(isNear);
});

// From Wednesday the 17th, weeks count from Monday the 15th: the 21st is 6 days on, so 0 weeks,
// the 22nd is 7, so 1, and the 29th is 14, so 2.
test.each([
  ['20240121', now, ''],
  ['20240122', now, 'Next week'],
  ['20240128', now, 'Next week'],
  ['20240129', now, 'In 2 weeks'],
  ['20240123', '2024-01-21T10:00:00+05:30', ''],
  ['20240129', '2024-01-21T10:00:00+05:30', 'Next week'],
])('%s, seen from %s, is "%s"', (day, today, label) => {
  expect(toGoDate(day, today)).toBe(label);
});

test('games and invites come by day, the earliest day first', () => {
  const games = [
    { name: 'late', start_time: '2024-01-20T21:00:00+05:30' },
    { name: 'first', start_time: '2024-01-03T06:00:00+05:30' },
    { name: 'early', start_time: '2024-01-20T00:30:00+05:30' },
  ];
  const days = [
    ['20240103', [games[1]]],
    ['20240120', [games[0], games[2]]],
  ];
  // Within a day the order of the input stays: 21:00 remains before 00:30.
  expect(Object.entries(groupByMonth(games, 'start_time'))).toEqual(days);

  const invites = games.map((game) => ({ game }));
  expect(Object.keys(groupByInviteDay(invites, 'start_time'))).toEqual(['20240103', '20240120']);
});

test('a list of upcoming games shows today in its place even without a game, one of past games begins with the latest', () => {
  const [before, after] = ['2024-01-03T06:00:00+05:30', '2024-01-20T00:30:00+05:30'].map((start_time) => ({
    start_time,
  }));
  const titles = (isUpcoming: boolean) =>
    groupByResults([after, before], isUpcoming, now).map(({ title, empty }) => [title, empty]);
  expect(titles(true)).toEqual([
    ['01-03-2024', false],
    ['01-17-2024', true],
    ['01-20-2024', false],
  ]);
  // Past games get no section for today.
  expect(titles(false)).toEqual([
    ['01-20-2024', false],
    ['01-03-2024', false],
  ]);
});
