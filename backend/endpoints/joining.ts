/*
 * Takes players into games, directly or by way of the waitlist, a request or an invite, and lets
 * hosts answer them. Whether somebody can join is decided by whyNotJoin, and takeSpot then puts
 * them in. Requests, nominations and invites are all records in state.invites, told apart by
 * invitee_status: accepting turns 'requested' into 'accepted' and 'nominated' into 'invited',
 * while rejecting deletes the record. Handlers that change who waits, asks or is invited call
 * tellPages afterwards, so that open pages of the game catch up. The game lists at the end of the
 * table are read from the same state.
 */
import { isCalledOff, isOver } from '@/domain/games';
import type { GameInvite, ListedGame } from '@/domain/records';
import { addAlert, withdrawFromGame } from '../alerts';
import { found, hostedGame, pageOf, text, texts } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { isLetIn, isSentTo, isToBePaid, playerOfInvite, setAside } from '../gameInvites';
import { joinBill, owesShare } from '../gameMoney';
import { goneFrom, listedGame, openRequests, postOf, summaryOf } from '../gameRecords';
import { newId } from '../ids';
import { tellPages } from '../notices';
import { push } from '../outbox';
import { playedGames } from '../playedGames';
import { isFullFor, type NoJoining, noJoiningWords, takeSpot, whyNotJoin } from '../spots';
import type { State, StoredGame, StoredInvite } from '../state';
import { pushInvite } from './sharing';

/**
 * Page sizes: the larger for a player's own past and cancelled games, the smaller for games shared
 * with somebody else. Upcoming games are not paged.
 */
const listPage = 20;
const sharedPage = 10;

