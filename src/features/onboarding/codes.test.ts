import { expect, test } from 'vitest';
import { codeFrom, isWrongCode, phoneFrom } from './codes';

test.each([
  ['9876543210', '9876543210'],
  ['98765 43210', '9876543210'],
  ['+91 98765-43210', '9876543210'],
  ['09876543210', '9876543210'],
  // Some numbers begin with the digits of the country code.
  ['9198765432', '9198765432'],
  ['98765432101', '9876543210'],
  ['98765', '98765'],
])('of the number "%s" the field keeps "%s"', (text, phone) => {
  expect(phoneFrom(text)).toBe(phone);
});

test.each([
  ['48 2', '482'],
  ['48213', '4821'],
  ['4821 is your Zendaro code. It is valid for 10 minutes.', '4821'],
  [' 4821\n', '4821'],
])('of the code "%s" the field keeps "%s"', (text, code) => {
  expect(codeFrom(text)).toBe(code);
});

test.each([
  [200, true],
  [400, true],
  [410, false],
  [500, false],
  [undefined, false],
])('a failure with status %o refuses the code itself: %o', (status, isRefused) => {
  expect(isWrongCode({ offline: false, status })).toBe(isRefused);
});
