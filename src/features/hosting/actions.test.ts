import { addGame } from '@tests/addGame';
import { player } from '@tests/player';
import { delayReply, loseReplies, startSession } from '@tests/session';
import { getAdapter } from 'axios';
import { expect, test } from 'vitest';
import { instance } from '@/server/client';
import { loadBesideGame, loadGame } from '@/store/actions/games';
import { store } from '@/store/store';
import { addGuestUsersToGame, customiseGame, modifyGameSkillLevel, saveExpenses } from './actions';
import { noEdits, withNewGuest } from './guestRules';

const gameId = 'game_one';

/** A private game of two hosts. */
const start = () => {
  const { backend } = startSession();
  const game = addGame(backend, ['asha', 'vikram'], {
    host: ['user_asha', 'user_vikram'],
    private_game: true,
    added_expenses: [
      { sno: 1, type: 'Water', amount: 60 },
      { sno: 2, type: 'Balls', amount: 90 },
    ],
  });
  return { game, vikram: player(backend, 'vikram') };
};

const lessForBalls = { key: 1, type: 'Balls', amount: '70', known: { type: 'Balls', amount: 90 } };
const beginner = { level_type: 'Beginner', max_level: 2.5 } as const;

const saves = [
  {
    what: 'settings',
    path: 'v2/game/customise_game',
    save: () => customiseGame(gameId, { name: 'Late five ', limit: 12 }, false),
    saved: { name: 'Late five', limit: 12 },
  },
  {
    what: 'guests',
    path: 'v2/game/update_offline_users',
    save: () => addGuestUsersToGame(gameId, withNewGuest(noEdits, []), () => {}),
    saved: { offline_users: expect.arrayContaining([expect.objectContaining({ name: 'Guest 1' })]) },
  },
  {
    what: 'expenses',
    path: 'v3/wallet/addedExpense',
    save: () => saveExpenses(gameId, [lessForBalls]),
    saved: {
      added_expenses: expect.arrayContaining([expect.objectContaining({ type: 'Balls', amount: 70 })]),
    },
  },
  {
    what: 'skill level',
    path: `v2/game/skill_level/${gameId}`,
    save: () => modifyGameSkillLevel(gameId, { skill_filter: false, skill_level: [beginner] }),
    saved: { skill_level: [expect.objectContaining({ level_type: 'Beginner' })] },
  },
];

test.each(saves)(
  '$what are saved beside what another host saves in that moment',
  async ({ path, save, saved }) => {
    const { game, vikram } = start();
    const usual = getAdapter(instance.defaults.adapter);
    instance.defaults.adapter = async (config) => {
      if (config.url === path && !game.offline_users.length) {
        await vikram.post('v2/feed/post_on_lumo', { game: gameId });
        await vikram.post('v2/game/update_offline_users', { gameId, users: [{ name: 'Anu' }] });
        await vikram.post('v3/wallet/addedExpense', {
          game_id: gameId,
          added_expense: [{ type: 'Balls', amount: 90 }],
        });
      }
      return usual(config);
    };
    expect(await store.dispatch(save())).toMatchObject({ ok: true });
    expect(game).toMatchObject(saved);
    expect(game.private_game).toBe(false);
    expect(game.offline_users[0]).toMatchObject({ name: 'Anu' });
    expect(game.added_expenses).toHaveLength(1);
  },
);

test.each(saves)('$what read as saved when only the answer got lost', async ({ path, save, saved }) => {
  const { game } = start();
  loseReplies(path);
  expect(await store.dispatch(save())).toMatchObject({ ok: true });
  expect(game).toMatchObject(saved);
});

test('a format that the backend does not tell is not sent back to it', async () => {
  start();
  const usual = getAdapter(instance.defaults.adapter);
  const sent: unknown[] = [];
  instance.defaults.adapter = async (config) => {
    if (config.url === 'v2/game/customise_game') sent.push(JSON.parse(config.data));
    const response = await usual(config);
    delete response.data.data?.type;
    return response;
  };
  await store.dispatch(customiseGame(gameId, { name: 'Late five' }, false));
  expect(sent).toMatchObject([{ name: 'Late five', limit: 10 }]);
  expect(sent[0]).not.toHaveProperty('type');
});

test('a save that is answered late takes nobody out who has joined meanwhile', async () => {
  const { game } = start();
  const held = () => store.getState().gameReducer.games[gameId].game;
  const arrive = delayReply('v2/game/customise_game');
  const saving = store.dispatch(customiseGame(gameId, { name: 'Late five' }, false));
  await expect.poll(() => game.name).toBe('Late five');
  game.users.push('user_meera');
  await store.dispatch(loadGame({ gameId }));
  arrive();
  expect(await saving).toMatchObject({ ok: true });
  expect(held()).toMatchObject({ name: 'Late five', users: { length: 3 } });
});

test('what a game costs stays as it was saved when an older receipt arrives last', async () => {
  start();
  const arrive = delayReply('v3/wallet/viewRecipt');
  const late = store.dispatch(loadBesideGame(gameId));
  await store.dispatch(saveExpenses(gameId, [lessForBalls]));
  arrive();
  await late;
  expect(store.getState().gameReducer.games[gameId].receipt?.added_expense).toBe(130);
});
