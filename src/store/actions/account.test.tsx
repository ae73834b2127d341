import type { Backend } from '@backend/backend';
import { noNetwork } from '@tests/backendAdapter';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { delayReply } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { navigationRef, startAt } from '@/platform/navigation';
import { instance } from '@/server/client';
import { store } from '../store';
import { modifyUser, modifyUser1, modifyUserLogin, savePosition, uploadProfilePicture } from './account';

let backend: Backend;
let me: Backend['state']['users'][string];

beforeEach(async () => {
  backend = newBackend();
  sentAnalytics.length = 0;
  await openApp({ backend, as: 'asha', at: 'NameScreen' });
  await opens('NameScreen');
  me = backend.state.users[login().user._id];
});

const route = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
const login = () => store.getState().loginReducer;
const opens = (name: string) => expect.poll(() => route()?.name).toBe(name);

/** Every request succeeds, with nothing in its reply. */
const answerNothing = () => {
  instance.defaults.adapter = async (config) => ({
    data: { status: 'success', message: 'Saved', data: null },
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
};

test('a saved step opens the next one, a failed one changes nothing', async () => {
  const fields = { name: 'Asha R', name_status: true };
  for (const fail of [answerNothing, () => (instance.defaults.adapter = noNetwork)]) {
    const { adapter } = instance.defaults;
    fail();
    const before = login().user;
    expect(await store.dispatch(modifyUser(me._id, fields, 'UserName'))).toMatchObject({ ok: false });
    expect(login()).toMatchObject({ modify: false, user: before });
    instance.defaults.adapter = adapter;
  }
  expect(route()?.name).toBe('NameScreen');

  await store.dispatch(modifyUser(me._id, fields, 'Home'));
  await opens('Home');
  expect(login()).toMatchObject({ modify: false, user: { name: 'Asha R' } });
});

test('a player who has gone back meanwhile is left where they are', async () => {
  const arrive = delayReply(`v2/user/modify_user/${me._id}`);
  const saving = store.dispatch(modifyUser(me._id, { name: 'Asha R' }, 'UserName'));
  startAt('auth_stack', 'EmailScreen');
  await opens('EmailScreen');
  arrive();
  expect(await saving).toMatchObject({ ok: true });
  expect(route()?.name).toBe('EmailScreen');
});

test('a player with a user name skips the steps that are done', async () => {
  const fields = { name: 'Asha R', name_status: true };
  await store.dispatch(modifyUserLogin(me._id, fields, 'UserName'));
  await opens('SportsInterst');
});

test('a new picture shows at once, and one that cannot be read is no picture', async () => {
  const before = login().user.profile_picture;
  const uri = 'data:image/jpeg;base64,/9j/4AAQ';
  await store.dispatch(uploadProfilePicture({ uri }, 'SportsInterst'));
  await opens('SportsInterst');
  const { user, modify } = login();
  expect(modify).toBe(false);
  expect(user.profile_picture).not.toBe(before);
  expect(sentAnalytics.at(-1)).toEqual(['Mixpanel', 'set', '$avatar', user.profile_picture]);

  expect(await store.dispatch(uploadProfilePicture({ uri: 'blob:gone' }))).toMatchObject({ ok: false });
  expect(login()).toMatchObject({ modify: false, user });
});

test('a changed user name reaches analytics as well', async () => {
  await store.dispatch(modifyUser1(me._id, { handle: 'asha.plays' }));
  expect(login().user.handle).toBe('asha.plays');
  expect(sentAnalytics.at(-1)).toEqual(['Mixpanel', 'set', 'Handle', 'asha.plays']);
  expect(await store.dispatch(modifyUser1(me._id, { handle: 'vikram' }))).toMatchObject({ ok: false });
  expect(login().user.handle).toBe('asha.plays');
});

test('a position that could not be saved is the earlier one again', async () => {
  const { sports_interest } = login().user;
  expect(sports_interest).toContainEqual({ sport: 'football', position: expect.any(String) });
  instance.defaults.adapter = noNetwork;
  const saving = store.dispatch(savePosition('football', 'Somewhere else'));
  expect(login().user.sports_interest).toContainEqual({ sport: 'football', position: 'Somewhere else' });
  expect(await saving).toMatchObject({ ok: false });
  expect(new Set(login().user.sports_interest)).toEqual(new Set(sports_interest));
});
