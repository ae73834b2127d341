import type { FeedPost, Game, SentClubInvite, SentGameInvite, ShareTargets } from '@/domain/records';
import { addAlert, closeAlert } from './alerts';
import { found, text } from './checks';
import { type Call, type Endpoints, Refusal, Success } from './endpoint';
import { gameRecord, postOf } from './games';
import { newId } from './ids';
import { clubsOf, playersOf, summary } from './players';
import type { State, StoredClub, StoredGame } from './state';

export const sharing: Endpoints = {
  'GET v3/share/all': ({ state, me }) => {
    const targets: ShareTargets = {
      users: playersOf(state, me.followers).map(summary),
      clubs: clubsOf(state, me._id),
    };
    return new Success(null, { ...targets });
  },

  'POST v3/invite/game_new/:game_id': ({ state, params }) => gameInvites(state, params.game_id),
  'POST v2/game/send/invite': (call) => inviteToGame(call),
  'POST v2/game/revoke/invite/:invite_id': ({ state, me, params }) => {
    const invite = found(state.invites[params.invite_id], 'invite');
    const game = found(state.games[invite.game], 'game');
    if (invite.sender !== me._id && !game.host.includes(me._id))
      throw new Refusal('Only a host can take back what others sent.', 403);
    delete state.invites[invite._id];
    return gameInvites(state, game._id);
  },

  'GET v2/feed/fetch_shoutout_for_the_game/:game_id': ({ state, params }): FeedPost | Record<string, never> =>
    postOf(state, params.game_id) ?? {},
  'POST v2/feed/post_on_lumo': (call) => {
    const game = hostedGame(call);
    if (!postOf(call.state, game._id)) {
      const _id = newId('post');
      call.state.posts[_id] = { _id, game: game._id, shoutouts: [], created_at: call.now.toISOString() };
    }
    return gameRecord(call.state, game);
  },
  'POST v2/feed/remove_post_on_lumo': (call) => {
    const game = hostedGame(call);
    const post = postOf(call.state, game._id);
    if (post) delete call.state.posts[post._id];
    return gameRecord(call.state, game);
  },
  'POST v2/game/shoutout': (call) => changeShoutouts(call, (others) => [...others, call.me._id]),
  'POST v2/game/remove_shoutout': (call) => changeShoutouts(call, (others) => others),

  'POST v3/share/club/:club_id': ({ state, me, params }) => {
    found(state.clubs[params.club_id], 'club');
    return new Success(null, { users: playersOf(state, me.followers).map(summary) });
  },
  'POST v3/club/sent_invites/:club_id': ({ state, me, params }) =>
    clubInvites(state, clubWith(state, me._id, params.club_id)),
  'POST v3/club/invite': (call) => inviteToClub(call),
  'POST v3/club/invite/revoke': ({ state, me, body }) => {
    const request = found(state.clubRequests[text(body.request)], 'invite');
    const club = clubWith(state, me._id, request.club);
    delete state.clubRequests[request._id];
    if (request.receiver) closeAlert(state, request.receiver, ({ requestId }) => requestId === request._id);
    return clubInvites(state, club);
  },
};

/** The receiver is a player or a club: their ids tell. */
const inviteToGame = ({ state, me, now, body }: Call) => {
  const game = found(state.games[text(body.game)], 'game');
  const receiver = text(body.receiver);
  const target = Object.hasOwn(state.clubs, receiver) ? { club: receiver } : { receiver };
  if (target.receiver) found(state.users[receiver], 'player');
  if (!game.users.includes(me._id)) throw new Refusal('Only its players can invite to a game.', 403);
  if (game.users.includes(receiver)) throw new Refusal('This player is already in the game.');
  const isInvited = gameInvites(state, game._id).some(
    (invite) => (invite.club ?? invite.receiver) === receiver,
  );
  if (!isInvited) {
    const _id = newId('invite');
    const created_at = now.toISOString();
    const invite = { _id, game: game._id, sender: me._id, ...target, created_at, read: false };
    state.invites[_id] = { ...invite, invitee_status: 'invited' };
  }
  return gameInvites(state, game._id);
};

const gameInvites = (state: State, gameId: string): SentGameInvite[] =>
  Object.values(state.invites)
    .filter(({ game }) => game === gameId)
    .map(({ _id, receiver, club, invitee_status }) => ({ _id, receiver, club, invitee_status }));

const hostedGame = ({ state, me, body }: Call): StoredGame => {
  const game = found(state.games[text(body.game)], 'game');
  if (!game.host.includes(me._id)) throw new Refusal('Only a host can change where the game shows.', 403);
  return game;
};

const changeShoutouts = ({ state, me, body }: Call, change: (others: string[]) => string[]): Game => {
  const post = found(state.posts[text(body.feed)], 'post');
  post.shoutouts = change(post.shoutouts.filter((id) => id !== me._id));
  return gameRecord(state, found(state.games[post.game], 'game'));
};

/** Captains invite, and everyone does where the club lets them; others can only suggest a player. */
const inviteToClub = (call: Call) => {
  const { state, me, now, body } = call;
  const club = clubWith(state, me._id, text(body.club));
  const { _id: receiver } = found(state.users[text(body.user)], 'player');
  if (club.members.includes(receiver)) throw new Refusal('This player is already in the club.');
  if (!clubInvites(state, club).some((invite) => invite.receiver === receiver)) {
    const mayInvite = club.invite_policy === 'all' || club.captains.includes(me._id);
    const _id = newId('club_request');
    state.clubRequests[_id] = {
      _id,
      type: mayInvite ? 'club_invite' : 'nomination',
      club: club._id,
      sender: me._id,
      receiver,
      invitee_status: mayInvite ? 'invited' : 'nominated',
      created_at: now.toISOString(),
    };
    if (mayInvite)
      addAlert(
        call,
        receiver,
        { alertType: 'clubInvite', users: [me._id], club: club._id, requestId: _id, action: 'pending' },
        `${me.handle}: invites you to ${club.name}`,
      );
  }
  return clubInvites(state, club);
};

const clubWith = (state: State, userId: string, clubId: string): StoredClub => {
  const club = found(state.clubs[clubId], 'club');
  if (!club.members.includes(userId)) throw new Refusal('Only members can invite to a club.', 403);
  return club;
};

const clubInvites = (state: State, { _id }: StoredClub): SentClubInvite[] =>
  Object.values(state.clubRequests).filter(({ club }) => club === _id);
