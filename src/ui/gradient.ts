import type { ColorValue } from 'react-native';

/** Two or more colours, as the gradients take them. */
export type Gradient = readonly [ColorValue, ColorValue, ...ColorValue[]];
export type GradientStops = readonly [number, number, ...number[]];

/** The page's ground, which what scrolls beneath it fades into. */
export const fadingGround: Gradient = [
  'rgba(12, 12, 13, 1)',
  'rgba(12, 12, 13, 0.9)',
  'rgba(12, 12, 13, 0.6)',
  'rgba(12, 12, 13, 0)',
];

/** The face of what the player is meant to press, and of what is chosen. */
export const callToAction: Gradient = ['#2B69D6', '#1C53B3'];

/** The same where it is about the best player of a game. */
export const gold: Gradient = ['#D0982C', '#A6771C'];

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
