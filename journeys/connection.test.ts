import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, codeFor } = startZendaro();

test('a lost connection covers the app, and gives it back with what was typed', async () => {
  const phone = await openPhone();
  // None of the next screen's code comes before it is needed.
  let isWanted = false;
  let losses = 2;
  await phone.context.route(/assets\/MobileOtp/, (route) => {
    if (isWanted && losses === 0) return route.continue();
    if (isWanted) losses -= 1;
    return route.abort();
  });
  await phone.page.reload();
  await phone.page.clock.install();
  await phone.press('start-playing-button');
  await phone.type('phone-number-input', '9000000001');
  await phone.context.setOffline(true);
  await phone.sees('Houston, we have lost you!');
  await phone.context.setOffline(false);
  await phone.sees('9000000001');

  // The backend is gone for a moment, just then.
  await phone.context.route(
    ({ pathname }) => pathname === '/',
    (route) => (losses > 0 ? route.abort() : route.continue()),
  );
  isWanted = true;
  await phone.press('submit');
  await phone.sees('Verify your number');
  await phone.type('otp-input', await codeFor('9000000001'));

  await phone.page.clock.fastForward(60_000);
  await phone.press('Tap to resend.');
  await phone.sees('Resend code?');
  await phone.context.setOffline(true);
  await phone.sees('Houston, we have lost you!');
  await phone.context.setOffline(false);
  await phone.sees('Resend code?');
});

test('a start that hangs is begun anew once the connection is back', async () => {
  const phone = await openPhone();
  await phone.press('start-playing-button');
  await phone.signIn('9000000001');
  await phone.sees('Venues');
  // Nobody ever answers the first question.
  await phone.context.route(/get_user$/, () => {}, { times: 1 });
  const asked = phone.page.waitForRequest(/get_user$/);
  await phone.page.reload();
  await asked;
  await phone.context.setOffline(true);
  await phone.sees('Houston, we have lost you!');
  await phone.context.setOffline(false);
  await phone.sees('Venues');
});

test('code that a newer build has replaced is found by starting anew', async () => {
  const phone = await openPhone();
  const gone = /assets\/MobileNumber/;
  await phone.context.route(gone, (request) => request.fulfill({ status: 404 }));
  // The first page may have fetched it by now.
  await phone.page.reload();
  await phone.press('start-playing-button');
  await phone.sees('Oops! Something went wrong!');
  await phone.context.unroute(gone);
  await phone.press('Retry');
  await phone.press('start-playing-button');
  await phone.sees('phone number');
});

test('whoever has the app open while a newer build takes its place can still pay', async () => {
  const phone = await openPhone('/venue/cricket/sixer-box-cricket');
  // The last page of all comes long after the sign-in on a busy machine.
  const areThere = phone.page.waitForResponse(/assets\/TermsandPrivacy/, { timeout: 0 });
  await phone.press('Book a game');
  await phone.signIn('9000000008');
  await areThere;
  await phone.context.route(/assets\/.*\.js$/, (request) => request.fulfill({ status: 404 }));
  await phone.press('Book a game');
  await phone.sees('Twilight');
  await phone.page.getByTestId('calendar1').getByRole('button').nth(5).click();
  await phone.press('Morning');
  await phone.press('9 AM-slot');
  await phone.press('9:30 AM-slot');
  await phone.press('bookoing-next-button');
  await phone.press('book-now-button');
  await phone.press('booking-pay-button');
  await phone.press('Google Pay');
  await phone.press('payButton');
  await phone.press('sheet-charged');
  await phone.sees("rahul's game");
});
