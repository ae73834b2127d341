import { expect, test } from 'vitest';
import type { Game } from '@/domain/records';
import { onSheet, openSheet, type PaymentEnd } from '@/platform/collecting';
import { hyperSdk } from '@/platform/hyperSdk';
import { store } from '@/store/store';
import { createBackend } from '../../../backend/backend';
import { addGame } from '../../../tests/addGame';
import { openApp } from '../../../tests/openApp';
import { openRoute } from '../../../tests/openRoute';
import { player } from '../../../tests/player';
import { cutOff } from '../../../tests/session';
import { readSession } from './sessionState';

/** A game with one spot left, for 200 rupees, and the cart of a player who wants it. */
const openCart = async (cart: 'GamePayJoinCart' | 'RazorPayJoinGame' = 'GamePayJoinCart') => {
  const backend = createBackend();
  const game = addGame(backend, ['vikram', 'divya'], { limit: 3, pay_to_join: true, cost_per_head: 600 });
  const asha = player(backend, 'asha');
  const { data } = await asha.post(`v2/game/fetch_game/${game._id}`);
  const app = await openApp({ as: 'asha', at: cart, params: { game: data as Game }, backend });
  await app.sees('Your share of the slot');
  return { ...app, game };
};

test('a place in a game is paid for after a try that failed, and no way back leads to the cart', async () => {
  const { game, backend, press, sees, type } = await openCart();
  await press('payButton');
  await press('Netbanking');
  await press('Kotak');
  await press('sheet-failed');
  await sees('Transaction failed!');
  expect(backend.state.heldSpots).toEqual({});

  await press('Retry');
  await press('Add New UPI ID');
  await type('upi-id', 'no such id asha@upi');
  await press('nextButton');
  await sees('Invalid Vpa');
  await press('Ok');
  await type('upi-id', 'asha@upi');
  await press('nextButton');
  await press('sheet-charged');
  await sees('You joined the game');
  expect(openRoute().name).toBe('GameInfo');
  expect(game.users).toContain('user_asha');
  expect(Object.values(backend.state.charges)).toMatchObject([{ amount: 200 }]);
  expect(backend.state.payers.user_asha.methods).toMatchObject([{ upi: { payer_vpa: 'asha@upi' } }]);
  expect(readSession().purchase).toBeUndefined();
  await press('back');
  await expect.poll(() => openRoute().name).toBe('Home');
});

test('whoever leaves the payment options gives the spot back; whoever finds it taken is told', async () => {
  const { game, backend, press, sees } = await openCart();
  await press('payButton');
  await sees('Payment Options');
  expect(Object.values(backend.state.heldSpots)).toHaveLength(1);
  await press('back');
  await expect.poll(() => backend.state.heldSpots).toEqual({});

  // Time runs out before a way to pay is found.
  await press('payButton');
  await sees('Payment Options');
  Object.assign(readSession().purchase ?? {}, { startTime: Date.now() - 180_000 });
  await press('Add New Card');
  await sees('Your payment didn’t go through as the session timed out.');
  await press('Retry');
  await sees('Your share of the slot');
  await expect.poll(() => backend.state.heldSpots).toEqual({});

  await player(backend, 'karthik').post('v2/game/block_spot_for_user', { game: game._id });
  await press('payButton');
  await sees('Another player is making a payment to join this game.');
  await press('Ok');
  await sees('Your share of the slot');
  game.users = [...game.users, 'user_karthik'];
  await press('payButton');
  await sees('the spot is not available anymore');
  expect(backend.state.charges).toEqual({});
});

test('a price that has changed meanwhile is not paid: the cart shows the new one', async () => {
  const { game, backend, press, sees } = await openCart();
  await press('payButton');
  await press('PhonePe');
  game.cost_per_head = 900;
  await press('payButton');
  await sees('The price has changed.');
  await sees('₹300');
  expect(openRoute().name).toBe('GamePayJoinCart');
  expect(backend.state.orders).toEqual({});
});

test('money that the gateway took too late for the last spot goes back, and the player can follow it', async () => {
  const { game, backend, press, sees } = await openCart('RazorPayJoinGame');
  await press('payButton');
  await sees('Test payment');
  game.users = [...game.users, 'user_karthik'];
  await press('sheet-charged');
  await sees('A refund has been initiated for the debited amount.');
  const [{ order }] = Object.values(backend.state.charges);
  await press('Track refund');
  await expect.poll(openRoute).toMatchObject({ name: 'RefundDetailsScreen', params: { order_id: order } });
});

test('a payment that cannot be confirmed right away is asked about, and nothing else is offered', async () => {
  const { game, press, sees } = await openCart();
  await press('payButton');
  await press('PhonePe');
  await press('payButton');
  await sees('Test payment');
  const reconnect = cutOff('v2/game/');
  await press('sheet-charged');
  await sees('Your payment is being confirmed');
  await press('Check again');
  await sees('Your payment is being confirmed');
  reconnect();
  await press('Check again');
  await sees('You joined the game');
  expect(game.users).toContain('user_asha');
});

test('signing out ends a payment under way, and leaves nothing of it', async () => {
  const { press, sees } = await openCart();
  const ends: (PaymentEnd | undefined)[] = [];
  await press('payButton');
  await press('PhonePe');
  await press('payButton');
  await sees('Test payment');
  const stop = onSheet(() => ends.push(openSheet() && 'charged'));
  store.dispatch({ type: 'LOGOUT' });
  await expect.poll(() => ends).toEqual([undefined]);
  stop();
  expect(readSession()).toMatchObject({ purchase: undefined, jusPayUser: undefined, modal: '' });
  expect(await hyperSdk.isInitialised()).toBe(false);
});