export const joining: Endpoints = {
  // The last spot goes to whoever asks first: each join is settled in one step.
  'POST v2/game/join/:game_id': (call) => {
    const game = gameOf(call);
    // Nothing is awaited between this check and takeSpot. An await in between would let two
    // requests both see the last spot as free.
    const why = whyNotJoin(call, game, call.me._id);
    // A full game is an ordinary answer with game_joined false; every other reason is thrown as a
    // refusal.
    if (why === 'full') return new Success(null, { message: noJoiningWords.full, game_joined: false });
    if (why) throw new Refusal(noJoiningWords[why]);
    takeSpot(call, game);
    return new Success(null, { message: 'joined', game_joined: true });
  },
  'POST v2/game/check_game_exists/:game_id': (call) => {
    const game = gameOf(call);
    // Asks on behalf of somebody about to pay if the game is pay-to-join, where the plain join
    // above does not. The outcome is reported in game_status instead of being thrown.
    const why = whyNotJoin(call, game, call.me._id, { paying: game.pay_to_join });
    const message = why === 'private' ? 'invite removed' : why ? noJoiningWords[why] : '';
    const { users, pay_to_join } = game;
    return new Success(null, { game: { users, pay_to_join }, game_status: !why, message });
  },
  'POST v2/game/game_status/:game_id': (call) => {
    const game = gameOf(call);
    return { _id: game._id, users: game.users, game_full: isFullFor(call, game, call.me._id) };
  },
  'POST v2/game/fetch_game/:game_id': (call): ListedGame => listedGame(call, gameOf(call)),

  'POST v2/game/game_payment_details/:game_id': (call) => {
    const game = gameOf(call);
    return joinBill(call.state, game, Boolean(postOf(call.state, game._id)));
  },

  'POST v2/game/join/waitlist/:game_id': (call) => {
    const { me } = call;
    const game = gameOf(call);
    if (game.users.includes(me._id)) throw new Refusal('You are in this game already.');
    if (isOver(game, call.now)) throw new Refusal(noJoiningWords.over);
    // Waiting is only for those who find no spot, so the waitlist cannot be used to put off
    // joining.
    if (!isFullFor(call, game, me._id)) throw new Refusal('A spot is free again: you can join right away.');
    // Already waiting: returning here keeps the list free of duplicates and spares the hosts a
    // second alert.
    if (game.waitlist.includes(me._id)) return;
    game.waitlist = [...game.waitlist, me._id];
    for (const host of game.host) addAlert(call, host, { alertType: 'joinedWaitlist', game: game._id });
    tellPages(call, game.channel);
  },
  'POST v2/game/leave/waitlist/:game_id': (call) => {
    const game = gameOf(call);
    // Leaving without having waited changes nothing in the list and is no error.
    game.waitlist = game.waitlist.filter((id) => id !== call.me._id);
    withdrawFromGame(call, game.host, 'joinedWaitlist', game._id);
    tellPages(call, game.channel);
  },

  'POST v2/game/send/request/:game_id': (call) => {
    const { state, me, now } = call;
    const game = gameOf(call);
    if (game.users.includes(me._id)) throw new Refusal('You are in this game already.');
    if (isOver(game, now)) throw new Refusal(noJoiningWords.over);
    // One open request per player and game. Asking again succeeds without a new record or another
    // alert.
    if (ownRequest(state, game, me._id)) return;
    const _id = newId('invite');
    // A request has no receiver: the sender is the one who wants to get in. Code that looks for
    // the player has to allow for that.
    state.invites[_id] = {
      _id,
      game: game._id,
      sender: me._id,
      invitee_status: 'requested',
      created_at: now.toISOString(),
    };
    for (const host of game.host)
      addAlert(call, host, { alertType: 'gameJoinRequest', game: game._id, requestId: _id });
    tellPages(call, game.channel);
  },
  'POST v2/game/revoke/request/:game_id': (call) => {
    const { state, me, params } = call;
    const game = found(state.games[params.game_id], 'game');
    const status = standing(state, game, me._id)?.invitee_status;
    // Once a host has invited or accepted the player, there is no request left to take back, and
    // deleting the record would undo the host's answer.
    if (status === 'invited' || status === 'accepted') throw new Refusal('The host has answered already.');
    // Looked up before the loop, which deletes the request. Afterwards it would not be found, and
    // the hosts' alerts would stay.
    const asked = ownRequest(state, game, me._id);
    // There may be several: somebody has nominated the player, who has asked as well.
    for (const invite of personalInvites(state, game, me._id)) {
      // The host's list of invites keeps what was declined.
      if (invite.invitee_status === 'declined') setAside(invite, me._id);
      else delete state.invites[invite._id];
    }
    if (asked) withdrawFromGame(call, game.host, 'gameJoinRequest', game._id);
    tellPages(call, game.channel);
  },
  'POST v3/invite/decline': (call) => {
    const { state, me, body } = call;
    const game = found(state.games[text(body.game)], 'game');
    // An invite to this player becomes declined. One to a club is only set aside for them, since
    // it still stands for the other members.
    for (const invite of invitesTo(state, game, me._id)) {
      if (invite.receiver === me._id) invite.invitee_status = 'declined';
      else setAside(invite, me._id);
    }
    tellPages(call, game.channel);
  },
  'GET v2/game/user/state/:game_id': (call) => {
    const mine = standing(call.state, gameOf(call), call.me._id);
    return new Success(null, { invites: mine && inviteRecord(call.state, mine) });
  },
  'GET v2/game/user/invites/:game_id': (call) => {
    const { state, me } = call;
    return new Success(null, {
      invites: invitesTo(state, gameOf(call), me._id).map((invite) => inviteRecord(state, invite)),
    });
  },

  'POST v2/game/game_requests/:game_id': (call) =>
    requestsOf(call.state, hostedGame(call, call.params.game_id)),
  'POST v2/game/accept/request/:invite_id': (call) => {
    const { game, invite } = openRequest(call, 'requested');
    const { sender } = invite;
    const paying = game.pay_to_join;
    // Who pays to join is asked for earlier payments then.
    const owes = !paying && owesShare(call.state, sender);
    // The player counts as invited although the record still says 'requested', because its status
    // changes only once this check has passed.
    const why = whyNotJoin(call, game, sender, { paying, invited: true, owes });
    if (why) throw new Refusal(hostsWords[why]);
    // Written after the check, so a request refused because the game is full stays open and can be
    // accepted later.
    invite.invitee_status = 'accepted';
    // Where joining is paid for, no spot is taken yet. The accepted request stays as the player's
    // way to pay.
    if (!paying) takeSpot(call, game, sender);
    // The push leads a player who has yet to pay to the invite, and one who is in already to the
    // game and its channel.
    push(call, sender, {
      message: `${game.name}: your request was accepted${paying ? '. Pay your share to join.' : ''}`,
      data: paying
        ? { notif_type: 'game_accepted', route: 'game_invite', game: game._id }
        : { notif_type: 'game_accepted', route: 'game_info', game: game._id, channel: game.channel },
    });
    return answered(call, game);
  },
  'POST v2/game/accept/nomination/:invite_id': (call) => {
    const { game, invite } = openRequest(call, 'nominated');
    // Only a game that is over stops this; a full one does not, since the nomination merely
    // becomes an invite.
    if (isOver(game, call.now)) throw new Refusal(noJoiningWords.over);
    invite.invitee_status = 'invited';
    if (invite.receiver) pushInvite(call, game, invite.receiver);
    return answered(call, game);
  },
  'POST v2/game/reject/request/:invite_id': (call) => reject(call, 'requested'),
  'POST v2/game/reject/nomination/:invite_id': (call) => reject(call, 'nominated'),

  'POST v3/invite/game/:game_id': (call): GameInvite[] => sentInvites(call, call.params.game_id),
  'POST v3/invite/revoke_multiple_invite': (call) => {
    const { state, body } = call;
    // Going through sentInvites keeps this to invites of the host's own game. Ids of nominations,
    // of unanswered requests or of other games match nothing and are passed over.
    const gone = sentInvites(call, text(body.game)).filter(({ _id }) => texts(body.ids).includes(_id));
    for (const { _id } of gone) delete state.invites[_id];
    // Pages hear of it only if something was removed. The game surely exists here, as sentInvites
    // has just read it.
    if (gone.length > 0) tellPages(call, state.games[text(body.game)].channel);
  },

  'POST v2/game/upcoming_games': (call) => upcomingGames(call),
  'POST v2/game/past_games': (call) =>
    pageOf(
      gamesOf(call, (game, { me, now }) => isPast(game, now) && game.users.includes(me._id)),
      call.body,
      listPage,
    ),
  'POST v2/game/cancelled_games': (call) =>
    pageOf(
      gamesOf(
        call,
        (game, { state, me, now }) =>
          goneFrom(state, game, now).includes(me._id) || (game.users.includes(me._id) && isCalledOff(game)),
      ),
      call.body,
      listPage,
    ),
  'POST v2/game/common_games/:user_id': (call) =>
    pageOf(playedGames(call, call.me._id, call.params.user_id), call.body, sharedPage).map((game) =>
      listedGame(call, game),
    ),
};

