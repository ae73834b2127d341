import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a host removes a player who has paid; the money is on its way to them, and the support hears of it', async () => {
  const game = '/game/game_everyone_pays_their_share';
  const [vikram, asha] = await Promise.all([openPhone(game), openPhone(game)]);
  await vikram.signIn('9000000002');
  await asha.signIn('9000000001');
  await asha.press('Game info');
  await asha.sees('Leave game');

  await vikram.press('Game info');
  await vikram.press('player-asha');
  await vikram.press('Kick player');
  await vikram.press('Yes');
  await asha.seesNo('Leave game');

  await asha.press('Alerts');
  await asha.press('my-profile');
  await asha.press('settings-icon');
  await asha.press('Refunds');
  await asha.press('Koyambedu five-a-side');
  await asha.sees('Initiated');
  await asha.sees('asha@okbank');
  await asha.press('Raise a query');
  await asha.type('message-input', 'When will it be there?');
  await asha.press('send-message');
  await asha.sees('Thank you for writing to us');
});
