import type { Backend } from '@backend/backend';
import { backendAdapter, noNetwork } from '@tests/backendAdapter';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { delayReply, loseReplies } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import { forgetPlayer } from '@/features/onboarding/actions';
import { sentAnalytics } from '@/platform/analytics';
import { crashReports } from '@/platform/crashReports';
import { navigationRef } from '@/platform/navigation';
import { store as keep, retrieveItem, storeData } from '@/platform/storage';
import { instance, requestConfig } from '@/server/client';
import { store } from '../store';
import { getRequests } from './people';
import { appLogOut, sendOtp, storeUser1, verifyOTP1, verifyOtpNewUser } from './session';

const asha = '9000000001';
const newNumber = '9876543210';

let backend: Backend;

beforeEach(async () => {
  backend = newBackend();
  sentAnalytics.length = 0;
  crashReports.sent.length = 0;
  await openApp({ backend, at: 'MobileNumber' });
  await opens('MobileNumber');
});

const route = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
const login = () => store.getState().loginReducer;
const headerToken = () => requestConfig.headers['x-access-token'];
const lastCode = () => backend.state.outbox.at(-1)?.code ?? '';
const userOf = (phone: string) => {
  const user = Object.values(backend.state.users).find((player) => player.phone === phone);
  if (!user) throw new Error(`Nobody has the number ${phone}`);
  return user;
};

/** Screens follow the store a moment later. */
const opens = (name: string, params?: object) =>
  expect.poll(route).toMatchObject(params ? { name, params } : { name });

const signIn = async (phone = asha) => {
  await store.dispatch(sendOtp(phone));
  return store.dispatch(verifyOTP1(phone, lastCode()));
};

test('a player signs in with the code that was sent, and not with another', async () => {
  await store.dispatch(sendOtp(asha));
  await opens('MobileOtp');
  expect(login()).toMatchObject({ otp_is_loading: false, user: { phone: asha, handle: 'asha' } });
  const code = lastCode();
  expect(JSON.stringify(login())).not.toContain(code);

  const wrong = code === '0000' ? '1111' : '0000';
  expect(await store.dispatch(verifyOTP1(asha, wrong))).toMatchObject({ ok: false, offline: false });
  expect(login()).toMatchObject({ otp_verify_loading: false, token: '' });
  expect(crashReports.sent[0]).toEqual(['Crashlytics', 'log', 'User signing failed']);
  expect(JSON.stringify(crashReports.sent)).not.toContain(asha);

  expect(await store.dispatch(verifyOTP1(asha, code))).toMatchObject({ ok: true });
  await opens('Home', { from: 'login' });
  const { token, user } = login();
  expect(backend.state.sessions[token]).toBe(user._id);
  expect(headerToken()).toBe(token);
  await expect.poll(() => retrieveItem('token')).toBe(token);
  const identity = { id: user._id, email: user.email, username: 'asha', phone: asha };
  expect(crashReports.sent.at(-1)).toEqual(['Sentry', 'setUser', identity]);
  expect(JSON.stringify([user, crashReports.sent, sentAnalytics])).not.toContain(token);
});

test('who corrects the number gets the code for that one, though the first answer comes last', async () => {
  const arrive = delayReply('v2/user/send_otp');
  const first = store.dispatch(sendOtp(newNumber));
  await store.dispatch(sendOtp(asha));
  arrive();
  await first;
  expect(login()).toMatchObject({ otp_is_loading: false, user: { phone: asha, handle: 'asha' } });
});

test('a new number gets an account and is asked for a name', async () => {
  await store.dispatch(sendOtp(newNumber));
  expect(login().user.handle).toBe('');
  await store.dispatch(verifyOtpNewUser(newNumber, lastCode()));
  await opens('NameScreen');
  expect(login()).toMatchObject({
    otp_verify_loading: false,
    user: { phone: newNumber, handle: 'new_user' },
  });
  expect(store.getState().userReducer.userID).toBe(userOf(newNumber)._id);
});

test('an account whose sign-up was left half-way goes on there', async () => {
  userOf(asha).email = '';
  userOf(asha).email_status = false;
  await signIn();
  await opens('EmailScreen');
  expect(sentAnalytics).toContainEqual([
    'Mixpanel',
    'track',
    'Login - User Migrated ',
    expect.objectContaining({ 'Coming from Version': 2, Handle: 'asha' }),
  ]);
});

