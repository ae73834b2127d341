import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a player finds a venue through the search, and another one through a collection', async () => {
  const phone = await openPhone('/', {
    permissions: ['geolocation'],
    geolocation: { latitude: 13.085, longitude: 80.2101 },
  });
  await phone.enter('9000000001');
  await phone.press('Venues');
  await phone.sees('Loved by players');
  await phone.press('explore-search-box');
  await phone.type('search-input', 'lakeside');
  await phone.press('venue Lakeside Sevens');
  await phone.sees('Book a game');
  await phone.sees('Kolathur');
  await phone.page.goBack();
  await phone.sees('Lumo-ies');
  await phone.page.goBack();

  await phone.press('See All Football under the lights');
  await phone.press('The Cage, Kilpauk');
  await phone.sees('Book a game');
});
