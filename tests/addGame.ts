import type { Backend } from '../backend/backend';
import { newGame } from '../backend/newGame';
import type { StoredGame } from '../backend/state';

/** Puts a football game of these players (by user name) into the backend; the first is its host. */
export const addGame = (
  { state }: Backend,
  handles: string[],
  change: Partial<StoredGame> = {},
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
    cost_per_head: 1200,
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
