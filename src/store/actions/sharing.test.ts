/*
 * Drives the sharing, feed and club invite actions through the real store against a test backend
 * whose state the tests read and change directly. Most tests check what the store holds after a
 * dispatch, and several also check what the backend kept. Before each test a new session replaces
 * `backend` and `me`, so the helpers look both up, and the store's state too, at the moment they
 * are called. Lost, delayed and refused replies are staged per path or by swapping the client's
 * adapter. The last suite runs the same two tests for game invites and club invites.
 */
import { addGame } from '@tests/addGame';
import { noNetwork } from '@tests/backendAdapter';
import { player } from '@tests/player';
import { cutOff, delayReply, loseReplies, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import type { AlertsPage } from '@/domain/records';
import { instance } from '@/server/client';
import { store } from '../store';
import { clubInivtes, revokeClubInvite, sendClubInvite } from './clubInvites';
import { createPostonLumo, removePostonLumo, removeshoutOutToInvite, shoutOutToInvite } from './feedPosts';
import { fetchShareApi, removeGameInvite, sendGameInvite, userShareSearch } from './sharing';

/**
 * Also started while the tests are being collected: the table of the last suite needs a club's id
 * before any `beforeEach` has run.
 */
let { backend, me } = startSession();

beforeEach(() => {
  ({ backend, me } = startSession());
  // Two games with the same players, so that a reply stored under the wrong game shows.
  for (const _id of ['game_1', 'game_2']) addGame(backend, ['asha', 'vikram'], { _id });
  // With no posts to begin with, the first post found in a test is the one it made itself.
  backend.state.posts = {};
  me.followers = ['user_vikram', 'user_meera'];
});

/**
 * A function, because each dispatch can replace the state: a value taken once would go stale.
 */
const held = () => store.getState().commonReducer;
const own = (gameId = 'game_1') => store.getState().gameReducer.games[gameId] ?? {};
const sentInvites = () => own().sentInvites ?? [];
const post = {
  game: 'game_1',
  posted_by: 'user_asha',
  booking_date: '2030-03-10T00:00:00+05:30',
  game_status: 'booked',
} as const;
const invite = (receiver: string) => ({ game: 'game_1', sender: 'user_asha', receiver });
const load = () => store.dispatch(fetchShareApi('game_1', 'user_asha'));

describe('sharing a game', () => {
  test('offers followers before clubs, and knows who is invited', async () => {
    await load();
    const [club] = held().group_chats;
    expect(held().recent_chats.map(({ _id }) => _id)).toEqual([
      'user_vikram',
      'user_meera',
      ...held().group_chats.map(({ _id }) => _id),
    ]);
    // Meera is invited twice but listed once. A player's invite is found by `receiver`, a club's
    // by `club`.
    for (const receiver of ['user_meera', club._id, 'user_meera'])
      await store.dispatch(sendGameInvite(invite(receiver)));
    expect(sentInvites()).toMatchObject([{ receiver: 'user_meera' }, { club: club._id }]);
    // The first entry is Meera's, so the club's must be the one left. Loading again shows that the
    // backend dropped hers too, not just the store.
    await store.dispatch(removeGameInvite(sentInvites()[0]._id, invite('user_meera')));
    await load();
    expect(sentInvites()).toMatchObject([{ club: club._id, invitee_status: 'invited' }]);
    // Vikram was put into game_1 by the setup, and an invite to him fails.
    expect(await store.dispatch(sendGameInvite(invite('user_vikram')))).toMatchObject({ ok: false });
  });

  test('keeps the invites of each game apart, whichever is open when they arrive', async () => {
    await load();
    // The answer for game_1 is held back until game_2 has loaded. It must still land under game_1,
    // and game_2 must keep its empty list.
    const arrive = delayReply('v2/game/send/invite');
    const sent = store.dispatch(sendGameInvite(invite('user_meera')));
    await store.dispatch(fetchShareApi('game_2', 'user_asha'));
    arrive();
    expect(await sent).toMatchObject({ ok: true });
    expect([own('game_1'), own('game_2')]).toMatchObject([
      { sentInvites: [{ receiver: 'user_meera' }] },
      { sentInvites: [] },
    ]);
  });

  test('is possible without knowing its post on the feed', async () => {
    cutOff('v2/feed/fetch_shoutout_for_the_game');
    expect(await load()).toMatchObject({ ok: true });
    expect(held().recent_chats).not.toEqual([]);
  });

  test('that cannot be loaded says so and ends the placeholder', async () => {
    // No game_9 exists. The failure has to reach the caller, and the loading flag must fall all
    // the same.
    expect(await store.dispatch(fetchShareApi('game_9', 'user_asha'))).toMatchObject({
      ok: false,
      status: 404,
    });
    expect(held().recent_chat_loading).toBe(false);
  });

  test('shows the results of the last search only', async () => {
    const arrive = delayReply('v2/search/share_chats');
    // Not awaited: its reply is held back while two later searches finish, so it resolves with
    // nothing once it arrives.
    const first = userShareSearch({ searchTerm: 'vik' });
    expect(await userShareSearch({ searchTerm: 'sunday leg' })).toMatchObject({
      data: { users: [], clubs: [{ name: 'Sunday Legs' }], data: [{ name: 'Sunday Legs' }] },
    });
    // A club of others.
    expect(await userShareSearch({ searchTerm: 'late tack' })).toMatchObject({ data: { clubs: [] } });
    arrive();
    expect(await first).toBeUndefined();
  });
});

describe('the feed', () => {
  test('takes a game and gives it back, with a toast only once that has happened', async () => {
    // The adapter belongs to the shared client, so the usual one is remembered and put back before
    // posting is tried again.
    const usual = instance.defaults.adapter;
    instance.defaults.adapter = noNetwork;
    await store.dispatch(createPostonLumo(post));
    expect(held()).toMatchObject({ toasts: {}, toggle_toast: false, post_on_lumo_loading: false });

    instance.defaults.adapter = usual;
    await store.dispatch(createPostonLumo(post));
    expect(own().game).toMatchObject({ _id: 'game_1', feed: true });
    expect(held()).toMatchObject({ toasts: { subtext: 'Your game is now on Lumo!' }, toggle_toast: true });
    await store.dispatch(removePostonLumo({ game: 'game_1', feed: false }));
    expect(own().game).toMatchObject({ feed: false });
    expect(held().toasts.subtext).toBe('Your game is removed from Lumo!');

    // Posting makes a private game public, and taking it off the feed makes it private again. Both
    // answers get lost here, yet both actions must report success and store the new values.
    backend.state.games.game_1.private_game = true;
    loseReplies('v2/feed');
    expect(await store.dispatch(createPostonLumo(post))).toMatchObject({ ok: true });
    expect(own().game).toMatchObject({ feed: true, private_game: false });
    expect(await store.dispatch(removePostonLumo({ game: 'game_1', feed: false }))).toMatchObject({
      ok: true,
    });
    expect(own().game).toMatchObject({ feed: false, private_game: true });
  });

  test('counts a shoutout once, and a refused one flips the switch back', async () => {
    await store.dispatch(createPostonLumo(post));
    const [{ _id }] = Object.values(backend.state.posts);
    const shoutouts = () => backend.state.posts[_id].shoutouts;
    // The second press must not add the player to the post's shoutouts again.
    for (let press = 0; press < 2; press += 1)
      await store.dispatch(shoutOutToInvite(_id, 'channel_1', 'game_1'));
    expect(shoutouts()).toEqual(['user_asha']);
    await load();
    expect(own().isShoutoutGiven).toBe(true);
    expect(held().toasts.subtext).toBe('Shoutout has been given!');

    const usual = instance.defaults.adapter;
    instance.defaults.adapter = noNetwork;
    // Not awaited, so that the next line sees the switch already off while the request is still
    // under way. Once that has failed, the switch is back on.
    const refused = store.dispatch(removeshoutOutToInvite(_id, 'channel_1', 'game_1'));
    expect(own().isShoutoutGiven).toBe(false);
    await refused;
    expect(own().isShoutoutGiven).toBe(true);

    instance.defaults.adapter = usual;
    loseReplies('v2/game/remove_shoutout');
    expect(await store.dispatch(removeshoutOutToInvite(_id, 'channel_1', 'game_1'))).toMatchObject({
      ok: true,
    });
    expect(own().isShoutoutGiven).toBe(false);
    expect(shoutouts()).toEqual([]);
  });
});

describe('club invites', () => {
  // Gives the first club two members and lets captains alone invite. Who is captain then decides
  // whether Asha's invite counts as sent or as a suggestion.
  const clubOf = (captains: string[]) => {
    const [club] = Object.values(backend.state.clubs);
    Object.assign(club, { captains, members: ['user_asha', 'user_vikram'], invite_policy: 'captain' });
    backend.state.clubRequests = {};
    return club._id;
  };

  // The last column is the number of alerts Meera gets: one for an invite, none for a mere
  // nomination.
  test.each([
    ['a captain invites', ['user_asha'], 'invited', 1],
    ['another member suggests', ['user_vikram'], 'nominated', 0],
  ])('%s, once', async (_, captains, invitee_status, alerts) => {
    const club = clubOf(captains);
    backend.state.alerts = {};
    // Reads the alerts as Meera, since they are hers and not those of the signed-in player. The
    // backend's alerts were emptied first, so the count covers this test alone.
    const countAlerts = async () => {
      const { data } = await player(backend, 'meera').post('v2/alerts');
      return (data as AlertsPage).alerts.length;
    };
    await store.dispatch(sendClubInvite(club, 'user_meera'));
    await store.dispatch(sendClubInvite(club, 'user_meera'));
    expect(await store.dispatch(clubInivtes(club))).toMatchObject({
      data: { users: [{ handle: 'vikram' }, { handle: 'meera' }] },
    });
    const invites = () => held().sent_club_invites[club];
    expect(invites()).toMatchObject([{ receiver: 'user_meera', invitee_status }]);
    expect(await countAlerts()).toBe(alerts);
    // Revoking also takes Meera's alert back, hence zero in both cases.
    await store.dispatch(revokeClubInvite(club, invites()[0]._id));
    expect(invites()).toEqual([]);
    expect(await countAlerts()).toBe(0);
  });
});

/**
 * Read during collection, from the first session. The tests use this id with later sessions, so
 * each new backend must hold a club with the same id.
 */
const [club] = Object.keys(backend.state.clubs);

// The table is built before any test runs. Whatever depends on the store or the backend is
// therefore a function, and `stored` finds the backend of the running test.
describe.each([
  {
    to: 'a game',
    load,
    shown: sentInvites,
    send: () => store.dispatch(sendGameInvite(invite('user_meera'))),
    takeBack: (id: string) => store.dispatch(removeGameInvite(id, invite('user_meera'))),
    listPath: 'v3/invite/game_new/game_1',
    changePath: 'v2/game/',
    stored: () => backend.state.invites,
  },
  {
    to: 'a club',
    load: () => store.dispatch(clubInivtes(club)),
    shown: () => held().sent_club_invites[club] ?? [],
    send: () => store.dispatch(sendClubInvite(club, 'user_meera')),
    takeBack: (id: string) => store.dispatch(revokeClubInvite(club, id)),
    listPath: `v3/club/sent_invites/${club}`,
    changePath: 'v3/club/invite',
    stored: () => backend.state.clubRequests,
  },
])('an invite to $to', ({ load, shown, send, takeBack, listPath, changePath, stored }) => {
  // Runs after the outer `beforeEach`, so it changes the new backend. As sole member and captain,
  // Asha sends real invites rather than nominations, and Meera is free to be invited.
  beforeEach(() => {
    backend.state.clubRequests = {};
    Object.assign(backend.state.clubs[club], { members: ['user_asha'], captains: ['user_asha'] });
  });
  const isInvited = [{ receiver: 'user_meera', invitee_status: 'invited' }];

  test('is sent and taken back, also when only the answer is lost or somebody else was faster', async () => {
    // Answers stay lost until `receive()` is called, so sending and taking back must both find out
    // for themselves that they worked.
    const receive = loseReplies(changePath);
    expect(await send()).toMatchObject({ ok: true });
    expect(shown()).toMatchObject(isInvited);
    expect(await takeBack(shown()[0]._id)).toMatchObject({ ok: true });
    expect(shown()).toEqual([]);
    receive();
    await send();
    const [{ _id }] = shown();
    // Stands for somebody else having removed the invite first. Taking it back still succeeds,
    // because the invite is gone as wanted.
    delete stored()[_id];
    expect(await takeBack(_id)).toMatchObject({ ok: true });
    expect(shown()).toEqual([]);
  });

  test('stays when an older list arrives last', async () => {
    await load();
    const arrive = delayReply(listPath);
    // This reading starts before the invite is sent and ends after it. Its list, without Meera,
    // must not replace the newer one.
    const loading = load();
    await send();
    arrive();
    await loading;
    expect(shown()).toMatchObject(isInvited);
  });
});
