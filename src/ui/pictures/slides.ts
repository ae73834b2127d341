/*
 * Draws the welcome slides from the second on, along with the pins, coins and trophy they are
 * composed of. Each slide is a function returning shapes from back to front, handed to scene.
 * Coins and the trophy take a place and a size, which lets rewards.ts reuse them on smaller cards.
 */
import { type Drawings, disc, type Shape } from './drawing';
import { along, type Look, type Point, type Pose, player } from './figures';
import { sportShapes } from './sports';
import { ball, circle, light, looks, pool, poses, scene } from './stage';

/**
 * (x, y) is the tip and size the width: the outline is 40 wide and 55 high, so 76 gives a pin
 * 104.5 high. The sport's icon is scaled by size / 44 and centred on the pale disc. The first
 * colour needs six hex digits, as an opacity is appended to it.
 */
export const pin = (x: number, y: number, size: number, sport: string, colors: [string, string]): Shape[] => [
  pool(x, y, size * 0.64, 0.36, `${colors[0]}CC`, `${colors[0]}00`),
  {
    d: 'M0 0C-12-15-20-23-20-35a20 20 0 0 1 40 0C20-23 12-15 0 0Z',
    paint: { from: [-10, -55], to: [8, 0], colors },
    at: [x, y, size / 40],
  },
  { d: disc(0, -35, 14.5), paint: '#FFFFFF2E', at: [x, y, size / 40] },
  { d: sport, paint: '#fff', at: [x - size * 0.27, y - size * 1.145, size / 44] },
];

/** Games on all sides of somebody on the way to one. */
const around = () => {
  const afar = (hip: Point, pose: Pose, look: Look, left = false) =>
    player(hip, 0.42, pose, look, { left }).shapes;
  return [
    ...[0.7, 2.4].map((r) => ({
      d: circle(r, 0.03),
      paint: light(195, 325, 180, '#BFD5FF', '#BFD5FF00'),
    })),
    ...afar([34, 214], poses.kick, looks.mate),
    ...afar([122, 218], poses.run, looks.friend, true),
    ...pin(78, 224, 54, sportShapes.football, ['#7BE38B', '#1F9A55']),
    ...afar([276, 206], poses.smash, looks.mate),
    ...afar([364, 212], poses.cheer, looks.friend, true),
    ...pin(320, 220, 52, sportShapes.badminton, ['#FFB36B', '#E8622C']),
    ...pin(50, 362, 76, sportShapes.tennis, ['#B79BFF', '#6A45E0']),
    ...pin(340, 354, 76, sportShapes.cricket, ['#FF8AA0', '#D93A5E']),
    ...player([194, 226], 1.36, poses.run, looks.hero, { ground: 358 }).shapes,
  ];
};

const spark = (middle: Point): Shape => ({
  d: Array.from({ length: 12 }, (_, at) => {
    // The twelve rays stand 30 degrees apart, starting at 15, and run from 24 out to 35 or 44 in
    // turn.
    const [from, to] = [24, at % 2 ? 44 : 35].map((far) => along(middle, at * 30 + 15, far).map(Math.round));
    // A point put into a string joins its numbers with a comma, which a path accepts.
    return `M${from}L${to}`;
  }).join(''),
  line: 3,
  paint: '#FFD66B',
});

/** A high five in the air. */
const friends = () => {
  const left = player([134, 206], 1.2, poses.clap, looks.hero, { ground: 352 });
  const right = player([256, 206], 1.2, poses.clap, looks.friend, { left: true, ground: 352 });
  // 195 is halfway between the hips at 134 and 256. The height comes from the pose itself, so
  // light and spark follow the hand if the pose changes.
  const hit: Point = [195, left.hands[1][1]];
  return [
    { d: disc(...hit, 110), paint: light(...hit, 110, '#FFD98A99', '#FFB34722', '#FFB34700') },
    ...left.shapes,
    ...right.shapes,
    spark(hit),
    ...ball([236, 366], 14, sportShapes.football),
  ];
};

/**
 * Runs across a part from edge to edge, brightest in the middle, which makes flat shapes look
 * round. `half` is in the part's own units, before the trophy is scaled.
 */
const metal = (half: number) => ({
  from: [-half, 0] as Point,
  to: [half, 0] as Point,
  colors: ['#B9681A', '#FFD35E', '#FFF6D2', '#FFC341', '#A9580F'],
});

