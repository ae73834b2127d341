/*
 * Describes the court of each sport as plain data: its size, floors, painted lines and standing
 * things, all as lists of spots in metres. Small helpers build those lists, from flat ones such as
 * box and arc to whole props such as goal and hoop. Nothing is drawn or projected here. Props for
 * one end are built at the far side and mirrored by atBothEnds, while nets stand at the middle.
 */
import type { SportKey } from '@/domain/records';

/** In metres from the middle of the court: to the right, away from the viewer, up. */
export type Spot = [right: number, away: number, up?: number];

/** Two colours. */
type Floor = readonly [floor: string, around: string];

/**
 * Width runs to the right and length away from the viewer, both centred on 0, 0. A football ground
 * of 22 by 36 so has its edges at -11 and 11, and at -18 and 18. Lines and props hold their own
 * numbers, so a new size here doesn't move them.
 */
export interface Court {
  width: number;
  length: number;
  /** Each venue has one of them. */
  floors: readonly Floor[];
  /** A hall in place of a ground under floodlights. */
  indoor?: true;
  /** Grass, mown in stripes. */
  mown?: true;
  /** What stands around the court, and how high. */
  fence?: { kind: 'mesh' | 'glass' | 'wall'; high: number };
  /**
   * Patches in a colour other than the floor's, such as the strip between the wickets.
   */
  areas?: { shape: Spot[]; colour: string }[];
  /**
   * Each list is one open stroke through its spots; a closed figure has to end where it began.
   */
  lines: Spot[][];
  /** The lines' colour where it isn't white. */
  ink?: string;
  /** Nets, goals, hoops and wickets. */
  props?: Prop[];
}

/**
 * A shape with a height for each spot, where a spot without one lies on the ground.
 */
export interface Prop {
  shape: Spot[];
  /** Without one only its edge shows. */
  fill?: string;
  edge?: string;
  /** In metres. */
  thick?: number;
}

/**
 * The first corner comes again at the end to close the outline. `near` may be the greater one:
 * basketball passes 8.2 and 14 for one end, -8.2 and -14 for the other, and both give a proper
 * rectangle.
 */
const box = (left: number, near: number, right: number, far: number): Spot[] => [
  [left, near],
  [right, near],
  [right, far],
  [left, far],
  [left, near],
];

/**
 * `half` is half the line's length, as it reaches equally far to both sides of the middle.
 */
const across = (away: number, half: number): Spot[] => [
  [-half, away],
  [half, away],
];

const along = (right: number, near: number, far: number): Spot[] => [
  [right, near],
  [right, far],
];

/** `from` and `to` in half turns, from the right towards the far end. */
const arc = (away: number, radius: number, from = 0, to = 2, up = 0): Spot[] =>
  Array.from({ length: 25 }, (_, step) => {
    // 25 spots make 24 steps, so a full turn ends where it began. From 1 to 2 the sine is negative
    // and the arc bends towards the viewer: football's arc(18, 6, 1, 2) leaves the far line at 18
    // and reaches 12.
    const angle = Math.PI * (from + ((to - from) * step) / 24);
    return [radius * Math.cos(angle), away + radius * Math.sin(angle), up];
  });

/**
 * Goes up, over and down, and leaves the bottom open. With only an edge it gives a goal's two
 * posts and bar; hoop adds the first corner again where it needs a closed frame.
 */
const upright = (away: number, half: number, low: number, high: number): Spot[] => [
  [-half, away, low],
  [-half, away, high],
  [half, away, high],
  [half, away, low],
];

const pole = (right: number, away: number, high: number, low = 0): Spot[] => [
  [right, away, low],
  [right, away, high],
];

const white = '#f4f7ff';

/** Across the middle, with its tape and posts. */
const net = (half: number, high: number): Prop[] => [
  { shape: upright(0, half, high > 1.2 ? high - 0.76 : 0, high), fill: 'rgba(8,12,20,.42)' },
  ...Array.from({ length: 13 }, (_, at) => ({
    shape: pole((half * (at - 6)) / 6.5, 0, high, high > 1.2 ? high - 0.76 : 0),
    edge: 'rgba(244,247,255,.22)',
    thick: 0.02,
  })),
  {
    shape: [
      [-half, 0, high],
      [half, 0, high],
    ],
    edge: white,
    thick: 0.06,
  },
  { shape: pole(-half, 0, high), edge: '#c8d2e6', thick: 0.08 },
  { shape: pole(half, 0, high), edge: '#c8d2e6', thick: 0.08 },
];

