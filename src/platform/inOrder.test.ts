import { expect, test } from 'vitest';
import { inOrder } from './inOrder';

test('the last that was asked counts, however long each job takes and even if one fails', async () => {
  const texts = new Map<string, string>();
  const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const storage = inOrder({
    getItem: async (key) => texts.get(key) ?? null,
    setItem: async (key, text) => {
      await after(text.length);
      if (text === 'refused') throw new Error('No room left');
      texts.set(key, text);
    },
    removeItem: async (key) => void texts.delete(key),
  });

  storage.setItem('user', 'a long text');
  storage.removeItem('user');
  const refused = storage.setItem('user', 'refused');
  storage.setItem('user', 'short');
  expect(await storage.getItem('user')).toBe('short');
  await expect(refused).rejects.toThrow('No room left');
});
