/*
 * Runs the whole app against an in-memory backend and checks the page of a game from the outside:
 * what is seen, which route is open, and what the backend and the store hold. Most tests open the
 * page as one player, then let another player act straight on the backend, or cut, delay or break
 * single requests. The order of steps matters: a fault is set up before the press that should meet
 * it, and polling waits for effects that arrive later.
 */
import type { Backend } from '@backend/backend';
import type { StoredGame } from '@backend/state';
import { addGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff, delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import type { Game } from '@/domain/records';
import { makeCohost } from '@/features/games/pageActions';
import { push } from '@/platform/navigation';

/** Somebody on the page of a game that Asha hosts. */
const openPage = async (as: string, handles: string[], change: Partial<StoredGame> = {}) => {
  const backend = newBackend();
  // This is the stored record itself, which requests change in place, so a test can read app.game
  // to learn what the backend holds.
  const game = addGame(backend, handles, change);
  const app = await openApp({ backend, as, ...atGamePage(game) });
  return { ...app, game };
};

/** Answers nothing under this path until it is mended. */
const breakPath = (backend: Backend, path: string) => {
  // Starts out broken, so a test that needs a good first load has to call mend before it opens the
  // app.
  let isBroken = true;
  // The flag is read at each request, so failures can begin and end while one app keeps running.
  // Paths that don't start with the prefix still reach the real backend.
  const handle: Backend['handle'] = async (request) =>
    isBroken && request.path.startsWith(path)
      ? { status: 500, body: { status: 'error', message: 'Out of order', data: null } }
      : backend.handle(request);
  return {
    broken: { ...backend, handle },
    mend: () => {
      isBroken = false;
    },
    breakDown: () => {
      isBroken = true;
    },
  };
};

const asha = (backend: Backend) => player(backend, 'asha');

test('what others do shows at once, and a removal closes the page with what was opened from it', async () => {
  // Karthik is absent at first, so that seeing his name later proves that his join reached the
  // open page.
  const app = await openPage('vikram', ['asha', 'vikram']);
  await app.sees('Invite players');
  await app.seesNo('karthik');
  await player(app.backend, 'karthik').post('v2/game/join/game_one');
  await app.sees('Karthik');
  await app.press('Support');
  // A second game with its own id and channel gives the test a page on top that the removal from
  // the first must leave alone.
  const other = addGame(app.backend, ['meera', 'vikram'], {
    _id: 'game_two',
    channel: 'channel_two',
    name: 'Elsewhere',
  });
  push('GameInfoScreen', atGamePage(other).params);
  await app.sees('Elsewhere');

  await asha(app.backend).post('v2/game/kick_player/game_one', { user: 'user_vikram' });
  // Three players less Vikram makes two. The store is polled because the first game's page is
  // covered by the other one and shows nothing to wait for.
  await expect.poll(() => app.store.getState().gameReducer.games.game_one.game?.users.length).toBe(2);
  await app.sees('Elsewhere');
  await app.press('back');
  // One step back passes over both the support chat and the first game's page, which went with the
  // removal.
  await expect.poll(() => openRoute().name).toBe('Home');
});

test('a host runs the game, and reads why something could not be done', async () => {
  const app = await openPage('asha', ['asha', 'vikram', 'karthik']);
  await app.press('player-vikram');
  await app.press('Make co-host');
  await app.sees('vikram has been made a co-host');
  await app.sees('HOSTS');
  expect(app.game.host).toEqual(['user_asha', 'user_vikram']);

  const reconnect = cutOff('v2/game/kick_player');
  // Run twice with the same presses: first while the path is cut off, then after reconnecting. The
  // first run must leave Karthik in the stored game, or the second would prove nothing.
  const kick = async () => {
    await app.press('player-karthik');
    await app.press('Kick player');
    await app.sees('remove karthik from this game');
    await app.press('Yes');
  };
  await kick();
  await app.sees('No connection');
  expect(app.game.users).toContain('user_karthik');
  reconnect();
  await kick();
  await app.sees('karthik has been removed');
  await app.seesNo('player-karthik');

  await app.press('Cancel Booking');
  await app.press('Yes');
  await app.sees('Game cancelled successfully.');
  await app.sees('Cancelled');
  await app.seesNo('Invite players');
  await app.seesNo('Cancel Booking');
});

test('the page stays open until leaving was accepted', async () => {
  const app = await openPage('vikram', ['asha', 'vikram']);
  const reconnect = cutOff('v2/game/leave');
  const leave = async () => {
    await app.press('Leave game');
    await app.press('Ok, Leave game');
  };
  await leave();
  await app.sees('No connection');
  // The failed request must not have navigated, otherwise the player would be off the page while
  // still in the game.
  expect(openRoute().name).toBe('GameInfo');
  reconnect();
  await leave();
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(app.game.players_left).toEqual(['user_vikram']);
});

test('a late answer to leaving moves no other screen', async () => {
  const app = await openPage('vikram', ['asha', 'vikram']);
  // Holds back the answer to leaving until arrive is called, so that the test can change screens
  // in between.
  const arrive = delayReply('v2/game/leave/game_one');
  await app.press('Leave game');
  await app.press('Ok, Leave game');
  // The chat has told it already.
  await expect.poll(() => openRoute().name).toBe('Home');
  push('VeskCoin');
  arrive();
  // The emptied loading mark shows that the late answer has been dealt with. Checking the route
  // before that could pass merely because nothing had happened yet.
  await expect.poll(() => app.store.getState().gameReducer.leave_game_loading).toBe('');
  expect(openRoute().name).toBe('VeskCoin');
  await app.seesNo('You are not in this game any more.');
});

test('what hangs for one game neither covers another nor speaks up there', async () => {
  const app = await openPage('asha', ['asha', 'vikram']);
  const other = addGame(app.backend, ['asha', 'meera'], {
    _id: 'game_two',
    channel: 'channel_two',
    name: 'Elsewhere',
  });
  const isCovered = () => findSeen('loader', true) !== null;
  // The delay is set before the dispatch so that the request cannot be answered first. The
  // returned function releases the answer and hands back the action's promise, which lets the test
  // end the two requests in the order it wants.
  const makeHost = (game: StoredGame, handle: string) => {
    const arrive = delayReply(`v2/game/make_cohost/${game._id}`);
    const done = app.store.dispatch(makeCohost(game, { _id: `user_${handle}`, handle }));
    return () => {
      arrive();
      return done;
    };
  };
  await app.sees('Invite players');
  const endFirst = makeHost(app.game, 'vikram');
  await expect.poll(isCovered).toBe(true);
  push('GameInfoScreen', atGamePage(other).params);
  await app.sees('Elsewhere');

  const endSecond = makeHost(other, 'meera');
  expect(await endFirst()).toMatchObject({ ok: true });
  // The first request succeeded, yet its success message must not appear on the other game's page.
  expect(app.store.getState().commonReducer.toasts).toEqual({});
  // The second request still hangs, so the end of the first must not lift the cover here.
  await expect.poll(isCovered).toBe(true);
  await endSecond();
  await app.sees('meera has been made a co-host');
  await expect.poll(isCovered).toBe(false);
});

test('the page closes with a word for whoever has left on another phone, or comes back by an old push', async () => {
  const app = await openPage('vikram', ['asha', 'vikram']);
  await app.sees('Leave game');
  await player(app.backend, 'vikram').post('v2/game/leave/game_one');
  await app.sees('You are not in this game any more.');
  expect(openRoute().name).toBe('Home');
  await app.seesNo('You are not in this game any more.');
  push('GameInfoScreen', atGamePage(app.game).params);
  await app.sees('You are not in this game any more.');
  expect(openRoute().name).toBe('Home');
});

test('after a payment the way back leads to the tabs, and not to the cart', async () => {
  const app = await openPage('vikram', ['asha', 'vikram']);
  await app.sees('Invite players');
  // Tries the page's own back button and the browser's history. Each round first puts another
  // screen beneath the game, so a plain step back would end on VeskCoin and fail the check for
  // Home.
  for (const leave of [() => app.press('back'), () => window.history.back()]) {
    const { screen, params } = atGamePage(app.game).params;
    push('VeskCoin');
    push('GameInfoScreen', { screen, params: { ...params, from: 'pay_to_join' } });
    await app.sees('Tower Park Turf');
    await leave();
    await expect.poll(() => openRoute().name).toBe('Home');
  }
});

test('who has paid is not said before the split is there', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram'], {
    paid_users: ['user_vikram'],
    start_time: '2026-03-10T18:00:00+05:30',
    end_time: '2026-03-10T19:00:00+05:30',
    voting: 'no_mvp',
  });
  const { broken, mend, breakDown } = breakPath(backend, 'v3/wallet/getWalletData');
  // Lets the first read of the wallet through; it is broken again further down, once a split has
  // been loaded.
  mend();
  const app = await openApp({ backend: broken, as: 'asha', ...atGamePage(game) });
  await app.sees('Paid');
  // What was read by now knows of no dues.
  await expect.poll(() => app.store.getState().gameReducer.games.game_one.split).toBeDefined();
  breakDown();
  game.split_status = 'after_split';
  // Vikram is marked and Asha is not, so once the split can be read, Asha's page shows both a paid
  // player and her own share to pay.
  game.split = { share: 600, among: game.users, marked: ['user_vikram'] };
  // Sent to the backend that isn't broken, so the change itself succeeds and only the page's
  // wallet read fails.
  await asha(backend).post('v2/game/make_cohost/game_one', { user: 'user_vikram' });
  await app.sees('Out of order');
  await app.seesNo('Paid');
  await app.seesNo('Pay your share');
  mend();
  await app.press('Retry');
  await app.sees('Paid');
  await app.press('Pay your share');
  expect(openRoute()).toEqual({ name: 'NewSplitupCart', params: { gameId: 'game_one' } });
});