export const coin = (x: number, y: number, r: number, degrees = 0, flat = 1): Shape[] => {
  // Transforms apply from right to left: the coin is flattened along its own axis, then turned,
  // then moved. For radius 21 and flat 0.86 the scales are 1.75 and 1.505.
  const at = `translate(${x} ${y}) rotate(${degrees}) scale(${r / 12} ${(r * flat) / 12})`;
  // The dark edge's shift stands outermost, so it drops straight down the page however far the
  // coin is turned.
  return [
    { d: disc(0, 0, 12), paint: '#8F4E0E', at: `translate(0 ${r * 0.22}) ${at}` },
    {
      d: disc(0, 0, 12),
      paint: { from: [-6, -10], to: [8, 10], colors: ['#FFF3C4', '#FFC94D', '#C9781A'] },
      at,
    },
    { d: disc(0, 0, 9), line: 1, paint: '#A9611A', opacity: 0.6, at },
    { d: 'M-5-6H5V-3.4L-.6 3.4H5V6H-5V3.4L.6-3.4H-5Z', paint: '#8F4E0E', at },
  ];
};

const rim = 'M-40-108a40 7 0 0 1 80 0a40 7 0 0 1-80 0Z';

/** Stands on its place. */
export const trophy = (x: number, y: number, size: number): Shape[] => {
  // Parts are measured from the foot, with x 0 in the middle and up as negative y. The handles
  // come first so that the cup hides their ends.
  const parts: Shape[] = [
    { d: 'M-34-96C-66-98-66-56-26-52M34-96C66-98 66-56 26-52', line: 7, paint: metal(60) },
    { d: 'M-7-44H7L10-16H-10Z', paint: metal(10) },
    { d: 'M-40-108H40C40-66 28-38 0-36C-28-38-40-66-40-108Z', paint: metal(40) },
    { d: rim, paint: { from: [0, -115], to: [0, -101], colors: ['#7A410C', '#E59A2E'] } },
    { d: rim, line: 2, paint: '#FFF0BD' },
    { d: 'M-16-18H16L22-6H-22Z', paint: metal(22) },
    { d: 'M-27-8H27V4H-27Z', paint: { from: [0, -8], to: [0, 4], colors: ['#3A4E82', '#17223F'] } },
  ];
  // The coin takes page coordinates, so its offset and radius are multiplied by size here: at y
  // 178 and size 1.05 it sits at 98.2.
  return [
    ...parts.map((part): Shape => ({ ...part, at: [x, y, size] })),
    ...coin(x, y - 76 * size, 17 * size),
  ];
};

/** Scraps in the pattern of a sunflower's seeds: spread evenly without a visible order. */
const confetti = ['#FF8A70', '#5B96FF', '#FFD66B', '#7BE38B', '#FFFFFF'].map(
  (paint, colour): Shape => ({
    d: Array.from({ length: 9 }, (_, at) => {
      // Nine rounds of five colours number the scraps 0 to 44 without repeats, each colour taking
      // every fifth.
      const seed = at * 5 + colour;
      // Turning 137.5 degrees per scrap keeps neighbours apart, while the distance grows from 66
      // to 206.8.
      const [x, y] = along([0, 0], seed * 137.5, 66 + seed * 3.2);
      const [width, height] = along([0, 0], seed * 83, 6);
      return `M${(195 + x).toFixed()} ${(118 + y * 0.8).toFixed()}l${width.toFixed(1)} ${height.toFixed(1)}`;
    }).join(''),
    line: 4,
    paint,
    opacity: 0.9,
  }),
);

const rewards = () => {
  const champion = player([195, 296], 1.08, poses.lift, looks.hero, { ground: 405 }).shapes;
  return [
    pool(195, 110, 190, 1, '#FFC34166', '#FFB34722', '#FFB34700'),
    ...confetti,
    ...player([88, 292], 0.95, poses.cheer, looks.mate, { ground: 390 }).shapes,
    ...player([302, 292], 0.95, poses.cheer, looks.friend, { left: true, ground: 390 }).shapes,
    ...champion,
    ...trophy(195, 178, 1.05),
    ...coin(66, 128, 17, -24, 0.8),
    ...coin(322, 92, 21, 18, 0.86),
    ...coin(108, 46, 12, 40, 0.6),
    ...coin(296, 176, 13, -12, 0.7),
    ...coin(268, 22, 10, 60, 0.5),
  ];
};

/** The slides behind the first one. */
export const slideDrawings: Drawings = {
  welcome_2: scene(around),
  welcome_3: scene(friends),
  welcome_4: scene(rewards),
};
