import { expect, test, vi } from 'vitest';
import { onReachability, onRegained } from './reachability';

const library = vi.hoisted(() => ({
  reachabilityTest: async () => false,
  tell: [] as ((state: object) => void)[],
}));

vi.mock('@react-native-community/netinfo', () => ({
  default: {
    configure: ({ reachabilityTest }: Pick<typeof library, 'reachabilityTest'>) =>
      Object.assign(library, { reachabilityTest }),
    addEventListener: (listener: (state: object) => void) => {
      library.tell.push(listener);
      return () => {};
    },
  },
}));

test('where the backend answers, it counts as reached, whatever Android thinks of the network', async () => {
  const hear = vi.fn();
  const load = vi.fn();
  const stops = [onReachability(hear), onRegained(load)];
  for (const tell of library.tell) tell({ isConnected: true, isInternetReachable: false });
  await expect.poll(() => hear).toHaveBeenLastCalledWith('unreachable');

  await library.reachabilityTest();
  expect(hear).toHaveBeenLastCalledWith('online');
  await library.reachabilityTest();
  expect(load).toHaveBeenCalledTimes(1);

  for (const stop of stops) stop();
  hear.mockClear();
  await library.reachabilityTest();
  expect(hear).not.toHaveBeenCalled();
});
