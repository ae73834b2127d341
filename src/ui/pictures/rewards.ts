import type { Drawings } from './drawing';
import { player } from './figures';
import { coin, trophy } from './slides';
import { looks, pool, poses } from './stage';

/** The last welcome slide again, small enough for Home's card. */
export const rewardsDrawings: Drawings = {
  home_rewards: {
    shapes: [
      pool(130, 60, 130, 1, '#FFC34188', '#FFB34722', '#FFB34700'),
      ...player([70, 178], 0.56, poses.cheer, looks.mate).shapes,
      ...player([190, 178], 0.56, poses.cheer, looks.friend, { left: true }).shapes,
      ...player([130, 176], 0.7, poses.lift, looks.hero).shapes,
      ...trophy(130, 99, 0.68),
      ...coin(90, 24, 8, -24, 0.8),
      ...coin(206, 30, 13, 18, 0.86),
      ...coin(222, 84, 8, -12, 0.7),
    ],
    box: [240, 150],
  },
};
