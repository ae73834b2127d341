import { mdiMedal } from '@mdi/js';
import { amber, type Drawings, fade, type Shape } from './drawing';
import { confetti, glow } from './scene';

const gold = fade('#FFD27A', '#D9902B');

/** Light from behind the winner, seen from the middle of 350 by 350. */
const rays: Shape[] = Array.from({ length: 12 }, (_, at) => ({
  d: 'M175 175L157 5H193Z',
  paint: { from: [175, 175], to: 170, colors: ['#FFBE4333', '#FFBE4314', '#FFBE4300'] },
  at: `rotate(${at * 30} 175 175)`,
}));

/** The vote for the best player of a game. */
export const voteDrawings: Drawings = {
  mvp_award_icon: { shapes: mdiMedal, tint: gold },
  mvp_winner: {
    shapes: [
      ...rays,
      glow(175, 175, 120, amber),
      ...confetti(
        [70, 110, 30, '#5B96FF'],
        [104, 66, -40, '#F27C86'],
        [246, 62, 50, '#7CC95F'],
        [284, 116, -20, '#9B7BEA'],
        [52, 190, 70, '#7CC95F'],
        [300, 196, -60, '#FFBE43'],
        [86, 256, 20, '#FFBE43'],
        [268, 262, -30, '#F27C86'],
      ),
    ],
    box: 350,
  },
  /** Its two halves hang out from under a capsule. */
  mvp_ribbon: {
    shapes: [
      { d: 'M40 0L4 34L22 33L30 48L62 10Z', paint: fade('#D0982C', '#7A5414', 48) },
      { d: 'M70 0L106 34L88 33L80 48L48 10Z', paint: fade('#D0982C', '#7A5414', 48) },
    ],
    box: [110, 48],
  },
};
