/*
 * Checks that Indian times still stand for the right instant and that days are counted by Indian
 * midnights. In the yearly sweep the expected values come from plain arithmetic on UTC with a
 * fixed offset, so they depend on neither the tested code nor the machine's time zone.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { dayKey, daysFromToday, india, indianClock } from './time';

const halfHour = 30 * 60_000;
const day = 48 * halfHour;
/**
 * Eleven half hours are the 5:30 by which India is ahead of UTC.
 */
const offset = 11 * halfHour;

// Midnight is found by shifting to Indian time, rounding down to a whole day and shifting back:
// 20:00 UTC is 01:30 the next day, whose midnight is 18:30 UTC.
test('every half hour of a year is right, also when the clocks change where the phone is', () => {
  const wrong: string[] = [];
  for (let instant = Date.UTC(2024, 0, 1); instant < Date.UTC(2025, 0, 1); instant += halfHour) {
    const time = india(instant);
    const reading = new Date(instant + offset).toISOString().slice(0, 19);
    const midnight = Math.floor((instant + offset) / day) * day - offset;
    const right =
      time.format() === `${reading}+05:30` &&
      time.valueOf() === instant &&
      indianClock(`${reading}Z`).valueOf() === instant &&
      time.startOf('day').valueOf() === midnight &&
      time.endOf('day').valueOf() === midnight + day - 1 &&
      time.add(1, 'day').valueOf() === instant + day &&
      time.hour(0).minute(0).valueOf() === midnight;
    if (!right) wrong.push(reading);
  }
  // Comparing the whole list makes a failure name the wrong readings together.
  expect(wrong).toEqual([]);
});

test('an Indian time takes part in calculations as the instant that it is', () => {
  const kickOff = india('2024-03-10T18:00:00+05:30');
  expect(kickOff.toISOString()).toBe('2024-03-10T12:30:00.000Z');
  expect(JSON.stringify({ kickOff })).toBe('{"kickOff":"2024-03-10T12:30:00.000Z"}');
  expect(kickOff.isSame('2024-03-10T12:30:00Z')).toBe(true);
  expect(kickOff.diff('2024-03-10T11:00:00Z', 'minute')).toBe(90);
  expect(dayjs('2024-03-10T14:30:00Z').diff(kickOff, 'hour')).toBe(2);
  expect(india(kickOff).format('Do MMM, h:mm a')).toBe('10th Mar, 6:00 pm');
  expect(kickOff.isBefore(india('2024-03-10T18:01:00+05:30'))).toBe(true);
});

test.each([
  ['an offset', '2024-01-16T20:00:00Z', '20240117'],
  ['no zone', '2024-01-17T00:10:00', '20240117'],
  ['a day key', '20240117', '20240117'],
  ['a plain date', '2024-01-17', '20240117'],
])('the day of a text with %s', (_kind, text, key) => {
  expect(dayKey(text)).toBe(key);
});

test('days are counted from midnight to midnight in India', () => {
  const now = '2024-01-17T00:30:00+05:30';
  const counted = ['2024-01-16T23:59:00+05:30', '2024-01-17T23:59:00+05:30', '20240118', '20240216'];
  // The first time is just 31 minutes earlier, yet already yesterday.
  expect(counted.map((time) => daysFromToday(time, now))).toEqual([-1, 0, 1, 30]);
});
