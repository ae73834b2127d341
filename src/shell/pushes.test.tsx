import type { Backend } from '@backend/backend';
import { push as sendPush } from '@backend/outbox';
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff } from '@tests/session';
import { expect, test, vi } from 'vitest';
import type { Game, PushData } from '@/domain/records';
import { back, go, push } from '@/platform/navigation';
import { sendOtp, verifyOTP1 } from '@/store/actions/session';
import { setCurrentChannelId } from '@/store/actions/tabs';
import { navigateNotification } from './notificationRouter';

const channel = 'channel_one';
const asha = { _id: 'user_asha', handle: 'asha', name: 'Asha' };
const meera = { _id: 'user_meera', handle: 'meera', name: 'Meera' };
const game = { _id: 'game_one', name: 'Sunday five' };

const targets: [PushData, name: string, params?: object][] = [
  [
    { route: 'support_chat', channel: JSON.stringify({ _id: channel }) },
    'IndividualChat',
    { support: 'support' },
  ],
  [{ route: 'solo_chat', admins: JSON.stringify([asha, meera]) }, 'IndividualChat', { selectedUser: meera }],
  [{ route: 'game_chat', channel, game: game._id }, 'GameInfo', { tab: 1, channel: { _id: channel } }],
  [{ route: 'game_info', channel, game: game._id }, 'GameInfo', { tab: 0, channel: { _id: channel } }],
  [{ route: 'club_chat', club: 'club_one', channel }, 'ClubTab', { clubId: 'club_one', channelId: channel }],
  [{ route: 'game_invite', game: game._id }, 'GameDetails', { gameId: game._id }],
  [{ route: 'shoutout', feed: 'post_one' }, 'Shoutouts', { game: { _id: 'post_one' } }],
  [
    { route: 'comment', feed: 'post_one', game: JSON.stringify(game) },
    'PostComments',
    { game: { _id: 'post_one', game } },
  ],
  // The chat alone tells the game, too.
  [{ route: 'waitlist', channel }, 'OnWaitList', { gameId: game._id }],
  [{ route: 'game_nomination', channel, game: game._id }, 'JoinRequest', { gameId: game._id }],
  // Without what the screen needs.
  [{ route: 'game_invite' }, 'Home'],
  [{ route: 'game_info' }, 'Home'],
  [{ route: 'comment', feed: 'post_one', game: '{"_id": "game' }, 'Alert'],
  [{ route: 'solo_chat', admins: 'null' }, 'Alert'],
  [{ route: 'support_chat', channel: '"channel"' }, 'Alert'],
  [{ route: 'waitlist', channel: '../users' }, 'Alert'],
  [{ route: 'constructor' }, 'Alert'],
  [{}, 'Alert'],
];

test('each kind of push opens its screen', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  addGame(app.backend, ['asha'], { _id: game._id, channel });
  await app.sees('Alerts');
  for (const [data, name, params] of targets) {
    go('home_stack', { screen: 'Home' });
    app.store.dispatch(navigateNotification({ data }));
    const expected = params ? { name, params } : { name };
    await expect.poll(openRoute, { message: JSON.stringify(data) }).toMatchObject(expected);
  }
});

test('a push about the page on screen puts no second one on top', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  addGame(app.backend, ['vikram', 'asha'], { _id: game._id, channel });
  const club = Object.values(app.backend.state.clubs)[0];
  const openings: [open: () => void, data: PushData][] = [
    [
      () => push('GameDetails', { game: { _id: game._id } as Game }),
      { route: 'game_invite', game: game._id },
    ],
    [
      () => push('GameInfoScreen', { screen: 'GameInfo', params: { tab: 0, channel: { _id: channel } } }),
      { route: 'game_chat', channel, game: game._id },
    ],
    [
      () => push('ClubScreens', { screen: 'ClubTab', params: { clubId: club._id, tab: 0 } }),
      { route: 'club_chat', club: club._id, channel: club.channel },
    ],
  ];
  for (const [open, data] of openings) {
    open();
    await expect.poll(() => openRoute().name).not.toBe('Home');
    app.store.dispatch(navigateNotification({ data }));
    back();
    await expect.poll(() => openRoute().name, { message: data.route }).toBe('Home');
  }
});

test('a tapped push brings its news to a list that is open already', async () => {
  const backend = newBackend();
  addGame(backend, ['asha'], { _id: game._id, channel });
  const app = await openApp({ as: 'asha', at: 'JoinRequest', params: { gameId: game._id }, backend });
  await app.sees('No more join requests');
  await player(backend, 'karthik').post(`v2/game/send/request/${game._id}`);
  app.store.dispatch(navigateNotification({ data: { route: 'game_nomination', channel, game: game._id } }));
  await expect.poll(() => findSeen('Accept karthik', true)).not.toBeNull();
  back();
  await expect.poll(() => openRoute().name).toBe('Home');
});

