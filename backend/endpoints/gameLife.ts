import { hasStarted, isBookedOut, isCalledOff, isNoShow, isOriginalHost, onLeaving } from '@/domain/games';
import { compareAmounts } from '@/domain/money';
import { isVotingOver } from '@/domain/votes';
import { addAlert, askToo } from '../alerts';
import { found, hostedGame, isRecord, text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { enterPayment, paidInto, paidToJoin, stakeOf } from '../gameMoney';
import { gameRecord } from '../gameRecords';
import { tellPages, tellPlayers } from '../notices';
import { giveBack } from '../payouts';
import { leaveSpot } from '../spots';
import type { StoredGame } from '../state';
import { hasVoters, openVote, recountVotes } from '../votes';

/** What hosts and players do with a game, from its making to the split of its bill. */
export const gameLife: Endpoints = {
  'POST v2/game/make_cohost/:game_id': (call) => {
    const { game, userId } = hostsPlayer(call);
    if (game.host.includes(userId)) return gameRecord(call, game);
    game.host = [...game.host, userId];
    addAlert(call, userId, { alertType: 'madeCohost', game: game._id });
    if (!hasStarted(game, call.now)) askToo(call, userId, { game: game._id });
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
    recountVotes(call, game);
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
    const hadVoters = hasVoters(game);
    game.no_shows = game.no_shows.filter(({ user }) => user !== userId);
    recountVotes(call, game);
    // Nobody could be asked before.
    if (!hadVoters && game.voting === 'no_mvp' && !isVotingOver(game, call.now)) openVote(call, game);
    tellPages(call, game.channel);
    return gameRecord(call, game);
  },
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
    const paid = stakeOf(state, game, booked_by);
    if (onLeaving(withVenue(call, game), me._id, true, now) === 'refund')
      giveBack(call, game, booked_by, paid, 'host_refund_host_cancellation');
    else
      enterPayment(call, game, { by: booked_by, for: booked_by, amount: -paid, reason: 'payment to venue2' });
  }
  delete state.bookings[game.booking_id];
  callOff(game);
  tellPlayers(call, game, 'cancellation', `${me.handle} has cancelled the game`, me._id);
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
  recountVotes(call, game);
  tellPages(call, game.channel);
  return gameRecord(call, game);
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
