import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a player asks to join a private game, and finds it among their own once its host has let them in', async () => {
  const asha = await openPhone('/game/game_friends_of_friends_only');
  const arjun = await openPhone('/games');
  await Promise.all([asha.signIn('9000000001'), arjun.signIn('9000000006')]);
  await arjun.sees('Your Games');
  await asha.press('Request to Join');
  await asha.press('Send Request');

  await arjun.press('Zendaro. asha: wants to join Smash, then brunch');
  await arjun.press('Accept');
  await arjun.press('back');

  await asha.press('Zendaro. Smash, then brunch: your request was accepted');
  await asha.press('Game info');
  await asha.sees('Leave game');
  await asha.page.goto(new URL('/games', asha.page.url()).href);
  await asha.press('your game Smash, then brunch');
  await asha.sees('Smash, then brunch');
});
