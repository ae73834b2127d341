import {
  hasEnded,
  hasStarted,
  isBookedOut,
  isCalledOff,
  isNoShow,
  isOriginalHost,
  onLeaving,
} from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import { isFull } from '@/domain/spots';
import { addAlert } from './alerts';
import { courtsOf } from './booking';
import { found, isRecord, text } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { billOf, enterPayment, paidInto, paidToJoin, paymentsOf } from './gameMoney';
import { gameRecord } from './gameRecords';
import { hostedGame } from './games';
import { areFree, type Courts } from './holds';
import { addNotice, tellPages } from './notices';
import { pushGame } from './outbox';
import { giveBack } from './payouts';
import { playersOf } from './players';
import { leaveSpot, tellWaiters } from './spots';
import type { State, StoredBooking, StoredGame } from './state';

/** What hosts and players do with a game, from its making to the split of its bill. */
export const gameLife: Endpoints = {
  'POST v2/game/make_cohost/:game_id': (call) => {
    const { game, userId } = hostsPlayer(call);
    if (game.host.includes(userId)) return gameRecord(call, game);
    game.host = [...game.host, userId];
    addAlert(call, userId, { alertType: 'madeCohost', game: game._id });
    tellPages(call, game.channel);
    return gameRecord(call, game);
  },
  'POST v2/game/remove_cohost/:game_id': (call) => {
    const { game, userId } = hostsPlayer(call);
    if (!game.host.includes(userId)) return gameRecord(call, game);
    game.host = game.host.filter((id) => id !== userId);
    addAlert(call, userId, { alertType: 'removeCohost', game: game._id });
    tellPages(call, game.channel);
    return gameRecord(call, game);
  },
  'POST v2/game/kick_player/:game_id': (call) => {
    const { game, userId } = hostsPlayer(call);
    refuseOnceSplit(game);
    giveBack(call, game, userId, paidToJoin(call.state, game, userId), 'player_refund_host_kick');
    leaveSpot(call, game, userId, 'removed');
    addAlert(call, userId, { alertType: 'kickedOutOfGame', game: game._id });
    return gameRecord(call, game);
  },

  'POST v2/game/leave/:game_id': (call) => {
    const { state, me } = call;
    const game = found(state.games[call.params.game_id], 'game');
    if (!game.users.includes(me._id)) return;
    refuseOnceStarted(call, game);
    const leavesAlone = game.users.length === 1;
    if (isOriginalHost(game, me._id)) {
      if (game.host.length === 1 && !leavesAlone) throw new Refusal('Assign another host first.');
      if (game.booking_status === 'booked') return cancel(call, game);
    }
    leave(call, game);
    if (leavesAlone) callOff(game);
  },
  'POST v2/game/cancel_game/:game_id': (call) => {
    const game = hostedGame(call, call.params.game_id);
    if (!isOriginalHost(game, call.me._id))
      throw new Refusal('Only the first host can cancel this game.', 403);
    if (!isCalledOff(game)) {
      refuseOnceStarted(call, game);
      cancel(call, game);
    }
    return gameRecord(call, game);
  },

  'POST v2/game/user/mark_no_show/:game_id': (call) => markNoShows(call, [text(call.body.user)]),
  'POST v2/game/user/mark_no_shows/:game_id': (call) =>
    markNoShows(
      call,
      call.list.map((entry) => text(isRecord(entry) ? entry.user : '')),
    ),
  'POST v2/game/user/remove_no_show/:game_id': (call) => {
    const { game, userId } = hostsPlayer(call);
    refuseOnceSplit(game);
    if (!isNoShow(game, userId)) return gameRecord(call, game);
    game.no_shows = game.no_shows.filter(({ user }) => user !== userId);
    tellPages(call, game.channel);
    return gameRecord(call, game);
  },
};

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
    else if (game.voting === 'yts' && wasPlayed(game) && hasEnded(game, call.now)) {
      giveHalfBack(call, game);
      game.voting = 'open';
      if (!isVotingOver(call, game))
        tell(call, game, 'mvp_open', 'Game completed! Vote for the best player of the game.');
    }
    if (game.voting === 'open' && isVotingOver(call, game)) countVotes(call, game);
  }
};

/** What leaving costs follows from the same rule as the words that the player has read. */
const leave = (call: Call, game: StoredGame) => {
  const { state, me, now } = call;
  const paid = paidToJoin(state, game, me._id);
  const settlement = onLeaving(withVenue(call, game), me._id, compareAmounts(paid, 0) > 0, now);
  if (settlement === 'refund') giveBack(call, game, me._id, paid, 'player_refund_player_leaving');
  else if (settlement !== 'nothing')
    enterPayment(call, game, {
      by: me._id,
      for: me._id,
      amount: -paid,
      reason: 'player_reserve_player_leaving',
    });
  leaveSpot(call, game, me._id, 'left');
};

/** Frees the court. Players have all back that they have paid; whoever booked pays the fee of a late cancellation. */
const cancel = (call: Call, game: StoredGame) => {
  const { state, me, now } = call;
  const { booked_by } = game;
  for (const userId of game.users)
    if (userId !== booked_by)
      giveBack(call, game, userId, paidInto(state, game, userId), 'player_refund_host_kick');
  if (booked_by) {
    // The booking's fee is kept.
    const paid = addAmounts(paidInto(state, game, booked_by), -billOf(state, game).fee);
    if (onLeaving(withVenue(call, game), me._id, true, now) === 'refund')
      giveBack(call, game, booked_by, paid, 'host_refund_host_cancellation');
    else
      enterPayment(call, game, { by: booked_by, for: booked_by, amount: -paid, reason: 'payment to venue2' });
  }
  delete state.bookings[game.booking_id];
  callOff(game);
  tellAll(call, game, 'cancellation', `${me.handle} has cancelled the game`, me._id);
};

