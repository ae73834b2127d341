/*
 * Plays the host's way through splitting the bill of a finished game, in the app against a test
 * backend. `openGame` sets up the game and opens the split; the tests then press through no-shows,
 * the number of players and the refund, and compare both the screen and the backend's state. They
 * also cover changes by another host, lost connections and games of the older kind.
 */
import { duesOf } from '@backend/gameMoney';
import { pay } from '@backend/seed/games';
import type { StoredGame } from '@backend/state';
import { addGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute, openScreens } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, loseReplies } from '@tests/session';
import { expect, test } from 'vitest';
import { onShortMessage } from '@/platform/shortMessage';

/** The page of a game that is over. Its host has paid an advance of 276 and balls for 150 rupees. */
const openGame = async (change: Partial<StoredGame> = {}, advance = 276) => {
  // With the defaults the bill is 1200 + 36 + 150 = 1386 rupees. The tests' expected shares follow
  // from this sum.
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram', 'meera', 'karthik', 'divya', 'arjun'], {
    start_time: '2024-03-10T18:00:00+05:30',
    end_time: '2024-03-10T19:00:00+05:30',
    bill: { slot: 1200, offer: 0, coupon: 0, fee: 36, coins: 0 },
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    ...change,
  });
  pay(backend.state, game, 'user_asha', advance, 'booking_advance');
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  await app.press('Split the bill');
  return { ...app, game };
};

/** What is still to be paid has taken the place of the split, and nothing leads back to that. */
const isDone = async () => {
  // Polled because the screen changes once the backend has answered. The stack is compared whole,
  // so a leftover screen of the split would fail the test.
  await expect.poll(() => openRoute().name).toBe('PendingPayments');
  expect(openScreens()).toEqual(['home_stack', 'GameInfoScreen', 'PendingPayments']);
};

test('the host marks who stayed away, looks at two shares and at their refund, and splits the bill once', async () => {
  const { backend, game, press, sees } = await openGame();
  await press('Yes, mark no-shows');
  await press('arjun');
  await press('Mark no-show');
  await press('Yes');
  // 1386 shared by the five who came.
  await sees('Rs. 277.2');
  expect(game.no_shows).toEqual([{ user: 'user_arjun' }]);
  // Fewer than the five who came can't share the bill, so this choice is turned down.
  await press('players_4');
  await sees('There are 5 players in the game.');
  // Two more than came: 1386 / 7 = 198, and the two extra places become guests.
  await press('players_7');
  await sees('Rs. 198');
  // Looking at different numbers is a trial and must leave the game unsplit.
  expect(game.split).toBeUndefined();

  await press('Next');
  await sees('Bill split by 7 players');
  // The host has paid 276 + 150 and owes 198, which leaves 228 to refund.
  await sees('228');
  await press('Vesk Coins');
  await expect.poll(() => game.host_credit_method).toEqual({ type: 'Coins' });
  const said: string[] = [];
  onShortMessage((text) => said.push(text));
  await press('Split the Bill');
  await sees('Split the bill by 7 players?');
  await press('Confirm');
  await isDone();
  expect(duesOf(backend.state, game).filter(({ amount }) => amount === 198)).toHaveLength(7);
  expect(game.offline_users.map(({ name }) => name)).toEqual(['Guest 1', 'Guest 2']);
  // The new guests are no news to the host.
  expect(said).toEqual([]);
});

// Without expenses the bill is 1236: 154.5 for each of eight, 247.2 for each of five. The host's
// 36 is below either share, so there is no refund to ask about.
test('without a refund the bill is split at once; what another host changes meanwhile is read anew', async () => {
  const { backend, game, press, sees, seesNo } = await openGame({ added_expenses: [] }, 36);
  game.host = ['user_asha', 'user_vikram'];
  const vikram = player(backend, 'vikram');
  await press('Everyone showed up 👍');
  await sees('6 players');
  await press('players_8');
  await press('Split the bill');
  await sees('Rs. 154.5.');
  // Sent while the question is still open. It has to vanish, as it was asked about a bill that no
  // longer holds.
  await vikram.post(`v2/game/user/mark_no_show/${game._id}`, { user: 'user_meera' });
  await seesNo('Split the bill by 8 players?');
  await sees('5 players');
  await press('Split the bill');
  await sees('Rs. 247.2.');

  const reconnect = cutOff('v3/wallet', 'v2/game');
  await press('Confirm');
  await sees('No connection');
  reconnect();
  expect(game.split).toBeUndefined();
  await press('Retry');
  await sees('Rs. 247.2');
  // Unlike the cut before, here it is the reply that goes missing, so the app has to find out that
  // the bill has been split.
  const restore = loseReplies('v3/wallet/splitBill');
  await press('Split the bill');
  await press('Confirm');
  await isDone();
  restore();
  expect(game.split?.among).toHaveLength(5);
});

// The advance of 276 was all coins, so coins are proposed. The 150 rupees of expenses keep a UPI
// id on offer beside them.
test('coins are proposed once for an advance in coins: what the host picks then stays after a try that failed', async () => {
  const bill = { slot: 1200, offer: 0, coupon: 0, fee: 36, coins: 276 };
  const { game, press, sees } = await openGame({ bill });
  await press('Everyone showed up 👍');
  await press('Next');
  await expect.poll(() => game.host_credit_method).toEqual({ type: 'Coins' });
  await press('asha@okbank');
  await expect.poll(() => game.host_credit_method?.type).toBe('UPI');
  const reconnect = cutOff('v3/wallet');
  await press('Split the Bill');
  await press('Confirm');
  await sees('No connection');
  reconnect();
  await press('Retry');
  await press('Split the Bill');
  await press('Confirm');
  await isDone();
  // The failed try and the reload must not bring the proposal of coins back over the host's own
  // pick.
  expect(game.host_credit_method?.type).toBe('UPI');
});

// Among eight, 1386 / 8 = 173.25 becomes 173.2 for each of the others. The booker bears 1386 - 7 *
// 173.2 = 173.6, and 1212.40 is still to come.
test('in a game of the older kind the host reads who owes what, and all of it comes true', async () => {
  const { backend, game, press, sees } = await openGame({ split_status: '' }, 1236);
  await press('Everyone showed up 👍');
  await sees('₹231.00');
  await press('players_8');
  await sees('Guest 2');
  // Whoever booked bears what the rounded shares of the others leave.
  await sees('₹173.60');
  await sees('₹1,212.40');
  await press('Initiate payment');
  await press('Confirm');
  await sees('Payment initiated successfully!');
  expect(openScreens()).toEqual(['home_stack', 'GameInfoScreen']);
  const dues = duesOf(backend.state, game);
  // The booker's payment covers their due, so theirs alone is settled at once.
  expect(dues.map(({ share, status }) => [share, status])).toEqual([
    [173.6, 'paid'],
    ...Array(7).fill([173.2, 'pending']),
  ]);
});
