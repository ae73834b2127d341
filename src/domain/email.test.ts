/*
 * Checks how addresses are masked for display and which texts pass as addresses.
 */
import { expect, test } from 'vitest';
import { isEmail, maskedEmail } from './email';

// One star stands for each hidden character. In the quoted name the last "@" ends it, so the three
// characters between the quotes are hidden.
test.each([
  ['asha12@players.example', 'a****2@players.example'],
  ['abc@players.example', 'a*c@players.example'],
  ['ab@players.example', 'ab@players.example'],
  ['"a@b"@players.example', '"***"@players.example'],
  [undefined, ''],
])('the address %s shows as %s', (email, shown) => {
  expect(maskedEmail(email)).toBe(shown);
});

test.each([
  ['Asha.Raman+games@Mail.Co.In', true],
  ['"asha raman"@mail.in', true],
  ['asha@[10.0.0.1]', true],
  ['asha@mail', false],
  ['asha@mail.i', false],
  ['asha@mail..in', false],
  ['.asha@mail.in', false],
  ['asha@mail.in ', false],
  ['asha@home@mail.in', false],
])('"%s" is an e-mail address: %s', (text, valid) => expect(isEmail(text)).toBe(valid));
