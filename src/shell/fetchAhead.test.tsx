import { newBackend } from '@tests/newBackend';
import { connect } from '@tests/session';
import { expect, test, vi } from 'vitest';
import { fetchAhead } from './fetchAhead';
import { authNavigator } from './routes';

test('a moment without a line costs one of the pages that are fetched ahead, and the others come later', async () => {
  connect(newBackend());
  let hasLine = false;
  const fetched: string[] = [];
  const lost: string[] = [];
  for (const [name, screen] of Object.entries(authNavigator))
    if ('fetch' in screen)
      vi.spyOn(screen, 'fetch').mockImplementation(async () => {
        if (hasLine) return void fetched.push(name);
        lost.push(name);
        setTimeout(() => {
          hasLine = true;
        }, 100);
        throw new TypeError();
      });
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (hasLine) return new Response();
    throw new TypeError();
  });

  fetchAhead();
  await expect.poll(() => [...lost, ...fetched].at(-1)).toBe('LocationPermission');
  expect(lost).toEqual(['MobileNumber']);
});
