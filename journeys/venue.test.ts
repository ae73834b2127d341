import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a guest opens a shared venue, signs in to book it and finds it open again', async () => {
  const phone = await openPhone('/venue/football/tower-park-turf-football');
  await phone.sees('Tower Park Turf');
  await phone.press('the cage-kilpauk');
  await phone.sees('The Cage');
  await phone.press('Book a game');
  await phone.signIn('9000000001');
  await phone.sees('The Cage');
  await phone.press('Book a game');
  await phone.sees('Twilight');
  await phone.page.goBack();
  await phone.sees('The Cage');
});
