import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('the host splits the bill, withdraws what a player has paid, and gets the rest with the last share', async () => {
  const game = '/game/game_who_was_the_best';
  const [asha, vikram] = await Promise.all([openPhone(game), openPhone(game)]);
  await asha.signIn('9000000001');
  await vikram.signIn('9000000002');
  for (const phone of [asha, vikram]) await phone.press('Game info');

  await asha.press('Split the bill');
  await asha.press('Everyone showed up 👍');
  await asha.press('Next');
  await asha.press('Split the Bill');
  await asha.press('Confirm');
  await asha.sees('Get players to clear these payments');
  await asha.sees('vikram');
  await asha.press('Finish');
  await asha.press('View details');

  const pay = async () => {
    await vikram.press('payButton');
    await vikram.press('PhonePe');
    await vikram.press('payButton');
    await vikram.press('sheet-charged');
  };
  await vikram.press('Pay your share');
  await pay();
  await asha.seesNo('Vikram Iyer');
  await asha.press('back');
  await asha.press('WITHDRAW');
  await asha.press('Withdraw');
  await asha.sees('Withdraw initiated successfully!');
  await asha.seesNo('WITHDRAW');
  await asha.press('View receipt');
  await asha.sees('Withdraw 1');

  await vikram.press('Game info');
  await vikram.press('Pay for another player');
  await vikram.press('Add player');
  await vikram.sees('0/8 SELECTED');
  for (const player of await vikram.page.getByRole('checkbox').all()) await player.click();
  await vikram.press('Done');
  await pay();
  await asha.sees('Refund 1');
  await asha.press('back');
  await asha.seesNo('Pending Payments');
  await asha.press('Game Wallet Transactions');
  await asha.sees('Host refund');
});
