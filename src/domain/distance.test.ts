/*
 * Checks equal points, one degree of latitude, and coordinates given as strings.
 */
import { expect, test } from 'vitest';
import { getDistanceFromLatLonInKm } from './distance';

test('distances between two points', () => {
  expect(getDistanceFromLatLonInKm(13.08, 80.27, 13.08, 80.27)).toBe(0);
  // 6371 × π / 180 ≈ 111.195.
  expect(getDistanceFromLatLonInKm(0, 0, 1, 0)).toBeCloseTo(111.195, 3);
  // Chennai to Bengaluru.
  expect(getDistanceFromLatLonInKm('13.0827', '80.2707', 12.9716, 77.5946)).toBeCloseTo(290.2, 0);
});
