import type { Backend } from '@backend/backend';
import { newGame } from '@backend/newGame';
import { pay } from '@backend/seed/games';
import { split } from '@backend/seed/ownGames';
import type { StoredGame } from '@backend/state';

/** Puts a football game of these players (by user name) into the backend; the first is its host. */
export const addGame = (
  { state }: Backend,
  handles: string[],
  { cost_per_head = 1200, ...change }: Partial<StoredGame> = {},
): StoredGame => {
  const users = handles.map((handle) => `user_${handle}`);
  const venue = Object.values(state.venues).find(({ type }) => type === 'football');
  if (!venue) throw new Error('The seed has no place for football');
  return newGame(state, {
    _id: 'game_one',
    name: 'Sunday five',
    channel: 'channel_game_one',
    sport_name: 'football',
    type: '5 v 5',
    venue_type: '5s',
    limit: 10,
    booking_date: '2030-03-10T00:00:00+05:30',
    start_time: '2030-03-10T18:00:00+05:30',
    end_time: '2030-03-10T19:00:00+05:30',
    booking_id: 'booking_one',
    booking_status: 'booked',
    split_status: 'booked',
    booked_by: users[0],
    cost_per_head,
    bill: { slot: cost_per_head, offer: 0, coupon: 0, fee: 0, coins: 0 },
    venue: venue._id,
    host: users.slice(0, 1),
    users,
    ...change,
  });
};

/** The same, as everyone finds it on the feed. */
export const addPostedGame = (backend: Backend, handles: string[], change: Partial<StoredGame> = {}) => {
  const game = addGame(backend, handles, change);
  const { _id, start_time } = game;
  backend.state.posts[_id] = { _id, game: _id, shoutouts: [], created_at: start_time };
  return game;
};

interface SplitGame extends Partial<StoredGame> {
  advance?: number;
  /** Who hasn't paid their share yet, by user name. */
  owing: string[];
}

/** One that is over, and whose bill is split. Its first player has paid 1,236 rupees for the slot, or an advance of it. */
export const addSplitGame = (
  backend: Backend,
  handles: string[],
  { advance = 1236, owing, ...change }: SplitGame,
): StoredGame => {
  const game = addGame(backend, handles, {
    booking_date: '2020-03-10T00:00:00+05:30',
    start_time: '2020-03-10T18:00:00+05:30',
    end_time: '2020-03-10T19:00:00+05:30',
    bill: { slot: 1200, offer: 0, coupon: 0, fee: 36, coins: 0 },
    voting: 'no_mvp',
    ...change,
  });
  pay(backend.state, game, game.users[0], advance, 'booking_advance');
  split(...owing.map((handle) => `user_${handle}`))(backend.state, game);
  return game;
};
