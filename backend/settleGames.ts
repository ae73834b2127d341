import { halfBack, hasStarted, wasPlayed } from '@/domain/games';
import { isFull } from '@/domain/spots';
import { isVotingOver } from '@/domain/votes';
import type { Call } from './endpoint';
import { paidInto, paymentsFor, paymentsOf } from './gameMoney';
import { areFree, type Courts, courtsOf } from './holds';
import { tellPlayers } from './notices';
import { giveBack } from './payouts';
import { tellWaiters } from './spots';
import type { State, StoredBooking, StoredGame } from './state';
import { closeVote, openVote } from './votes';

/**
 * Settles what has changed without anybody touching the game: a slot that nobody booked is lost once the game should
 * have begun, or to another booking, until that is cancelled. After a game its players vote for some hours.
 */
export const settleGames = (call: Call) => {
  const hasFreeCourts = courtsLeft(call);
  for (const game of Object.values(call.state.games)) {
    const isAhead = !hasStarted(game, call.now);
    if (game.booking_status === 'hosted' && !isAhead) expire(call, game);
    else if (game.booking_status === 'hosted' && !hasFreeCourts(game)) loseSlot(call, game);
    else if (game.booking_status === 'booked_out' && !isAhead) giveAllBack(call, game);
    else if (game.booking_status === 'booked_out' && hasFreeCourts(game)) regainSlot(call, game);
    else if (game.voting === 'yts' && wasPlayed(game, call.now)) {
      giveHalfBack(call, game);
      openVote(call, game);
    }
    if (game.voting === 'open' && isVotingOver(game, call.now)) closeVote(call, game);
  }
};

const expire = (call: Call, game: StoredGame) => {
  game.booking_status = 'timedout';
  if (game.split_status) game.split_status = 'timedout';
  giveAllBack(call, game);
  tellPlayers(call, game, 'game_expired', 'This game has expired: its slot was not booked in time.');
};

/** The game had no slot in the end. Asked again, there is nothing left to give. */
const giveAllBack = (call: Call, game: StoredGame) => {
  for (const userId of game.users)
    giveBack(call, game, userId, paidInto(call.state, game, userId), 'player_refund_venue_cancellation');
};

/**
 * Tells of one game after the other whether its courts could still be booked; those that are only held may become free
 * again. The bookings are gone through once for all games, and only if one asks.
 */
const courtsLeft = ({ state, now }: Call) => {
  let booked: Map<string, StoredBooking[]> | undefined;
  return (game: StoredGame): boolean => {
    booked ??= bookedByDay(state);
    const courts = courtsNeeded(game);
    const others = booked.get(placeAndDay(courts)) ?? [];
    const bookings = Object.fromEntries(others.map((booking) => [booking._id, booking]));
    return areFree({ state: { ...state, bookings }, now }, courts);
  };
};

const bookedByDay = ({ bookings }: State) => {
  const booked = new Map<string, StoredBooking[]>();
  for (const booking of Object.values(bookings)) {
    if (booking.held_until) continue;
    const key = placeAndDay(booking);
    const others = booked.get(key);
    if (others) others.push(booking);
    else booked.set(key, [booking]);
  }
  return booked;
};

const placeAndDay = ({ venue, day }: Courts) => `${venue} ${day}`;

/** A game keeps its place and its time, and each request asks for them. */
const courtsNeeded = (game: StoredGame): Courts => {
  const courts = needed.get(game) ?? courtsOf(game);
  needed.set(game, courts);
  return courts;
};
const needed = new WeakMap<StoredGame, Courts>();

const loseSlot = (call: Call, game: StoredGame) => {
  game.booking_status = 'booked_out';
  if (game.split_status) game.split_status = 'booked_out';
  tellPlayers(call, game, 'game_bookedout', 'The slot of this game was booked by somebody else.');
};

const regainSlot = (call: Call, game: StoredGame) => {
  game.booking_status = 'hosted';
  if (game.split_status) game.split_status = 'booking_pending';
  tellPlayers(call, game, 'slot_available', 'The slot of this game is free again. Book it before others do.');
  // Somebody may have left meanwhile.
  tellWaiters(call, game);
};

/** Who left late has half of the share back once the game was played without a free spot. */
const giveHalfBack = (call: Call, game: StoredGame) => {
  const { state } = call;
  if (!isFull(game)) return;
  for (const [at, { by, amount, reason }] of paymentsOf(state, game).entries()) {
    if (reason !== 'player_reserve_player_leaving') continue;
    // They may have joined it again.
    const paid = paymentsFor(state, game, by, paymentsOf(state, game).slice(0, at));
    giveBack(call, game, by, halfBack(-amount), 'player_refund_left_spot_replaced', paid);
  }
};
