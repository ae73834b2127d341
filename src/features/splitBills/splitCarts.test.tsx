/*
 * Drives the carts in which a player pays shares of a split bill, in the app against a test
 * backend. `openCart` builds a game with three open shares and opens one of the carts, `goToBank`
 * presses on to the gateway's sheet, and the tests then let the payment succeed, fail or go
 * unheard. Most of them end by comparing the amounts charged with the shares still owed. Held
 * shares, late payments, lost answers and coins are covered as well.
 */
import { moveCoins } from '@backend/coins';
import { duesOf } from '@backend/gameMoney';
import type { StoredGame } from '@backend/state';
import { addGame, addSplitGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { backendPayments } from '@tests/backendPayments';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute, openScreens } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { expect, test, vi } from 'vitest';
import { changePaymentLine } from '@/platform/collecting';
import { push } from '@/platform/navigation';
import { loadBesideGame } from '@/store/actions/games';

type Cart = 'SplitupCart' | 'NewSplitupCart' | 'RazorPaySplitCart';

interface Opened {
  coins?: number;
  /**
   * Giving this at all, even as an empty list, also makes the game one of the older kind.
   */
  feed?: string[];
  /** Just before the cart opens. */
  meanwhile?: () => void;
}

/** The cart of a player who owes 300 rupees, as do another player and a guest. */
const openCart = async (at: Cart, { coins = 0, feed, meanwhile }: Opened = {}) => {
  const backend = newBackend();
  const { state } = backend;
  // Emptied so that the charges and orders compared later come from this test alone.
  Object.assign(state, { orders: {}, charges: {} });
  state.coins.user_asha = [];
  moveCoins({ state, now: new Date() }, 'user_asha', { type: 'reward', amount: coins });
  const game = addGame(backend, ['vikram', 'asha', 'meera'], {
    split_status: feed ? '' : 'after_split',
    offline_users: [{ _id: 'guest_1', name: 'Ravi', paid_status: false, index: 1 }],
  });
  // Vikram is marked as paid. That leaves asha, meera and guest_1 with 300 rupees each.
  game.split = { share: 300, among: [...game.users, 'guest_1'], marked: ['user_vikram'], feed };
  const app = await openApp({ as: 'asha', backend, ...atGamePage(game) });
  await app.sees('Game info');
  meanwhile?.();
  push(at, { gameId: game._id });
  // Skipped where `meanwhile` was given, as it may have kept the cart from loading.
  if (!meanwhile) await app.sees('Would you like to pay for another player?');
  // A function, so that it reads the dues at the moment of asking and not those from the start.
  return { ...app, game, owing: () => owingIn(state, game) };
};

const owingIn = (state: Parameters<typeof duesOf>[0], game: StoredGame) =>
  duesOf(state, game)
    .filter(({ status }) => status === 'pending')
    .map(({ _id }) => _id);

/**
 * One press opens the sheet from RazorPaySplitCart. From the others it leads to the payment
 * options, where a way is picked and the button pressed again.
 */
const goToBank = async ({ press }: Pick<Awaited<ReturnType<typeof openCart>>, 'press'>, cart: Cart) => {
  await press('payButton');
  if (cart === 'RazorPaySplitCart') return;
  await press('PhonePe');
  await press('payButton');
};

/** The game's page is as the player has left it. */
const isDone = async () => {
  await expect.poll(openScreens).toEqual(['home_stack', 'GameInfoScreen']);
  expect(openRoute().params).toMatchObject({ tab: 0 });
};

const chargesOf = ({ backend }: Pick<Awaited<ReturnType<typeof openCart>>, 'backend'>) =>
  Object.values(backend.state.charges).map(({ amount }) => amount);

test('a cart that can’t tell the player’s coins says so, and opens with them after "Retry"', async () => {
  // Replaced when the cut is made, which happens inside `openCart`, just before the cart opens.
  let reconnect = () => {};
  const cut = () => {
    reconnect = cutOff('v2/user/fetch_vesk_coins_for_user');
  };
  const { press, sees } = await openCart('NewSplitupCart', { coins: 120, meanwhile: cut });
  await sees('No connection');
  reconnect();
  await press('Retry');
  await sees('120');
});

