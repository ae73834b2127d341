/*
 * Runs the lists around joining in the opened app: a player's own games, join requests, sent
 * invites and the waiting list. Each test makes its own backend, seeds it, presses what the app
 * shows, and then checks the screen, the route or the backend's state. Other players act through
 * their own requests, partly while a list is open, to see whether it follows. `cutOff` makes one
 * path fail until the function it returns is called, which brings up the ways to try again.
 */
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';
import { push } from '@/platform/navigation';

/** Presses a tab and waits until its page has come to rest. */
const turnTo = async (app: Awaited<ReturnType<typeof openApp>>, title: string, page: number) => {
  await app.press(title);
  // The pages lie side by side, each as wide as the window, so page 2 rests at twice that width.
  // Waiting for the exact offset keeps the next press from landing while the pages still move.
  const left = page * window.innerWidth;
  await expect
    .poll(() => [...document.querySelectorAll('div')].some(({ scrollLeft }) => scrollLeft === left))
    .toBe(true);
};

test('a player’s games come page by page, and each opens what fits their part in it', async () => {
  const backend = newBackend();
  // Emptied so that the lists hold nothing but the games added below.
  backend.state.games = {};
  const at = (day: number) => ({
    start_time: new Date(Date.UTC(2026, 0, day, 12)).toISOString(),
    end_time: new Date(Date.UTC(2026, 0, day, 13)).toISOString(),
  });
  for (let day = 1; day <= 25; day++)
    addGame(backend, ['asha'], { _id: `game_${day}`, name: `Game ${day}`, ...at(day) });
  // Three games of another player, one for each part asha can have in them: waiting for a spot,
  // having left, and let in without having joined.
  addGame(backend, ['vikram'], { _id: 'waits', name: 'Full house', waitlist: ['user_asha'] });
  addGame(backend, ['vikram'], { _id: 'left', name: 'Not for me', players_left: ['user_asha'] });
  addGame(backend, ['vikram'], { _id: 'let in', name: 'Come and pay', pay_to_join: true });
  // The accepted request is what lets asha in. She isn't among the players of that game, so it has
  // to be listed as not joined yet.
  const request = { _id: 'request', game: 'let in', sender: 'user_asha', created_at: '' };
  backend.state.invites.request = { ...request, invitee_status: 'accepted' };

  const app = await openApp({ as: 'asha', at: 'YourGames', backend });
  await app.sees('(Not joined yet)');
  await app.press('game Come and pay');
  await expect.poll(openRoute).toEqual({ name: 'GameDetails', params: { gameId: 'let in' } });
  window.history.back();
  await app.press('game Full house');
  await expect.poll(openRoute).toEqual({ name: 'GameDetails', params: { gameId: 'waits' } });
  // Changed in the backend before the app goes back, so the game can only vanish if the list is
  // loaded anew on return.
  backend.state.games.waits.waitlist = [];
  window.history.back();
  await app.seesNo('Full house');

  // Cut off before the tab is turned, so the very first load of past games fails. Only after
  // `reconnect` can "Retry" bring them.
  const reconnect = cutOff('v2/game/past_games');
  await turnTo(app, 'Past', 1);
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Game 25');
  await expect
    .poll(() => {
      // Each poll scrolls to the end of what is loaded so far, which makes the list fetch more
      // until the oldest game, Game 1, turns up. A single scroll might stop short of it.
      const list = findSeen('games-timeline', true);
      if (list) list.scrollTop = list.scrollHeight;
      return findSeen('game Game 1', true) !== null;
    })
    .toBe(true);

  await turnTo(app, 'Cancelled', 2);
  await app.sees('Not for me');
  await app.seesNo('(Not joined yet)');
  // A game that she has left opens its receipt, not the game page as the two games above did.
  await app.press('game Not for me');
  await expect.poll(openRoute).toEqual({ name: 'UserViewReceipt', params: { gameId: 'left' } });
});

