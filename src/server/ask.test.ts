import { noNetwork } from '@tests/backendAdapter';
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports';
import { ask, isRefused, onRefusedSession } from './ask';
import { askAndReport } from './askAndReport';
import { askInTurn } from './askInTurn';
import { instance, removeToken, setToken } from './client';
import { filled, list, listOrNone, nothing, record } from './needs';
import { uploadImage } from './uploads';

let asked: InternalAxiosRequestConfig[] = [];

const replyTo = (config: InternalAxiosRequestConfig, data: unknown, status = 200) => ({
  data,
  status,
  statusText: '',
  headers: {},
  config,
});

/** Every request gets this answer. */
const answerWith = (data: unknown, status = 200) => {
  instance.defaults.adapter = async (config) => {
    asked.push(config);
    const response = replyTo(config, data, status);
    if (status < 300) return response;
    throw new AxiosError('Refused', undefined, config, null, response);
  };
};

const success = { status: 'success', message: '', data: { _id: 'u1' } };

afterEach(() => {
  asked = [];
  removeToken();
});

test('a path is found with and without its leading slash, and carries the session and the device', async () => {
  answerWith(success);
  setToken('secret');
  await ask('post', '/v2/user/get_user');
  await ask('get', 'v2/user/get_user');
  removeToken();
  await ask('post', 'v2/user/get_user', { a: 1 });
  await ask('post', 'user/verify_otp1', {}, { config: {} });
  await uploadImage('user/upload', 'data:image/jpeg;base64,/9j/', nothing);

  const addresses = asked.map((config) => new URL(instance.getUri(config), 'http://backend').pathname);
  expect(addresses.slice(0, 2)).toEqual(['/api/v2/user/get_user', '/api/v2/user/get_user']);
  expect(asked.map(({ headers }) => headers.get('x-access-token'))).toEqual([
    'secret',
    'secret',
    '',
    undefined,
    '',
  ]);
  expect(asked.map(({ data }) => data)).toEqual(['{}', undefined, '{"a":1}', '{}', expect.any(FormData)]);
  for (const { headers } of asked) {
    expect(headers.get('App-Version')).toMatch(/^\d+\.\d+\.\d+$/);
    expect(headers.get('OS-Version')).toBe('web');
    expect(headers.get('Device-ID')).toBe(asked[0].headers.get('Device-ID'));
  }
});

test.each([
  ['an accepted reply', success, 200, { ok: true, data: { _id: 'u1' } }],
  [
    'a refusal inside a reply',
    { status: 'error', message: 'Full' },
    200,
    { ok: false, message: 'Full', status: 200 },
  ],
  ['an error status', { status: 'error', message: 'Gone' }, 404, { ok: false, message: 'Gone', status: 404 }],
  [
    'a page that is no reply',
    '<html>',
    200,
    { ok: false, message: 'Something went wrong. Please try again.' },
  ],
  [
    'no reply at all',
    null,
    502,
    { ok: false, message: 'Something went wrong. Please try again.', offline: false },
  ],
])('%s', async (_, reply, status, answer) => {
  answerWith(reply, status);
  expect(await ask('post', 'anything')).toMatchObject(answer);
});

test.each([
  ['no', 400, true],
  ['no, in a reply that arrived well', 200, true],
  ['the session has ended', 401, false],
  ['too slow', 408, false],
  ['too many at once', 429, false],
  ['trouble', 502, false],
])('the backend has refused when it says %s (%d): %s', async (message, status, refused) => {
  answerWith({ status: 'error', message }, status);
  expect(isRefused(await ask('post', 'anything'))).toBe(refused);
});

test('what may be asked twice is asked once more where no answer came, but not for the next player', async () => {
  const timesAsked = async (ending: () => void) => {
    ending();
    asked = [];
    await ask('post', 'v2/venue/edit_review', {}, { needs: nothing, isRepeatable: true });
    return asked.length;
  };
  expect(await timesAsked(() => answerWith({}, 502))).toBe(2);
  expect(await timesAsked(() => answerWith({ status: 'error' }, 403))).toBe(1);
  const leave = async (config: InternalAxiosRequestConfig) => {
    asked.push(config);
    setToken('next');
    return noNetwork(config);
  };
  expect(await timesAsked(() => (instance.defaults.adapter = leave))).toBe(1);
});

