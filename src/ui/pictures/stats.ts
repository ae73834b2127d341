import { mdiHexagonOutline, mdiMedal, mdiVote } from '@mdi/js';
import { blue, type Drawing, type Drawings, inOneColour, type Shape } from './drawing';
import { along, bone, type Point, player } from './figures';
import { sportShapes } from './sports';
import { ball, looks, pool, poses, trail } from './stage';

const ground = 322;

interface Gear {
  pose: keyof typeof poses;
  look?: keyof typeof looks;
  /** What they hold and hit. */
  gear: (hands: [Point, Point]) => Shape[];
}

/** Somebody who plays a sport, in the light of its colour. */
const athlete = (colour: string, { pose, look = 'hero', gear }: Gear): Drawing => ({
  shapes: () => {
    const { shapes, hands } = player([132, 184], 1.3, poses[pose], looks[look], { left: true, ground });
    return [
      pool(120, ground, 118, 0.28, `${colour}AA`, `${colour}00`),
      pool(120, 165, 120, 1.3, `${colour}44`, `${colour}00`),
      ...shapes,
      ...gear(hands),
    ];
  },
  box: [240, 360],
});

/** From the hand on: a grip of some length, then a head from there to the tip. */
const blade = (
  hand: Point,
  degrees: number,
  [grip, width, tip]: [number, number, number],
  paint?: string,
): Shape[] => {
  const head = bone(along(hand, degrees, grip + width), width, along(hand, degrees, tip - width));
  return [
    { d: bone(along(hand, degrees, -6), 3.2, along(hand, degrees, grip + 2), 2.4), paint: '#FFF3DC' },
    { d: head, paint: paint ?? '#FFFFFF38' },
    { d: head, line: 3, paint: '#fff', opacity: paint ? 0.35 : 1 },
  ];
};

const flying = ([x, y]: Point, r: number, paint: string): Shape[] => [
  trail([x, y], r, [x - 34, y - 22]),
  { d: bone([x, y], r, [x + 0.1, y]), paint },
];

/** Waves up to the waist. */
const water: Shape[] = [
  {
    d: 'M0 214q20-12 40 0t40 0 40 0 40 0 40 0 40 0V360H0Z',
    paint: { from: [120, 215], to: 124, colors: ['#4FC3E8', '#3AA4CCAA', '#1B6F9000'] },
  },
  {
    d: 'M0 232q20-12 40 0t40 0 40 0 40 0 40 0 40 0',
    line: 2.5,
    paint: { from: [120, 232], to: 120, colors: ['#FFFFFF77', '#FFFFFF00'] },
  },
];

/** The player's figures in one sport. */
export const statsDrawings: Drawings = {
  sport_stats_football: athlete('#FFC46B', {
    pose: 'kick',
    gear: () => [trail([24, 286], 13, [66, 308]), ...ball([22, 284], 15, sportShapes.football)],
  }),
  sport_stats_basketball: athlete('#9B7BEA', {
    pose: 'lift',
    look: 'mate',
    gear: () => ball([132, 40], 19, sportShapes.basketball),
  }),
  sport_stats_cricket: athlete('#8BD46F', {
    pose: 'drive',
    gear: ([, near]) => [...blade(near, -22, [20, 8, 104], '#E8C58E'), ...flying([30, 250], 7, '#E5483F')],
  }),
  sport_stats_badminton: athlete('#FF8A8A', {
    pose: 'smash',
    look: 'friend',
    gear: ([, near]) => blade(near, -112, [38, 14, 82]),
  }),
  sport_stats_swimming: athlete('#79D0E0', { pose: 'cheer', gear: () => water }),
  sport_stats_tennis: athlete('#4DC297', {
    pose: 'drive',
    look: 'friend',
    gear: ([, near]) => [...blade(near, -160, [24, 19, 84]), ...flying([40, 70], 8, '#D8F04A')],
  }),
  sport_stats_padel: athlete('#DA688C', {
    pose: 'drive',
    look: 'mate',
    gear: ([, near]) => [...blade(near, -160, [14, 19, 72], '#B93C68'), ...flying([40, 80], 8, '#D8F04A')],
  }),
  sport_stats_squash: athlete('#578DCD', {
    pose: 'smash',
    gear: ([, near]) => blade(near, -112, [28, 15, 78]),
  }),
  sport_stats_pickleball: athlete('#DFAF80', {
    pose: 'drive',
    gear: ([, near]) => [...blade(near, -160, [14, 16, 70], '#C9773A'), ...flying([40, 84], 9, '#F6E34A')],
  }),
  ...inOneColour(blue, { stats_votes: mdiVote, stats_mvps: mdiMedal, stats_hosted: mdiHexagonOutline }),
};
