import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('two press "Join" for the last spot: one is in, the other waits, hears of the next one and has it', async () => {
  const [asha, rahul] = await Promise.all([fromLink('9000000001'), fromVenue('9000000008')]);
  await Promise.all([asha.press('Join'), rahul.press('Join')]);
  const [first, second] = await Promise.any([
    asha.sees('Oops! Game full').then(() => [rahul, asha]),
    rahul.sees('Oops! Game full').then(() => [asha, rahul]),
  ]);

  await second.press('Join waitlist');
  await second.press('Join Waitlist');
  await second.sees('Leave Waitlist');
  await first.press('Game info');
  await first.press('Leave game');
  await first.press('Ok, Leave game');

  await second.press('Zendaro. Keeper wanted: a spot has opened up. Join now to reserve it.');
  await second.press('Join');
  await second.press('Join');
  await second.press('Game info');
  await second.sees('Leave game');
});

const fromLink = async (number: string) => {
  const phone = await openPhone('/game/game_one_spot_left');
  await phone.signIn(number);
  await phone.sees('Hosted by');
  await phone.press('Join');
  await phone.sees('You are committing to play this game');
  return phone;
};

/** Reads the game signed out, and says how they play football before they join their first game of it. */
const fromVenue = async (number: string) => {
  const phone = await openPhone('/venue/football/tower-park-turf-football');
  await phone.press('game Keeper wanted');
  await phone.press('Join');
  await phone.signIn(number);
  await phone.sees('Hosted by');
  await phone.press('Join');
  await phone.press('Save');
  await phone.sees('You are committing to play this game');
  return phone;
};
