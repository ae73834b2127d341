import { afterEach, expect, test, vi } from 'vitest';
import { onReachability, type Reachability } from './reachability';

/** The browser's word on its network. */
const tell = (isOnline: boolean) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  (navigator as unknown as { connection: EventTarget }).connection.dispatchEvent(new Event('change'));
};

afterEach(() => {
  tell(true);
  vi.restoreAllMocks();
});

test('a device without a network is offline only if the backend does not answer either', async () => {
  const heard: Reachability[] = [];
  const stop = onReachability((now) => heard.push(now));
  const ask = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  await expect.poll(() => heard.at(-1)).toBe('online');

  ask.mockClear();
  tell(false);
  await expect.poll(() => ask.mock.calls.length).toBeGreaterThan(0);
  expect(new Set(heard)).toEqual(new Set(['online']));

  ask.mockRejectedValue(new TypeError('Failed to fetch'));
  tell(false);
  await expect.poll(() => heard.at(-1)).toBe('offline');
  stop();
});
