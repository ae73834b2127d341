import { type Drawing, type Drawings, disc, type Shape } from './drawing';
import { along, bone, player } from './figures';
import { sportShapes } from './sports';
import { ball, circle, looks, pool, poses, racket, scene, stripe, trail } from './stage';

const beam = (x: number, to: number): Shape => ({
  d: `M${x - 3}-330L${to - 80} 400H${to + 80}L${x + 3}-330Z`,
  paint: { from: [x, -330], to: [to, 330], colors: ['#7FABFF5C', '#4C82EE1F', '#4C82EE00'] },
});

/** Reaches beyond the scenes that are played on it, up to the floodlights. */
const stage: Drawing = {
  box: [600, 860],
  corner: [-105, -330],
  shapes: () => [
    ...[-60, -10, 40].flatMap((x) => [beam(x, 195 + x * 1.4), beam(390 - x, 195 - x * 1.4)]),
    pool(195, 325, 300, 0.45, '#3A7BF2', '#1D50B4', '#10306E', '#0A1A3A00'),
    {
      d:
        circle(1.6, 0.06) +
        stripe(-8, 3.27, 16, 0.06) +
        stripe(-3.6, 2, 0.06, 6) +
        stripe(3.54, 2, 0.06, 6) +
        stripe(-3.6, 8, 7.2, 0.15),
      paint: { from: [0, 170], to: [0, 450], colors: ['#FFFFFF00', '#FFFFFFD9', '#FFFFFFB0', '#FFFFFF00'] },
    },
  ],
};

const shuttle = (x: number, y: number, degrees: number): Shape[] => [
  { d: 'M-3 0L-8-17Q0-20 8-17L3 0Z', paint: '#fff', at: [x, y, 1, degrees] },
  { d: 'M-1-1L-3-17M1-1L3-17', line: 0.8, paint: '#7F9BD0', at: [x, y, 1, degrees] },
  { d: 'M-3.6 0a3.6 3.6 0 0 0 7.2 0Z', paint: '#FF7A66', at: [x, y, 1, degrees] },
];

/** Three sports at once. */
const sports = () => {
  const kicker = player([104, 262], 0.95, poses.kick, looks.hero, { left: true, ground: 362 });
  const batter = player([276, 262], 0.95, poses.drive, looks.mate, { ground: 362 });
  const smasher = player([196, 168], 1, poses.smash, looks.friend, { ground: 335 });
  const [grip] = batter.hands;
  const [neck, end] = [along(grip, 142, 20), along(grip, 142, 58)];
  return [
    ...kicker.shapes,
    trail([30, 318], 12, [120, 352]),
    ...ball([30, 318], 13, sportShapes.football),
    { d: bone(grip, 2.4, neck), paint: '#33241B' },
    { d: bone(neck, 5.4, end, 6.4), paint: { from: grip, to: end, colors: ['#F6D9A8', '#C98F4E'] } },
    ...batter.shapes,
    ...smasher.shapes,
    ...racket(smasher.hands[1], 152),
    trail([322, 62], 7, [236, 26]),
    ...shuttle(322, 62, -60),
  ];
};

const letters =
  'M3 3h16l-16 22h16M29 3h12m-12 11h10m-10 11h12m-12-22v22M51 25v-22l15 22v-22M76 3v22h5a11 11 0 0 0 0-22z' +
  'M98 25l9-22l9 22m-14.6-7.2h11.2M126 25v-22h7.5a6.6 6.6 0 0 1 0 13.2h-7.5m7 0l7 8.8M149 14a11 11 0 1 0 22 0a11 11 0 1 0-22 0';

/** The app's name, leaning into its run. */
export const wordmark: Shape = { d: letters, line: 5.4, at: 'translate(6 0) skewX(-10)' };

/** What the very first screen shows. */
export const welcomeDrawings: Drawings = {
  /** The last letter holds a ball. */
  logo: {
    shapes: [wordmark, { d: disc(163.5, 14, 3.8), paint: '#518CF0' }],
    box: [178, 28],
  },
  welcome_background: stage,
  welcome_1: scene(sports),
};
