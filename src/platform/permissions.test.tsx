import { afterEach, expect, test, vi } from 'vitest';
import { askForLocation } from './location';
import { askForNotifications } from './notifications';

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each([
  ['the location', askForLocation],
  ['notifications', askForNotifications],
])('a question about %s that nobody answers is not waited for for ever', async (_, ask) => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'prompt' } as PermissionStatus);
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockReturnValue();
  vi.spyOn(Notification, 'requestPermission').mockReturnValue(new Promise(() => {}));
  vi.useFakeTimers();
  const answer = ask();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toBe('undetermined');
});
