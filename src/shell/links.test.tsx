import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { delayReply } from '@tests/session';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { LinkTarget } from '@/domain/links';
import { settings } from '@/domain/settings';
import { openGameLink } from '@/features/games/openGameLink';
import { sentAnalytics } from '@/platform/analytics';
import { back, navigationRef, push } from '@/platform/navigation';
import { clearCredentials, store as keep } from '@/platform/storage';
import { sendOtp, setDeeplink, verifyOTP1 } from '@/store/actions/session';
import { receiveLink } from './links';
import { openLinkTarget } from './openLinkTarget';

const site = `https://${settings.websiteHosts[0]}`;
const oneLink = `https://${settings.attributionHosts[0]}/AbC1`;

test('each kind of link opens its screen while the app runs', async () => {
  const backend = newBackend();
  addGame(backend, ['vikram', 'asha'], { _id: 'game_mine', channel: 'channel_mine' });
  addGame(backend, ['vikram'], { _id: 'game_other' });
  const venue = Object.values(backend.state.venues).find(({ type }) => type === 'football');
  await openApp({ as: 'asha', at: 'Home', backend });

  const cases: [link: string, name: string, params?: object][] = [
    ['vesk://games', 'Lumo'],
    ['vesk://games/football', 'LumoGames', { sport: 'football' }],
    ['vesk://game/game_mine', 'GameInfo', { channel: { _id: 'channel_mine' } }],
    [`${settings.productionShareHost}/game/game_other`, 'GameDetails', { gameId: 'game_other' }],
    ['vesk://game/gone', 'GameDetails', { gameId: 'gone' }],
    ['vesk://venues', 'Details'],
    ['vesk://venues/tennis', 'SportWiseHosting', { sport: 'tennis' }],
    [`vesk://venue/football/${venue?._id}`, 'VenueScreen', { venue_id: venue?._id, sport: 'football' }],
    [`vesk://venue/kabaddi/${venue?._id}`, 'VenueScreen', { venue_id: venue?._id, sport: 'football' }],
    [`${site}/chennai/sports-venue/adyar-tennis/no-such-place`, 'SportWiseHosting', { sport: 'tennis' }],
    ['vesk://club/c1/ch1', 'ClubTab', { clubId: 'c1', channelId: 'ch1' }],
    ['vesk://player/user_vikram', 'UserProfile', { user_id: 'user_vikram' }],
    ['vesk://user/user_asha', 'ProfilePage'],
    [`${site}/about-us`, 'WebView', { url: `${site}/about-us` }],
    [`${oneLink}?deep_link_value=player%2Fuser_meera`, 'UserProfile', { user_id: 'user_meera' }],
  ];
  for (const [link, name, params] of cases) {
    await receiveLink(link);
    const expected = params ? { name, params } : { name };
    await expect.poll(openRoute, { message: link }).toMatchObject(expected);
  }
  const opened = sentAnalytics.filter(([, , event]) => event === 'Game Open');
  expect(opened).toHaveLength(1);

  await receiveLink('https://evil.example/game/game_mine');
  expect(openRoute().name).toBe('UserProfile');
});

test('a game that takes its time opens once, and not over another screen', async () => {
  const backend = newBackend();
  addGame(backend, ['vikram']);
  const { store } = await openApp({ as: 'asha', at: 'Home', backend });
  const tap = () => store.dispatch(openGameLink('game_one'));
  const tapAndWait = () => {
    const arrive = delayReply('v2/game/game_one');
    const opened = Promise.all([tap(), tap()]);
    return () => {
      arrive();
      return opened;
    };
  };
  await tapAndWait()();
  expect(openRoute().name).toBe('GameDetails');
  back();
  expect(openRoute().name).toBe('Home');

  const arrive = tapAndWait();
  push('VeskCoin');
  await arrive();
  expect(openRoute().name).toBe('VeskCoin');
});

const velachery = { city: 'chennai', area: 'velachery' };

test.each<[string, LinkTarget, string]>([
  [
    'a venue opens over',
    { kind: 'venue', id: 'sixer_box_cricket', sport: 'cricket' },
    'v2/venue/get_venue_details/sixer_box_cricket',
  ],
  ['a place closes', { kind: 'venues', place: velachery }, 'v2/venue/get_location'],
  ['a place that is being saved closes', { kind: 'venues', place: velachery }, 'v2/user/save_last_location'],
])('%s no other screen when its answer is late', async (_, target, path) => {
  const { store } = await openApp({ as: 'asha', at: 'Home' });
  const arrive = delayReply(path);
  const opened = store.dispatch(openLinkTarget(target));
  push('VeskCoin');
  arrive();
  await opened;
  expect(openRoute().name).toBe('VeskCoin');
});

