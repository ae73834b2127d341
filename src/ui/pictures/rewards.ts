/*
 * Composes the reward card, a large coin and a gift in two parts out of figures, a trophy and
 * coins. Shapes are listed from back to front, so the light comes first and the trophy covers the
 * player who lifts it. The players' hips lie at y 176 to 178, below the card's height of 150, so
 * only their upper parts show.
 */
import { box, type Drawings, type Gradient } from './drawing';
import { player } from './figures';
import { coin, trophy } from './slides';
import { looks, pool, poses } from './stage';

/**
 * Body and lid both centre their band on x 100, so one gradient fits both. At the lid's lower
 * edge, (100, 64), it has run about 43 %; at the body's foot, (100, 154), it has just ended.
 */
const ribbon: Gradient = { from: [84, 0], to: [116, 150], colors: ['#FFE08A', '#F2A63B'] };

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
  vesk_coin_large: { shapes: coin(50, 48, 44), box: 100 },
  gift_body: {
    shapes: [
      pool(100, 152, 98, 0.24, '#518CF099', '#518CF000'),
      {
        d: box(30, 62, 140, 92, 10),
        paint: { from: [30, 62], to: [170, 154], colors: ['#5B96FF', '#1B479C'] },
      },
      { d: box(30, 62, 140, 14), paint: '#0B1B3966' },
      { d: box(86, 62, 28, 92), paint: ribbon },
    ],
    box: [200, 180],
  },
  gift_lid: {
    shapes: [
      {
        d: 'M100 30C84-4 48-2 50 14C52 28 80 32 100 30C116-4 152-2 150 14C148 28 120 32 100 30Z',
        line: 9,
        paint: ribbon,
      },
      {
        d: box(20, 32, 160, 32, 8),
        paint: { from: [20, 32], to: [180, 64], colors: ['#7CAEFF', '#2C66CC'] },
      },
      { d: box(84, 32, 32, 32), paint: ribbon },
    ],
    box: [200, 70],
    corner: [0, -6],
  },
};
