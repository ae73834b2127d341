/*
 * Plays the vote for the best player and the ratings through the app's screens, while other
 * players act on the backend directly. Asha is the one at the screen; vikram's posts show whether
 * her app follows changes that it didn't make. Most of the tests start from openPage, which sets
 * up a finished game with an open vote and a backend clock that can be moved on.
 */
import type { StoredGame } from '@backend/state';
import { addGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';

const hour = 3_600_000;

/** Asha on the page of a game that ended an hour ago; Vikram has hosted it. */
const openPage = async (change: Partial<StoredGame> = {}) => {
  // Added to the real time whenever the backend asks its clock, so a later change of it moves the
  // backend's time too.
  let passed = 0;
  const backend = newBackend({ clock: () => new Date(Date.now() + passed) });
  // The game began two hours ago and ended one hour ago.
  const [start_time, end_time] = [2, 1].map((hours) => new Date(Date.now() - hours * hour).toISOString());
  const game = addGame(backend, ['vikram', 'asha', 'karthik'], {
    start_time,
    end_time,
    voting: 'open',
    ...change,
  });
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  return {
    ...app,
    game,
    vikram: player(backend, 'vikram'),
    // The clock is moved first, so that the backend settles by the new time. Hours add up over
    // several calls.
    passHours: (hours: number) => {
      passed += hours * hour;
      return backend.settle();
    },
  };
};

test('a player votes and rates, sees others vote, and reads of one winner on page, chat and results', async () => {
  const { game, vikram, passHours, ...app } = await openPage();
  await app.press('Pick an MVP for this game');
  await app.press('player-karthik');
  await app.press('Vote');
  await app.press('Give Player Ratings');
  await app.press('4 stars for vikram');
  await app.press('Submit');
  await app.press('See all votes');
  await app.sees('1 Vote');
  // Comes from outside the app: its screen has to learn of this second vote without being asked.
  await vikram.post('v2/game/mvp/vote', { game: game._id, target_id: 'user_karthik' });
  await app.press('votes for karthik');
  await app.sees("karthik's Votes");
  await app.sees('vikram');
  await app.press('Close');

  // A day later the vote is over without the host's doing, and the open screen has to show it.
  // Page, chat and results must then name the same winner.
  await passHours(24);
  await app.sees('Voting has ended');
  await app.sees('Karthik Subramanian');
  await app.press('back');
  await app.sees('Voting ended and karthik is the MVP for this game.');
  await app.press('Messages');
  await app.press('mvp-karthik');
  await app.sees('Voting has ended');
});

test('a vote that was not heard brings no thanks, and one that the host has ended shows how', async () => {
  const { game, vikram, ...app } = await openPage();
  await app.press('Pick an MVP for this game');
  await app.press('player-karthik');
  // Cuts off just the vote, with the choice already made, so that the same button can be pressed
  // again afterwards.
  const reconnect = cutOff('v2/game/mvp/vote');
  await app.press('Vote');
  await app.sees('No connection');
  // Nothing reached the backend, so the failure on screen is true and the second press is the
  // first vote that counts.
  expect(game.votes).toEqual({});
  reconnect();
  await app.press('Vote');
  await app.sees('Thank you for voting!');
  await app.press('Skip');
  await expect.poll(() => openRoute().name).toBe('GameInfo');

  // Asha's vote was for karthik. Once he is marked as not having come, she can pick again, and he
  // is no longer among the choices.
  await vikram.post(`v2/game/user/mark_no_show/${game._id}`, { user: 'user_karthik' });
  await app.press('Pick an MVP for this game');
  await app.sees('Vikram Iyer');
  await app.seesNo('karthik');
  // Ended by the host with no vote that stands, so there is no winner to show.
  await vikram.post(`v2/game/mvp/close/${game._id}`);
  await app.sees('there was no MVP');
});

test('a vote that was opened without the game’s page follows the others, too', async () => {
  const backend = newBackend();
  const end_time = new Date(Date.now() - hour).toISOString();
  const no_shows = [{ user: 'user_asha' }];
  const { _id } = addGame(backend, ['vikram', 'asha', 'karthik'], { end_time, voting: 'open', no_shows });
  // Goes straight to the vote, so no game page has loaded the game or listens for its news. Asha
  // didn't come, so she sees votes and not choices.
  const app = await openApp({ backend, as: 'asha', at: 'PickMvp', params: { gameId: _id } });
  await app.sees('No votes yet');
  await player(backend, 'vikram').post('v2/game/mvp/vote', { game: _id, target_id: 'user_karthik' });
  await app.sees('1 Vote');
});

test('who did not come sees the votes of the others, and has none', async () => {
  // The vote is open and vikram has voted, so what asha isn't offered is due to her absence alone.
  const app = await openPage({
    no_shows: [{ user: 'user_asha' }],
    votes: { user_vikram: 'user_karthik' },
  });
  await app.sees('See all votes');
  await app.seesNo('Pick an MVP');
  await app.seesNo('Vote for the MVP');
  await app.seesNo('Rate players');
});