/** At both ends of a court, drawn once for the far one. */
const atBothEnds = (props: Prop[]): Prop[] => [
  ...props,
  ...props.map((prop) => ({
    ...prop,
    shape: prop.shape.map(([right, away, up]): Spot => [right, -away, up]),
  })),
];

/**
 * `line` is the far goal line. The frame there is 4 wide and 2.1 high, and the netting falls to
 * 1.5 at the back, 1.1 behind it.
 */
const goal = (line: number): Prop[] => {
  const back = line + 1.1;
  const netting = 'rgba(244,247,255,.13)';
  const side = (right: number): Spot[] => [
    [right, line, 0],
    [right, line, 2.1],
    [right, back, 1.5],
    [right, back, 0],
  ];
  // The netting comes before the frame, so that drawing in this order leaves the posts on top.
  return [
    { shape: upright(back, 2, 0, 1.5), fill: netting },
    { shape: side(-2), fill: netting },
    { shape: side(2), fill: netting },
    { shape: upright(line, 2, 0, 2.1), edge: white, thick: 0.14 },
  ];
};

/**
 * With the end line at 14 the post stands outside at 14.9, the board hangs at 12.8 and the ring's
 * middle is at 12.4. The court's wide arcs are drawn around that same 12.4, so the two have to
 * move together.
 */
const hoop = (line: number): Prop[] => [
  { shape: pole(0, line + 0.9, 3.2), edge: '#2b3550', thick: 0.3 },
  {
    shape: [...upright(line - 1.2, 0.9, 2.9, 3.95), [-0.9, line - 1.2, 2.9]],
    fill: 'rgba(225,235,255,.82)',
    edge: white,
    thick: 0.06,
  },
  {
    shape: [...upright(line - 1.22, 0.3, 3.05, 3.5), [-0.3, line - 1.22, 3.05]],
    edge: '#d0472f',
    thick: 0.06,
  },
  { shape: arc(line - 1.6, 0.3, 0, 2, 3.05), edge: '#f0682f', thick: 0.08 },
];

/**
 * Three stumps 0.2 apart, with the bails as one stroke just above their tops. At 10 they stand on
 * one of the lines painted across the pitch.
 */
const wicket = (line: number): Prop[] => [
  ...[-0.2, 0, 0.2].map((right) => ({ shape: pole(right, line, 1), edge: '#ffdf9a', thick: 0.09 })),
  {
    shape: [
      [-0.24, line, 1.02],
      [0.24, line, 1.02],
    ],
    edge: '#ffdf9a',
    thick: 0.07,
  },
];

/**
 * A rope as long as the pool, from -12.5 to 12.5, lifted a little off the water.
 */
const lane = (right: number): Prop => ({
  shape: [
    [right, -12.5, 0.03],
    [right, 12.5, 0.03],
  ],
  edge: '#ffd25e',
  thick: 0.13,
});

/** The first stands here twice, as most grounds have it. */
const turfs: Floor[] = [
  ['#1f9d55', '#0f3d2a'],
  ['#1f9d55', '#0f3d2a'],
  ['#2f7d32', '#1b2f1c'],
  ['#1d6fb8', '#12304f'],
  ['#0f8f86', '#0d3a3a'],
  ['#a9532f', '#3d231b'],
];

/**
 * The type asks for an entry for every sport. Most keep their own numbers in step by hand: the
 * pool's ropes at -5 to 5 split its 15 metres into six lanes of 2.5, and the dark lines, from
 * -6.25 to 6.25, run down the middle of each. Squash has no net; its props are three red lines at
 * the far end, at heights 0.48, 1.8 and 4.57.
 */
