import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, codeFor } = startZendaro();

test('a new player signs up, breaks off on the way, and is still signed in the next day', async () => {
  const phone = await openPhone();
  await phone.press('start-playing-button');
  await phone.signIn('9811122233');
  await phone.type('Full name', 'Noor Ali');
  await phone.press('submit');
  await phone.sees('Pick a handle');

  await phone.page.reload();
  await phone.sees('7/20 Characters');
  await phone.press('submit');
  await phone.type('Email ID', 'noor@players.example');
  await phone.press('submit');
  await phone.press('maybe-later');
  await phone.press('preferencebadminton');
  await phone.press('submit');
  await phone.press('Maybe later');
  await phone.press('Not now');
  await phone.sees('Messages');

  await phone.page.close();
  const nextDay = await phone.context.newPage();
  await nextDay.goto(phone.page.url());
  await nextDay.getByText('Messages').first().waitFor();
});

test('a player who comes back has another code sent after a wrong one, and skips the sign-up', async () => {
  const phone = await openPhone();
  await phone.press('start-playing-button');
  await phone.type('phone-number-input', '9000000002');
  await phone.press('submit');
  await phone.sees('+91 9000000002.');
  const first = await codeFor('9000000002');
  await phone.type('otp-input', first === '0000' ? '1111' : '0000');
  await phone.press('submit');
  await phone.sees('The code you entered is invalid. Please try again');

  await phone.press('resendLink');
  await phone.press('resend-otp-button');
  await phone.sees('Code resent');
  await phone.type('otp-input', await codeFor('9000000002'));
  await phone.press('submit');
  await phone.sees('Messages');
});
