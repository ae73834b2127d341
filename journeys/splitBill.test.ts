import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('the host splits the bill of a game; a player pays for themselves and a guest, whom nobody else can pay for', async () => {
  const [asha, vikram, meera] = await Promise.all(['9000000001', '9000000002', '9000000003'].map(openGame));
  await asha.press('Game info');
  await vikram.press('Game info');

  await asha.press('Split the bill');
  await asha.press('Yes, mark no-shows');
  await asha.press('fatima');
  await asha.press('Mark no-show');
  await asha.press('Yes');
  await asha.sees('5 players');
  await asha.press('players_6');
  await asha.sees('6 players');
  await asha.press('Next');
  await asha.press('Split the Bill');
  await asha.press('Confirm');

  await vikram.press('Pay your share');
  await meera.press('Pay');
  for (const phone of [vikram, meera]) {
    await phone.press('Add player');
    await phone.press('Guest 1');
    await phone.press('Done');
    await phone.sees('Would you like to pay for another player?');
  }
  await vikram.press('payButton');
  await vikram.press('PhonePe');
  await meera.press('payButton');
  await meera.sees('Payment blocked');
  await vikram.press('payButton');
  await vikram.press('sheet-charged');

  await asha.press('Finish');
  await asha.press('Got it!');
  await asha.page.getByTestId('player-vikram').locator('..').getByText('Paid').waitFor();
  await asha.page.getByTestId('guest Guest 1').getByText('Paid').waitFor();
});

/** In the chat of a game that was played yesterday. */
const openGame = async (number: string) => {
  const phone = await openPhone('/game/game_only_the_advance_is_paid');
  await phone.signIn(number);
  await phone.sees('Game info');
  return phone;
};