test('a success without a user record does not pass for one', async () => {
  answerWith({ status: 'success', message: 'Saved', data: null });
  const answer = await ask('post', 'v2/user/modify_user/u1', {}, { needs: record() });
  expect(answer).toMatchObject({ ok: false, message: 'Something went wrong. Please try again.' });
});

test('what is absent counts as empty only where that is meant', () => {
  const reply = (data?: unknown) => ({ status: 'success' as const, message: '', data });
  const found = filled({ users: ['nobody'], venues: [] as string[] });
  expect(found(reply())).toEqual({ users: ['nobody'], venues: [] });
  expect(found(reply({ users: [], venues: null }))).toEqual({ users: [], venues: [] });
  expect([list()(reply()), listOrNone()(reply()), listOrNone()(reply('text'))]).toEqual([
    undefined,
    [],
    undefined,
  ]);
});

test('a reply that arrives after the sign-out belongs to nobody', async () => {
  answerWith(success);
  setToken('secret');
  const answer = ask('post', 'v2/user/get_my_profile');
  removeToken();
  expect(await answer).toMatchObject({ ok: false, offline: false });
});

test('what a player still waits for ends with their session, and touches no later one', async () => {
  const refused = vi.fn();
  const stop = onRefusedSession(refused);
  let answer = () => {};
  const usual = new Promise<void>((resolve) => {
    answer = resolve;
  });
  instance.defaults.adapter = async (config) => {
    asked.push(config);
    if (config.headers.get('x-access-token') === 'second') return replyTo(config, success);
    await usual;
    throw new AxiosError('Refused', undefined, config, null, replyTo(config, {}, 401));
  };
  setToken('first');
  const running = askInTurn('follows', 'post', 'one');
  const waiting = askInTurn('follows', 'post', 'two');
  await expect.poll(() => asked).toHaveLength(1);
  setToken('second');
  // Nothing of the first player's is in the way.
  expect(await askInTurn('follows', 'post', 'three')).toMatchObject({ ok: true });
  answer();
  expect(await Promise.all([running, waiting])).toMatchObject([{ ok: false }, { ok: false }]);
  expect(asked.map(({ url }) => url)).toEqual(['one', 'three']);
  expect(refused).not.toHaveBeenCalled();
  stop();
});

test('who asks in turn holds up the others for ten seconds at most', async () => {
  answerWith(success);
  const config = undefined;
  await askInTurn('favourites', 'post', 'one', {}, { config });
  expect(asked.map(({ timeout }) => timeout)).toEqual([10_000]);
});

test('a failed call is reported once to both services, without what was sent', async () => {
  setToken('secret');
  const reportsOf = async (ending: () => void) => {
    const before = crashReports.sent.length;
    ending();
    await askAndReport('post', 'v3/wallet/pay', { upi: 'asha@bank' });
    return crashReports.sent.slice(before);
  };

  const text = 'ERROR - API call failed - v3/wallet/pay';
  const reports = await reportsOf(() => answerWith({ status: 'error' }, 500));
  expect(reports).toEqual([
    ['Crashlytics', 'log', text],
    ['Sentry', 'captureMessage', text],
    ['Crashlytics', 'recordError', expect.objectContaining({ message: 'HTTP status 500' })],
    ['Sentry', 'captureException', expect.objectContaining({ message: 'HTTP status 500' })],
  ]);
  expect(JSON.stringify(reports)).not.toMatch(/secret|asha@bank/);

  expect(await reportsOf(() => (instance.defaults.adapter = noNetwork))).toHaveLength(4);
  expect(await reportsOf(() => answerWith({ status: 'error', message: 'Too late' }))).toEqual([]);
});
