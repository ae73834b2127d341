import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, origin } = startZendaro();

const gameId = 'game_who_was_the_best';

test('a vote shows in the standings that another player has open, and both read of the same winner', async () => {
  const asha = await openPhone(`/game/${gameId}`);
  const vikram = await openPhone(`/game/${gameId}`);
  for (const [phone, number] of [
    [asha, '9000000001'],
    [vikram, '9000000002'],
  ] as const) {
    await phone.signIn(number);
    await phone.press('Game info');
    await phone.press('Pick an MVP for this game');
  }
  await asha.press('player-vikram');
  await asha.press('Vote');
  await asha.press('Skip');
  await asha.press('See all votes');
  await asha.sees('3 Votes');
  await asha.seesNo('Asha Raman');

  const reload = asha.page.waitForRequest(/v2\/game\/mvp\/votes/);
  await vikram.press('player-asha');
  await vikram.press('Vote');
  await asha.sees('Asha Raman');
  await vikram.press('Skip');

  // The first host ends the vote early.
  const headers = { 'x-access-token': (await reload).headers()['x-access-token'] };
  await asha.page.request.post(`${origin()}/api/v2/game/mvp/close/${gameId}`, { headers, data: {} });
  await asha.sees('Voting has ended');
  await asha.sees('Vikram Iyer');
  await vikram.sees('Voting ended and vikram is the MVP for this game.');
  await vikram.press('Messages');
  await vikram.press('mvp-vikram');
  await vikram.sees('Voting has ended');
});
