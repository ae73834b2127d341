import { expect, test } from 'vitest';
import { isNewer } from './versions';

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
  expect(isNewer(required, installed)).toBe(update);
});
