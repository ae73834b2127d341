import { expect, test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, origin } = startZendaro();

test('a player leaves, and the host sees the free spot; the host cancels, and the court is free again', async () => {
  const asha = await openPhone('/game/game_asha_and_friends');
  const vikram = await openPhone('/game/game_asha_and_friends');
  for (const [phone, number] of [
    [asha, '9000000001'],
    [vikram, '9000000002'],
  ] as const) {
    await phone.signIn(number);
    await phone.press('Game info');
    await phone.sees('Tower Park Turf');
  }
  await asha.sees('9/10');
  const reload = asha.page.waitForRequest(/v2\/game\/channel/);
  await vikram.press('Leave game');
  await vikram.press('Ok, Leave game');
  await asha.sees('8/10');
  await asha.seesNo('Vikram Iyer');

  const headers = { 'x-access-token': (await reload).headers()['x-access-token'] };
  const ask = async (method: string, path: string, data?: object) => {
    const reply = await asha.page.request.fetch(`${origin()}/api/${path}`, { method, headers, data });
    return (await reply.json()).data;
  };
  const { booking_date } = await ask('GET', 'v2/game/game_asha_and_friends');
  const freeCourts = async () => {
    const answer = await ask('POST', 'user/slots_available/tower_park_turf_football', { booking_date });
    return answer.slots_available['1500-1530']['5s'];
  };
  const before = await freeCourts();
  await asha.press('Cancel Booking');
  await asha.press('Yes');
  await asha.sees('Cancelled');
  expect(await freeCourts()).toBe(before + 1);
});