export const courts: Record<SportKey, Court> = {
  football: {
    width: 22,
    length: 36,
    floors: turfs,
    mown: true,
    fence: { kind: 'mesh', high: 6 },
    lines: [box(-11, -18, 11, 18), across(0, 11), arc(0, 3), arc(18, 6, 1, 2), arc(-18, 6, 0, 1)],
    props: atBothEnds(goal(18)),
  },
  cricket: {
    width: 26,
    length: 36,
    floors: turfs,
    mown: true,
    fence: { kind: 'mesh', high: 7 },
    areas: [{ shape: box(-1.5, -11.2, 1.5, 11.2), colour: '#c59a62' }],
    lines: [box(-13, -18, 13, 18), ...[-10, -8.8, 8.8, 10].map((away) => across(away, 1.5))],
    props: atBothEnds(wicket(10)),
  },
  basketball: {
    width: 15,
    length: 28,
    floors: [
      ['#c8703a', '#1d3566'],
      ['#3f8f74', '#17343a'],
      ['#b98d5a', '#3b2a24'],
      ['#3f74b8', '#2a2f45'],
    ],
    fence: { kind: 'mesh', high: 4 },
    areas: [-1, 1].map((end) => ({ shape: box(-2.45, end * 8.2, 2.45, end * 14), colour: '#244a92' })),
    lines: [
      box(-7.5, -14, 7.5, 14),
      across(0, 7.5),
      arc(0, 1.8),
      ...[-1, 1].flatMap((end) => [box(-2.45, end * 8.2, 2.45, end * 14), arc(end * 8.2, 1.8)]),
      arc(12.4, 6.75, 1, 2),
      arc(-12.4, 6.75, 0, 1),
    ],
    props: atBothEnds(hoop(14)),
  },
  badminton: {
    width: 6.1,
    length: 13.4,
    floors: [
      ['#13876a', '#7a4c2c'],
      ['#2a63b5', '#5f4634'],
      ['#2f8f4c', '#274660'],
      ['#9c4642', '#3a3f4d'],
    ],
    indoor: true,
    lines: [
      box(-3.05, -6.7, 3.05, 6.7),
      ...[-2.59, 2.59].map((right) => along(right, -6.7, 6.7)),
      ...[-5.94, -1.98, 1.98, 5.94].map((away) => across(away, 3.05)),
      along(0, -6.7, -1.98),
      along(0, 1.98, 6.7),
    ],
    props: net(3.05, 1.55),
  },
  tennis: {
    width: 11,
    length: 23.8,
    floors: [
      ['#2f6cc0', '#14594a'],
      ['#b9653c', '#6b3523'],
      ['#2e8a60', '#5c2f33'],
    ],
    fence: { kind: 'mesh', high: 3.5 },
    lines: [
      box(-5.5, -11.9, 5.5, 11.9),
      ...[-4.1, 4.1].map((right) => along(right, -11.9, 11.9)),
      ...[-6.4, 6.4].map((away) => across(away, 4.1)),
      along(0, -6.4, 6.4),
    ],
    props: net(6.3, 1.05),
  },
  pickleball: {
    width: 6.1,
    length: 13.4,
    floors: [
      ['#3a6fe0', '#1c2c5c'],
      ['#1f8d8a', '#123a44'],
      ['#3d8b57', '#1d3350'],
    ],
    fence: { kind: 'mesh', high: 3 },
    areas: [{ shape: box(-3.05, -2.13, 3.05, 2.13), colour: '#e0663c' }],
    lines: [
      box(-3.05, -6.7, 3.05, 6.7),
      ...[-2.13, 2.13].map((away) => across(away, 3.05)),
      along(0, -6.7, -2.13),
      along(0, 2.13, 6.7),
    ],
    props: net(3.35, 0.91),
  },
  padel: {
    width: 10,
    length: 20,
    floors: [
      ['#1f6fe5', '#0f1d3c'],
      ['#1f9468', '#0e2b2e'],
      ['#bf6440', '#2b2033'],
    ],
    fence: { kind: 'glass', high: 3.4 },
    lines: [...[-6.95, 6.95].map((away) => across(away, 5)), along(0, -6.95, 6.95)],
    props: net(5, 0.92),
  },
  squash: {
    width: 6.4,
    length: 9.75,
    floors: [
      ['#d3a468', '#8b6a45'],
      ['#b5814f', '#6f4e33'],
      ['#cdb48c', '#85735a'],
    ],
    indoor: true,
    fence: { kind: 'wall', high: 5.6 },
    lines: [
      across(-0.56, 3.2),
      along(0, -4.88, -0.56),
      ...[-1, 1].map((side) => box(side * 1.6, -2.16, side * 3.2, -0.56)),
    ],
    props: [0.48, 1.8, 4.57].map((up) => ({
      shape: [
        [-3.2, 4.87, up],
        [3.2, 4.87, up],
      ],
      edge: '#e0413a',
      thick: 0.07,
    })),
  },
  swimming: {
    width: 15,
    length: 25,
    floors: [
      ['#1497c9', '#51667c'],
      ['#14a5b3', '#6d6259'],
      ['#1c7fd1', '#47585a'],
    ],
    lines: [-6.25, -3.75, -1.25, 1.25, 3.75, 6.25].map((right) => along(right, -11, 11)),
    ink: '#0b6796',
    props: [-5, -2.5, 0, 2.5, 5].map(lane),
  },
};
