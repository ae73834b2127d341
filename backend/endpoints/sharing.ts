import { isOver } from '@/domain/games';
import type { SentGameInvite, ShareTargets } from '@/domain/records';
import { addAlert } from '../alerts';
import { found, text } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { isToBePaid, playerOfInvite } from '../gameInvites';
import { newId } from '../ids';
import { tellPages } from '../notices';
import { push } from '../outbox';
import { summariesOf } from '../players';
import { noJoiningWords } from '../spots';
import type { StoredGame } from '../state';
import { clubsOf, ownClub } from './clubs';

export const sharing: Endpoints = {
  'GET v3/share/all': ({ state, me }) => {
    const targets: ShareTargets = {
      users: summariesOf(state, me.followers),
      clubs: clubsOf(state, me._id),
    };
    return new Success(null, { ...targets });
  },

  'POST v3/invite/game_new/:game_id': (call) =>
    sentInvites(call, found(call.state.games[call.params.game_id], 'game')),
  'POST v2/game/send/invite': (call) => invite(call),
  // One that is gone already was taken back.
  'POST v2/game/revoke/invite/:invite_id': (call) => {
    const { state, me, params, body } = call;
    const invite = state.invites[params.invite_id];
    const game = found(state.games[invite?.game ?? text(body.game)], 'game');
    if (invite && invite.sender !== me._id && !game.host.includes(me._id))
      throw new Refusal('Only a host can take back what others sent.', 403);
    delete state.invites[params.invite_id];
    if (invite) tellPages(call, game.channel);
    return sentInvites(call, game);
  },
};

/**
 * Whoever has asked to join stands among them. An accepted request that still has to be paid for is an open invite. Of a
 * private game, others than its players see what they have sent or received themselves.
 */
const sentInvites = ({ state, me }: Call, { _id, private_game, users }: StoredGame): SentGameInvite[] =>
  Object.values(state.invites)
    .filter(
      ({ game, sender, receiver }) =>
        game === _id && (!private_game || [...users, sender, receiver].includes(me._id)),
    )
    .map((invite) => ({
      _id: invite._id,
      sender: invite.sender,
      receiver: playerOfInvite(invite),
      club: invite.club,
      invitee_status: isToBePaid(state, invite) ? 'invited' : invite.invitee_status,
    }));

/** The receiver is a player or a club: their ids tell. */
const invite = (call: Call) => {
  const { state, me, now, body } = call;
  const game = found(state.games[text(body.game)], 'game');
  const id = text(body.receiver);
  const target = state.clubs[id] ? { club: id } : { receiver: found(state.users[id], 'player')._id };
  const isHost = game.host.includes(me._id);
  if (game.private_game && !game.users.includes(me._id))
    throw new Refusal('Only its players can invite to a private game.', 403);
  if (game.private_game && !isHost && 'club' in target)
    throw new Refusal('Private games cannot be shared to clubs by other players.', 403);
  if ('club' in target) {
    const { game_policy, captains } = ownClub(call, id);
    if (game_policy === 'captain' && !captains.includes(me._id))
      throw new Refusal('Only captains can share games with this club.', 403);
  }
  if (isOver(game, now)) throw new Refusal(noJoiningWords.over);
  if (game.users.includes(id)) throw new Refusal('This player is already in the game.');

  const invitee_status = game.private_game && !isHost ? 'nominated' : 'invited';
  const held = Object.values(state.invites).find(
    ({ game: at, receiver, club }) => at === game._id && (receiver === id || club === id),
  );
  if (held && !(held.invitee_status === 'nominated' && isHost)) return sentInvites(call, game);
  const _id = held?._id ?? newId('invite');
  state.invites[_id] = {
    _id,
    game: game._id,
    sender: me._id,
    ...target,
    invitee_status,
    created_at: now.toISOString(),
  };
  if (invitee_status === 'nominated') {
    for (const host of game.host)
      addAlert(call, host, { alertType: 'gameNomination', game: game._id, requestId: _id });
  } else
    for (const userId of state.clubs[id]?.members ?? [id])
      if (!game.users.includes(userId)) pushInvite(call, game, userId);
  tellPages(call, game.channel);
  return sentInvites(call, game);
};

/** The title also lights the dot of the Games tab. */
export const pushInvite = (call: Call, game: StoredGame, userId: string) => {
  if (userId !== call.me._id)
    push(call, userId, {
      title: 'Game Invite',
      message: `${call.me.handle}: invites you to ${game.name}`,
      data: { notif_type: 'game_invite', route: 'game_invite', game: game._id },
    });
};
