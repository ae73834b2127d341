import { disc, fade, type Shape } from './drawing';

/** An icon of 24 units in the middle of a round badge. */
export const badge = (
  x: number,
  y: number,
  r: number,
  icon: string,
  [top, bottom]: [string, string],
  colour = '#fff',
): Shape[] => {
  const scale = (r * 1.15) / 24;
  return [
    { d: disc(x, y, r), paint: { from: [x, y - r], to: [x, y + r], colors: [top, bottom] } },
    { d: icon, paint: colour, at: [x - 12 * scale, y - 12 * scale, scale] },
  ];
};

export const icon = (
  d: string,
  x: number,
  y: number,
  size: number,
  paint: Shape['paint'],
  opacity = 1,
): Shape => ({
  d,
  paint,
  opacity,
  at: [x - size / 2, y - size / 2, size / 24],
});

/** Soft light around a point; the colour is "#rrggbb". */
export const glow = (x: number, y: number, r: number, colour: string): Shape => ({
  d: disc(x, y, r),
  paint: { from: [x, y], to: r, colors: [`${colour}66`, `${colour}00`] },
});

export const ring = (x: number, y: number, r: number, opacity = 0.5): Shape => ({
  d: disc(x, y, r),
  line: 1.2,
  paint: '#2C3B57',
  opacity,
});

export const gold = fade('#FFDB85', '#D48A26');

/** Small scraps, each [x, y, degrees, colour]. */
export const confetti = (...scraps: [x: number, y: number, degrees: number, colour: string][]): Shape[] =>
  scraps.map(([x, y, degrees, paint]) => ({ d: 'M-5 0H5', line: 4, paint, at: [x, y, 1, degrees] }));

// Letters of straight lines and arcs, 20 high, drawn from their upper left corner. [width, path]
const letters: Record<string, [number, string]> = {
  A: [15, 'm0 20l7.5-20l7.5 20m-12.5-6.5h10'],
  E: [11, 'h11m-11 0v20h11m-11-10h9'],
  I: [0, 'v20'],
  L: [11, 'v20h11'],
  O: [20, 'm0 10a10 10 0 1 0 20 0a10 10 0 1 0-20 0'],
  P: [12, 'v20m0-20h6a5.5 5.5 0 0 1 0 11h-6'],
  T: [14, 'h14m-7 0v20'],
  V: [15, 'l7.5 20l7.5-20'],
  Y: [14, 'l7 10l7-10m-7 10v10'],
  Z: [14, 'h14l-14 20h14'],
};

/** Where each letter of a word starts, and the path of the whole. */
export const lettering = (word: string, x: number, y: number, gap = 9): string => {
  let left = x;
  return [...word]
    .map((letter) => {
      const [width, path] = letters[letter] ?? [0, ''];
      const placed = `M${left} ${y}${path}`;
      left += width + gap;
      return placed;
    })
    .join('');
};
