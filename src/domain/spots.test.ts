/*
 * Checks the steps from 0 to 5 dots, with over-full games and a total of 0.
 */
import { expect, test } from 'vitest';
import { fillPercentage } from './spots';

test.each([
  [0, 10, 0],
  [2, 10, 1],
  [3, 14, 2],
  [4, 10, 2],
  [7, 10, 3],
  [11, 14, 4],
  [10, 10, 5],
  [11, 10, 0],
  [0, 0, 0],
  [1, 0, 0],
])('%i of %i spots light %i dots', (filled, total, dots) => {
  expect(fillPercentage(filled, total)).toBe(dots);
});
