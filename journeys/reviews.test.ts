import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a player writes a review, changes it and deletes it, and a guest sees it come and go', async () => {
  const link = '/venue/football/tower_park_turf_football';
  const asha = await openPhone(link);
  await asha.press('Book a game');
  await asha.signIn('9000000001');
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

  const guest = await openPhone(link);
  await guest.sees('All lights work again');

  await asha.press('Edit your review');
  await asha.press('Delete review');
  await asha.press('Delete');
  await asha.sees('Your review has been deleted');
  await guest.press('See all reviews');
  await guest.sees('Excellent');
  await guest.seesNo('All lights work again');
});
