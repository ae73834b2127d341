import { beforeEach, expect, test, vi } from 'vitest';

const keychain = vi.hoisted(() => new Map<string, string>());
const phone = vi.hoisted(() => ({ refuses: false }));

vi.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 0,
  getItemAsync: async (key: string) => keychain.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => {
    if (phone.refuses) throw new Error('Refused');
    keychain.set(key, text);
  },
  deleteItemAsync: async (key: string) => void keychain.delete(key),
}));

beforeEach(() => {
  keychain.clear();
  phone.refuses = false;
});

/** The phone's module, not the browser's. Only the keychain is still there from before. */
const install = async () => {
  vi.resetModules();
  return (await import('./secureStorage.ts')).secureStorage;
};

test('a session that an iPhone kept when the app was deleted signs nobody in', async () => {
  const first = await install();
  await first.setItem('token', '"abc"');
  expect(await first.getItem('token')).toBe('"abc"');

  const second = await install();
  expect(await second.getItem('token')).toBeNull();
  expect(keychain.size).toBe(0);
  await second.setItem('token', '"def"');
  expect(await second.getItem('token')).toBe('"def"');
});

test('nor does it once a new session could not be kept', async () => {
  await (await install()).setItem('token', '"abc"');

  const second = await install();
  phone.refuses = true;
  await expect(second.setItem('token', '"def"')).rejects.toThrow('Refused');
  expect(await second.getItem('token')).toBeNull();
});

test('an update leaves everybody signed in whose session stands in pieces, also on a full phone', async () => {
  for (const [key, text] of [
    ['token', 'b 2'],
    ['token.b0', '"ab'],
    ['token.b1', 'c"'],
  ])
    keychain.set(key, text);

  vi.spyOn(console, 'error').mockReturnValue();
  phone.refuses = true;
  expect(await (await install()).getItem('token')).toBe('"abc"');
  phone.refuses = false;
  const updated = await install();
  expect(await updated.getItem('token')).toBe('"abc"');
  expect([...keychain]).toEqual([['token', '"abc"']]);
  expect(await updated.getItem('token')).toBe('"abc"');
});
