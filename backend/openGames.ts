import { isOver } from '@/domain/games';
import type { Call } from './endpoint';
import type { StoredGame } from './state';

/** What public lists hold: the games on the feed that are still to come and take place, the earliest first. */
export const openGames = ({ state, now }: Pick<Call, 'state' | 'now'>): StoredGame[] => {
  const posted = new Set(Object.values(state.posts).map(({ game }) => game));
  return Object.values(state.games)
    .filter((game) => posted.has(game._id) && !game.private_game && !isOver(game, now))
    .sort((one, other) => Date.parse(one.start_time) - Date.parse(other.start_time));
};