/** What the player is in, waits for or was let into, the earliest first. */
export const upcomingGames = (call: Call): ListedGame[] =>
  gamesOf(call, (game, { state, me, now }) => {
    // Measured by the end, so a game in progress still counts as ahead for those who play in it.
    const isAhead = Date.parse(game.end_time) > now.getTime() && !isCalledOff(game);
    const isHopedFor = game.waitlist.includes(me._id) || isLetIn(state, game._id, me._id);
    // Players keep the game in this list until it ends. Those who only wait or were let in lose it
    // as soon as isOver says so.
    return isAhead && (game.users.includes(me._id) || (isHopedFor && !isOver(game, now)));
  })
    .reverse()
    .map((game) => {
      // Somebody who waits is left out as well, so the 'pay' type reaches only those let in who
      // are neither playing nor waiting.
      const isInOrWaits = [...game.users, ...(game.waitlist ?? [])].includes(call.me._id);
      // Whoever was let in pays next, as long as joining costs something.
      return game.pay_to_join && !isInOrWaits ? { ...game, type: 'pay' } : game;
    });

const gameOf = ({ state, params }: Call): StoredGame => found(state.games[params.game_id], 'game');

/**
 * A game that ends at this very moment is past, while upcomingGames asks for a later end, so no
 * game is in both lists.
 */
const isPast = (game: StoredGame, now: Date) =>
  Date.parse(game.end_time) <= now.getTime() && !isCalledOff(game);

/** The latest game first. */
const gamesOf = (call: Call, isMeant: (game: StoredGame, call: Call) => boolean): ListedGame[] =>
  Object.values(call.state.games)
    .filter((game) => isMeant(game, call))
    .sort((one, other) => Date.parse(other.start_time) - Date.parse(one.start_time))
    .map((game) => listedGame(call, game));

/** What stands between a player and a game; the first of these that there is. */
const standing = (state: State, game: StoredGame, userId: string): StoredInvite | undefined => {
  // Leaves out what the player has set aside, so a declined invite stops counting for them once
  // they have dismissed it.
  const own = personalInvites(state, game, userId);
  const withStatus = (status: StoredInvite['invitee_status']) =>
    own.find(({ invitee_status }) => invitee_status === status);
  // The order decides when there are several records: an open invite, even through a club, comes
  // before everything else, and somebody who was nominated and has asked too stands as
  // 'requested'.
  return (
    invitesTo(state, game, userId)[0] ??
    withStatus('accepted') ??
    withStatus('requested') ??
    withStatus('nominated') ??
    withStatus('declined')
  );
};

