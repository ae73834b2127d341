import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { FeedBill } from '@/domain/records';
import type { Backend } from '../backend';
import type { StoredGame } from '../state';

let now: Date;
let backend: Backend;
let game: StoredGame;
let asha: Player;
let vikram: Player;
let karthik: Player;
let meera: Player;

const at = (time: string) => {
  now = new Date(`2030-03-${time}:00+05:30`);
};

/** Asha hosts it, until seven in the evening. */
beforeEach(() => {
  at('10T20:00');
  backend = newBackend({ clock: () => now });
  [asha, vikram, karthik, meera] = ['asha', 'vikram', 'karthik', 'meera'].map((handle) =>
    player(backend, handle),
  );
  game = addGame(backend, ['asha', 'vikram', 'karthik'], { voting: 'open' });
});

const vote = ({ post }: Player, handle: string) =>
  post('v2/game/mvp/vote', { game: game._id, target_id: `user_${handle}` });

/** As everybody reads them: who voted for whom. */
const votes = async () => {
  const headers = { 'x-access-token': asha.token };
  const { body } = await backend.handle({ method: 'GET', path: `v2/game/mvp/votes/${game._id}`, headers });
  const cast = body.votes as { sender_id: { handle: string }; target_id: { handle: string } }[];
  return cast.map(({ sender_id, target_id }) => `${sender_id.handle} ${target_id.handle}`);
};

const lines = () =>
  backend.state.messages[game.channel].filter(({ is_deleted }) => !is_deleted).map(({ message }) => message);

test('who came has one vote for somebody else who came, and a changed one takes the place of the old', async () => {
  const openVotes = async ({ post }: Player) => {
    const { data } = await post('v2/feed/clubbed', { sequence: ['bill'] });
    return (data as { bill: FeedBill }).bill.mvp.map(({ _id }) => _id);
  };
  expect(await openVotes(vikram)).toContain(game._id);
  await vote(vikram, 'asha');
  await vote(vikram, 'karthik');
  await vote(vikram, 'karthik');
  expect(await votes()).toEqual(['vikram karthik']);
  expect(lines()).toEqual(['vikram voted for karthik']);
  expect(await openVotes(vikram)).not.toContain(game._id);

  for (const handle of ['vikram', 'meera', 'nobody'])
    expect(await vote(vikram, handle)).toMatchObject({ status: 'error' });
  expect(await vote(meera, 'asha')).toMatchObject({ status: 'error' });
  at('11T19:00');
  expect(await vote(karthik, 'asha')).toMatchObject({ message: 'The vote for this game is not open.' });
  expect(await votes()).toEqual(['vikram karthik']);
});

test('votes by and for players who did not come do not count, also when that turns out late', async () => {
  await vote(asha, 'karthik');
  await vote(vikram, 'karthik');
  await vote(karthik, 'vikram');
  at('11T19:00');
  await asha.post(`v2/game/user/mark_no_show/${game._id}`, { user: 'user_karthik' });
  expect(await votes()).toEqual([]);
  expect(game).toMatchObject({ voting: 'no_mvp', mvp: [] });
  await asha.post(`v2/game/user/remove_no_show/${game._id}`, { user: 'user_karthik' });
  expect(game).toMatchObject({ voting: 'closed', mvp: ['user_karthik'] });
  expect(lines().filter((line) => line.includes('MVP'))).toEqual(['The MVP of this game: karthik']);
});

test('two players vote although one of them seemed not to have come until after the game', async () => {
  Object.assign(game, { users: game.users.slice(0, 2), no_shows: [{ user: 'user_vikram' }], voting: 'yts' });
  await asha.post('v2/feed/invites');
  expect([game.voting, lines()]).toEqual(['no_mvp', []]);
  await asha.post(`v2/game/user/remove_no_show/${game._id}`, { user: 'user_vikram' });
  await vote(vikram, 'asha');
  expect(await votes()).toEqual(['vikram asha']);
});

test('a host ends the vote early, and lets it go on while there is time', async () => {
  await vote(vikram, 'karthik');
  await vote(karthik, 'vikram');
  await asha.post(`v2/game/mvp/close/${game._id}`);
  expect(game).toMatchObject({ voting: 'closed', mvp: ['user_vikram', 'user_karthik'] });
  expect(await vote(asha, 'karthik')).toMatchObject({ status: 'error' });
  await asha.post(`v2/game/mvp/open/${game._id}`);
  await vote(asha, 'karthik');
  at('11T19:00');
  expect(await asha.post(`v2/game/mvp/open/${game._id}`)).toMatchObject({
    message: 'The time to vote is over.',
  });
  expect(game).toMatchObject({ voting: 'closed', mvp: ['user_karthik'] });
  expect(lines().filter((line) => line.includes('MVP'))).toEqual(['The MVP of this game: karthik']);
});

test('a player counts once for each sport with the latest stars, and has a level from the third rating on', async () => {
  const rate = ({ post }: Player, handle: string, rating: unknown, id = game._id) =>
    post(`v3/player_rating/rate_a_player/${id}`, { rated_body: [{ userId: `user_${handle}`, rating }] });
  const given = async ({ post }: Player, id = game._id) =>
    (await post(`v3/player_rating/previously_rated_players/${id}`)).data;
  game.users.push('user_meera');
  vikram.user.skill_rating = {};
  karthik.user.skill_rating = { football: 4, tennis: 1 };

  await rate(asha, 'vikram', 1);
  await rate(asha, 'vikram', 5);
  await rate(karthik, 'vikram', 4);
  expect(vikram.user.skill_rating).toEqual({});
  await rate(meera, 'vikram', 4);
  expect(vikram.user.skill_rating).toEqual({ football: 4.3 });
  // What was known of him counts like three ratings.
  await rate(asha, 'karthik', 1);
  expect(karthik.user.skill_rating).toEqual({ football: 3.3, tennis: 1 });

  expect(await given(asha)).toEqual([
    { receiver: 'user_vikram', rating: 5, game: game._id },
    { receiver: 'user_karthik', rating: 1, game: game._id },
  ]);
  const tennis = addGame(backend, ['asha', 'vikram'], {
    _id: 'game_two',
    channel: 'channel_two',
    sport_name: 'tennis',
  });
  expect(await given(asha, tennis._id)).toEqual([]);

  for (const wrong of [0, 6, 2.5, 'many', null])
    expect(await rate(asha, 'vikram', wrong)).toMatchObject({ status: 'error' });
  game.no_shows = [{ user: 'user_meera' }];
  expect(await rate(meera, 'vikram', 1)).toMatchObject({ status: 'error' });
  expect(await rate(vikram, 'meera', 1)).toMatchObject({ status: 'error' });
  at('10T18:30');
  expect(await rate(asha, 'vikram', 1)).toMatchObject({ message: 'This game has not been played yet.' });
  expect(vikram.user.skill_rating).toEqual({ football: 4.3 });
});
