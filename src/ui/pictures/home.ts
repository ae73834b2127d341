import type { Drawings, Shape } from './drawing';
import { player } from './figures';
import { sportShapes } from './sports';
import { ball, looks, pool, poses, racket, trail } from './stage';

/** The lines of a court, which fade out towards the words at the left. */
const court = (d: string): Shape => ({
  d,
  line: 2,
  paint: { from: [10, 0], to: [110, 0], colors: ['#FFFFFF00', '#FFFFFF55'] },
});

const joining = () => {
  const smasher = player([80, 78], 0.52, poses.smash, looks.friend, { left: true, ground: 130 });
  return [
    ...smasher.shapes,
    ...racket(smasher.hands[1], -82),
    ...player([176, 92], 0.62, poses.kick, looks.hero, { left: true, ground: 148 }).shapes,
    trail([120, 126], 7, [168, 140]),
    ...ball([118, 126], 8, sportShapes.football),
  ];
};

const join = () => [
  pool(120, 130, 112, 0.36, '#8DB8FF99', '#8DB8FF00'),
  court('M0 112H240M0 146H240M126 112L104 157'),
  ...joining(),
];

const host = () => [
  pool(120, 110, 112, 0.32, '#8CF0C899', '#8CF0C800'),
  court('M0 92H240M0 122H240'),
  ...player([84, 62], 0.48, poses.run, looks.friend, { ground: 106 }).shapes,
  ...player([150, 72], 0.54, poses.cheer, looks.mate, { left: true, ground: 122 }).shapes,
  ...ball([188, 116], 9, sportShapes.basketball),
];

/** On Home's large cards, at the right edge. */
export const homeDrawings: Drawings = {
  home_join: { shapes: join(), box: [220, 157] },
  home_host: { shapes: host(), box: [220, 134] },
  /** The same players for any other ground. */
  joining_players: { shapes: joining, box: [220, 157] },
};
