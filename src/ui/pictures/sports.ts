import {
  mdiBadminton,
  mdiBasketball,
  mdiCricket,
  mdiRacquetball,
  mdiSoccer,
  mdiSwim,
  mdiTennis,
} from '@mdi/js';
import { blue, box, type Drawings, disc, grey, hole, inColours, white } from './drawing';

const holes = (...centres: [x: number, y: number][]) => centres.map(([x, y]) => hole(x, y, 0.9)).join('');

/** A solid bat with holes and a throat, and its ball. */
const padel = `M9.5 2C13.6 2 17 5.1 17 9.1c0 3-1.9 5.4-4.6 6.5L11.2 17.5V21a1.7 1.7 0 0 1-3.4 0v-3.5L6.6 15.6C3.9 14.5 2 12.1 2 9.1 2 5.1 5.4 2 9.5 2Z${holes([9.5, 5.5], [6.2, 7.6], [12.8, 7.6], [9.5, 9], [6.2, 11], [12.8, 11], [9.5, 12.5])}${disc(19, 18, 3)}`;

/** A square paddle and a ball with holes. */
const pickleball = `${box(3, 2, 11, 13, 4)}${box(7, 15.5, 3, 6.5, 1.5)}${disc(18, 17, 4)}${holes([18, 15], [16.3, 17.6], [19.7, 17.6])}`;

export const sportShapes = {
  football: mdiSoccer,
  cricket: mdiCricket,
  basketball: mdiBasketball,
  badminton: mdiBadminton,
  swimming: mdiSwim,
  pickleball,
  padel,
  tennis: mdiTennis,
  squash: mdiRacquetball,
};

/** Each sport in white, blue and grey: "football_white", "football_blue", "football_grey" … */
export const sportDrawings: Drawings = Object.assign(
  {},
  ...Object.entries(sportShapes).map(([sport, shapes]) =>
    inColours(shapes, { [white]: `${sport}_white`, [blue]: `${sport}_blue`, [grey]: `${sport}_grey` }),
  ),
);
