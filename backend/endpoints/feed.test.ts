import { addGame, addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { FeedSections, ListedGame } from '@/domain/records';
import { type Backend, createBackend } from '../backend';
import { pay, renewGames } from '../seed/games';
import type { StoredGame } from '../state';

const anna = [13.085, 80.2101];

let backend: Backend;
let asha: Player;
let vikram: Player;

beforeEach(() => {
  backend = newBackend();
  [asha, vikram] = ['asha', 'vikram'].map((handle) => player(backend, handle));
});

const addPosted = (handles: string[], given: Partial<StoredGame> = {}) =>
  addPostedGame(backend, handles, given);

const publicGames = async (who: Player, body: object = {}) =>
  (await who.post('v2/feed/feed_rc', { loc: anna, ...body })).feed as ListedGame[];

const section = async <Name extends keyof FeedSections>(who: Player, name: Name) => {
  const { data } = await who.post('v2/feed/clubbed', { sequence: [name], loc: anna });
  return (data as Required<FeedSections>)[name];
};

test('every sport has its page of public games, the soonest first, without those that the player is in', async () => {
  addPosted(['vikram']);
  const games = await publicGames(asha, { limit: 2 });
  const sports = games.map(({ sport_name }) => sport_name);
  expect(new Set(sports).size).toBe(9);
  expect(sports.filter((sport) => sport === 'football')).toHaveLength(2);
  const times = games.map(({ start_time }) => Date.parse(start_time));
  expect(times).toEqual(times.toSorted());

  const football = { sport: ['football'], limit: 50 };
  const all = await publicGames(asha, football);
  expect(await publicGames(asha, { ...football, skip: 3, limit: 2 })).toEqual(all.slice(3, 5));
  expect(all.at(-1)?._id).toBe('game_one');
  const atVenue = async (who: Player) => {
    const { data } = await who.post(`v2/venue/public_games/${all.at(-1)?.venue._id}`, { limit: 50 });
    return data as ListedGame[];
  };
  const isListed = (among: ListedGame[]) => among.some(({ _id }) => _id === 'game_one');
  expect([await publicGames(vikram, football), await atVenue(vikram)].map(isListed)).toEqual([false, false]);
  expect(isListed(await atVenue(asha))).toBe(true);
  expect(await publicGames(asha, { loc: [28.6, 77.2] })).toEqual([]);
});

test.each<[string, Partial<StoredGame>]>([
  ['was called off', { booking_status: 'cancelled' }],
  ['was not booked in time', { booking_status: 'timedout' }],
  ['has begun', { start_time: '2024-01-01T10:00:00+05:30' }],
  ['is private', { private_game: true }],
])('nobody finds a game that %s', async (_, given) => {
  const game = addPosted(['vikram'], given);
  const isIn = (games: { _id: string }[]) => games.some(({ _id }) => _id === game._id);
  expect(isIn(await publicGames(asha, { limit: 50 }))).toBe(false);
  const { data } = await asha.post(`v2/venue/public_games/${game.venue}`, { limit: 50 });
  expect(isIn(data as ListedGame[])).toBe(false);
});

test('a game asks each player for what is left to do in it', async () => {
  const past = { start_time: '2024-01-01T10:00:00+05:30', end_time: '2024-01-01T11:00:00+05:30' };
  const handles = ['karthik', 'divya', 'arjun', 'priya', 'rahul', 'nisha', 'sanjay', 'kavya'];
  const game = addGame(backend, handles, { ...past, voting: 'no_mvp' });
  backend.state.venues[game.venue].payments = true;
  const [host, guest] = ['karthik', 'divya'].map((handle) => player(backend, handle));
  const deeds = async (who: Player) => {
    const { rewards, ...bill } = await section(who, 'bill');
    const games = { ...bill, rewards: rewards.map((reward) => reward.game) };
    return Object.entries(games)
      .filter(([, asked]) => asked.some(({ _id }) => _id === game._id))
      .map(([deed]) => deed);
  };
  expect([await deeds(host), await deeds(guest)]).toEqual([['split'], []]);
  game.split = { share: 150, among: game.users, marked: [] };
  pay(backend.state, game, host.user._id, 1200, 'booking_advance');
  expect([await deeds(host), await deeds(guest)]).toEqual([['rewards'], ['pay']]);
});

test('of the games that wait for something the latest comes first', async () => {
  const days = ['02', '03', '01'];
  for (const day of days) {
    const at = (hour: number) => `2024-01-${day}T${hour}:00:00+05:30`;
    const game = addGame(backend, ['asha', 'vikram'], { _id: day, start_time: at(10), end_time: at(11) });
    backend.state.venues[game.venue].payments = true;
  }
  const { split } = await section(asha, 'bill');
  expect(split.map(({ _id }) => _id).filter((id) => days.includes(id))).toEqual(['03', '02', '01']);
});

test('who was let into a pay-to-join game finds it among their own, to be paid for', async () => {
  const game = addGame(backend, ['vikram'], { private_game: true, pay_to_join: true });
  await asha.post(`v2/game/send/request/${game._id}`);
  const [request] = Object.values(backend.state.invites).filter((invite) => invite.game === game._id);
  const list = async (name: string) => (await asha.post(`v2/game/${name}`)).data as ListedGame[];
  const kinds = async () =>
    [await section(asha, 'upcoming_game'), await list('upcoming_games')].map(
      (games) => games.find(({ _id }) => _id === game._id)?.type,
    );
  expect(await kinds()).toEqual([undefined, undefined]);
  // Who has left is back among them once a host lets them in again.
  game.players_left = [asha.user._id];
  await vikram.post(`v2/game/accept/request/${request._id}`);
  expect(await kinds()).toEqual(['pay', 'pay']);
  expect((await list('cancelled_games')).map(({ _id }) => _id)).not.toContain(game._id);
  game.pay_to_join = false;
  expect(await kinds()).toEqual([game.type, game.type]);
});

test('a game without a slot is none of the next ones once it should have begun', async () => {
  const from = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  const game = addGame(backend, ['asha'], { start_time: from(60), end_time: from(120) });
  const isNext = async () => (await section(asha, 'upcoming_game')).some(({ _id }) => _id === game._id);
  game.booking_status = 'booked_out';
  expect(await isNext()).toBe(true);
  game.start_time = from(-1);
  for (const status of ['booked_out', 'timedout'] as const) {
    game.booking_status = status;
    expect(await isNext()).toBe(false);
  }
});

test('an invite to a club reaches each member until they have seen it', async () => {
  backend.state.invites = {};
  const game = addGame(backend, ['vikram']);
  const [club] = Object.values(backend.state.clubs);
  club.members = ['user_asha', 'user_divya', 'user_vikram'];
  club.captains = ['user_vikram'];
  await vikram.post('v2/game/send/invite', { game: game._id, receiver: club._id });
  const divya = player(backend, 'divya');
  const read = async (who: Player) => {
    const { data } = await who.post('v3/notifications/dot_notification_data');
    return (data as { invite?: { read: string[] } }).invite?.read;
  };
  expect([await read(asha), await read(divya), await read(vikram)]).toEqual([[], [], undefined]);

  const invites = await section(asha, 'invites');
  expect(invites).toMatchObject([{ game: { _id: game._id }, club: { _id: club._id } }]);
  await asha.post('v3/invite/update_invite_read_status', { data: invites.map(({ _id }) => _id) });
  expect([await read(asha), await read(divya)]).toEqual([['user_asha'], []]);
});

test('a game drop keeps to its theme, the day and the sports, and says who invites', async () => {
  const early = { start_time: '2030-03-10T06:30:00+05:30', end_time: '2030-03-10T07:30:00+05:30' };
  const game = addPosted(['vikram'], early);
  await vikram.post('v2/game/send/invite', { game: game._id, receiver: 'user_asha' });
  const drop = async (collectionId: string, filter = {}) => {
    const { feed } = await asha.post('v2/feed/game_drops', { collectionId, loc: anna, limit: 50, ...filter });
    return feed as ListedGame[];
  };
  const day = { date: '2030-03-10T00:00:00+05:30' };
  expect(await drop('early_birds', day)).toMatchObject([
    {
      _id: game._id,
      feed_type: 'game_invite',
      read_status: false,
      invite: [{ sender: { handle: 'vikram' } }],
    },
  ]);
  expect(await drop('early_birds', { ...day, sport: ['cricket'] })).toEqual([]);
  expect(await drop('under_lights', day)).toEqual([]);
  expect((await drop('early_birds')).length).toBeGreaterThan(1);
});

test('a host hears once of a shoutout, however often it is taken back and given again', async () => {
  const game = addPosted(['vikram']);
  const give = () => asha.post('v2/feed/shoutout', { feed: game._id });
  await give();
  await asha.post('v2/feed/remove_shoutout', { feed: game._id });
  await give();
  await give();
  expect(backend.state.posts[game._id].shoutouts).toEqual(['user_asha']);
  expect(backend.state.outbox.filter(({ to }) => to === 'vikram')).toHaveLength(1);
});

test('a state that was kept for weeks has games ahead again, without anybody who uses the app', async () => {
  const later = new Date(Date.now() + 28 * 24 * 3_600_000);
  renewGames(backend.state, later);
  const kept = createBackend({ state: backend.state, clock: () => later });
  const games = (await player(kept, 'asha').post('v2/feed/feed_rc', { limit: 50 })).feed as ListedGame[];
  expect(games.length).toBeGreaterThanOrEqual(12);
  expect(games.flatMap(({ users }) => users)).not.toContain('user_vikram');
});