/** What a player was sent or has asked for, without what was sent to their clubs. */
const personalInvites = (state: State, game: StoredGame, userId: string): StoredInvite[] =>
  Object.values(state.invites).filter(
    (invite) =>
      invite.game === game._id && playerOfInvite(invite) === userId && !invite.set_aside?.includes(userId),
  );

/**
 * Covers invites to the player's clubs too, by way of isSentTo, but only those still open:
 * accepted and declined ones are left out.
 */
const invitesTo = (state: State, game: StoredGame, userId: string): StoredInvite[] =>
  Object.values(state.invites).filter(
    (invite) =>
      invite.game === game._id && invite.invitee_status === 'invited' && isSentTo(state, invite, userId),
  );

/**
 * Finds unanswered requests only. After a rejection, which deletes the record, the player can
 * therefore ask again.
 */
const ownRequest = (state: State, game: StoredGame, userId: string) =>
  Object.values(state.invites).find(
    ({ game: at, sender, invitee_status }) =>
      at === game._id && sender === userId && invitee_status === 'requested',
  );

export const inviteRecord = (state: State, invite: StoredInvite): GameInvite => {
  // Stored invites hold only ids. Here the players become summaries, and the club is filled in
  // only if the state still has it.
  const { _id, game, sender, receiver, club = '', invitee_status } = invite;
  const invited = state.clubs[club];
  return {
    _id,
    game,
    invitee_status,
    sender: summaryOf(state, sender),
    receiver: receiver ? summaryOf(state, receiver) : undefined,
    club: invited && { _id: invited._id, name: invited.name, display_picture: invited.display_picture },
  };
};

/** What a host reads when a player cannot be let in. */
const hostsWords: Record<NoJoining, string> = {
  ...noJoiningWords,
  dues: 'This player has to clear earlier payments first.',
  full: 'Your game is full.',
};

/** For the hosts of its game, as long as nobody has answered it. */
const openRequest = (call: Call, status: StoredInvite['invitee_status']) => {
  const { state, params } = call;
  const invite = found(state.invites[params.invite_id], 'request');
  // The hosts' check uses the game named in the invite, not one from the request, so an invite id
  // cannot be answered through some other game.
  const game = hostedGame(call, invite.game);
  // Each route passes the one status it handles. A nomination sent to the route for requests is
  // refused, as is anything answered before.
  if (invite.invitee_status !== status) throw new Refusal('This request was answered already.');
  return { game, invite };
};

const reject = (call: Call, status: StoredInvite['invitee_status']) => {
  const { game, invite } = openRequest(call, status);
  // Deleted rather than marked, so nothing of a rejected request shows up in the player's state.
  delete call.state.invites[invite._id];
  return answered(call, game);
};

/** What is left to answer. Open pages of the game show whether there is anything. */
const answered = (call: Call, game: StoredGame): GameInvite[] => {
  tellPages(call, game.channel);
  return requestsOf(call.state, game);
};

/** What still waits for a host. */
const requestsOf = (state: State, game: StoredGame): GameInvite[] =>
  openRequests(state, game).map((invite) => inviteRecord(state, invite));

/**
 * To players and clubs; requests and nominations are none. An accepted request that still has to be paid for is an open
 * invite.
 */
const sentInvites = (call: Call, gameId: string): GameInvite[] => {
  const { state } = call;
  const game = hostedGame(call, gameId);
  // Nominations are left out even though they name a receiver, because no host has approved them
  // yet.
  return Object.values(state.invites)
    .filter((invite) => invite.game === game._id && invite.invitee_status !== 'nominated')
    .flatMap((invite) => {
      const record = inviteRecord(state, invite);
      // An accepted request has no receiver, so its sender is put there. The change is made on the
      // copy for the reply; the stored record stays 'accepted'.
      if (isToBePaid(state, invite))
        return { ...record, receiver: record.receiver ?? record.sender, invitee_status: 'invited' };
      // An empty list makes flatMap drop the entry. This removes plain requests, which have
      // neither receiver nor club.
      return invite.receiver || invite.club ? record : [];
    });
};