test('a push while the app is open lights its tab and shows a banner that leads to its target', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  addGame(app.backend, ['vikram']);
  await expect.poll(() => app.backend.state.users.user_asha.device_tokens).toHaveLength(1);

  await send(app.backend, {
    title: 'Game Invite',
    message: 'vikram: join us: at six',
    data: { notif_type: 'game_invite', route: 'game_invite', game: game._id },
  });
  await app.sees('join us: at six');
  expect(app.store.getState().commonReducer.lumoNotification).toBe(true);
  expect(app.store.getState().gameReducer.new_game_added).toBe(true);
  await app.press('Game Invite');
  await expect.poll(openRoute).toMatchObject({ name: 'GameDetails', params: { gameId: game._id } });
  await app.seesNo('join us: at six');
  back();
  await expect.poll(openRoute).toMatchObject({ name: 'Home' });

  // The chat on screen shows its messages itself.
  app.store.dispatch(setCurrentChannelId(channel));
  await send(app.backend, { message: 'meera: hello', data: { notif_type: 'solo_chat', channel } });
  // The support's pushes bring the record of their chat.
  const record = JSON.stringify({ _id: channel, name: 'Support' });
  await send(app.backend, {
    message: 'Support: hello',
    data: { notif_type: 'support_chat', channel: record },
  });
  expect(app.store.getState().commonReducer.notifcation_foreground).toBe(false);
  // What the game's hosts are asked is no message.
  await send(app.backend, { message: 'meera wants to join', data: { notif_type: 'alert', channel } });
  await app.sees('meera wants to join');
  expect(app.store.getState().commonReducer.alertNotification).toBe(true);
});

test('whoever is let into a game finds it behind the dot of the Games tab', async () => {
  const backend = newBackend();
  Object.assign(backend.state, { alerts: {}, invites: {} });
  const { _id } = addGame(backend, ['vikram'], { private_game: true });
  await player(backend, 'asha').post(`v2/game/send/request/${_id}`);
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await expect.poll(() => backend.state.users.user_asha.device_tokens).toHaveLength(1);
  const [request] = Object.keys(backend.state.invites);
  await player(backend, 'vikram').post(`v2/game/accept/request/${request}`);
  await app.sees('your request was accepted');
  const { lumoNotification, alertNotification } = app.store.getState().commonReducer;
  expect({ lumoNotification, alertNotification }).toEqual({
    lumoNotification: true,
    alertNotification: false,
  });
});

test('whoever is let into a game while the Games tab is in front finds it there at once', async () => {
  const backend = newBackend();
  Object.assign(backend.state, { alerts: {}, invites: {}, games: {} });
  const { _id } = addGame(backend, ['vikram'], { private_game: true });
  await player(backend, 'asha').post(`v2/game/send/request/${_id}`);
  const app = await openApp({ as: 'asha', at: 'Lumo', backend });
  await app.sees('No games to join!');
  await expect.poll(() => backend.state.users.user_asha.device_tokens).toHaveLength(1);
  const [request] = Object.keys(backend.state.invites);
  await player(backend, 'vikram').post(`v2/game/accept/request/${request}`);
  await app.sees('Your Games');
});

test('a device whose registration failed is registered with the next tab, and the tab on screen has no news', async () => {
  const app = await openApp({ at: 'WelcomeScreen' });
  const { backend } = app;
  const reconnect = cutOff('v3/notifications/update_device_token');
  const { phone } = backend.state.users.user_asha;
  await app.store.dispatch(sendOtp(phone));
  await app.store.dispatch(verifyOTP1(phone, backend.state.outbox.at(-1)?.code ?? ''));
  await app.press('Games');
  expect(backend.state.users.user_asha.device_tokens).toEqual([]);
  reconnect();
  back();
  await expect.poll(() => backend.state.users.user_asha.device_tokens).toHaveLength(1);

  const { commonReducer } = app.store.getState();
  expect(commonReducer).toMatchObject({ tabState: 'Home', lumoNotification: false });
  await send(backend, { message: 'vikram: join us', data: { notif_type: 'game_invite' } });
  await expect.poll(() => app.store.getState().commonReducer.lumoNotification).toBe(true);
  await app.press('Games');
  await expect.poll(() => app.store.getState().commonReducer.lumoNotification).toBe(false);
});

test('the banner leaves by itself', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await expect.poll(() => app.backend.state.users.user_asha.device_tokens).toHaveLength(1);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  try {
    await send(app.backend, { message: 'Your court is ready', data: {} });
    await app.sees('Your court is ready');
    vi.advanceTimersByTime(3_000);
    await app.sees('Your court is ready');
    vi.advanceTimersByTime(2_000);
    await app.seesNo('Your court is ready');
  } finally {
    vi.useRealTimers();
  }
});

const send = (backend: Backend, notification: Parameters<typeof sendPush>[2]) =>
  backend.change((emit) =>
    sendPush(
      { state: backend.state, now: new Date(), emit } as Parameters<typeof sendPush>[0],
      'user_asha',
      notification,
    ),
  );
