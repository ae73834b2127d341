/*
 * Gives every public game a history: for each entry of `publicGames` it adds one game per past
 * week and lets `play` carry it through to its end. The bill and a possible no-show are handled in
 * the `after` callback, which `play` runs only once the game was played. Venues and players must
 * be in the state already, as both are looked up here.
 */
import { india } from '@/domain/time';
import { chance } from '../random';
import type { State } from '../state';
import { later } from './ago';
import { addSeededGame } from './games';
import { did } from './life';
import { play, split } from './ownGames';
import { isFriend } from './players';
import { publicGames } from './publicGames';
import { addTalk } from './talk';

const weeks = 3;

/** Today's public games have been played before: with whom and where is told by everyone's profile. */
export const seedPastGames = (state: State, now: Date) => {
  for (const { key: kind, name, venue: venueId, hour, after } of publicGames) {
    const venue = state.venues[venueId];
    const fans = Object.values(state.users)
      .filter(({ _id, fav_sports }) => fav_sports?.includes(venue.type) && !isFriend(_id))
      .map(({ _id }) => _id);
    // Drawn once per kind, outside the loop, so that the eight players of each week come from the
    // same twelve.
    const regulars = chance(`${kind} regulars`).some(fans, 12);
    for (let back = 1; back <= weeks; back += 1) {
      const key = `${kind}_${back}`;
      const luck = chance(key);
      const users = luck.some(regulars, 8);
      const start = india(now).startOf('day').subtract(back, 'week').add(hour, 'hour');
      // The limit is the number actually drawn, so the game is full even when a sport has fewer
      // than eight fans.
      const game = addSeededGame(state, key, venue, start, { name, users, limit: users.length });
      play(state, game, now, {
        after: () => {
          if (luck.happens(0.3))
            did(state, later(game.end_time, 25), users[0], `v2/game/user/mark_no_show/${game._id}`, {
              user: users[users.length - 1],
            });
          if (venue.payments) split()(state, game);
        },
      });
      if (back === 1) addTalk(state, now, game.channel, users, `---\n${after}`);
    }
  }
};
