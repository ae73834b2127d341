import {
  mdiBadminton,
  mdiBasketball,
  mdiCricket,
  mdiRacquetball,
  mdiSoccer,
  mdiSwim,
  mdiTableTennis,
  mdiTennis,
} from '@mdi/js';
import { blue, type Drawings, grey, inColours, white } from './drawing';

export const sportDrawings: Drawings = {
  ...inColours(mdiSoccer, {
    [white]: ['football_white', 'football_white1', 'football_white2', 'Football-white3', 'football_2_5'],
    [blue]: ['football_blue', 'football_blue_1', 'lumo_football'],
    [grey]: ['football-grey'],
  }),
  ...inColours(mdiCricket, {
    [white]: ['cricket_white', 'cricket_white1', 'cricket_white2', 'Cricket-white3', 'cricket_2_5'],
    [blue]: ['cricket_blue_1', 'lumo_cricket'],
    [grey]: ['cricket-grey'],
  }),
  ...inColours(mdiBasketball, {
    [white]: [
      'basketball_white',
      'basketball_white1',
      'basketball_white2',
      'Basketball-white3',
      'basketball_2_5',
    ],
    [blue]: ['basketball_blue', 'basketball_blue_1', 'lumo_basketball'],
    [grey]: ['basketball-grey'],
  }),
  ...inColours(mdiBadminton, {
    [white]: ['badminton_white', 'badminton_white1', 'badminton_white2', 'Badminton-white3', 'badminton_2_5'],
    [blue]: ['badminton_blue', 'badminton_blue_1', 'lumo_badminton'],
    [grey]: ['badminton-grey'],
  }),
  ...inColours(mdiSwim, {
    [white]: [
      'swimming_white',
      'swiming_white_1',
      'swimming_white2',
      'swimming_white3',
      'swimming_white_2_5',
    ],
    [blue]: ['swimming_blue_1', 'lumo_swimming'],
  }),
  ...inColours(mdiTableTennis, {
    [white]: ['pickleball_white', 'pickleball_white2', 'pickleball_white3', 'pickleball_white_2_5'],
    [blue]: ['pickleball_blue_1'],
    [grey]: ['pickle_ball_new_2_5'],
  }),
  ...inColours(mdiTableTennis, {
    [white]: ['paddle_white', 'paddel_white', 'paddle_white2', 'paddel_white3', 'paddel_white_2_5'],
    [blue]: ['paddel_blue_1'],
    [grey]: ['paddel_ball_2_5'],
  }),
  ...inColours(mdiTennis, {
    [white]: ['tennis_white', 'tennis_white2', 'tennis_white3', 'tennis_white_2_5'],
    [blue]: ['tennis_blue_1'],
    [grey]: ['tennis_ball_2_5'],
  }),
  ...inColours(mdiRacquetball, {
    [white]: ['squash_white', 'squash_white2', 'squash_white3', 'squash_white_2_5'],
    [blue]: ['squash_blue_1'],
    [grey]: ['squash_2_5'],
  }),
};
