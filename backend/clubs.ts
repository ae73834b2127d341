import type { Club, PlayerSummary, SentClubInvite } from '@/domain/records';
import { addAlert, closeAlert } from './alerts';
import { found, pageOf, text } from './checks';
import { type Call, type Endpoints, Refusal, Success } from './endpoint';
import { newId } from './ids';
import { friendsAmong, summariesOf } from './players';
import type { State, StoredClub } from './state';

export const clubs: Endpoints = {
  'POST v3/club/clubs_to_join': ({ state, me, body }): Club[] => {
    const others = liveClubs(state)
      .filter((club) => !club.members.includes(me._id))
      .map((club) => ({ club, friends: friendsAmong(me, club.members) }))
      .sort((one, other) => other.friends.length - one.friends.length);
    return pageOf(others, body, 20).map(({ club, friends }) => ({
      ...clubRecord(state, club),
      mutuals: summariesOf(state, friends),
    }));
  },

  // Whom the player can invite.
  'POST v3/share/club/:club_id': ({ state, me, params }) => {
    liveClub(state, params.club_id);
    const users: PlayerSummary[] = summariesOf(state, me.followers);
    return new Success(null, { users });
  },
  'POST v3/club/sent_invites/:club_id': (call) => sentInvites(call.state, ownClub(call, call.params.club_id)),
  'POST v3/club/invite': (call) => {
    const club = ownClub(call, text(call.body.club));
    const { _id: receiver } = found(call.state.users[text(call.body.user)], 'player');
    if (club.members.includes(receiver)) throw new Refusal('This player is already in the club.');
    if (!sentInvites(call.state, club).some((invite) => invite.receiver === receiver))
      invite(call, club, receiver);
    return sentInvites(call.state, club);
  },
  'POST v3/club/invite/revoke': (call) => {
    const { state, me, body } = call;
    const { _id, sender, receiver, ...invite } = found(state.clubRequests[text(body.request)], 'invite');
    const club = ownClub(call, invite.club);
    if (sender !== me._id && !club.captains.includes(me._id))
      throw new Refusal('Only a captain can take back what others sent.', 403);
    delete state.clubRequests[_id];
    if (receiver) closeAlert(state, receiver, ({ requestId }) => requestId === _id);
    return sentInvites(state, club);
  },
};

export const liveClubs = (state: State): StoredClub[] =>
  Object.values(state.clubs).filter((club) => !club.is_deleted);

const liveClub = (state: State, clubId: string): StoredClub =>
  found(
    liveClubs(state).find(({ _id }) => _id === clubId),
    'club',
  );

export const clubsOf = (state: State, userId: string): Club[] =>
  liveClubs(state)
    .filter((club) => club.members.includes(userId))
    .map((club) => clubRecord(state, club));

export const clubRecord = (state: State, club: StoredClub): Club => ({
  ...club,
  captains: summariesOf(state, club.captains),
  members: summariesOf(state, club.members),
});

const ownClub = ({ state, me }: Call, clubId: string): StoredClub => {
  const club = liveClub(state, clubId);
  if (!club.members.includes(me._id)) throw new Refusal('Only members can invite to a club.', 403);
  return club;
};

const sentInvites = (state: State, { _id }: StoredClub): SentClubInvite[] =>
  Object.values(state.clubRequests).filter(({ club }) => club === _id);

/** Captains invite, and everyone does where the club lets them; others can only suggest a player. */
const invite = (call: Call, club: StoredClub, receiver: string) => {
  const { state, me, now } = call;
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
  if (mayInvite) addAlert(call, receiver, { alertType: 'clubInvite', club: club._id, requestId: _id });
};
