import { moveCoins } from '../coins';
import { rate } from '../endpoints/ratings';
import { playedGames } from '../playedGames';
import { chance } from '../random';
import { rewardOf } from '../rewards';
import type { State } from '../state';
import { ago, day, hour, later } from './ago';
import { inPast } from './life';
import { isFriend } from './players';

/** The rewards that everyone has claimed, what others think of the first player, and what the first players left behind elsewhere. */
export const seedHistory = (state: State, now: Date) => {
  claimRewards(state, now);
  const [first, second] = Object.values(state.users);
  ratePlayer(state, now, first._id);
  // Enough for a whole booking.
  for (const { _id } of [first, second])
    moveCoins(inPast(state, ago(now, day)), _id, { type: 'control_panel', amount: 5000 });
  const venues = Object.keys(state.venues);
  state.favourites[first._id] = [venues[0], venues[3]].map((venue, at) => ({
    venue,
    modified_at: ago(now, (2 - at) * day),
  }));
};

/** On the day of each game, but for those of the last days: they still wait. */
const claimRewards = (state: State, now: Date) => {
  const last = ago(now, 5 * day);
  const games = Object.values(state.games)
    .filter(({ end_time }) => new Date(end_time).toISOString() < last)
    .sort((one, other) => Date.parse(one.end_time) - Date.parse(other.end_time));
  for (const game of games) {
    const then = inPast(state, later(game.end_time, 3 * hour));
    for (const userId of game.users) {
      const { amount = 0 } = rewardOf(then, game, userId) ?? {};
      moveCoins(then, userId, { type: 'reward', amount, booking_id: game.booking_id });
    }
  }
};

const ratePlayer = (state: State, now: Date, userId: string) => {
  for (const game of playedGames({ state, now }, userId))
    for (const other of game.users.filter((id) => !isFriend(id)))
      rate({ state, me: state.users[other] }, game, userId, chance(`${other} rates`).whole(2, 5));
};
