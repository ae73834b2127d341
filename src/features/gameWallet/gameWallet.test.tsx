/*
 * Walks through the wallet screens as a user would, with the app running against a test backend.
 * The tests cover who owes what after a split, the host's withdrawal with and without a reply, the
 * limits of a co-host, and the way out after splitting. Several cut the connection or drop replies
 * on purpose, then check the backend's payouts as well as the text on screen.
 */
import { addGame, addSplitGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, loseReplies } from '@tests/session';
import { expect, test } from 'vitest';
import { back, push } from '@/platform/navigation';

test('the host reads who owes what, and it follows each payment', async () => {
  const backend = newBackend();
  const others = ['vikram', 'meera', 'karthik', 'divya', 'arjun'];
  const game = addSplitGame(backend, ['asha', ...others], {
    advance: 276,
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    owing: others,
  });
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  // Five players owe 231 each, which makes 1,155. Of that, 960 is for the venue (1,236 less the
  // advance of 276), and the remaining 195 goes to the host.
  for (const amount of ['₹ 960', '₹ 1,155', '₹ 195']) await app.sees(amount);

  const pay = async (handle: string) => {
    const { user, post } = player(backend, handle);
    // The player gets exactly one share in coins, so the payment below is covered in full.
    backend.state.coins[user._id] = [{ type: 'reward', amount: 231, created_at: '' }];
    const body = { game: game._id, users: [user._id], payment_id: 'vesk_coin', coins: 231 };
    expect(await post('v2/game/payment/pay_splitbill', body)).toMatchObject({ status: 'success' });
  };
  await pay('vikram');
  // One share of 231 is paid: 960 falls to 729 and 1,155 to 924, while the host's 195 stays as it
  // was.
  for (const amount of ['₹ 729', '₹ 924', '₹ 195']) await app.sees(amount);

  await app.press('View details');
  await app.sees('Rs. 1,236');
  // The advance of 276 and the first share of 231 make 507.
  await app.sees('Rs. 507');
  await app.sees('meera');
  // Cash taken by the host settles the player's debt without bringing anything into the wallet.
  await player(backend, 'asha').post('v3/wallet/hostMarkingPlayerAsPaid', {
    game_id: game._id,
    user_id: 'user_meera',
  });
  await app.sees('Offline payments collected by you');
  await app.sees('Excess amount held by you');
  // The host now holds 231 in cash but was due only 195, so 36 is too much.
  await app.sees('Rs. 36');
  for (const handle of ['karthik', 'divya', 'arjun']) await pay(handle);
  await app.seesNo('Get players to clear these payments');
  await app.press('back');
  // Three more shares bring 693 towards the 729 still open for the venue, and the 36 left over is
  // what the host holds in excess.
  await app.sees('₹ 36');
});

test('the host picks where the money goes, and reads that it is on its way although no answer came', async () => {
  const backend = newBackend();
  const game = addSplitGame(backend, ['asha', 'vikram', 'meera'], { owing: ['meera'] });
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  await app.press('WITHDRAW');
  await app.sees('withdraw ₹ 412.');
  await app.press('Other methods');
  await app.press('Vesk Coins');
  await app.press('Save');
  await app.sees('Receive instantly as Vesk Coins.');
  // The payout is carried out but its reply is dropped, so the app can learn of it only by reading
  // the wallet again.
  loseReplies('v3/wallet/process_host_payouts');
  await app.press('Withdraw');
  await app.sees('Withdraw initiated successfully!');
  await app.seesNo('WITHDRAW');
  const payouts = Object.values(backend.state.payouts).filter((payout) => payout.game === game._id);
  // The whole amount went out as coins, which shows that the method picked in the dialog was used.
  expect(payouts).toMatchObject([{ user: 'user_asha', coins: 412, cash: 0 }]);
});

test('what may have been sent is asked for again only once the wallet was read anew', async () => {
  const backend = newBackend();
  const game = addSplitGame(backend, ['asha', 'vikram', 'meera'], { owing: ['meera'] });
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  await app.press('WITHDRAW');
  await app.sees('Other methods');
  loseReplies('v3/wallet/process_host_payouts');
  // With these reads cut off as well, the app can't tell whether the money left and has to say
  // that there is no connection.
  const reconnect = cutOff('v2/game', 'v3/wallet/getWalletData');
  await app.press('Withdraw');
  await app.sees('No connection');
  await app.press('WITHDRAW');
  // While the wallet can't be read, pressing again must not offer a second withdrawal.
  await app.seesNo('Withdraw balance?');
  reconnect();
  // This press reads the wallet anew, finds the money gone and takes the button away without
  // opening the dialog.
  await app.press('WITHDRAW');
  await app.seesNo('WITHDRAW');
  await app.seesNo('Withdraw balance?');
  // A single payout proves that the uncertain first attempt was not repeated.
  expect(Object.values(backend.state.payouts).filter((payout) => payout.game === game._id)).toHaveLength(1);
});

test('a co-host sends the money to whoever booked, and changes nothing about where it goes', async () => {
  const backend = newBackend();
  // Asha is listed first and is the one who booked; vikram hosts beside her and makes the
  // withdrawal.
  const game = addSplitGame(backend, ['asha', 'vikram', 'meera'], {
    host: ['user_asha', 'user_vikram'],
    host_credit_method: { type: 'Source' },
    owing: ['meera'],
  });
  const app = await openApp({ backend, as: 'vikram', ...atGamePage(game) });
  await app.press('WITHDRAW');
  await app.sees('will be sent to asha');
  await app.seesNo('Other methods');
  await app.press('Withdraw');
  await app.sees('Withdraw initiated successfully!');
  // The credit method must come through untouched, as it belongs to the booker.
  expect(game.host_credit_method).toEqual({ type: 'Source' });
  const payouts = Object.values(backend.state.payouts).filter((payout) => payout.game === game._id);
  expect(payouts).toMatchObject([{ user: 'user_asha', cash: 412, method: 'source' }]);
  await app.press('View details');
  await app.sees('Refund due to asha');
  await app.seesNo('Refund Method');
});

test('right after the split the only way on leads to the page of this very game', async () => {
  const backend = newBackend();
  const game = addSplitGame(backend, ['asha', 'vikram'], { advance: 276, owing: ['vikram'] });
  // A second game lies underneath, so that finishing on whichever page was open before would be
  // noticed.
  const other = addGame(backend, ['asha'], { _id: 'game_two', channel: 'channel_two', name: 'Elsewhere' });
  const app = await openApp({ backend, as: 'asha', ...atGamePage(other) });
  await app.sees('Elsewhere');
  const reconnect = cutOff('v3/wallet');
  // No "from" is passed, which is what marks the visit as coming right after the split.
  push('PendingPayments', { gameId: game._id });
  // Finish is offered even though the wallet could not be loaded, so a failure doesn't trap the
  // user.
  await app.sees('Finish');
  await app.sees('Retry');
  reconnect();
  await app.press('Retry');
  await app.sees('These transactions were executed');
  // Going back has to do nothing here, or the Finish button would be gone for the next step.
  back();
  await app.press('Finish');
  await app.sees('Gentle Reminder');
  expect(openRoute()).toMatchObject({ name: 'GameInfo', params: atGamePage(game).params.params });
});
