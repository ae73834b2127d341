import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type { AlertRecord, AlertsPage } from '@/domain/records';
import type { Backend } from '../backend';

let backend: Backend;
let asha: Player;
let vikram: Player;

beforeEach(() => {
  backend = newBackend();
  [asha, vikram] = ['asha', 'vikram'].map((handle) => player(backend, handle));
  for (const { user } of [asha, vikram])
    Object.assign(user, { following: [], followers: [], sent_requests: [], requests: [] });
  backend.state.alerts.user_vikram = [];
});

const alertsOf = async ({ post }: Player, batch = 1) =>
  (await post('v2/alerts', { batch })).data as AlertsPage;
const pushesTo = (handle: string) =>
  backend.state.outbox.filter(({ to, kind }) => to === handle && kind === 'push').map(({ text }) => text);

test('alerts come in pages, the newest first, until a page is empty', async () => {
  const alerts: AlertRecord[] = [];
  for (let batch = 1, size = 1; size > 0; batch += 1) {
    const page = await alertsOf(asha, batch);
    alerts.push(...page.alerts);
    size = page.alerts.length;
  }
  expect(alerts.length).toBeGreaterThan(30);
  expect(new Set(alerts.map(({ _id }) => _id)).size).toBe(alerts.length);
  expect(alerts).toEqual(alerts.toSorted((one, other) => other.modified_at.localeCompare(one.modified_at)));
  expect(alerts[0]).toMatchObject({ alertType: 'commentOnGame', game: { name: 'Asha and friends' } });
  expect(alerts[0].lastUsers).toHaveLength(5);
  expect(await alertsOf(vikram)).toEqual({ alerts: [], followRequests: [] });
});

test('what was read stays read, until somebody else does the same', async () => {
  const game = addGame(backend, ['vikram', 'asha']);
  await vikram.post('v2/feed/post_on_lumo', { game: game._id });
  const feed = Object.values(backend.state.posts).find((post) => post.game === game._id)?._id;
  const shout = (handle: string) => player(backend, handle).post('v2/feed/shoutout', { feed });
  await shout('asha');
  await shout('divya');
  const [alert, ...others] = (await alertsOf(vikram)).alerts;
  expect(others).toEqual([]);
  expect(alert).toMatchObject({ readStatus: false, lastUsers: [{ handle: 'divya' }, { handle: 'asha' }] });

  await vikram.post('v2/alerts/mark_read', { alerts: [alert._id, 'unknown'] });
  await shout('asha');
  expect((await alertsOf(vikram)).alerts).toEqual([{ ...alert, readStatus: true }]);
  await shout('meera');
  expect((await alertsOf(vikram)).alerts).toMatchObject([{ _id: alert._id, readStatus: false }]);
  expect(pushesTo('vikram')).toHaveLength(3);
});

test.each([
  ['public', 'follows'],
  ['private', 'followRequest'],
] as const)(
  'nine presses on the follow button of a %s player are one alert and one push',
  async (visibility, alertType) => {
    vikram.user.visibility = visibility;
    const press = () => asha.post('v2/user/send_friend_request/user_vikram');
    for (let presses = 0; presses < 9; presses += 1) await press();
    expect((await alertsOf(vikram)).alerts).toMatchObject([{ alertType, lastUsers: [{ handle: 'asha' }] }]);
    expect(pushesTo('vikram')).toHaveLength(1);
    if (visibility === 'public') return;

    await press();
    expect((await alertsOf(vikram)).alerts).toEqual([]);
    await press();
    await vikram.post('v2/user/decline_friend_request/user_asha');
    expect((await alertsOf(vikram)).alerts).toEqual([]);
    // Whoever was turned down and asks again is heard again.
    await press();
    expect(pushesTo('vikram')).toHaveLength(2);
  },
);

test.each([
  ['to join a game', 'v2/game/send/request/game_one', 'v2/game/revoke/request/game_one'],
  ['to wait for a game', 'v2/game/join/waitlist/game_one', 'v2/game/leave/waitlist/game_one'],
  ['to join a club', 'v3/club/request/club_one', 'v3/club/request/revoke/club_one'],
])(
  'asking %s and taking it back again and again is one push, and leaves no alert',
  async (_, ask, revoke) => {
    addGame(backend, ['vikram', 'divya'], { limit: 2 });
    const [club] = Object.values(backend.state.clubs);
    backend.state.clubs.club_one = {
      ...club,
      _id: 'club_one',
      captains: ['user_vikram'],
      members: ['user_vikram'],
    };
    for (let times = 0; times < 5; times += 1) {
      expect(await asha.post(ask)).toMatchObject({ status: 'success' });
      expect((await alertsOf(vikram)).alerts).toHaveLength(1);
      await asha.post(revoke);
      expect((await alertsOf(vikram)).alerts).toEqual([]);
    }
    expect(pushesTo('vikram')).toHaveLength(1);
  },
);

test('what a host has answered is no alert any more, and who was turned down is heard again', async () => {
  addGame(backend, ['vikram']);
  const ask = () => asha.post('v2/game/send/request/game_one');
  await ask();
  const [{ requestId }] = (await alertsOf(vikram)).alerts;
  await vikram.post(`v2/game/reject/request/${requestId}`);
  expect((await alertsOf(vikram)).alerts).toEqual([]);
  // Their page may still show the request.
  await asha.post('v2/game/revoke/request/game_one');
  await ask();
  expect((await alertsOf(vikram)).alerts).toHaveLength(1);
  expect(pushesTo('vikram')).toHaveLength(2);
});

test.each([
  ['has begun', { start_time: '2020-03-10T18:00:00+05:30' }],
  ['was called off', { split_status: 'cancledByHost' }],
] as const)('a game that %s asks its host for nothing more', async (_, change) => {
  const game = addGame(backend, ['vikram', 'divya'], { private_game: true });
  await asha.post('v2/game/send/request/game_one');
  await player(backend, 'divya').post('v2/game/send/invite', { game: game._id, receiver: 'user_meera' });
  expect((await alertsOf(vikram)).alerts).toHaveLength(2);
  const [{ requestId }] = (await alertsOf(vikram)).alerts;

  Object.assign(game, change);
  expect((await alertsOf(vikram)).alerts).toEqual([]);
  const { data } = await vikram.post('v2/game/fetch_game/game_one');
  expect(data).toMatchObject({ join_requests: [] });
  expect(await vikram.post(`v2/game/accept/nomination/${requestId}`)).toMatchObject({
    message: 'This game can no longer be joined.',
  });
  expect(pushesTo('meera')).toEqual([]);
  await vikram.post('v2/game/make_cohost/game_one', { user: 'user_divya' });
  expect(pushesTo('divya')).not.toContain('asha: wants to join Sunday five');
});

test('a switch silences the pushes of its kind, never the alerts', async () => {
  await vikram.post('v2/preferences/', { follows: true });
  await asha.post('v2/user/send_friend_request/user_vikram');
  expect(pushesTo('vikram')).toEqual([]);
  expect((await alertsOf(vikram)).alerts).toHaveLength(1);
  await vikram.post('v2/preferences/', { follows: false });
  await player(backend, 'rahul').post('v2/user/send_friend_request/user_vikram');
  expect(pushesTo('vikram')).toHaveLength(1);
});