const callOff = (game: StoredGame) => {
  game.booking_status = 'cancelled';
  if (game.split_status) game.split_status = 'CancledByHost';
};

const withVenue = ({ state }: Call, game: StoredGame) => ({
  ...game,
  venue: found(state.venues[game.venue], 'venue'),
});

const markNoShows = (call: Call, userIds: string[]) => {
  const marked = userIds.map((userId) => hostsPlayer(call, userId));
  const game = hostedGame(call, call.params.game_id);
  refuseOnceSplit(game);
  if (!hasStarted(game, call.now)) throw new Refusal('This game has not begun yet.');
  if (marked.some(({ userId }) => userId === game.booked_by))
    throw new Refusal('Whoever booked the slot shares its bill in any case.');
  for (const { userId } of marked) {
    if (isNoShow(game, userId)) continue;
    game.no_shows = [...game.no_shows, { user: userId }];
    addAlert(call, userId, { alertType: 'NoShow', game: game._id });
  }
  tellPages(call, game.channel);
  return gameRecord(call, game);
};

const wasPlayed = ({ booking_status }: StoredGame) => ['booked', 'completed'].includes(booking_status);

const isVotingOver = ({ now }: Call, { end_time, voting_end_time = 0 }: StoredGame) =>
  now.getTime() >= Date.parse(end_time) + voting_end_time * 3_600_000;

const expire = (call: Call, game: StoredGame) => {
  game.booking_status = 'timedout';
  if (game.split_status) game.split_status = 'timedout';
  giveAllBack(call, game);
  tellAll(call, game, 'game_expired', 'This game has expired: its slot was not booked in time.');
};

/** The game had no slot in the end. Asked again, there is nothing left to give. */
const giveAllBack = (call: Call, game: StoredGame) => {
  for (const userId of game.users)
    giveBack(call, game, userId, paidInto(call.state, game, userId), 'player_refund_venue_cancellation');
};

/** Whoever has the most votes wins; several who share them win together. */
const countVotes = (call: Call, game: StoredGame) => {
  const votes = Object.values(game.votes).filter((userId) => game.users.includes(userId));
  const votesFor = (userId: string) => votes.filter((id) => id === userId).length;
  const most = Math.max(0, ...votes.map(votesFor));
  game.mvp = [...new Set(votes)].filter((userId) => votesFor(userId) === most);
  game.voting = game.mvp.length > 0 ? 'closed' : 'no_mvp';
  const winners = playersOf(call.state, game.mvp).map(({ handle }) => handle);
  if (winners.length > 0) tell(call, game, 'mvp_closed', `The MVP of this game: ${winners.join(', ')}`);
  else tell(call, game, 'no_mvp', 'Nobody voted: this game has no MVP.');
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
  tellAll(call, game, 'game_bookedout', 'The slot of this game was booked by somebody else.');
};

const regainSlot = (call: Call, game: StoredGame) => {
  game.booking_status = 'hosted';
  if (game.split_status) game.split_status = 'booking_pending';
  tellAll(call, game, 'slot_available', 'The slot of this game is free again. Book it before others do.');
  // Somebody may have left meanwhile.
  tellWaiters(call, game);
};

type Told = Parameters<typeof addNotice>[2]['message_type'];

/** In the name of the first host: nobody did it. */
const tell = (call: Call, game: StoredGame, message_type: Told, message: string) =>
  addNotice(call, game.channel, { message_type, message, author: game.host[0] ?? '' });

/** Whether the game takes place also reaches players who have put the app away; whoever decided it knows. */
const tellAll = (call: Call, game: StoredGame, message_type: Told, message: string, doer?: string) => {
  tell(call, game, message_type, message);
  for (const userId of game.users) if (userId !== doer) pushGame(call, userId, game, message);
};

/** Who left late has half of the share back once the game was played without a free spot. */
const giveHalfBack = (call: Call, game: StoredGame) => {
  if (!isFull(game)) return;
  for (const { by, amount, reason } of paymentsOf(call.state, game))
    if (reason === 'player_reserve_player_leaving')
      giveBack(call, game, by, -amount / 2, 'player_refund_left_spot_replaced');
};

/** A host speaks of another player of the game; the first host is out of everybody's reach. */
const hostsPlayer = (call: Call, userId = text(call.body.user)) => {
  const game = hostedGame(call, call.params.game_id);
  if (!game.users.includes(userId)) throw new Refusal('This player is not in the game any more.');
  if (isOriginalHost(game, userId)) throw new Refusal('Nobody can do that to the first host.', 403);
  if (isCalledOff(game) || isBookedOut(game)) throw new Refusal('This game does not take place.');
  return { game, userId };
};

const refuseOnceStarted = ({ now }: Call, game: StoredGame) => {
  if (hasStarted(game, now)) throw new Refusal('This game has begun already.');
};

const refuseOnceSplit = ({ split }: StoredGame) => {
  if (split) throw new Refusal('The bill of this game is split already.');
};
