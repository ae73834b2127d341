/*
 * These tests drive the receipt screens through a running app with a test backend behind it. They
 * either open the app straight on a receipt, or start on Settings and push the receipt, so that a
 * request can be cut off or held back before the screen asks for it. They then press and read what
 * a player would, and check the open route wherever a press should lead elsewhere.
 */
import { addSplitGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { cutOff, delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import { push } from '@/platform/navigation';

test('a receipt loads what it shows, explains it, and leads to what is open', async () => {
  const backend = newBackend();
  const game = addSplitGame(backend, ['asha', 'vikram', 'meera'], {
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    owing: ['vikram'],
  });
  // Vikram is the one who owes, so his receipt offers both the row that opens a sheet and the
  // button that pays.
  const app = await openApp({ as: 'vikram', at: 'UserViewReceipt', params: { gameId: game._id }, backend });
  await app.press('Added expense');
  await app.sees('Balls');
  await app.sees('No of players');
  await app.press('Close');
  await app.press('Clear Pending Payment');
  // Polled, because the route may change only some time after the press.
  await expect.poll(openRoute).toEqual({ name: 'NewSplitupCart', params: { gameId: game._id } });
});

test('what could not be loaded is asked for again, and never shown as nothing', async () => {
  const app = await openApp({ as: 'vikram', at: 'Settings' });
  // The request has to be cut off before the push below, or the receipt could load its refunds at
  // once and never offer Retry.
  const reconnect = cutOff('v3/wallet/player_refund');
  push('UserViewReceipt', { gameId: 'game_others_took_our_spots' });
  await app.sees('charged as a cancellation fee');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Rs. 80.34');
  await app.seesNo('Retry');
});

test('a receipt is there before its refunds', async () => {
  const app = await openApp({ as: 'vikram', at: 'Settings' });
  // Held back before the screen opens, so the bill must be drawn while the refunds are still
  // awaited.
  const answer = delayReply('v3/wallet/player_refund');
  push('UserViewReceipt', { gameId: 'game_others_took_our_spots' });
  await app.sees('charged as a cancellation fee');
  await app.seesNo('Refund Status');
  answer();
  await app.sees('Refund Status');
});

test.each([
  ['vikram', 'game_others_took_our_spots_a_month_ago', '50% of your share has been charged', 'Rs. 80.3'],
  // The rest of what the host had paid too much was collected outside the app.
  ['asha', 'game_the_old_bill_is_closed', 'Extra amount paid of Rs. 1004 has been refunded', 'Rs. 1004'],
])('of a game of the older kind %s can follow each refund', async (as, gameId, words, refund) => {
  const app = await openApp({ as, at: 'OldReceipt', params: { gameId } });
  await app.sees(words);
  await app.press('Track refund');
  await expect.poll(() => openRoute().name).toBe('ReceiptRefund');
  await app.sees('Refunded');
  await app.sees(refund);
});
