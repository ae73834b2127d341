/** The start and the end of a gradient. */
export type ColorPair = [start: string, end: string];

const rows: ColorPair[] = [
  ['#D9A33D', '#A07422'],
  ['#6DA036', '#4D7522'],
  ['#34B0A9', '#228383'],
  ['#9B61C8', '#673B89'],
  ['#CF7575', '#7D4343'],
];

/** The colours of a row in a list of players or bills, by its position: not random, whatever the name says. */
export const pickRandomColor = (position: number): ColorPair => rows[position % rows.length];

const purple: ColorPair = ['#7B45EE', '#3B0E74'];
const badges: Record<number, ColorPair | undefined> = {
  1: purple,
  2: ['#DD7439', '#9A431E'],
  3: ['#dd3939', '#9a1e1e'],
};

/** The badge of a game drop or a game of a collection, by its `color_code`. */
export const pickColors = (code = 1): ColorPair => badges[code] ?? purple;
