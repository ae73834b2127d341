import { type Drawing, disc, type Gradient, type Shape } from './drawing';
import { along, bone, type Look, type Point, type Pose } from './figures';

/** A scene of the welcome slides. They share one court, on which the same players meet. */
export const scene = (shapes: () => Shape[]): Drawing => ({ shapes, box: [390, 520], corner: [0, -80] });

export const light = (x: number, y: number, r: number, ...colors: string[]): Gradient => ({
  from: [x, y],
  to: r,
  colors,
});

/** Light that lies on the floor, the flatter the lower one looks at it. */
export const pool = (x: number, y: number, r: number, flat: number, ...colors: string[]): Shape => ({
  d: disc(0, 0, r),
  paint: light(0, 0, r, ...colors),
  at: `matrix(1 0 0 ${flat} ${x} ${y})`,
});

// The floor in metres, seen from 1.9 m above it.
const zoom = 300;
const place = (x: number, far: number): Point => [195 + (x * zoom) / far, 150 + (1.9 * zoom) / far];

export const stripe = (x: number, far: number, width: number, depth: number) => {
  const corners = [
    place(x, far),
    place(x + width, far),
    place(x + width, far + depth),
    place(x, far + depth),
  ];
  return `M${corners.map((corner) => corner.map((part) => part.toFixed(1)).join(' ')).join('L')}Z`;
};

/** A circle around the middle of the court, which the distance turns into an ellipse. */
export const circle = (r: number, line: number) => {
  const far = 3.3;
  const round = (radius: number, sweep: number) => {
    const [[, top], [, bottom]] = [place(0, far + radius), place(0, far - radius)];
    const width = (radius * zoom) / Math.sqrt(far * far - radius * radius);
    const arc = `a${width.toFixed(1)} ${((bottom - top) / 2).toFixed(1)} 0 1 ${sweep} 0`;
    return `M195 ${top.toFixed(1)}${arc} ${(bottom - top).toFixed(1)}${arc} ${(top - bottom).toFixed(1)}Z`;
  };
  return round(r, 1) + round(r - line, 0);
};

const hero: Look = {
  skin: ['#D89A6A', '#8A5230'],
  hair: '#1D1410',
  top: ['#FF8A70', '#D93A46'],
  bottom: ['#FFFFFF', '#B9C6E6'],
  shoes: '#FFC64A',
};

export const looks = {
  /** On every slide: the one who could be you. */
  hero,
  friend: {
    ...hero,
    skin: ['#E3AB7E', '#99603A'],
    top: ['#FFFFFF', '#9DB9F2'],
    bottom: ['#4F8CFF', '#1C4BA8'],
    tail: -70,
  },
  mate: {
    ...hero,
    skin: ['#B97B4E', '#6A3D22'],
    top: ['#FFD66B', '#F08A24'],
    bottom: ['#3A5AA6', '#1A2F63'],
    shoes: '#FF7A66',
  },
} satisfies Record<string, Look>;

const pose = (torso: number, head: number, arms: Pose['arms'], legs: Pose['legs']): Pose => ({
  torso,
  head,
  arms,
  legs,
});

export const poses = {
  kick: pose(
    -22,
    4,
    [
      [-70, -100],
      [75, 110],
    ],
    [
      [-8, -14, 80],
      [68, 92, 170],
    ],
  ),
  smash: pose(
    8,
    14,
    [
      [118, 138],
      [-178, 160],
    ],
    [
      [40, -40, 0],
      [-20, -75, -20],
    ],
  ),
  drive: pose(
    -14,
    0,
    [
      [62, 110],
      [48, 118],
    ],
    [
      [38, 8, 85],
      [-34, -22, 60],
    ],
  ),
  run: pose(
    -16,
    -4,
    [
      [-98, -34],
      [40, 118],
    ],
    [
      [-28, -82, -10],
      [52, -6, 80],
    ],
  ),
  clap: pose(
    -10,
    -16,
    [
      [-60, -100],
      [120, 142],
    ],
    [
      [48, -40, 20],
      [-16, -62, -10],
    ],
  ),
  lift: pose(
    0,
    0,
    [
      [148, 176],
      [-148, -176],
    ],
    [
      [9, 4, 60],
      [-9, -4, -60],
    ],
  ),
  cheer: pose(
    -6,
    -8,
    [
      [70, 30],
      [150, 178],
    ],
    [
      [16, 2, 70],
      [-16, -12, 60],
    ],
  ),
};

/** The way that a ball has come. */
export const trail = (to: Point, r: number, from: Point): Shape => ({
  d: bone(to, r, from, 0.5),
  paint: { from: to, to: from, colors: ['#BFD5FF99', '#BFD5FF00'] },
});

export const ball = ([x, y]: Point, r: number, pattern: string): Shape[] => [
  { d: disc(x, y, r), paint: light(x - r / 3, y - r / 2, r * 1.7, '#FFFFFF', '#B9CCF5') },
  { d: pattern, at: [x - r * 1.2, y - r * 1.2, r / 10], paint: '#10203F' },
];

export const racket = (hand: Point, degrees: number): Shape[] => {
  const strings = bone(along(hand, degrees, 43), 14, along(hand, degrees, 48));
  return [
    { d: bone(hand, 2.4, along(hand, degrees, 28), 1.5), paint: '#fff' },
    { d: strings, paint: '#FFFFFF38' },
    { d: strings, line: 2.6, paint: '#fff' },
  ];
};
