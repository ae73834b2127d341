import type { Backend } from '@backend/backend';
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { findSeen } from '@tests/seen';
import { cutOff, delayReply, loseReplies } from '@tests/session';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { inRs } from '@/domain/money';

const isPicked = (method: string) => findSeen(method, true)?.closest('[role=radio]')?.ariaChecked === 'true';

test('a new UPI id is chosen, and becomes the default with "Save"', async () => {
  const app = await openApp({ as: 'asha', at: 'PickCreditMethod', params: { from: 'settings' } });
  await app.press('Add UPI ID');
  await app.type('upi-id', 'pay asha@okbank');
  await app.press('nextButton');
  await app.sees('Please enter a valid UPI ID');
  await app.press('Ok');

  const hearAgain = loseReplies('v2/admin/razorpay_create_fund_account_new');
  await app.type('upi-id', 'new@okbank');
  await app.press('nextButton');
  await expect.poll(() => isPicked('new@okbank')).toBe(true);
  hearAgain();
  await app.press('Add UPI ID');
  await app.type('upi-id', 'new@okbank');
  await app.press('nextButton');
  await app.sees('new@okbank this upi is already added');
  await app.press('Ok');
  await app.type('upi-id', 'newer@okbank');
  await userEvent.keyboard('{Enter}');

  await expect.poll(() => isPicked('newer@okbank')).toBe(true);
  await app.press('Save');
  await expect.poll(() => openRoute().name).not.toBe('PickCreditMethod');
  const { upi, default: chosen } = app.backend.state.creditMethods.user_asha;
  expect(upi.find(({ id }) => id === chosen)?.address).toBe('newer@okbank');
});

test('nothing is saved that the player has not seen, nor while their methods are unknown', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha'], { host_credit_method: { type: 'Source' } });
  const app = await openApp({
    as: 'asha',
    at: 'PickCreditMethod',
    params: { gameId: game._id, showSource: false, withDraw: true },
    backend,
  });
  await app.sees('asha@okbank');
  expect(isPicked('asha@okbank')).toBe(false);
  expect(findSeen('Save', true)?.closest('button')?.disabled).toBe(true);

  await app.press('asha@okbank');
  await app.sees('Set this method as default');
  expect(findSeen('default-method', true)?.ariaChecked).toBe('true');
  await app.press('Vesk Coins');
  expect(findSeen('default-method', true)?.ariaChecked).toBe('false');
  await app.press('default-method');
  const reconnect = cutOff('v3/wallet/updateCreditMethod');
  await app.press('Save');
  await app.sees('No connection');
  reconnect();
  await app.press('Save');
  await expect.poll(() => openRoute().name).not.toBe('PickCreditMethod');
  expect(game.host_credit_method).toEqual({ type: 'Coins' });
  expect(backend.state.creditMethods.user_asha.default).toBe('Coins');
  const { games, showWithDrawPopUp } = app.store.getState().gameReducer;
  expect(games[game._id]?.game?.host_credit_method).toEqual({ type: 'Coins' });
  expect(showWithDrawPopUp).toBe(game._id);
});

const refundOf = ({ state }: Backend, gameId?: string) =>
  Object.values(state.payouts).find(({ user, game }) => user === 'user_asha' && game === gameId);

test('refunds come page by page, and only those that the player asked for last', async () => {
  const app = await openApp({ as: 'asha', at: 'Refund' });
  await app.sees('Losers buy the juice');
  const own = Object.values(app.backend.state.payouts).filter(({ user }) => user === 'user_asha');
  const first = own.reduce((one, other) => (other.created_at < one.created_at ? other : one));
  await expect
    .poll(() => {
      const list = findSeen('refunds', true);
      if (list) list.scrollTop = list.scrollHeight;
      return findSeen(`refund ${first._id}`, true) !== null;
    })
    .toBe(true);

  const arrive = delayReply('v3/wallet/getUserPayoutsByUserID');
  await app.press('only Completed');
  await app.press('only Pending');
  await app.sees('Losers buy the juice');
  arrive();
  await app.press('only Completed');
  await app.sees('Kickabout before work');
  await app.seesNo('Losers buy the juice');
});

test('a refund is followed as far as it is known, and asked about', async () => {
  const app = await openApp({ as: 'asha', at: 'Refund' });
  const reconnect = cutOff('v2/game/', 'v3/wallet/player_refund');
  await app.press('Losers buy the juice');
  await app.sees('No connection');
  const refund = refundOf(app.backend, 'game_losers_buy_the_juice');
  await app.sees(`Rs. ${refund?.cash.toFixed(2)}`);
  await app.sees('Tower Park Turf, Anna Nagar');
  reconnect();
  await app.press('Retry');
  await app.sees('Booking ID');
  await app.sees('Refund attempted 2nd time');
  await app.press('Raise a query');
  expect(openRoute()).toEqual({ name: 'IndividualChat', params: { support: 'refund', id: refund?.game } });
});

test('money for a booking that never came about is on its way back, too', async () => {
  const app = await openApp({ as: 'asha', at: 'Refund' });
  const reconnect = cutOff('v2/bookings/get_razorpay_order_status');
  await app.press("asha's game");
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Processing');
  const refund = refundOf(app.backend);
  await app.sees(`Rs. ${refund?.cash}`);
  await app.press('Raise a query');
  expect(openRoute().params).toEqual({ support: 'refund', id: refund?._id });
});

test('without wallets refunds stand in two lists', async () => {
  const app = await openApp({ as: 'asha', at: 'old_Refund' });
  await app.sees('Processing');
  await app.sees('Completed');
  await app.press('Kickabout before work');
  await app.sees('Refunded');
  const { coins = 0, cash = 0 } = refundOf(app.backend, 'game_kickabout_before_work') ?? {};
  await app.sees(inRs(coins + cash));
  await app.sees('AND COINS');
});
