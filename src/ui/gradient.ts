import type { ColorValue } from 'react-native';

/** Two or more colours, as the gradients take them. */
export type Gradient = readonly [ColorValue, ColorValue, ...ColorValue[]];
export type GradientStops = readonly [number, number, ...number[]];

/**
 * The start and end of a gradient that runs at an angle: 0 runs up, 90 to the right, 180 down. It takes the nearest
 * side or corner, since a wide band that is a few degrees askew ends in a slanted stripe.
 */
export const atAngle = (angle: number) => {
  const radians = (Math.round(angle / 45) * Math.PI) / 4;
  const [right, down] = [Math.round(Math.sin(radians)), -Math.round(Math.cos(radians))];
  return {
    start: { x: (1 - right) / 2, y: (1 - down) / 2 },
    end: { x: (1 + right) / 2, y: (1 + down) / 2 },
  };
};