test.each(['v3/wallet/getWalletData', 'v3/wallet/viewRecipt'])(
  'a cart whose answer was overtaken by a question to %s without one can be loaded anew',
  async (path) => {
    const backend = newBackend();
    const { _id: gameId } = addSplitGame(backend, ['vikram', 'asha'], { owing: ['asha'] });
    const app = await openApp({ as: 'asha', backend, at: 'Home' });
    await app.sees('Book a nearby venue');
    // Holds back the cart's own answer, so that a newer question can overtake it.
    const arrive = delayReply(`v3/wallet/getWalletData/${gameId}`);
    const hears = vi.spyOn(backend, 'handle');
    push('NewSplitupCart', { gameId });
    // The cart's question has to reach the backend before the cut, or it would fail by itself and
    // nothing would be overtaken.
    await expect.poll(() => hears.mock.calls.some(([{ path }]) => path.includes('getWalletData'))).toBe(true);
    const reconnect = cutOff(path);
    // As when the game's chat tells of a change.
    await app.store.dispatch(loadBesideGame(gameId));
    // The old answer arrives after the newer question has failed. The cart must offer a retry and
    // not wait for good.
    arrive();
    await app.sees('No connection');
    reconnect();
    await app.press('Retry');
    await app.sees('Would you like to pay for another player?');
  },
);

test('after a payment that failed the same shares are paid: one’s own and a guest’s', async () => {
  const app = await openCart('NewSplitupCart');
  const { backend, press, sees, owing } = app;
  await press('Add player');
  await press('Ravi');
  // A guest is already picked, so meera is turned down and the count stays at one.
  await press('meera');
  await sees('Paying for offline player to be done as part of a separate payment.');
  await press('Okay');
  await sees('1/2 SELECTED');
  await press('Done');
  await goToBank(app, 'NewSplitupCart');
  await press('sheet-failed');
  await sees('Transaction failed!');
  // The failed payment has to let the shares go, or the retry could not hold them again.
  expect(backend.state.heldShares).toEqual({});

  await press('Retry');
  await sees('Payment Options');
  await sees('₹600');
  await press('PhonePe');
  await press('payButton');
  await press('sheet-charged');
  await isDone();
  // One charge of 600 covers asha and the guest; meera still owes hers.
  expect([chargesOf(app), owing()]).toEqual([[600], ['user_meera']]);
});

test.each<Cart>(['NewSplitupCart', 'RazorPaySplitCart'])(
  'whoever gives up a payment of %s pays for themselves alone',
  async (cart) => {
    const app = await openCart(cart);
    const { backend, press, sees, seesNo, owing } = app;
    await press('Add player');
    await press('meera');
    await press('Done');
    await sees('meera');
    await goToBank(app, cart);
    await sees('₹600');
    await press('sheet-failed');
    await press('Cancel');
    // Giving up drops the added player, so the next payment is for 300 and not 600.
    await seesNo('meera');
    expect(backend.state.heldShares).toEqual({});
    await goToBank(app, cart);
    await press('sheet-charged');
    await isDone();
    expect([chargesOf(app), owing()]).toEqual([[300], ['user_meera', 'guest_1']]);
  },
);

/** Pays one's own share, without these answers afterwards. */
const payUnheard = async ({ press, sees, seesNo }: Awaited<ReturnType<typeof openCart>>, path: string) => {
  await goToBank({ press }, 'NewSplitupCart');
  // The sheet has to be open before the cut, as the order is made on the way to it.
  await sees('Test payment');
  const reconnect = cutOff(path);
  await press('sheet-charged');
  await sees('Your payment is being confirmed');
  await press('Close');
  await seesNo('Your payment is being confirmed');
  // Left to the caller, who decides when the app may hear from the backend again.
  return reconnect;
};

