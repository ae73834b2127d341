import type { ColorValue } from 'react-native';

/** Two or more colours, as the gradients take them. */
export type Gradient = readonly [ColorValue, ColorValue, ...ColorValue[]];
export type GradientStops = readonly [number, number, ...number[]];

/**
 * The start and end of a gradient that runs at an angle, in parts of its box: 0 runs up, 90 to the right, 180 down.
 * A slanted one needs the box's size, or at least its proportions.
 */
export const atAngle = (angle: number, width = 1, height = 1) => {
  const radians = (angle * Math.PI) / 180;
  const [right, down] = [Math.sin(radians), -Math.cos(radians)];
  // Long enough for the first and last colour to reach the corners.
  const half = (Math.abs(width * right) + Math.abs(height * down)) / 2;
  const [x, y] = [(right * half) / width, (down * half) / height];
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
};
