/*
 * Checks which loader a venue list ends up calling, depending on the known place, the wish to
 * locate anew and the permission. No court is chosen in these cases, so "ground" is cricket's
 * usual one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { LatLong } from '@/domain/records';
import { NetworkAndLocationStatus } from './networkAndLocationStatus';

afterEach(() => {
  vi.restoreAllMocks();
});

const anna: LatLong = [13.085, 80.21];

test.each<[string, LatLong | [], boolean, PermissionState, object]>([
  ['a known place', anna, false, 'granted', { loadVenues: [anna, 'cricket', 'ground'] }],
  ['a place to be found anew', anna, true, 'granted', { getLocation: ['cricket', 'ground'] }],
  ['no place, and none to be found', [], false, 'denied', { loadVenues: [[], 'cricket', 'ground'] }],
])('for %s a list of venues loads what it can', async (_, location, isForced, state, called) => {
  // Answers each permission query with the state of the case.
  vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state } as PermissionStatus);
  const calls: Record<string, unknown[]> = {};
  // Records the arguments under the loader's name. As the whole record is compared, a call to the
  // other loader would fail the case too.
  const note =
    (name: string) =>
    (...given: unknown[]) => {
      calls[name] = given;
    };
  const [getAds, loadVenues, getLocation] = [() => {}, note('loadVenues'), note('getLocation')];
  const screen = { sport: 'cricket', location, getAds, loadVenues, getLocation, setState: () => {} } as const;
  await NetworkAndLocationStatus(screen, false, isForced);
  expect(calls).toEqual(called);
});
