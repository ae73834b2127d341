import { expect, test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, origin } = startZendaro();

test('a payment that was cancelled is tried again, and books the slots although the page closes at once', async () => {
  const rahul = await openPhone('/venue/cricket/sixer-box-cricket');
  await rahul.press('Book a game');
  await rahul.signIn('9000000008');
  await rahul.press('Book a game');
  await rahul.sees('Twilight');
  await rahul.page.getByTestId('calendar1').getByRole('button').nth(5).click();
  await rahul.press('Morning');
  await rahul.press('9 AM-slot');
  await rahul.press('9:30 AM-slot');
  await rahul.press('bookoing-next-button');
  await rahul.press('book-now-button');
  await rahul.press('booking-pay-button');

  await rahul.press('Google Pay');
  await rahul.press('payButton');
  await rahul.press('sheet-cancelled');
  await rahul.sees('Your payment did not go through.');
  await rahul.press('Retry');
  await rahul.press('Add New UPI ID');
  await rahul.type('upi-id', 'rahul@upi');
  await rahul.press('nextButton');
  const told = rahul.page.waitForRequest(
    (request) => request.url().includes('/payments/') && request.method() === 'POST',
  );
  await rahul.press('sheet-charged');
  await told;
  await rahul.page.close();

  const later = await openPhone('/', { storageState: await rahul.context.storageState() });
  await later.press('Games');
  await later.sees("rahul's game");
  const sent: { text: string }[] = await (await fetch(`${origin()}/outbox`)).json();
  expect(sent.filter(({ text }) => text.includes('on its way back'))).toEqual([]);
});
