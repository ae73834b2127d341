import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, codeFor } = startZendaro();

/** Signs in from a shared link, which leads on to the venue. */
const openVenue = async (number: string) => {
  const phone = await openPhone('/venue/football/tower_park_turf_football');
  await phone.type('phone-number-input', number);
  await phone.press('submit');
  await phone.type('otp-input', await codeFor(number));
  await phone.press('submit');
  await phone.sees('Venue info');
  return phone;
};

test('a player writes a review, changes it and deletes it, and another one sees it come and go', async () => {
  const asha = await openVenue('9000000001');
  await asha.press('Rate this venue');
  await asha.press('2 stars');
  await asha.type('reviewText', 'The lights went out');
  await asha.press('Submit');
  await asha.press('Close');
  await asha.sees('The lights went out');

  await asha.press('Edit your review');
  await asha.press('5 stars');
  await asha.type('reviewText', 'All lights work again');
  await asha.press('Save');
  await asha.sees('Your review has been edited');

  const vikram = await openVenue('9000000002');
  await vikram.sees('All lights work again');

  await asha.press('Edit your review');
  await asha.press('Delete review');
  await asha.press('Delete');
  await asha.sees('Your review has been deleted');
  await vikram.press('See all reviews');
  await vikram.sees('Excellent');
  await vikram.seesNo('All lights work again');
});