test('the next start takes up the session', async () => {
  backend.state.sessions.known = userOf(asha)._id;
  Object.assign(userOf(asha), {
    signup_status: true,
    sync_contacts: true,
    sport_status: true,
    location_status: false,
  });
  expect(await store.dispatch(storeUser1('known'))).toBe(true);
  await opens('Home', { from: 'auth' });
  expect(login().user.handle).toBe('asha');

  Object.assign(userOf(asha), { signup_status: false });
  await store.dispatch(storeUser1('known'));
  await opens('LocationPermission');
});

test('a session that the backend refuses ends; without an answer it is kept for another try', async () => {
  await signIn();
  await opens('Home');
  const { token } = login();

  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(storeUser1(token))).toBe(false);
  expect(login()).toMatchObject({ token, user: { handle: 'asha' } });

  instance.defaults.adapter = backendAdapter(backend);
  delete backend.state.sessions[token];
  expect(await store.dispatch(storeUser1(token))).toBe(true);
  await opens('WelcomeScreen');
  expect(login().token).toBe('');
  expect(headerToken()).toBe('');
  expect(await retrieveItem('token')).toBeNull();
});

test('a session that cannot be read right now is kept, and so is one that another tab has made', async () => {
  await signIn();
  await opens('Home');
  const { token } = login();
  instance.defaults.adapter = async (config) => ({
    data: { status: 'error', message: 'Busy' },
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  expect(await store.dispatch(storeUser1(token))).toBe(false);
  expect(login().token).toBe(token);

  store.dispatch(forgetPlayer());
  expect(login().token).toBe('');
  await expect.poll(() => retrieveItem('token')).toBeNull();

  await keep('user', JSON.stringify({ _id: 'user_vikram' }));
  await keep('token', JSON.stringify('of another tab'));
  store.dispatch(forgetPlayer());
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await retrieveItem('token')).toBe('of another tab');
});

test('a session that has ended elsewhere makes way for the newest on the device, or for the sign-in', async () => {
  await signIn();
  await opens('Home');
  const { token } = login();
  backend.state.sessions.newer = userOf('9000000002')._id;
  await keep('token', JSON.stringify('newer'));
  delete backend.state.sessions[token];
  await store.dispatch(getRequests());
  await expect.poll(() => login().user.handle).toBe('vikram');
  await opens('Home');

  delete backend.state.sessions.newer;
  await store.dispatch(getRequests());
  await opens('WelcomeScreen');
  expect(await retrieveItem('token')).toBeNull();
});

test('signing out takes everything of the player along, once the backend agrees', async () => {
  userOf(asha).device_tokens = [{ token: 'other phone' }];
  // The app registers for pushes by itself, and never hears that it was done.
  loseReplies('v3/notifications/update_device_token');
  await signIn();
  await opens('Home');
  const { token, user } = login();
  await storeData('unsentMessage', { channel: ['Hello'] });
  await expect.poll(() => userOf(asha).device_tokens).toHaveLength(2);

  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(appLogOut(user._id))).toBe(false);
  expect(login().token).toBe(token);
  expect(route()?.name).toBe('Home');

  instance.defaults.adapter = backendAdapter(backend);
  expect(await store.dispatch(appLogOut(user._id))).toBe(true);
  await opens('WelcomeScreen');
  expect(login()).toMatchObject({ token: '', user: { _id: '' } });
  expect(headerToken()).toBe('');
  for (const key of ['token', 'user', 'phone', 'unsentMessage']) expect(await retrieveItem(key)).toBeNull();
  expect(backend.state.sessions[token]).toBeUndefined();
  expect(userOf(asha).device_tokens).toEqual([{ token: 'other phone' }]);
  expect(sentAnalytics.slice(-2)).toEqual([
    ['CleverTap', 'recordEvent', 'Logout', {}],
    ['Mixpanel', 'reset'],
  ]);
  expect(crashReports.sent.at(-1)).toEqual([
    'Sentry',
    'setUser',
    { id: '', email: '', username: '', phone: '' },
  ]);
});
