import { expect, test, vi } from 'vitest';
import { keyValueStorage } from './keyValueStorage';
import { secureStorage } from './secureStorage';
import { clearCredentials, getData, retrieveItem, store, storeData } from './storage';

test('the session token never stands in the open', async () => {
  await keyValueStorage.setItem('token', '"from an earlier version"');
  expect(await retrieveItem('token')).toBe('from an earlier version');
  expect(await keyValueStorage.getItem('token')).toBeNull();

  await store('token', '"new"');
  expect(await retrieveItem('token')).toBe('new');
  expect(await keyValueStorage.getItem('token')).toBeNull();
});

test('a sign-out leaves nothing of its own player, old copies included', async () => {
  await store('token', '"abc"');
  await keyValueStorage.setItem('user', '{"from":"an earlier version"}');
  await store('phone', '"9000000001"');
  await storeData('unsentMessage', { channel: ['Are we on?'] });
  await storeData('oneTimeClubModal', true);
  await secureStorage.setItem('login', '{}');

  await clearCredentials('xyz');
  expect(await retrieveItem('phone')).toBe('9000000001');
  await clearCredentials('abc');

  for (const key of ['token', 'user', 'phone', 'unsentMessage', 'oneTimeClubModal'])
    expect(await retrieveItem(key)).toBeNull();
  expect(await secureStorage.getItem('login')).toBe('{}');
});

test('tells an absent entry from an unreadable one', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await keyValueStorage.setItem('recent', 'not JSON');
  for (const read of [retrieveItem, getData]) {
    expect(await read('recent')).toBeUndefined();
    expect(await read('PreferredMethods')).toBeNull();
  }
  log.mockRestore();
});