test('a host lets players in, and reads why one cannot come', async () => {
  const backend = newBackend();
  // With asha in it, a limit of 2 leaves one spot. Karthik takes it, so accepting divya has to
  // fail, and her request must stay in the list to be declined.
  const game = addGame(backend, ['asha'], { private_game: true, limit: 2 });
  for (const who of ['karthik', 'divya', 'priya'])
    await player(backend, who).post(`v2/game/send/request/${game._id}`);
  const app = await openApp({ as: 'asha', at: 'JoinRequest', params: { gameId: game._id }, backend });
  await app.press('Accept karthik');
  await app.seesNo('karthik');
  await app.press('Accept divya');
  await app.sees('Your game is full.');
  await app.press('Decline divya');
  await app.press('Decline priya');
  await app.sees('No more join requests!');
  // Proves that the refused press on divya didn't add her after all.
  expect(game.users).toEqual(['user_asha', 'user_karthik']);
});

test('lists of who asks and who is invited follow their game while they are open', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha'], { private_game: true });
  const karthik = player(backend, 'karthik');
  const app = await openApp({ as: 'asha', at: 'JoinRequest', params: { gameId: game._id }, backend });
  await app.sees('No more join requests!');
  // Sent only after the empty list was seen, so the name can appear in no other way than by an
  // update of the open screen.
  await karthik.post(`v2/game/send/request/${game._id}`);
  await app.sees('karthik');

  push('ShareSearchScreenNew', { gameId: game._id });
  await app.type('Search for players and clubs', 'karthik');
  await app.sees('Requested');
  // Once the request is taken back, the same row must offer "Invite" in place of "Requested". The
  // next press works only if that change has arrived.
  await karthik.post(`v2/game/revoke/request/${game._id}`);
  await app.press('Invite');
  await app.sees('Invited');
  await karthik.post('v3/invite/decline', { game: game._id });
  await app.sees('Declined');
});

test('invites are taken back with one press, and what was refused stays marked', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha']);
  const asha = player(backend, 'asha');
  for (const who of ['karthik', 'divya'])
    await asha.post('v2/game/send/invite', { game: game._id, receiver: `user_${who}` });
  // Declined before the app opens, so divya is listed apart and only karthik and Lumo are left to
  // be taken back.
  await player(backend, 'divya').post('v3/invite/decline', { game: game._id });
  await asha.post('v2/feed/post_on_lumo', { game: game._id });

  const app = await openApp({ as: 'asha', at: 'SentInvites', params: { gameId: game._id }, backend });
  await app.sees('These players have declined your invite');
  await app.press('invited karthik');
  await app.press('invited Lumo');
  // Cut off after both presses and before "Save", so it is the saving that fails.
  const reconnect = cutOff('v3/invite/revoke_multiple_invite');
  await app.press('Save');
  await app.sees('No connection');
  // The marks must outlast the failure: the second "Save" is pressed without choosing anything
  // again.
  expect(findSeen('invited karthik', true)?.ariaChecked).toBe('false');
  await app.seesNo('All your followers');
  reconnect();
  await app.press('Save');
  await expect.poll(() => openRoute().name).not.toBe('SentInvites');
  const left = Object.values(backend.state.invites).filter((invite) => invite.game === game._id);
  // The match also compares the length of the list, so an invite to karthik or Lumo that was left
  // behind would fail here. The declined one remains.
  expect(left).toMatchObject([{ receiver: 'user_divya' }]);
});

test('the waiting list is that of its own game', async () => {
  const backend = newBackend();
  addGame(backend, ['asha'], { _id: 'one', waitlist: ['user_karthik'] });
  addGame(backend, ['asha'], { _id: 'two', waitlist: ['user_divya'] });
  const app = await openApp({ as: 'asha', at: 'OnWaitList', params: { gameId: 'one' }, backend });
  await app.sees('karthik');
  // Opened on top of the first list, so players kept from game 'one' would show up here.
  push('OnWaitList', { gameId: 'two' });
  await app.sees('divya');
  await app.seesNo('karthik');
});
