/*
 * Plays whole checkouts for a place in a game, from the cart to the joined game, against a test
 * backend whose state the tests read and change directly. `openCart` sets up two games and opens
 * the first; `goToBank` goes on to the payment sheet, where a test chooses how the payment ends.
 * Held replies and cut connections put the app into moments that would else pass too quickly. Most
 * checks poll, as the app reacts in its own time.
 */
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute, openScreens } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { turnApp } from '@tests/turnApp';
import { expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { Game } from '@/domain/records';
import { readSession } from '@/features/checkout/sessionState';
import { onSheet, openSheet, type PaymentEnd } from '@/platform/collecting';
import { hyperSdk } from '@/platform/hyperSdk';
import { back, go, push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { store } from '@/store/store';

/**
 * The first cart leads to the payment options, the second straight to the payment sheet, so tests
 * that run for both take different steps.
 */
type JoinCart = 'GamePayJoinCart' | 'RazorPayJoinGame';

/** A game with one spot left, for 200 rupees, and the cart of a player who wants it. Another game costs 300. */
const openCart = async (cart: JoinCart = 'GamePayJoinCart') => {
  const backend = newBackend();
  // Starts without orders and charges, so that what a test finds there afterwards is its own.
  Object.assign(backend.state, { orders: {}, charges: {} });
  // Two of three places are taken. The cost is shared by the limit: 600 / 3 = 200, and 900 / 3 =
  // 300 for the other game.
  const terms = { limit: 3, pay_to_join: true, cost_per_head: 600 };
  const game = addGame(backend, ['vikram', 'divya'], terms);
  const other = addGame(backend, ['vikram', 'divya'], {
    ...terms,
    _id: 'game_two',
    channel: 'channel_game_two',
    cost_per_head: 900,
  });
  const asha = player(backend, 'asha');
  // The cart gets the game as the backend tells it to asha, asked for anew at each opening.
  const record = async ({ _id }: { _id: string }) =>
    (await asha.post(`v2/game/fetch_game/${_id}`)).data as Game;
  const app = await openApp({ as: 'asha', at: cart, params: { game: await record(game) }, backend });
  await app.sees('Your share of the slot');
  const open = async (which: typeof game) => push(cart, { game: await record(which) });
  return { ...app, game, other, openAgain: () => open(game), openOther: () => open(other) };
};

test('a place in a game is paid for after a try that failed, and no way back leads to the cart', async () => {
  const { game, backend, press, sees, type } = await openCart();
  await press('payButton');
  await press('Netbanking');
  await press('Kotak');
  await press('sheet-failed');
  await sees('Transaction failed!');
  // A failed try must give the spot back, or it would stay blocked for others.
  expect(backend.state.heldSpots).toEqual({});

  await press('Retry');
  await press('Add New UPI ID');
  await type('upi-id', 'no such id asha@upi');
  await press('nextButton');
  await sees('Invalid Vpa');
  await press('Ok');
  await type('upi-id', 'asha@upi');
  await press('nextButton');
  // Held back before the charge, as the answer could else arrive before "Confirming your payment"
  // is seen.
  const confirm = delayReply(`v2/game/check_game_joining_status/${game._id}`);
  await press('sheet-charged');
  await sees('Confirming your payment');
  confirm();
  await sees('You joined the game');
  expect(openRoute().name).toBe('GameInfo');
  expect(game.users).toContain('user_asha');
  // The list has to match in length too, so the failed try has left no charge.
  expect(Object.values(backend.state.charges)).toMatchObject([{ amount: 200 }]);
  expect(backend.state.payers.user_asha.methods).toMatchObject([{ upi: { payer_vpa: 'asha@upi' } }]);
  expect(readSession().purchase).toBeUndefined();
  await press('back');
  // The cart and the payment options are gone from the stack, so the joined game lies right above
  // Home.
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
  // Moves the start three minutes back instead of waiting for them. The app notices at the next
  // press.
  Object.assign(readSession().purchase ?? {}, { startTime: Date.now() - 180_000 });
  await press('Add New Card');
  await sees('Your payment didn’t go through as the session timed out.');
  await press('Retry');
  await sees('Your share of the slot');
  await expect.poll(() => backend.state.heldSpots).toEqual({});

  // A spot that is merely held by another player gets a different message from one that is taken,
  // which follows below.
  await player(backend, 'karthik').post('v2/game/block_spot_for_user', { game: game._id });
  await press('payButton');
  await sees('Another player is making a payment to join this game.');
  await press('Ok');
  await sees('Your share of the slot');
  // The third of three players makes the game full.
  game.users = [...game.users, 'user_karthik'];
  await press('payButton');
  await sees('the spot is not available anymore');
  expect(backend.state.charges).toEqual({});
});

test('a price that has changed meanwhile is not paid: the cart shows the new one', async () => {
  const { game, backend, press, sees } = await openCart();
  await press('payButton');
  await press('PhonePe');
  // The expense raises the share from 200 to (600 + 300) / 3 = 300 while the payment options still
  // stand at the old price.
  game.added_expenses = [{ sno: 1, type: 'Balls', amount: 300 }];
  await press('payButton');
  await sees('The price has changed.');
  await sees('₹300');
  expect(openRoute().name).toBe('GamePayJoinCart');
  // The price is compared before an order is made, so there is none to undo.
  expect(backend.state.orders).toEqual({});
});

// The value is reshaped after each key, which could throw the cursor to the end. In the second
// case the first Backspace meets only the "-" and takes no digit; the next two take the nines. In
// the third, the 5 lands behind the "-" and the cursor must follow it there.
test('a card number is corrected where the cursor stands', async () => {
  const { press, sees, type } = await openCart();
  await press('payButton');
  await press('Add New Card');
  await sees('Valid through');
  const field = document.querySelector<HTMLInputElement>('[data-testid="card-number"]');
  for (const [typed, place, keys, corrected] of [
    ['4242424292424242', 11, '{Backspace}4', '4242-4242-4242-4242'],
    // On past a "-".
    ['4242429942424242', 10, '{Backspace}{Backspace}{Backspace}42', '4242-4242-4242-4242'],
    // In the order in which they are typed.
    ['424212', 4, '5678', '4242-5678-12'],
  ] as const) {
    await type('card-number', typed);
    // Places are counted in the shaped text, "-" included: 11 is right behind the 9 of
    // "4242-4242-9242-4242".
    field?.setSelectionRange(place, place);
    await userEvent.keyboard(keys);
    expect(field?.value).toBe(corrected);
  }
});

test('ways to pay that could not be started can be tried again', async () => {
  const usual = hyperSdk.createHyperServices;
  // The SDK object is shared between tests, so it is restored even when this one fails halfway.
  onTestFinished(() => {
    hyperSdk.createHyperServices = usual;
  });
  hyperSdk.createHyperServices = () => {};
  // Ends a running SDK, so that the app has to start it again and meets the function that does
  // nothing.
  hyperSdk.terminate();
  // Home would else have learned the ways to pay before.
  const { press, sees } = await openCart();
  await press('payButton');
  await sees('The ways to pay could not be loaded.');
  hyperSdk.createHyperServices = usual;
  await press('Retry');
  await sees('PhonePe');
});

test('a cart that was left says no more, also when the game is full', async () => {
  const { game, backend, press, sees } = await openCart();
  const hold = 'v2/game/block_spot_for_user';
  const details = `v2/game/game_status/${game._id}`;
  const hears = vi.spyOn(backend, 'handle');
  const isHeard = (wanted: string) => () => hears.mock.calls.some(([{ path }]) => path === wanted);
  // Keeps the app at its first question, so that karthik can take the spot before the app asks for
  // it.
  const showGame = delayReply(details);
  await press('payButton');
  await expect.poll(isHeard(details)).toBe(true);
  await player(backend, 'karthik').post(hold, { game: game._id });
  // Karthik's request has the same path as the one awaited next, so earlier calls are forgotten
  // first.
  hears.mockClear();
  // Set only after karthik's request, so that it holds the app's own.
  const arrive = delayReply(hold);
  showGame();
  // The cart may be left only once its request is under way; otherwise there would be no late
  // answer to test.
  await expect.poll(isHeard(hold)).toBe(true);
  push('UserProfile', { user_id: 'user_vikram' });
  await sees('Vikram');
  arrive();
  // Whatever follows from the answer is done by the next task.
  await wait(0);
  expect(readSession().modal).toBe('');
});

test('a success that was covered when its time was over leads on once it is in front again', async () => {
  const { game, sees } = await openCart();
  const { channel } = game;
  // The success screen is opened by hand here, without a payment, so asha has to be made a player
  // of the game as well.
  game.users = [...game.users, 'user_asha'];
  push('PaymentSucess', { game: game as unknown as Game, channel: { _id: channel } });
  push('UserProfile', { user_id: 'user_vikram' });
  await sees('Vikram');
  // While covered it must stay in the stack and not lead on, as that would pull the player away
  // from the profile.
  expect(openScreens()).toContain('PaymentSucess');
  back();
  await expect.poll(() => openRoute().name).toBe('GameInfo');
});

test('a cart whose coins are unknown is loaded again', async () => {
  const { openOther, press, sees } = await openCart();
  // Cut only after the first cart has loaded, so that the failure hits the second one alone.
  const reconnect = cutOff('v2/user/fetch_vesk_coins_for_user');
  await openOther();
  await sees('No connection');
  reconnect();
  await press('Retry');
  await sees('₹300');
});

/** From the cart to the bank. */
const goToBank = async ({ press, sees }: Pick<Awaited<ReturnType<typeof openCart>>, 'press' | 'sees'>) => {
  await press('payButton');
  await press('PhonePe');
  // The same test id as on the cart, but now it is the button of the chosen way to pay.
  await press('payButton');
  await sees('Test payment');
};

test('of two checkouts on top of each other each shows, charges and lets go of its own', async () => {
  const app = await openCart();
  const { game, other, backend, press, sees, seesNo } = app;
  const price = () => document.querySelectorAll('[data-testid="payment-price"]');
  await press('payButton');
  await sees('Payment Options');
  await app.openOther();
  await press('payButton');
  // Both payment screens stay mounted, the lower one first. A purchase shared between them would
  // show one price twice.
  await expect.poll(() => [...price()].map(({ textContent }) => textContent)).toEqual(['₹200', '₹300']);
  await press('back');
  // From the upper payment options to the upper cart, and from there to the lower payment options.
  // Only the upper spot is given back.
  await press('back');
  await expect.poll(() => openRoute().name).toBe('Payment');
  await expect.poll(() => Object.values(backend.state.heldSpots)).toMatchObject([{ game: game._id }]);

  await app.openOther();
  await goToBank(app);
  await sees('₹300');
  await press('sheet-charged');
  await sees('You joined the game');
  // Asha joins the game of the upper checkout; the lower one, still open beneath, must not take
  // the payment for its own.
  expect([game, other].map(({ users }) => users.includes('user_asha'))).toEqual([false, true]);
  expect(Object.values(backend.state.charges)).toMatchObject([{ amount: 300 }]);
  back();
  // The success has removed the lower checkout as well, and with it the spot that was still held
  // for it.
  await expect.poll(() => openRoute().name).toBe('Home');
  await seesNo('Payment Options');
  await expect.poll(() => backend.state.heldSpots).toEqual({});
});

test.each<JoinCart>(['GamePayJoinCart', 'RazorPayJoinGame'])(
  'in the middle of a payment %s stays, and its end is told over whatever a push has opened',
  async (cart) => {
    const app = await openCart(cart);
    const { game, other, press, sees } = app;
    if (cart === 'GamePayJoinCart') await goToBank(app);
    else await press('payButton');
    await sees('Test payment');
    // Moves the app elsewhere while the sheet is open, as a tapped notification would.
    go('home_stack', { screen: 'Home' });
    push('GameDetails', { gameId: other._id });
    await press('sheet-failed');
    await sees('Transaction failed!');
    // The popup lies over the other game; the cart isn't brought to the front to tell of the
    // failure.
    expect(openRoute().name).toBe('GameDetails');
    await press('Retry');
    // Retry leads to the payment options for this cart, where a way has to be chosen again; the
    // other cart goes straight back to the sheet.
    if (cart === 'GamePayJoinCart') {
      await press('PhonePe');
      await press('payButton');
    }
    await sees('₹200');
    await press('sheet-charged');
    // The retried payment has to belong to the first game, although the second is the one opened
    // last.
    await expect.poll(() => game.users).toContain('user_asha');
  },
);

test.each<JoinCart>(['GamePayJoinCart', 'RazorPayJoinGame'])(
  'money that %s took too late for the last spot goes back, and the player can follow it',
  async (cart) => {
    const app = await openCart(cart);
    const { game, backend, press, sees } = app;
    const pay = () => (cart === 'GamePayJoinCart' ? goToBank(app) : press('payButton'));
    await pay();
    await press('sheet-failed');
    await sees('Transaction failed!');
    await press('Cancel');
    await pay();
    await sees('Test payment');
    // The place goes to karthik while the sheet is open, so the money is taken for a spot that no
    // longer exists.
    game.users = [...game.users, 'user_karthik'];
    await press('sheet-charged');
    await sees('A refund has been initiated for the debited amount.');
    // There was a failed try before, so the refund screen must be given the order that was
    // charged, not the earlier one.
    const [{ order }] = Object.values(backend.state.charges);
    await press('Track refund');
    await expect.poll(openRoute).toMatchObject({ name: 'RefundDetailsScreen', params: { order_id: order } });
    await sees('Expected by:');
  },
);

test('a payment that cannot be confirmed right away is asked about before the same is paid for again', async () => {
  const app = await openCart();
  const { game, backend, press, sees, seesNo } = app;
  await goToBank(app);
  // Cuts the game requests after the order is made: the charge goes through, but the app can't
  // learn what came of it.
  const reconnect = cutOff('v2/game/');
  await press('sheet-charged');
  await sees('Your payment is being confirmed');
  await press('Check again');
  await sees('Your payment is being confirmed');
  await press('Close');
  await seesNo('Your payment is being confirmed');
  reconnect();
  await press('payButton');
  // "Pay" first asks about the open payment and, finding it good, opens the game. The single
  // charge below proves that nothing was paid twice.
  await expect.poll(() => openRoute().name).toBe('GameInfo');
  expect(game.users).toContain('user_asha');
  expect(Object.values(backend.state.charges)).toHaveLength(1);
});

test('whoever has paid to join finds the game, although nobody could confirm the payment', async () => {
  const app = await openCart();
  const { game, backend, press, sees } = app;
  await goToBank(app);
  // Only the question about the payment is cut. Other game requests still work, so the app can
  // find asha among the players.
  const reconnect = cutOff('v2/game/check_game_joining_status');
  await press('sheet-charged');
  await sees('Your payment is being confirmed');
  await press('Close');
  await expect.poll(() => openRoute().name).toBe('GameInfo');
  expect(openScreens()).not.toContain('GamePayJoinCart');

  // Whoever leaves it pays anew to come back.
  reconnect();
  // With her place given up, the old payment must no longer open the game, and the cart has to
  // offer the ways to pay again.
  await player(backend, 'asha').post(`v2/game/leave/${game._id}`);
  await expect.poll(() => openRoute().name).toBe('Home');
  await app.openAgain();
  await press('payButton');
  await sees('Payment Options');
});

test('a payment that nobody could confirm answers no "Pay" once its spot was given up elsewhere', async () => {
  const app = await openCart();
  const { game, backend, press, sees } = app;
  await goToBank(app);
  // Unlike in the test before, all game requests are cut, so the app doesn't learn that asha was
  // in the game before she leaves it.
  const reconnect = cutOff('v2/game/');
  await press('sheet-charged');
  await sees('Your payment is being confirmed');
  await press('Close');
  await press('back');
  await expect.poll(() => openRoute().name).toBe('Home');
  reconnect();
  await player(backend, 'asha').post(`v2/game/leave/${game._id}`);
  await app.openAgain();
  await press('payButton');
  // Answering with the old payment would lead to a game she is no longer in.
  await sees('Payment Options');
});

test('the cart of a game that was cancelled asks for no money', async () => {
  const { game, press, sees, seesNo } = await openCart();
  // Cancelled after the cart was opened, so only the check on "Pay" can notice it.
  game.booking_status = 'cancelled';
  await press('payButton');
  await sees('This game is no longer available for you to join.');
  await seesNo('Your share of the slot');
});

test('in the middle of a payment a cart stays as it is, also when the player comes back from another app', async () => {
  const { game, backend, press, sees, seesNo } = await openCart('RazorPayJoinGame');
  await press('payButton');
  await sees('Test payment');
  // Keeps the confirmation unfinished while the app goes to the background and returns.
  const arrive = delayReply(`v2/game/fetch_game/${game._id}`);
  turnApp('hidden');
  await press('sheet-charged');
  await sees('Confirming your payment');
  const hears = vi.spyOn(backend, 'handle');
  turnApp('visible');
  // First the request made on return, then its result in the store: vikram, divya and asha. Only
  // after both does it mean something that the cart hasn't reacted.
  await expect.poll(() => hears.mock.calls.some(([{ path }]) => path === `v2/game/${game._id}`)).toBe(true);
  await expect.poll(() => store.getState().gameReducer.games[game._id]?.game?.users).toHaveLength(3);
  // The refreshed game already counts asha as a player, which a cart would else take as a reason
  // to close.
  await seesNo('Game invalid');
  expect(openScreens()).toContain('RazorPayJoinGame');
  expect(openRoute().name).toBe('RazorPayJoinGame');
  arrive();
  await sees('You joined the game');
});

test.each<JoinCart>(['GamePayJoinCart', 'RazorPayJoinGame'])(
  'signing out of %s ends a payment under way, and leaves nothing of it',
  async (cart) => {
    const app = await openCart(cart);
    const ends: (PaymentEnd | undefined)[] = [];
    if (cart === 'GamePayJoinCart') await goToBank(app);
    else await app.press('payButton');
    await app.sees('Test payment');
    // Notes at each change whether a sheet is open: "charged" if one is, undefined if not. The
    // single undefined expected below means that the sheet was closed once and no other followed.
    const stop = onSheet(() => ends.push(openSheet() && 'charged'));
    store.dispatch({ type: 'LOGOUT' });
    await expect.poll(() => ends).toEqual([undefined]);
    stop();
    expect(readSession()).toMatchObject({ purchase: undefined, jusPayUser: undefined, modal: '' });
    // The SDK must end too, or the next player would meet one that was started for the last.
    expect(await hyperSdk.isInitialised()).toBe(false);
  },
);
