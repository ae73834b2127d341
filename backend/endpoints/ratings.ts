import { playedWith, wasPlayed } from '@/domain/games';
import type { PlayerRatingEntry } from '@/domain/records';
import { found, isRecord, text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import type { StoredGame, StoredRatings } from '../state';

/** How good players are at a sport, as those say who have played with them. */
export const ratings: Endpoints = {
  'POST v3/player_rating/previously_rated_players/:game_id': ({ state, me, params }): PlayerRatingEntry[] => {
    const game = found(state.games[params.game_id], 'game');
    return playedWith(game, me._id).flatMap((receiver) => {
      const given = state.ratings[receiver]?.[game.sport_name]?.by[me._id];
      return given ? [{ receiver, ...given }] : [];
    });
  },
  'POST v3/player_rating/rate_a_player/:game_id': (call) => {
    const { state, now, params } = call;
    const game = found(state.games[params.game_id], 'game');
    if (!wasPlayed(game, now)) throw new Refusal('This game has not been played yet.');
    for (const { userId, rating } of readRatings(call, game)) rate(call, game, userId, rating);
  },
};

const readRatings = ({ me, body }: Call, game: StoredGame) => {
  const others = playedWith(game, me._id);
  const given = Array.isArray(body.rated_body) ? body.rated_body : [];
  return given.map((entry) => {
    const { userId, rating } = isRecord(entry) ? entry : {};
    if (!others.includes(text(userId)))
      throw new Refusal('Only those who came to a game rate the others who came.', 403);
    if (![1, 2, 3, 4, 5].includes(Number(rating))) throw new Refusal('Ratings are one to five stars.');
    return { userId: text(userId), rating: Number(rating) };
  });
};

export const rate = (
  { state, me }: Pick<Call, 'state' | 'me'>,
  { _id, sport_name }: StoredGame,
  userId: string,
  rating: number,
) => {
  const user = state.users[userId];
  const ofUser = state.ratings[userId] ?? {};
  const { level, by } = ofUser[sport_name] ?? { level: user.skill_rating[sport_name], by: {} };
  const stars = { level, by: { ...by, [me._id]: { rating, game: _id } } };
  state.ratings[userId] = { ...ofUser, [sport_name]: stars };
  const newLevel = levelOf(stars);
  if (newLevel !== undefined) user.skill_rating = { ...user.skill_rating, [sport_name]: newLevel };
};

/** The mean of all stars, from the third on. What was known before anybody gave some counts like three of them. */
const levelOf = ({ level = -1, by }: StoredRatings): number | undefined => {
  const stars = Object.values(by).map(({ rating }) => rating);
  if (level >= 0) stars.push(level, level, level);
  const sum = stars.reduce((all, each) => all + each, 0);
  return stars.length < 3 ? undefined : Math.round((10 * sum) / stars.length) / 10;
};
