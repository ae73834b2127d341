import { isAmong, isOver } from '@/domain/games';
import { isFull } from '@/domain/spots';
import { addAlert } from './alerts';
import { type Call, type Happening, inNameOf } from './endpoint';
import { isSentTo, playerOfInvite, setAside } from './gameInvites';
import { addedExpense, owesShare } from './gameMoney';
import { heldSpots, type Moment } from './heldSpots';
import { addNotice } from './notices';
import type { State, StoredGame } from './state';

export const isFullFor = (moment: Moment, game: StoredGame, userId: string): boolean =>
  isFull(game, heldSpots(moment, game, userId).length);

export type NoJoining = 'dues' | 'over' | 'full' | 'private' | 'pay_to_join';

/** What keeps a player out of a game; whoever is in it already is kept out by nothing. */
export const whyNotJoin = (
  moment: Moment,
  game: StoredGame,
  userId: string,
  {
    paying = false,
    invited = isInvited(moment.state, game, userId),
    owes = owesShare(moment.state, userId),
  } = {},
): NoJoining | undefined => {
  if (game.users.includes(userId)) return;
  if (isOver(game, moment.now)) return 'over';
  if (owes) return 'dues';
  if (game.private_game && !invited) return 'private';
  if (isFullFor(moment, game, userId)) return 'full';
  if (game.pay_to_join && !paying) return 'pay_to_join';
};

export const noJoiningWords: Record<NoJoining, string> = {
  dues: 'Clear your pending payments first.',
  over: 'This game can no longer be joined.',
  full: 'game is full',
  private: 'This is a private game. Ask its host to join.',
  pay_to_join: 'This game is joined by paying your share.',
};

/** By an open invite, their own or their club's, or by a request that a host accepted. */
export const isInvited = (state: State, { _id }: StoredGame, userId: string): boolean =>
  Object.values(state.invites).some((invite) => {
    const { game, invitee_status } = invite;
    if (game !== _id) return false;
    if (invitee_status === 'accepted') return playerOfInvite(invite) === userId;
    return invitee_status === 'invited' && isSentTo(state, invite, userId);
  });

/** Puts a player into a game; whether they may is asked before. Taken twice, it counts once. */
export const takeSpot = (call: Call, game: StoredGame, userId = call.me._id) => {
  if (game.users.includes(userId)) return;
  const { state } = call;
  const isOther = (id: string) => id !== userId;
  if (game.users.length < 2) game.expense_cap = addedExpense(game);
  game.users = [...game.users, userId];
  game.waitlist = game.waitlist.filter(isOther);
  game.players_left = game.players_left.filter(isOther);
  game.removed_players = game.removed_players.filter(isOther);
  for (const invite of Object.values(state.invites))
    if (invite.game === game._id && playerOfInvite(invite) === userId) invite.invitee_status = 'accepted';
  for (const { _id, game: held, user } of Object.values(state.heldSpots))
    if (held === game._id && user === userId) delete state.heldSpots[_id];
  const { handle } = state.users[userId];
  addNotice(call, game.channel, {
    message_type: 'joined',
    message: `${handle} joined the game`,
    author: userId,
  });
};

/**
 * Takes a player out of a game. An accepted invite goes with them: they would have to be asked again. Whoever was removed
 * doesn't come back through their club either.
 */
export const leaveSpot = (call: Call, game: StoredGame, userId: string, how: 'left' | 'removed') => {
  if (!game.users.includes(userId)) return;
  const { state } = call;
  const isOther = (id: string) => id !== userId;
  game.users = game.users.filter(isOther);
  game.host = game.host.filter(isOther);
  if (how === 'left') game.players_left = [...game.players_left.filter(isOther), userId];
  else game.removed_players = [...game.removed_players.filter(isOther), userId];
  for (const invite of Object.values(state.invites).filter(({ game: at }) => at === game._id)) {
    const { _id, club, invitee_status } = invite;
    if (club) {
      if (how === 'removed') setAside(invite, userId);
    } else if (playerOfInvite(invite) === userId && ['accepted', 'requested'].includes(invitee_status))
      delete state.invites[_id];
  }
  const { handle } = state.users[userId];
  addNotice(call, game.channel, {
    ...(how === 'left'
      ? { message_type: 'left_the_game', message: `${handle} left the game` }
      : { message_type: 'kick_player', message: `${handle} was removed from the game` }),
    author: userId,
    alsoTo: [userId],
  });
  tellWaiters(call, game);
};

/**
 * Whenever a spot has opened, everybody who waits hears of it, in the host's name; the first to join has it. Only `doer`,
 * who has let it go, knows.
 */
export const tellWaiters = (happening: Happening, game: StoredGame, doer?: string) => {
  if (isOver(game, happening.now) || isFull(game, heldSpots(happening, game).length)) return;
  const call = inNameOf(happening, game.host[0]);
  for (const userId of game.waitlist)
    if (userId !== doer && !isAmong(game.users, userId))
      addAlert(call, userId, { alertType: 'WlGameSpotOpened', game: game._id });
};
