/** Drawings are made on a square of 24 units with lines 2 wide, so that all of them carry the same weight. */
export type Drawing = {
  /** A function draws what is large only once it is looked at. */
  shapes: string | Shape[] | (() => Shape[]);
  /** Paint of the shapes that name none, where the caller gives no tint. */
  tint?: Paint;
  /** Side of the square, or width and height, where it is not 24. */
  box?: number | [width: number, height: number];
  /** The upper left corner of the box, where it is not 0, 0. */
  corner?: [x: number, y: number];
};

export type Shape = {
  d: string;
  paint?: Paint;
  /** Draws the path as a line of this width instead of filling it. */
  line?: number;
  opacity?: number;
  /** Moves, scales and then turns the path; a text is any transform of its own. */
  at?: [x: number, y: number, scale?: number, degrees?: number] | string;
};

type Paint = string | Gradient;

export type Gradient = {
  from: [x: number, y: number];
  /** The second colour's place, or its distance all around. */
  to: [x: number, y: number] | number;
  colors: string[];
};

export type Drawings = Record<string, Drawing>;

export const white = '#E8E9ED';
export const grey = '#888E9C';
export const slate = '#5A6580';
export const blue = '#518CF0';
export const green = '#7DB36B';
export const amber = '#FFBE43';
export const red = '#E5606B';
export const purple = '#9B7BEA';

/** One drawing under several names (parted by blanks), each in its own colour. */
export const inColours = (shapes: Drawing['shapes'], names: Record<string, string>): Drawings =>
  Object.fromEntries(
    Object.entries(names).flatMap(([tint, list]) => list.split(' ').map((name) => [name, { shapes, tint }])),
  );

/** Several drawings in one colour. */
export const inOneColour = (tint: Paint, drawings: Record<string, Drawing['shapes']>): Drawings =>
  Object.fromEntries(Object.entries(drawings).map(([name, shapes]) => [name, { shapes, tint }]));

export const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`;

/** A disc that runs the other way round and so cuts a hole. */
export const hole = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

export const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** From top to bottom of the usual square. */
export const fade = (top: string, bottom: string, height = 24): Gradient => ({
  from: [0, 0],
  to: [0, height],
  colors: [top, bottom],
});
