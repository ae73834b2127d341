import { expect, test } from 'vitest';
import { maskedEmail } from './email';

test.each([
  ['asha12@players.example', 'a****2@players.example'],
  ['abc@players.example', 'a*c@players.example'],
  ['ab@players.example', 'ab@players.example'],
  ['"a@b"@players.example', '"***"@players.example'],
  [undefined, ''],
])('the address %s shows as %s', (email, shown) => {
  expect(maskedEmail(email)).toBe(shown);
});
