import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

const at = (latitude: number, longitude: number) => ({
  permissions: ['geolocation'],
  geolocation: { latitude, longitude },
});

test('a player outside the served area finds the way back into it', async () => {
  const phone = await openPhone('/', at(28.6139, 77.209));
  await phone.press('start-playing-button');
  await phone.signIn('9000000003');
  await phone.sees('Out of bounds!');
  await phone.press('Venues');
  await phone.sees('Out of bounds!');
  await phone.press('Pick another place');
  await phone.press('Chennai');
  await phone.sees('Badminton');
  await phone.press('Home');
  await phone.sees(', Anna Nagar');
});

test('another area changes Home and Venues, and is still there after a reload, from where back leaves the app', async () => {
  const phone = await openPhone('/', at(13.085, 80.2101));
  await phone.press('start-playing-button');
  await phone.signIn('9000000001');
  await phone.sees(', Anna Nagar');
  await phone.press('your-location');
  await phone.press('See more');
  await phone.type('search-place', 'velach');
  await phone.press('Velachery');
  await phone.sees(', Velachery');
  await phone.press('Venues');
  await phone.sees('Velachery');

  await phone.page.reload();
  await phone.sees('Book a nearby venue');
  await phone.sees(', Velachery');
  await phone.page.goBack();
  await phone.page.waitForURL('about:blank');
});
