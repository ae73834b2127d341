/*
 * Checks how the login slice is copied to the device and brought back, where a new store on the
 * same storage plays the next start of the app. Changes are written 200 ms later, so the tests run
 * on fake timers and step past that pause; a sign-out is written at once. The copy is removed
 * before each test, since the storage outlives the stores.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { keyValueStorage } from '@/platform/keyValueStorage';
import { secureStorage } from '@/platform/secureStorage';
import { loginConstants } from './actionTypes';
import { persist } from './persist';
import { createStore, type StoreAction } from './store';

/**
 * A missing entry is parsed as 'null', so null here means that the device holds no copy.
 */
const kept = async () => JSON.parse((await secureStorage.getItem('login')) ?? 'null');

const start = async () => {
  const store = createStore();
  // Changes are followed only once the restore has ended; dispatching after it gets them written.
  await persist(store).restored;
  return store;
};

const signIn = (token: string): StoreAction => ({ type: 'SET_TOKEN', payload: token });

beforeEach(async () => {
  vi.useFakeTimers();
  await secureStorage.removeItem('login');
});
afterEach(() => vi.useRealTimers());

test('brings the session back at the next start, but no loading flag', async () => {
  const store = await start();
  store.dispatch({ type: 'SET_USER', payload: { _id: 'u1', handle: 'asha', phone: '9000000001' } });
  store.dispatch(signIn('abc'));
  store.dispatch({ type: loginConstants.PROFILE_LOADING, payload: true });
  await vi.advanceTimersByTimeAsync(200);

  const { loginReducer } = (await start()).getState();
  expect(loginReducer).toMatchObject({ token: 'abc', phone: '9000000001', modify: false });
  expect(loginReducer.user).toMatchObject({ _id: 'u1', handle: 'asha', following: [] });
});

test('fields that an older copy lacks keep their first values, and its loading flags are dropped', async () => {
  const older = { token: 'abc', user: { _id: 'u1' }, contacts: [{ _id: 'u2' }], modify: true };
  await keyValueStorage.setItem('login', JSON.stringify(older));
  const { loginReducer } = (await start()).getState();
  expect(loginReducer).toMatchObject({ token: 'abc', contacts: [{ _id: 'u2' }], modify: false });
  expect(loginReducer.user).toMatchObject({ _id: 'u1', sent_requests: [] });
  expect(await keyValueStorage.getItem('login')).toBeNull();
  // Still the older text, flag included: the rewrite after the restore waits 200 ms, and the fake
  // clock stands still.
  expect(await kept()).toEqual(older);
});

test('a link that arrives while the session is being restored stays parked', async () => {
  await secureStorage.setItem('login', JSON.stringify({ token: 'abc', deeplink: null }));
  const store = createStore();
  const { restored } = persist(store);
  // The restore is still reading here, so the stored `deeplink: null` arrives after the link and
  // must not replace it.
  store.dispatch({ type: loginConstants.SET_DEEPLINK, payload: { url: 'game/g1' } });
  await restored;
  expect(store.getState().loginReducer).toMatchObject({ token: 'abc', deeplink: { url: 'game/g1' } });
});

test('an unreadable copy starts the app signed out, and is not quoted in the log', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Not JSON, so parsing throws, yet `restored` still resolves.
  await secureStorage.setItem('login', 'secret');
  expect((await start()).getState().loginReducer.token).toBe('');
  expect(log.mock.calls.join()).not.toContain('secret');
  log.mockRestore();
});

test('a sign-out removes the copy for good, also when changes came just before and after it', async () => {
  const store = await start();
  store.dispatch(signIn('abc'));
  await vi.advanceTimersByTimeAsync(200);
  // Its timer is still running when the sign-out removes the copy. Once it fires, the state's text
  // equals what was kept last, and nothing is written.
  store.dispatch(signIn('abcd'));
  store.dispatch({ type: 'LOGOUT' });
  // The app may be closed right away.
  expect(await kept()).toBeNull();
  store.dispatch({ type: 'RESET1' });
  await vi.advanceTimersByTimeAsync(200);
  expect(await kept()).toBeNull();
  store.dispatch({ type: 'RESET1' });
  await vi.advanceTimersByTimeAsync(1000);
  expect(await kept()).toBeNull();
});

test('a sign-in right after a sign-out is kept', async () => {
  const store = await start();
  store.dispatch(signIn('first'));
  await vi.advanceTimersByTimeAsync(200);
  store.dispatch({ type: 'LOGOUT' });
  await vi.advanceTimersByTimeAsync(100);
  // Comes 100 ms after the sign-out and is written 200 ms later, from the state of that moment.
  store.dispatch(signIn('second'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(await kept()).toMatchObject({ token: 'second' });
});
