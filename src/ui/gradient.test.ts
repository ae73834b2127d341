import { expect, test } from 'vitest';
import { atAngle } from './gradient';

test.each([
  { angle: 0, from: [0.5, 1], to: [0.5, 0] },
  { angle: 90, from: [0, 0.5], to: [1, 0.5] },
  { angle: 180, from: [0.5, 0], to: [0.5, 1] },
  // Square to the slant, the end colours just reach two corners of a wide box.
  { angle: 135, width: 300, height: 100, from: [1 / 6, -0.5], to: [5 / 6, 1.5] },
])('a gradient at $angle° runs from $from to $to', ({ angle, width, height, from, to }) => {
  const { start, end } = atAngle(angle, width, height);
  for (const [point, [x, y]] of [
    [start, from],
    [end, to],
  ] as const) {
    expect(point.x).toBeCloseTo(x);
    expect(point.y).toBeCloseTo(y);
  }
});
