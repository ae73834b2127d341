import type { Drawings, Shape } from './drawing';
import { player } from './figures';
import { pin } from './slides';
import { sportShapes } from './sports';
import { looks, pool, poses } from './stage';

const court: Shape = { d: 'M8 128L44 84H150L190 128M30 102H168', line: 2, paint: '#FFFFFF55' };

/** On the tiles of the Games tab, above their names. */
export const discoverDrawings: Drawings = {
  discover_venues: {
    shapes: () => [
      court,
      ...pin(56, 106, 46, sportShapes.badminton, ['#FFB36B', '#E8622C']),
      ...pin(128, 114, 66, sportShapes.football, ['#7BE38B', '#1F9A55']),
    ],
    box: [172, 128],
  },
  discover_clubs: {
    shapes: () => [
      pool(86, 116, 84, 0.14, '#FFFFFF44', '#FFFFFF00'),
      ...player([38, 70], 0.46, poses.cheer, looks.mate, { ground: 116 }).shapes,
      ...player([136, 70], 0.46, poses.cheer, looks.friend, { left: true, ground: 116 }).shapes,
      ...player([87, 68], 0.54, poses.lift, looks.hero, { ground: 122 }).shapes,
    ],
    box: [172, 128],
  },
};