test("a place of the website becomes the player's own before its venues open", async () => {
  const { store } = await openApp({ as: 'asha', at: 'Home' });
  await receiveLink(`${site}/chennai/velachery/badminton-courts-near-me`);
  await expect.poll(openRoute).toMatchObject({ name: 'SportWiseHosting', params: { sport: 'badminton' } });
  expect(store.getState().loginReducer.user.location?.locality).toBe('Velachery');
  expect(store.getState().userReducer.location).toEqual([12.9815, 80.218]);
});

test('a link that starts the app waits for the splash', async () => {
  const backend = newBackend();
  const { _id: gameId } = addGame(backend, ['vikram']);
  backend.state.sessions['session-of-asha'] = 'user_asha';
  await keep('user', JSON.stringify({ _id: 'user_asha' }));
  await keep('token', JSON.stringify('session-of-asha'));
  const address = location.href;
  history.replaceState(null, '', `/game/${gameId}`);
  try {
    const app = await openApp({ as: 'asha', backend });
    await expect.poll(() => openRoute().name).toBe('GameDetails');
    back();
    await app.sees('Alerts');
    expect(openRoute().name).toBe('Home');
  } finally {
    history.replaceState(null, '', address);
    await clearCredentials('session-of-asha');
  }
});

test.each([
  ['to courts', `${site}/chennai/velachery/tennis-courts-near-me`],
  ['to a venue that is gone', 'vesk://venue/tennis/gone'],
])('a link %s that comes signed out asks for the number, and is open after the sign-in', async (_, link) => {
  const { backend, store } = await openApp({ at: 'WelcomeScreen' });
  const { phone } = backend.state.users.user_asha;
  await receiveLink(link);
  await expect.poll(() => openRoute().name).toBe('MobileNumber');
  expect(store.getState().loginReducer.deeplink).toEqual({ url: link });

  await store.dispatch(sendOtp(phone));
  await store.dispatch(verifyOTP1(phone, backend.state.outbox.at(-1)?.code ?? ''));
  await expect.poll(openRoute).toMatchObject({ name: 'SportWiseHosting', params: { sport: 'tennis' } });
  // A finished sign-up would be told otherwise.
  const [tabs] = navigationRef.getRootState()?.routes.at(-1)?.state?.routes ?? [];
  expect(tabs?.state?.routes[0]?.params).toMatchObject({ isBack: true });
  await expect.poll(() => store.getState().loginReducer.deeplink).toBeNull();
  // The sign-in has just found out where the player is, and the link's place doesn't count.
  expect(backend.state.users.user_asha.location?.locality).not.toBe('Velachery');
});

test.each([
  ['the games', 'vesk://games', 'Lumo', settings.defaultPlace.locality],
  ['the venues of a sport', 'vesk://venues/tennis', 'SportWiseHosting', ' km'],
  ['a game', 'vesk://game/game_one', 'GameDetails', 'km from your location'],
])('who signs in by a link to %s has a place there, without a look at Home', async (_, link, name, shown) => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'denied' } as PermissionStatus);
  onTestFinished(() => void vi.restoreAllMocks());
  const { backend, store, sees } = await openApp({ at: 'WelcomeScreen' });
  const { user_asha: asha } = backend.state.users;
  asha.location = undefined;
  addGame(backend, ['vikram']);
  await receiveLink(link);
  await store.dispatch(sendOtp(asha.phone));
  await store.dispatch(verifyOTP1(asha.phone, backend.state.outbox.at(-1)?.code ?? ''));
  await expect.poll(() => openRoute().name).toBe(name);
  await expect.poll(() => asha.location).toMatchObject(settings.defaultPlace);
  await sees(shown);
  expect(openRoute().name).toBe(name);
});

test('a link that leads nowhere does not even ask for the number, and takes the place of one that waits', async () => {
  const { store } = await openApp({ at: 'WelcomeScreen' });
  store.dispatch(setDeeplink({ url: 'vesk://games' }));
  await receiveLink('vesk://game/..%2F..');
  expect(openRoute().name).toBe('WelcomeScreen');
  expect(store.getState().loginReducer.deeplink).toBeNull();
});
