import { expect, test } from 'vitest';
import { inPieces } from './inPieces';

/** Refuses long values, as some phones do, and loses half characters, as all do. */
const smallEntries = () => {
  const texts = new Map<string, string>();
  return {
    texts,
    refuses: (_key: string) => false,
    getItem: async (key: string) => texts.get(key) ?? null,
    async setItem(key: string, text: string) {
      const bytes = Buffer.from(text);
      if (bytes.length > 2048 || this.refuses(key)) throw new Error(`${key} refused`);
      texts.set(key, bytes.toString());
    },
    async removeItem(key: string) {
      texts.delete(key);
    },
  };
};

test.each([
  ['nothing', ''],
  ['a short text', '"abc"'],
  ['a long text', 'abcdefghij'.repeat(2000)],
  ['a long text of wide characters', 'a🏸नमस्ते'.repeat(1500)],
])('keeps %s as it is', async (_, text) => {
  const storage = inPieces(smallEntries());
  await storage.setItem('user', text);
  expect(await storage.getItem('user')).toBe(text);
});

test('leaves nothing behind when a text shrinks or goes', async () => {
  const entries = smallEntries();
  const storage = inPieces(entries);
  await storage.setItem('user', 'x'.repeat(9000));
  await storage.setItem('user', 'short');
  expect(entries.texts.size).toBe(2);
  await storage.removeItem('user');
  expect(entries.texts.size).toBe(0);
  expect(await storage.getItem('user')).toBeNull();
});

test('keeps the old text when the new one cannot be written whole', async () => {
  const entries = smallEntries();
  const storage = inPieces(entries);
  await storage.setItem('user', 'old'.repeat(2000));
  entries.refuses = (key) => key.endsWith('2');
  await expect(storage.setItem('user', 'new'.repeat(2000))).rejects.toThrow('refused');
  expect(await storage.getItem('user')).toBe('old'.repeat(2000));
});

test('answers a read with the last text asked to be kept', async () => {
  const storage = inPieces(smallEntries());
  storage.setItem('user', 'a'.repeat(5000));
  storage.setItem('user', 'b'.repeat(3000));
  expect(await storage.getItem('user')).toBe('b'.repeat(3000));
});
