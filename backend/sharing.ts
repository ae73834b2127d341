import type { SentGameInvite, ShareTargets } from '@/domain/records';
import { found, text } from './checks';
import { clubsOf } from './clubs';
import { type Call, type Endpoints, Refusal, Success } from './endpoint';
import { newId } from './ids';
import { push } from './outbox';
import { summariesOf } from './players';
import type { State, StoredGame } from './state';

export const sharing: Endpoints = {
  'GET v3/share/all': ({ state, me }) => {
    const targets: ShareTargets = {
      users: summariesOf(state, me.followers),
      clubs: clubsOf(state, me._id),
    };
    return new Success(null, { ...targets });
  },

  'POST v3/invite/game_new/:game_id': ({ state, params }) => sentInvites(state, params.game_id),
  'POST v2/game/send/invite': (call) => invite(call),
  'POST v2/game/revoke/invite/:invite_id': ({ state, me, params }) => {
    const invite = found(state.invites[params.invite_id], 'invite');
    const game = found(state.games[invite.game], 'game');
    if (invite.sender !== me._id && !game.host.includes(me._id))
      throw new Refusal('Only a host can take back what others sent.', 403);
    delete state.invites[invite._id];
    return sentInvites(state, game._id);
  },
};

const sentInvites = (state: State, gameId: string): SentGameInvite[] =>
  Object.values(state.invites)
    .filter(({ game }) => game === gameId)
    .map(({ _id, receiver, club, invitee_status }) => ({ _id, receiver, club, invitee_status }));

/** The receiver is a player or a club: their ids tell. */
const invite = (call: Call) => {
  const { state, me, now, body } = call;
  const game = found(state.games[text(body.game)], 'game');
  const id = text(body.receiver);
  const target = state.clubs[id] ? { club: id } : { receiver: found(state.users[id], 'player')._id };
  if (!game.users.includes(me._id)) throw new Refusal('Only its players can invite to a game.', 403);
  if (game.users.includes(id)) throw new Refusal('This player is already in the game.');
  const isInvited = sentInvites(state, game._id).some(({ receiver, club }) => [receiver, club].includes(id));
  if (!isInvited) {
    const _id = newId('invite');
    state.invites[_id] = {
      _id,
      game: game._id,
      sender: me._id,
      ...target,
      invitee_status: 'invited',
      created_at: now.toISOString(),
      read: false,
    };
    for (const userId of state.clubs[id]?.members ?? [id])
      if (!game.users.includes(userId)) pushInvite(call, game, userId);
  }
  return sentInvites(state, game._id);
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
