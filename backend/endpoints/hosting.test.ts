import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { StoredGame } from '../state';

const open = (handles: string[], change?: Partial<StoredGame>) => {
  const clock = () => new Date('2030-03-09T10:00:00+05:30');
  const backend = newBackend({ clock });
  const game = addGame(backend, handles, change);
  const [asha, vikram, karthik] = ['asha', 'vikram', 'karthik'].map((handle) => player(backend, handle));
  const pushes = (to: string) =>
    backend.state.outbox.filter((entry) => entry.kind === 'push' && entry.to === to).length;
  return { ...backend, game, asha, vikram, karthik, pushes };
};

const settings = (game: StoredGame, change: object) => ({
  _id: game._id,
  name: game.name,
  description: '',
  type: game.type,
  limit: game.limit,
  pay_to_join: game.pay_to_join,
  private_game: game.private_game,
  ...change,
});

test('the limit, the players, the guests and the held spots of a game always agree', async () => {
  const { game, state, asha } = open(['asha', 'vikram'], { limit: 5, waitlist: ['user_divya'] });
  const block = (users: object[]) => asha.post('v2/game/update_offline_users', { gameId: game._id, users });
  const limit = (most: number) => asha.post('v2/game/customise_game', settings(game, { limit: most }));
  state.heldSpots.hold = {
    _id: 'hold',
    game: game._id,
    user: 'user_meera',
    held_until: '2030-03-09T10:05:00+05:30',
  };

  expect(await block([{ name: 'Ravi' }, { name: 'Anu' }, { name: 'Joe' }])).toMatchObject({
    status: 'error',
    message: 'There are not enough free spots for these guests.',
  });
  expect(await block([{ name: 'Ravi', paid_status: true }])).toMatchObject({
    data: { offline_users: [{ name: 'Ravi', paid_status: false }] },
  });
  const [ravi] = game.offline_users;
  await block([{ name: 'Anu' }, { ...ravi, name: 'Ravi K' }]);
  expect(game.offline_users).toMatchObject([{ name: 'Anu' }, { _id: ravi._id, name: 'Ravi K' }]);
  expect(new Set(game.offline_users.map(({ _id }) => _id)).size).toBe(2);

  expect(await limit(4)).toMatchObject({
    status: 'error',
    message: "5 spots are taken already. The limit can't be lower.",
  });
  expect(game.limit).toBe(5);
  expect(state.alerts.user_divya?.[0]?.alertType).not.toBe('WlGameSpotOpened');
  await limit(6);
  expect(game.limit).toBe(6);
  expect(state.alerts.user_divya[0]).toMatchObject({ alertType: 'WlGameSpotOpened', game: game._id });
});

test('a game leaves the feed when it turns private, or when paying to join was confirmed', async () => {
  const { game, asha, state } = open(['asha']);
  const post = () => asha.post('v2/feed/post_on_lumo', { game: game._id });
  const isPosted = () => Object.values(state.posts).some((each) => each.game === game._id);

  await post();
  await asha.post('v2/game/customise_game', settings(game, { name: 'Late five' }));
  expect(isPosted()).toBe(true);
  const confirmed = settings(game, { pay_to_join: true, private_game: undefined });
  expect(await asha.post('v2/game/customise_private_game', confirmed)).toMatchObject({
    data: { pay_to_join: true, private_game: false, feed: false },
  });
  expect(isPosted()).toBe(false);
  await post();
  await asha.post('v2/game/customise_game', settings(game, { private_game: true }));
  expect(isPosted()).toBe(false);
  // It is open to everybody for as long as it is on the feed.
  expect(await post()).toMatchObject({ data: { private_game: false, feed: true } });
  await post();
  expect(await asha.post('v2/feed/remove_post_on_lumo', { game: game._id })).toMatchObject({
    data: { private_game: true, feed: false },
  });

  Object.assign(game, { booking_status: 'cancelled' });
  expect(await post()).toMatchObject({ message: 'This game can no longer be joined.' });
  expect([game.private_game, isPosted()]).toEqual([true, false]);
});

test('expenses only fall while somebody who joined is there', async () => {
  const { game, asha, vikram, karthik } = open(['asha'], { limit: 4 });
  const add = async (...amounts: number[]) => {
    const added_expense = amounts.map((amount) => ({ type: 'Balls', amount }));
    return (await asha.post('v3/wallet/addedExpense', { game_id: game._id, added_expense })).status;
  };
  const total = async () =>
    (await asha.post('v3/wallet/viewRecipt', { game_id: game._id })).added_expense as number;

  expect(await add(300, 200.1)).toBe('success');
  await vikram.post(`v2/game/join/${game._id}`);
  expect(game.users).toHaveLength(2);
  expect(await add(500.11)).toBe('error');
  expect(await add(100)).toBe('success');
  expect(await add(500.1)).toBe('success');
  expect(await add(100)).toBe('success');

  // Whoever joins now has agreed to these 100 alone.
  game.users = ['user_asha'];
  await karthik.post(`v2/game/join/${game._id}`);
  expect(await add(101)).toBe('error');
  expect(await total()).toBe(100);
});

test('where no bill is split nobody pays to join or shares expenses, and what a game has already can be taken back', async () => {
  const { game, state, asha } = open(['asha']);
  state.venues[game.venue].payments = false;
  const save = (change: object) => asha.post('v2/game/customise_game', settings(game, change));
  const add = (amount: number) =>
    asha.post('v3/wallet/addedExpense', { game_id: game._id, added_expense: [{ type: 'Balls', amount }] });
  expect([await save({ pay_to_join: true }), await add(1)]).toMatchObject([
    { message: "The bill can't be split at this venue, so players can't pay to join." },
    { message: "The bill can't be split at this venue, so nobody would share these expenses." },
  ]);

  Object.assign(game, { pay_to_join: true, added_expenses: [{ sno: 1, type: 'Balls', amount: 90 }] });
  expect([await save({ name: 'Late five' }), await add(80)]).toMatchObject([
    { data: { name: 'Late five', pay_to_join: true } },
    { status: 'success' },
  ]);
  expect(await save({ pay_to_join: false })).toMatchObject({ data: { pay_to_join: false } });
});

test('in a private game hosts invite and players suggest; a club hears as one', async () => {
  const { game, state, asha, vikram, karthik, pushes } = open(['asha', 'vikram'], { private_game: true });
  const invite = (who: typeof asha, receiver: string) =>
    who.post('v2/game/send/invite', { game: game._id, receiver });

  const before = pushes('karthik');
  expect(await invite(vikram, 'user_karthik')).toMatchObject({ data: [{ invitee_status: 'nominated' }] });
  expect(pushes('karthik')).toBe(before);
  expect(state.alerts.user_asha[0]).toMatchObject({ alertType: 'gameNomination', game: game._id });
  const { data } = await invite(asha, 'user_karthik');
  expect(data).toMatchObject([{ receiver: 'user_karthik', invitee_status: 'invited' }]);
  expect(pushes('karthik')).toBe(before + 1);
  const [{ _id }] = data as { _id: string }[];
  await asha.post(`v2/game/revoke/invite/${_id}`);
  await karthik.post(`v2/game/join/${game._id}`);
  expect(game.users).not.toContain('user_karthik');

  const [club] = Object.values(state.clubs);
  club.members = ['user_asha', 'user_vikram', 'user_divya', 'user_karthik'];
  const divya = pushes('divya');
  await invite(asha, club._id);
  await invite(asha, club._id);
  expect(pushes('divya')).toBe(divya + 1);
});
