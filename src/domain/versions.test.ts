/*
 * Checks when an installed version counts as outdated.
 */
import { expect, test } from 'vitest';
import { mustUpdate } from './versions';

test.each([
  ['4.10.0', '4.9.9', true],
  ['5.0.0', '4.10.0', true],
  ['5.0', '4.9.9', true],
  ['4.9.1', '4.10.0', false],
  ['5.0', '5.0.0', false],
  ['5.0.1', '5.0', true],
  [undefined, '5.0.0', false],
  ['soon', '5.0.0', false],
])('required %s, installed %s: update %s', (required, installed, update) => {
  expect(mustUpdate({ Android: required }, 'android', installed)).toBe(update);
});

test('each platform follows its own version, and the browser none', () => {
  const oldest = { Android: '5.1', iOS: '4.0' };
  // 5.1 is above 5.0.0 and 4.0 below it; web has no field to compare.
  const outdated = ['android', 'ios', 'web'].filter((platform) => mustUpdate(oldest, platform, '5.0.0'));
  expect(outdated).toEqual(['android']);
  expect(mustUpdate(undefined, 'android', '5.0.0')).toBe(false);
});
