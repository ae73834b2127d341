import { isOver } from '@/domain/games';
import type { Call } from './endpoint';
import { playerOf } from './players';
import type { StoredGame } from './state';

/** What public lists hold: the games on the feed that are still to come and take place, the earliest first. */
export const openGames = ({ state, now }: Pick<Call, 'state' | 'now'>): StoredGame[] => {
  const posted = new Set(Object.values(state.posts).map(({ game }) => game));
  return Object.values(state.games)
    .filter((game) => posted.has(game._id) && !game.private_game && !isOver(game, now))
    .sort((one, other) => Date.parse(one.start_time) - Date.parse(other.start_time));
};

/** Those that the signed-in player isn't in yet. Guests are in none. */
export const gamesToJoin = (call: Pick<Call, 'state' | 'now' | 'token'>): StoredGame[] => {
  const me = playerOf(call.state, call.token);
  return openGames(call).filter(({ users }) => !me || !users.includes(me._id));
};