test('a game that could not be read is asked for again, and an old answer replaces no newer one', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram']);
  const { broken, mend } = breakPath(backend, 'v2/game/channel');
  const app = await openApp({ backend: broken, as: 'asha', ...atGamePage(game) });
  await app.sees('Out of order');
  mend();
  await app.press('Retry');
  await app.sees('Invite players');

  // One answer is held back while two players join. Divya shows up through a newer read, and the
  // held answer is released only after that.
  const arrive = delayReply(`v2/game/channel/${game.channel}`);
  await player(backend, 'karthik').post('v2/game/join/game_one');
  await player(backend, 'divya').post('v2/game/join/game_one');
  await app.sees('Divya Krishnan');
  arrive();
  // Gives the late answer a frame to be drawn; without the wait, Divya would still be on screen
  // whatever the answer did.
  await new Promise(requestAnimationFrame);
  await app.sees('Divya Krishnan');
});

test.each(['GameInfoScreen', 'GameDetails'] as const)(
  '%s shows a game without hosts, levels and place',
  async (at) => {
    const backend = newBackend();
    const game = addGame(backend, ['asha', 'vikram']);
    const handle: Backend['handle'] = async (request) => {
      const reply = await backend.handle(request);
      // Matches a read by id, v2/game/game_one, and one by channel,
      // v2/game/channel/channel_game_one; the dots match the slashes. Other replies pass
      // unchanged.
      if (!/^v2.game.(channel.)?(channel_)?game_one$/.test(request.path)) return reply;
      // Drops the three fields from a copy of the reply, so the stored game stays whole for the
      // backend's own use.
      const { host, skill_level, venue, ...data } = reply.body.data as Game;
      return { ...reply, body: { ...reply.body, data } };
    };
    const params = at === 'GameInfoScreen' ? atGamePage(game).params : { gameId: game._id };
    const app = await openApp({ backend: { ...backend, handle }, as: 'vikram', at, params });
    await app.sees('Vikram Iyer');
  },
);
