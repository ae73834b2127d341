import { expect, test } from 'vitest';
import { atAngle } from './gradient';

test.each([
  { angle: 0, from: [0.5, 1], to: [0.5, 0] },
  { angle: 90, from: [0, 0.5], to: [1, 0.5] },
  { angle: 227, from: [1, 0], to: [0, 1] },
  { angle: 173, from: [0.5, 0], to: [0.5, 1] },
])('a gradient at $angle° runs from $from to $to', ({ angle, from, to }) => {
  const { start, end } = atAngle(angle);
  expect([start.x, start.y, end.x, end.y]).toEqual([...from, ...to]);
});
