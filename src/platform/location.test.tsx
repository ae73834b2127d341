import { afterEach, expect, test, vi } from 'vitest';
import { askForLocation } from './location';

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('a question that nobody answers is not waited for for ever', async () => {
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'prompt' } as PermissionStatus);
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockReturnValue();
  vi.useFakeTimers();
  const answer = askForLocation();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await answer).toBe('undetermined');
});
