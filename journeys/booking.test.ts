import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

type Phone = Awaited<ReturnType<typeof openPhone>>;

/** An hour next week at a place with a single court. */
const pickTheCourt = async (phone: Phone, number: string) => {
  await phone.press('Book a game');
  await phone.signIn(number);
  await phone.press('Book a game');
  await phone.sees('Twilight');
  const days = phone.page.getByTestId('calendar1').getByRole('button');
  await days.nth(6).click();
  await phone.press('Morning');
  // The pages glide there.
  await phone.page.waitForFunction(() => {
    const pages = document.querySelector('[data-testid="bookings1"]');
    return pages && pages.scrollLeft === pages.clientWidth;
  });
  await phone.press('9 AM-slot');
  await phone.press('9:30 AM-slot');
};

test('the last court goes to one player, and to the next one once it is let go', async () => {
  const [asha, vikram] = await Promise.all([1, 2].map(() => openPhone('/venue/cricket/sixer-box-cricket')));
  await Promise.all([pickTheCourt(asha, '9000000001'), pickTheCourt(vikram, '9000000002')]);
  await asha.press('bookoing-next-button');
  await asha.press('book-now-button');
  await asha.sees('Bill Details');

  await vikram.press('bookoing-next-button');
  await vikram.sees('Oops! Slot blocked');
  await asha.press('back');
  await asha.sees('9 am - 10 am');
  await vikram.press('Ok');
  await vikram.press('9 AM-slot');
  await vikram.press('9:30 AM-slot');
  await vikram.press('bookoing-next-button');
  await vikram.press('book-now-button');
  await vikram.press('veskCoinToggle');
  await vikram.sees('redeemed!');
  await vikram.press('booking-pay-button');
  await vikram.sees("vikram's game");

  await asha.press('bookoing-next-button');
  await asha.sees('Oops! Slot blocked');
});
