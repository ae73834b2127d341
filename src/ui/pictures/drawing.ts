/** Drawings are made on a square of 24 units with lines 2 wide, so that all of them carry the same weight. */
export type Drawing = {
  shapes: string | Shape[];
  /** Colour of the shapes that name none, where the caller gives no tint. */
  tint?: string;
  /** Side of the square, or width and height, where it is not 24. */
  box?: number | [width: number, height: number];
};

export type Shape = {
  d: string;
  /** Draws the path as a line of this width instead of filling it. */
  line?: number;
  paint?: string | Gradient;
  opacity?: number;
};

export type Gradient = {
  from: [x: number, y: number];
  to: [x: number, y: number];
  colors: [string, string];
};

export type Drawings = Record<string, Drawing>;

export const white = '#E8E9ED';
export const blue = '#518CF0';
export const grey = '#888E9C';

/** One drawing under several names, each in its own colour. */
export const inColours = (shapes: Drawing['shapes'], names: Record<string, string[]>): Drawings =>
  Object.fromEntries(
    Object.entries(names).flatMap(([tint, list]) => list.map((name) => [name, { shapes, tint }])),
  );
