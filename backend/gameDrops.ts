import type { GameCollection, ListedGame } from '@/domain/records';
import { openSpots } from '@/domain/spots';
import { india } from '@/domain/time';
import type { StoredGame } from './state';

interface GameDrop {
  _id: string;
  name: string;
  color_code: NonNullable<ListedGame['color_code']>;
  belongs: (game: StoredGame) => boolean;
}

const hourOf = ({ start_time }: StoredGame) => india(start_time).hour();

const drops: GameDrop[] = [
  {
    _id: 'last_call',
    name: 'Last call',
    color_code: 3,
    belongs: (game) => [1, 2].includes(openSpots(game)),
  },
  { _id: 'early_birds', name: 'Early birds', color_code: 2, belongs: (game) => hourOf(game) < 9 },
  { _id: 'under_lights', name: 'Under lights', color_code: 1, belongs: (game) => hourOf(game) >= 19 },
];

const pictureOf = (_id: string, part: string) => `/pictures/drop/${_id}/${part}.svg`;

/** Public games with something in common, whatever is on. */
export const gameDrops = drops.map((drop) => ({
  ...drop,
  icon: pictureOf(drop._id, 'icon'),
  pictures: {
    outside_image: pictureOf(drop._id, 'outside'),
    inside_image: pictureOf(drop._id, 'inside'),
  } satisfies Omit<GameCollection, '_id'>,
}));

/** The first one that a game belongs to. */
export const dropOf = (game: StoredGame) => gameDrops.find(({ belongs }) => belongs(game));
