/*
 * Builds the complete starting state by letting the seeders fill one shared `State` in turn. The
 * order matters, as later steps look up what earlier ones have stored: `seedHistory` goes through
 * the games and venues, and `seedLately` names clubs and games by their ids. The `Amounts` only
 * add to the fixed world, and a missing one counts as zero.
 */
import { withSameIds } from '../ids';
import { chance } from '../random';
import { emptyState, type State } from '../state';
import { sortAlerts } from './alerts';
import { seedBookings } from './bookings';
import { seedChats } from './chats';
import { seedClubs } from './clubs';
import { seedCollections } from './collections';
import { seedComments } from './comments';
import { addCrowds } from './crowds';
import { fillWithGames, seedGames } from './games';
import { gamesAhead } from './gamesAhead';
import { gamesBehind } from './gamesBehind';
import { seedHistory } from './history';
import { seedLately } from './lately';
import { lostGames } from './lostGames';
import { addOwnGames } from './ownGames';
import { seedPastGames } from './pastGames';
import { seedPlaces } from './places';
import { seedPlayers } from './players';
import { fillWithRefunds, seedRefunds } from './refunds';
import { seedReviews } from './reviews';
import { fillWithVenues, seedVenues } from './venues';
import { weeklyGames } from './weeklyGames';

interface Amounts {
  footballVenues?: number;
  publicGames?: number;
  messages?: number;
  players?: number;
  refunds?: number;
}

/** The world of a first start at `now`; the same moment gives the same world. */
export const seed = (now: Date, amounts: Amounts = {}): State => {
  // Always begins from the same name, so the ids come out the same as long as the seeders ask for
  // them in the same order.
  const luck = chance('ids');
  return withSameIds(
    () => luck.whole(0, 255),
    () => makeWorld(now, amounts),
  );
};

const makeWorld = (now: Date, amounts: Amounts): State => {
  const { footballVenues = 0, publicGames = 0, messages = 0, players = 0, refunds = 0 } = amounts;
  const state = emptyState();
  seedPlaces(state);
  seedPlayers(state, now);
  seedVenues(state, now);
  fillWithVenues(state, now, footballVenues);
  seedBookings(state, now);
  seedReviews(state, now);
  seedCollections(state);
  seedClubs(state, now);
  seedGames(state, now);
  fillWithGames(state, now, publicGames);
  // Kept in a variable because the same plans are needed twice, for the games now and for their
  // chats near the end.
  const ownGames = [...gamesAhead, ...gamesBehind, ...weeklyGames(now), ...lostGames];
  addOwnGames(state, now, ownGames);
  addCrowds(state, now, players);
  seedPastGames(state, now);
  seedHistory(state, now);
  seedRefunds(state, now);
  fillWithRefunds(state, now, refunds);
  seedLately(state, now);
  seedComments(state, now);
  seedChats(state, now, ownGames, messages);
  sortAlerts(state, now);
  // All this was told of by text messages and pushes, long ago.
  state.outbox = [];
  // Puts the newest entry first. The seeders don't book coins in order of time: `seedHistory` goes
  // from the oldest reward to the newest, for example.
  for (const entries of Object.values(state.coins))
    entries.sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at));
  return state;
};
