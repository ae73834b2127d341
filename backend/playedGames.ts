import { wasPlayed } from '@/domain/games';
import type { PlayerProfile } from '@/domain/records';
import type { Moment } from './heldSpots';
import { playersOf, summary } from './players';
import type { StoredGame } from './state';

/** The games that all of these players have behind them, the latest first. */
export const playedGames = ({ state, now }: Moment, ...players: string[]): StoredGame[] =>
  Object.values(state.games)
    .filter((game) => players.every((player) => game.users.includes(player)) && wasPlayed(game, now))
    .sort((one, other) => Date.parse(other.start_time) - Date.parse(one.start_time));

const most = 10;

/** With whom, and where, a player has played most. */
export const habitsOf = (
  moment: Moment,
  userId: string,
): Pick<PlayerProfile, 'frequently_play_with' | 'frequently_play_at'> => {
  const { state } = moment;
  const played = playedGames(moment, userId);
  const others = played.flatMap(({ users }) => users.filter((id) => id !== userId));
  return {
    frequently_play_with: mostOften(others).flatMap(([id, count]) =>
      playersOf(state, [id]).map((player) => ({ user: summary(player), count })),
    ),
    frequently_play_at: mostOften(played.map(({ venue }) => venue)).flatMap(([id, count]) =>
      state.venues[id] ? [{ venue: state.venues[id], count }] : [],
    ),
  };
};

const mostOften = (ids: string[]): [id: string, count: number][] => {
  const counts = new Map<string, number>();
  for (const id of ids) counts.set(id, (counts.get(id) ?? 0) + 1);
  return [...counts].sort(([, one], [, other]) => other - one).slice(0, most);
};
