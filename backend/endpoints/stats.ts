import { isNoShow } from '@/domain/games';
import type { MvpWinEntry, Reliability, SportKey, SportStats, SportStatsSummary } from '@/domain/records';
import { pageOf } from '../checks';
import type { Endpoints } from '../endpoint';
import { listedGame } from '../gameRecords';
import type { Moment } from '../heldSpots';
import { playedGames } from '../playedGames';
import type { StoredGame } from '../state';
import { votesOf } from '../votes';

const page = 10;

/** What a player has done in one sport. */
export const stats: Endpoints = {
  'POST v2/user/user_sport_stats': (call): SportStatsSummary => {
    const sports = sportsOf(call, call.me._id);
    const asked = sports.find(({ sport }) => sport === call.body.sport);
    return {
      games_played: asked?.total_games ?? 0,
      hosted_games: asked?.hosted_games ?? 0,
      user_stats: { sport_stats: sports },
    };
  },
  'POST v2/user/user_mvps': (call): MvpWinEntry[] => {
    const { me, body } = call;
    const won = gamesOf(call, me._id).filter(
      ({ sport_name, mvp }) => sport_name === body.sport && mvp.includes(me._id),
    );
    return pageOf(won, { skip: body.skip }, page).map((game) => ({
      game: listedGame(call, game),
      mvp_votes: votesFor(game, me._id),
    }));
  },
};

interface PlayedSport extends SportStats {
  total_games: number;
  hosted_games: number;
}

/** What a player's games tell of them, by sport. What they play most comes first. */
export const sportsOf = (moment: Moment, userId: string): PlayedSport[] => {
  const bySport = new Map<SportKey, StoredGame[]>();
  for (const game of gamesOf(moment, userId))
    bySport.set(game.sport_name, [...(bySport.get(game.sport_name) ?? []), game]);
  return [...bySport]
    .map(([sport, games]) => ({
      sport,
      total_games: games.length,
      hosted_games: games.filter(({ host }) => host.includes(userId)).length,
      mvp_wins: games.filter(({ mvp }) => mvp.includes(userId)).length,
      mvp_votes: games.reduce((votes, game) => votes + votesFor(game, userId), 0),
      player_ratings: Object.keys(moment.state.ratings[userId]?.[sport]?.by ?? {}).length,
    }))
    .sort((one, other) => other.total_games - one.total_games);
};

/** How often a player came to what they had joined. */
export const reliabilityOf = (moment: Moment, userId: string): Reliability => {
  const totalGames = playedGames(moment, userId).length;
  const came = gamesOf(moment, userId).length;
  return {
    score: totalGames ? Math.round((100 * came) / totalGames) : 0,
    totalGames,
    noShows: totalGames - came,
  };
};

/** Those that they came to, the latest first. */
const gamesOf = (moment: Moment, userId: string) =>
  playedGames(moment, userId).filter((game) => !isNoShow(game, userId));

const votesFor = (game: StoredGame, userId: string) =>
  votesOf(game).filter(([, player]) => player === userId).length;
