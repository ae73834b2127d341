import { emptyState, type State } from '../state';
import { seedAlerts } from './alerts';
import { seedBookings } from './bookings';
import { seedChats } from './chats';
import { seedClubs } from './clubs';
import { seedCollections } from './collections';
import { seedComments } from './comments';
import { fillWithGames, seedGames } from './games';
import { seedHistory } from './history';
import { seedInvites } from './invites';
import { seedLostGames } from './lostGames';
import { addCrowds, seedOwnGames } from './ownGames';
import { seedPastGames } from './pastGames';
import { seedPlaces } from './places';
import { seedPlayers } from './players';
import { fillWithRefunds, seedRefunds } from './refunds';
import { seedReviews } from './reviews';
import { fillWithVenues, seedVenues } from './venues';

/** The world of a first start at `now`; the same moment gives the same world. */
export const seed = (
  now: Date,
  { footballVenues = 0, publicGames = 0, messages = 0, players = 0, refunds = 0 } = {},
): State => {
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
  seedOwnGames(state, now);
  addCrowds(state, now, players);
  seedLostGames(state, now);
  seedInvites(state, now);
  seedPastGames(state, now);
  seedChats(state, now, messages);
  seedHistory(state, now);
  seedRefunds(state, now);
  fillWithRefunds(state, now, refunds);
  seedComments(state, now);
  seedAlerts(state, now);
  // What was made as the app makes it has ids by chance, and was told of by text message.
  for (const [game, payments] of Object.entries(state.gamePayments))
    payments.forEach((payment, at) => {
      payment._id = `payment_${game}_${at}`;
    });
  state.payouts = Object.fromEntries(
    Object.values(state.payouts).map((payout, at) => [`refund_${at}`, { ...payout, _id: `refund_${at}` }]),
  );
  state.outbox = [];
  for (const entries of Object.values(state.coins))
    entries.sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at));
  return state;
};
