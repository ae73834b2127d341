import { india } from '@/domain/time';
import type { State } from '../state';
import { addSeededGame, publicGames } from './games';
import { isNamed, split } from './ownGames';
import { bookingId, chance, slug } from './random';

const weeks = 3;

/** Today's public games have been played before: with whom and where is told by everyone's profile. */
export const seedPastGames = (state: State, now: Date) => {
  for (const [name, venueId, hour] of publicGames) {
    const venue = state.venues[venueId];
    const fans = Object.values(state.users)
      .filter(({ _id, fav_sports }) => fav_sports?.includes(venue.type) && !isNamed(_id))
      .map(({ _id }) => _id);
    const regulars = chance(`${name} regulars`).some(fans, 12);
    for (let back = 1; back <= weeks; back += 1) {
      const key = `${slug(name)}_${back}`;
      const luck = chance(key);
      const users = luck.some(regulars, 8);
      const start = india(now).startOf('day').subtract(back, 'week').add(hour, 'hour');
      const game = addSeededGame(state, name, venue, start, {
        _id: `game_${key}`,
        channel: `channel_${key}`,
        booking_id: bookingId(key),
        users,
        limit: users.length,
        booking_status: 'completed',
        split_status: 'completed',
        voting: 'no_mvp',
        no_shows: luck.happens(0.3) ? [{ user: users[7] }] : [],
      });
      split()(state, game);
    }
  }
};