test('whoever has paid a share without hearing of it finds that out by "Pay"', async () => {
  const app = await openCart('NewSplitupCart');
  // Both the v2 and the v3 paths begin with this letter, so no single request is picked out.
  const reconnect = await payUnheard(app, 'v');
  reconnect();
  await app.press('payButton');
  await isDone();
  // "Pay" was pressed again, yet there is one charge: the app found the earlier payment and made
  // no second one.
  expect([chargesOf(app), app.owing()]).toEqual([[300], ['user_meera', 'guest_1']]);
});

test('while the money for a share is on its way it is not paid with others, who are not taken for paid then', async () => {
  const app = await openCart('NewSplitupCart');
  const { backend, press, sees, owing } = app;
  const line = backendPayments(backend);
  // The charge happens, but the backend isn't told of it. The original line is kept to deliver the
  // news later.
  changePaymentLine({ ...line, tell: async () => {} });
  const reconnect = await payUnheard(app, 'v2/game/splitbill_payment_status');
  reconnect();
  await press('Add player');
  await press('meera');
  await press('Done');
  await sees('₹600');
  await press('payButton');
  await sees('Your payment is being confirmed');
  // The press for 600 must not have made a second order while the first is unsettled.
  const [order, ...others] = Object.keys(backend.state.orders);
  expect(others).toEqual([]);
  // The first order is reported as paid at last. It covers asha's share alone, so meera must not
  // be taken for paid.
  await line.tell(order, { status: 'charged', payment_id: 'pay_late' });
  await sees('Your earlier payment for');
  expect(openRoute().name).toBe('NewSplitupCart');
  // Put back before the next payment, whose charge has to reach the backend.
  changePaymentLine(line);
  await app.seesNo('₹600');
  await goToBank(app, 'NewSplitupCart');
  await press('sheet-charged');
  await isDone();
  // Two charges of 300, asha's and then meera's, leave the guest's share open.
  expect([chargesOf(app), owing()]).toEqual([[300, 300], ['guest_1']]);
});

test('a share that somebody else is paying can be neither added nor paid', async () => {
  const { backend, game, press, sees, seesNo } = await openCart('NewSplitupCart');
  const meera = player(backend, 'meera');
  // Sent as meera, so that to asha the shares are held by somebody else.
  const hold = (...users: string[]) => meera.post('v2/game/payment/block', { game: game._id, users });
  await hold('user_meera');
  await press('Add player');
  await press('meera');
  await press('Done');
  await sees('Payment for at least one player is blocked');
  await press('Okay');
  await sees('Your Payment');
  await seesNo('meera');

  await hold('user_asha');
  await press('payButton');
  await sees('Payment blocked');
  await press('Ok');
  // Meanwhile that payment goes through.
  await meera.post('v2/game/payment/unblock', { game: game._id, users: ['user_asha'] });
  // Marks the share as paid directly in the backend's game. The open cart doesn't know yet and
  // finds out at the next press.
  game.split?.marked.push('user_asha');
  await press('payButton');
  await sees('One of these shares is not open any more.');
  await sees('Who would you like to pay for?');
  await seesNo('Your Payment');
});

// The share of 300 and a fee of 30 make 330. The 500.5 coins cover it all, so the payment is done
// without the gateway's sheet.
test('in a game of the older kind the fee comes with the share, and coins can pay for all of it', async () => {
  const { backend, press, sees, owing } = await openCart('SplitupCart', {
    coins: 500.5,
    feed: ['user_asha'],
  });
  await sees('Your pending payment');
  await sees('Service fee');
  await sees('₹330.00');
  await press('veskCoinToggle');
  await sees('redeemed!');
  await press('payButton');
  await isDone();
  // The whole 330 is taken from the coins, fee included, and what is beyond that stays with the
  // player.
  expect(backend.state.coins.user_asha[0]).toMatchObject({ type: 'split_payment', amount: -330 });
  expect(owing()).toEqual(['user_meera', 'guest_1']);
});
