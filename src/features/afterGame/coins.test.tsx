/*
 * Walks through the coin screens and the sport page in the opened app, against a test backend
 * whose state the tests prepare and read. The first test follows a reward from its claim to the
 * next payment, the second pages through a long history with a lost connection, and the third goes
 * from the profile to a won game. Expected values are mostly taken from the backend's state.
 */
import { coinBalance, moveCoins } from '@backend/coins';
import { addSplitGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';

const eight = ['vikram', 'meera', 'karthik', 'asha', 'divya', 'arjun', 'priya', 'rahul'];

test('a claimed reward stands in wallet and history, and pays at the next cart', async () => {
  const backend = newBackend();
  const { state } = backend;
  const game = addSplitGame(backend, eight, { owing: [] });
  // A second game in which asha still owes her share, so that there is a cart to spend the reward
  // in.
  const next = addSplitGame(backend, eight, {
    _id: 'game_two',
    channel: 'channel_two',
    booking_id: 'booking_two',
    owing: ['asha'],
  });
  // Emptied so that the 25 of the reward are all she has, and the last step can expect exactly
  // that much off her share.
  state.coins.user_asha = [];
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  await app.press('Claim your reward');
  await app.sees('Congratulations!');
  await app.press('claimReward');
  await app.sees('Zendaro Reward');
  await app.sees('+ 25.00');
  await app.press('See All Transactions');
  await app.sees(`ID: ${game.booking_id}`);
  // The three steps lead back to the page of the reward, where the wallet is opened once more.
  for (const _ of [1, 2, 3]) await app.press('back');
  await app.press('Go to wallet');
  await app.sees('Balance');

  // Opens the app anew on the same backend, so the coins must come from there and not from what
  // the first app held.
  await openApp({ backend, as: 'asha', at: 'NewSplitupCart', params: { gameId: next._id } });
  const { share = 0 } = next.split ?? {};
  await app.sees(`₹${share}`);
  await app.press('veskCoinToggle');
  await app.sees(`₹${share - 25}`);
});

/** Scrolls a list down until these words are there. */
const scrollTo = (testID: string, words: string) =>
  expect
    .poll(() => {
      // Looked up and scrolled at each try, because the list grows with every page and its end
      // moves down.
      const list = document.querySelector(`[data-testid="${testID}"]`);
      if (list) list.scrollTop = list.scrollHeight;
      return list?.textContent;
    })
    .toContain(words);

test('the history goes on to its first entry, also after a page that could not be loaded', async () => {
  const backend = newBackend();
  const { state } = backend;
  state.coins.user_asha = [];
  // 23 entries fill two pages of ten and a third of three. The amounts 1 to 23 add up to 276.
  for (let day = 1; day <= 23; day += 1)
    moveCoins({ state, now: new Date(Date.UTC(2026, 0, day)) }, 'user_asha', {
      type: 'reward',
      amount: day,
      booking_id: `number ${day}`,
    });
  const app = await openApp({ backend, as: 'asha', at: 'VeskCoin' });
  await app.sees(`${coinBalance(state, 'user_asha')}`);
  await app.press('See All Transactions');
  await app.sees('ID: number 23');
  // Cut off after the first page has shown its latest entry, so that the failure meets a later
  // page and its row in the list.
  const reconnect = cutOff('v2/user/vesk_coin_history');
  await scrollTo('coin-history', 'could not be loaded');
  reconnect();
  await app.press('Retry');
  // The first entry is from 1 January 2026, a Thursday. The weekday follows without a space in the
  // text of the list, and keeps number 10 to 19 from matching.
  await scrollTo('coin-history', 'number 1Thursday');
});

test('a player’s page about a sport shows their figures, and each game that they were the best of', async () => {
  const app = await openApp({ as: 'asha', at: 'ProfilePage' });
  await app.sees('Reliability');
  const reconnect = cutOff('v2/user/user_mvps');
  await app.press('sport-football');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  // Counted from the backend's games, so the test holds if the sample games change.
  const won = Object.values(app.backend.state.games).filter(({ mvp }) => mvp.includes('user_asha'));
  await app.sees(`${won.length}`);
  await app.press('Preferred position');
  await app.press('Goalkeeper');
  await app.press('Save');
  await app.sees('Goalkeeper');
  expect(app.backend.state.users.user_asha.sports_interest).toContainEqual({
    sport: 'football',
    position: 'Goalkeeper',
  });
  const { _id, name } = app.backend.state.games.game_weekly_football_4;
  await scrollTo('games-timeline', name);
  await app.press(`game ${name}`);
  await expect.poll(openRoute).toEqual({ name: 'MvpResults', params: { gameId: _id } });
});
