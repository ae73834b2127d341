/*
 * Runs the deeds of a game's page through the real store against a test backend whose connection
 * fails on purpose. One table first stops the request, then loses only the reply, and compares the
 * backend's game with an earlier copy to see whether the deed took place. The other lets a second
 * read of the wallet data begin while the first is being answered, and looks for a toast as the
 * sign of success.
 */
import type { StoredGame } from '@backend/state';
import { addGame, addSplitGame } from '@tests/addGame';
import { cutOff, loseReplies, startSession } from '@tests/session';
import { getAdapter } from 'axios';
import { expect, test } from 'vitest';
import type { Game } from '@/domain/records';
import { withdraw } from '@/features/gameWallet/actions';
import { instance } from '@/server/client';
import { getGameById, loadBesideGame } from '@/store/actions/games';
import { type Asking, store } from '@/store/store';
import * as actions from './pageActions';

const vikram = { _id: 'user_vikram', handle: 'vikram' };
const split = { share: 600, among: ['user_asha', 'user_vikram'], marked: [] };
const played = {
  start_time: '2026-03-10T18:00:00+05:30',
  end_time: '2026-03-10T19:00:00+05:30',
  voting: 'no_mvp',
} as const;

/** Each with the game in which it can be done. */
const deeds: [path: string, deed: (game: StoredGame) => Asking<unknown>, change?: Partial<StoredGame>][] = [
  ['v2/game/make_cohost', (game) => actions.makeCohost(game, vikram)],
  [
    'v2/game/remove_cohost',
    (game) => actions.removeCohost(game, vikram),
    { host: ['user_asha', 'user_vikram'] },
  ],
  ['v2/game/kick_player', (game) => actions.kickPlayer(game, vikram)],
  ['v2/game/cancel_game', actions.cancelGameAPI],
  ['v2/game/leave', ({ _id }) => actions.LeaveGameApi(_id), { host: ['user_vikram'] }],
  ['v2/game/leave', ({ _id }) => actions.LeaveGameApi(_id), { host: ['user_asha', 'user_vikram'] }],
  ['v2/game/user/mark_no_show', (game) => actions.markNoShow(game, vikram), played],
  [
    'v3/wallet/hostMarkingPlayerAsPaid',
    (game) => actions.markUserAsPaid(game, vikram._id, false),
    { ...played, split_status: 'after_split', split },
  ],
];

test.each(deeds)(
  '%s is done when only its answer got lost, and not when it never arrived',
  async (path, deed, change) => {
    const { backend } = startSession();
    const game = addGame(backend, ['asha', 'vikram'], change);
    // The backend changes its stored game in place, so a mere reference would equal itself after
    // any deed. Only a deep copy can show that nothing happened while cut off, and that something
    // did when just the reply was lost.
    const before = structuredClone(game);
    const reconnect = cutOff(path);
    expect(await store.dispatch(deed(game))).toMatchObject({ ok: false, offline: true });
    expect(game).toEqual(before);
    reconnect();
    loseReplies(path);
    expect(await store.dispatch(deed(game))).toMatchObject({ ok: true });
    expect(game).not.toEqual(before);
  },
);

test.each<[path: string, deed: (game: Game) => Asking<unknown>]>([
  ['v3/wallet/hostMarkingPlayerAsPaid', (game) => actions.markUserAsPaid(game, 'user_meera', false)],
  ['v3/wallet/process_host_payouts', withdraw],
])('%s is done without an answer, though the page reads the same again meanwhile', async (path, deed) => {
  const { backend } = startSession();
  const { _id } = addSplitGame(backend, ['asha', 'vikram', 'meera'], { owing: ['meera'] });
  const game = await getGameById(_id);
  if (!game.ok) throw new Error(game.message);
  await store.dispatch(loadBesideGame(_id));
  loseReplies(path);
  // `getAdapter` turns the configured default into a function that the wrapper can call. The load
  // above was awaited, so it doesn't use up the one read that gets through.
  const usual = getAdapter(instance.defaults.adapter);
  let isReadAgain = false;
  instance.defaults.adapter = async (config) => {
    const response = await usual(config);
    if (config.url !== `v3/wallet/getWalletData/${_id}`) return response;
    // The page's own answer is still on its way when all is over.
    if (isReadAgain) return new Promise(() => {});
    // Set before the dispatch, since the second read passes through this same adapter and has to
    // get the promise that never settles.
    isReadAgain = true;
    store.dispatch(loadBesideGame(_id));
    return response;
  };
  // A deed that waited for the second read would never end, and the test would run out of time.
  await store.dispatch(deed(game.data));
  expect(store.getState().commonReducer.toasts.subtext).toBeTruthy();
});
