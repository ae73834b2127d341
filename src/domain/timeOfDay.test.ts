/*
 * Checks the lookups by time of day, above all at the edges where one answer gives way to the
 * next.
 */
import { expect, test } from 'vitest';
import { dayIcons, getDayPartIndex, getZQCurrentTimezone, isTimeBetween } from './timeOfDay';

test.each([
  ['00:00', 0, 'Twilight'],
  ['05:39', 0, 'Twilight'],
  ['05:40', 1, 'Morning'],
  ['11:39', 1, 'Morning'],
  ['11:40', 2, 'Noon'],
  ['17:39', 2, 'Noon'],
  ['17:40', 3, 'Evening'],
  ['23:59', 3, 'Evening'],
])('%s in India is in part %i of the day, %s', (clock, index, name) => {
  const time = `2024-01-17T${clock}:00+05:30`;
  expect(getDayPartIndex(time)).toBe(index);
  expect(getZQCurrentTimezone(time)).toBe(name);
});

test('the picture of an hour', () => {
  // Hours come as numbers and as text, since dayIcons converts them before it compares.
  const hours = [0, '4', 5, '11', 12, 15, 16, 18, '19', 23];
  expect(hours.map((hour) => dayIcons(hour).img).join(' ')).toBe(
    'night night morning morning afternoon afternoon evening evening night night',
  );
});

// Clock times are compared as numbers: 23:30 is 2330 and lies between 1800 and 2400. An end of
// 00:00 is 0, so that window wraps, and midnight stays outside because 0 is not below 0.
test.each([
  ['06:00', '06:00', '10:00', true],
  ['0930', '06:00', '10:00', true],
  ['10:00', '06:00', '10:00', false],
  ['22:00', '22:00', '02:00', true],
  ['00:00', '22:00', '02:00', true],
  ['02:00', '22:00', '02:00', false],
  ['23:30', '18:00', '24:00', true],
  ['00:00', '18:00', '24:00', false],
  ['00:00', '18:00', '00:00', false],
  ['10:00', '10:00', '10:00', true],
  ['09:00', '10:00', '10:00', true],
])('%s between %s and %s: %s', (time, start, end, inside) => {
  expect(isTimeBetween(time, start, end)).toBe(inside);
});
