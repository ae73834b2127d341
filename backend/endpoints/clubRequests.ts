/*
 * Handles the three ways into a club: an invite to a player, a player's own request to join, and a
 * member's nomination of somebody else. All are items in state.clubRequests, told apart by type
 * and by a status that says whether they still wait for an answer. Helpers find an item, check
 * that it is open and that the caller may decide, and the endpoints then change or drop it.
 * Whoever gets in does so through joinClub, which also settles the other items between player and
 * club.
 */
import type { ClubRequest, PlayerSummary, SentClubInvite } from '@/domain/records';
import { addAlert } from '../alerts';
import { found, text } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { summaryOf } from '../gameRecords';
import { newId } from '../ids';
import { tellPages } from '../notices';
import { summariesOf } from '../players';
import type { State, StoredClub, StoredClubRequest } from '../state';
import { joinClub } from './clubMembers';
import { closeItem, dropItem, ledClub, liveClub, liveClubs, openItems, ownClub } from './clubs';

/** Who invites, suggests or asks whom into a club, and what becomes of it. */
export const clubRequests: Endpoints = {
  // For the captains to decide on; others have nothing to see here.
  'GET v3/club/pending/:club_id': (call): ClubRequest[] => {
    const { state, me, params } = call;
    const club = found(state.clubs[params.club_id], 'club');
    // Others get an empty list, not a refusal, so the app can ask for any player.
    if (!club.captains.includes(me._id)) return [];
    return openItems(state, club).map((item) => requestRecord(state, item));
  },
  // What waits for the player's own answer.
  'POST v2/group_invite/fetch_invite_by_user/:user_id': ({ state, me, params }): ClubRequest[] => {
    if (params.user_id !== me._id) throw new Refusal('These invites are for somebody else.', 403);
    return liveClubs(state)
      .flatMap((club) => openItems(state, club))
      .filter(({ type, receiver }) => type === 'club_invite' && receiver === me._id)
      .map((item) => requestRecord(state, item));
  },

  // Whom the player can invite.
  'POST v3/share/club/:club_id': ({ state, me, params }) => {
    // The result is not used: the call is there for its check of the club.
    liveClub(state, params.club_id);
    // Followers who are in the club already are not filtered out here; inviting one of them is
    // refused by the invite endpoint.
    const users: PlayerSummary[] = summariesOf(state, me.followers);
    return new Success(null, { users });
  },
  'POST v3/club/sent_invites/:club_id': (call) => sentInvites(call.state, ownClub(call, call.params.club_id)),

  'POST v3/club/invite': (call) => {
    const club = ownClub(call, text(call.body.club));
    const { _id: receiver } = found(call.state.users[text(call.body.user)], 'player');
    if (club.members.includes(receiver)) throw new Refusal('This player is already in the club.');
    // Any item of this club that names the player counts, whatever its status. Inviting twice
    // therefore adds nothing and alerts nobody again, and the caller still gets the current list.
    if (!sentInvites(call.state, club).some((invite) => invite.receiver === receiver))
      invite(call, club, receiver);
    return sentInvites(call.state, club);
  },
  'POST v3/club/invite/revoke': (call) => {
    const invite = found(call.state.clubRequests[text(call.body.request)], 'invite');
    // takeBack checks who may do this and returns the club, from which the list is read after the
    // invite is gone.
    return sentInvites(call.state, takeBack(call, invite));
  },
  'POST v3/club/invite/accept': (call) => {
    const item = openItem(call.state, call.body.request, 'club_invite', 'invite');
    // openItem has checked type and status, not whose invite it is, so that is checked here,
    // before anything changes.
    if (item.receiver !== call.me._id) throw new Refusal('This invite is for somebody else.', 403);
    // joinClub sets the status to accepted and posts the notice, so neither is done here.
    joinClub(call, liveClub(call.state, item.club), call.me);
    return null;
  },
  'POST v3/club/invite/decline': (call) => {
    const item = openItem(call.state, call.body.request, 'club_invite', 'invite');
    if (item.receiver !== call.me._id) throw new Refusal('This invite is for somebody else.', 403);
    // The status stays on record as rejected, unlike a declined request to join, which is dropped.
    item.invitee_status = 'rejected';
    closeItem(call.state, item._id);
    tellClub(call, item);
    return null;
  },

  'POST v3/club/request/:club_id': (call) => {
    const { state, me, params } = call;
    const club = liveClub(state, params.club_id);
    if (club.members.includes(me._id)) throw new Refusal('You are already in this club.');
    // One open request per player and club: asking again succeeds without a second item or new
    // alerts to the captains.
    if (!ownRequest(call, club._id)) {
      const { _id } = addItem(call, club, { type: 'club_request', invitee_status: 'requested' });
      askCaptains(call, club, { alertType: 'clubJoinRequest', requestId: _id });
    }
    return null;
  },
  // By the id of the request or of its club.
  'POST v3/club/request/revoke/:id': (call) => {
    const request = ownRequest(call, call.params.id);
    // With nothing to take back the call still succeeds, so a repeated tap does no harm. A request
    // of somebody else is not found here either.
    if (request) {
      // The object in hand outlives its removal from the state, so tellClub can still read the
      // club from it.
      dropItem(call.state, request._id, 'withdrawn');
      tellClub(call, request);
    }
    return null;
  },
  'POST v3/club/request/accept/:request_id': (call) => {
    const { state, params } = call;
    const { club, sender } = askedOfCaptains(call, params.request_id, 'club_request');
    // The one who joins is the sender of the request, while the caller is the captain who accepts.
    joinClub(call, club, found(state.users[sender], 'player'));
    addAlert(call, sender, { alertType: 'acceptedClubInvite', club: club._id });
    return null;
  },
  'POST v3/club/request/decline/:request_id': (call) => {
    const { _id, club } = askedOfCaptains(call, call.params.request_id, 'club_request');
    // Once it is dropped, ownRequest finds nothing more, so the player may ask again.
    dropItem(call.state, _id);
    tellPages(call, club.channel);
    return null;
  },

  // The nominated player is asked then.
  'POST v3/club/nomination/accept/:nomination_id': (call) => {
    const { _id, club, receiver = '' } = askedOfCaptains(call, call.params.nomination_id, 'nomination');
    // Goes through the state, as askedOfCaptains returns a copy and a change to that would be
    // lost. The item keeps its id and its sender, and the nominated player can now answer it as an
    // invite by that same id.
    Object.assign(call.state.clubRequests[_id], { type: 'club_invite', invitee_status: 'invited' });
    closeItem(call.state, _id);
    addAlert(call, receiver, { alertType: 'clubInvite', club: club._id, requestId: _id });
    tellPages(call, club.channel);
    return null;
  },
  'POST v3/club/nomination/revoke/:nomination_id': (call) => {
    // Works while it is still a nomination: once a captain has accepted it, its type is
    // club_invite and openItem refuses.
    takeBack(call, openItem(call.state, call.params.nomination_id, 'nomination', 'request'));
    return null;
  },
  'POST v3/club/nomination/decline/:nomination_id': (call) => {
    const { _id, club } = askedOfCaptains(call, call.params.nomination_id, 'nomination');
    // Written to the stored item for the same reason as above. It remains there, so nominating
    // this player again adds nothing until it is taken back.
    call.state.clubRequests[_id].invitee_status = 'rejected';
    closeItem(call.state, _id);
    tellPages(call, club.channel);
    return null;
  },
};

/** Its members see who is invited, and its captains who waits for them. */
const tellClub = (call: Call, { club }: StoredClubRequest) => tellPages(call, call.state.clubs[club].channel);

/**
 * Replaces the ids of the players by their summaries. A request to join has no receiver, as it is
 * addressed to the captains.
 */
const requestRecord = (state: State, item: StoredClubRequest): ClubRequest => ({
  ...item,
  sender: summaryOf(state, item.sender),
  receiver: item.receiver ? summaryOf(state, item.receiver) : undefined,
});

/** For whoever has sent it, and for captains. */
const takeBack = (call: Call, { _id, sender, club: clubId }: StoredClubRequest): StoredClub => {
  const club = ownClub(call, clubId);
  // The sender needs no rank, so a member can withdraw an own nomination; captains can take back
  // anybody's.
  if (sender !== call.me._id && !club.captains.includes(call.me._id))
    throw new Refusal('Only a captain can take back what others sent.', 403);
  dropItem(call.state, _id, 'withdrawn');
  tellPages(call, club.channel);
  return club;
};

const sentInvites = (state: State, { _id }: StoredClub): SentClubInvite[] =>
  Object.values(state.clubRequests).filter(({ club }) => club === _id);

/** Captains invite, and everyone does where the club lets them; others can only suggest a player. */
const invite = (call: Call, club: StoredClub, receiver: string) => {
  // Type, status and alert must agree. In a club whose policy is not 'all', a plain member's
  // invite becomes a nomination with status nominated, and the captains are alerted; a captain's
  // becomes a club_invite with status invited, and the player is alerted.
  const mayInvite = club.invite_policy === 'all' || club.captains.includes(call.me._id);
  const { _id: requestId } = addItem(call, club, {
    receiver,
    type: mayInvite ? 'club_invite' : 'nomination',
    invitee_status: mayInvite ? 'invited' : 'nominated',
  });
  if (mayInvite) addAlert(call, receiver, { alertType: 'clubInvite', club: club._id, requestId });
  else askCaptains(call, club, { alertType: 'clubNomination', requestId });
};

const addItem = (
  call: Call,
  club: StoredClub,
  item: Pick<StoredClubRequest, 'type' | 'receiver' | 'invitee_status'>,
): StoredClubRequest => {
  const { state, me, now } = call;
  const _id = newId('club_request');
  // The caller is the sender of whatever is added. The item is stored before the pages are told,
  // so that whoever looks again finds it.
  state.clubRequests[_id] = { _id, club: club._id, sender: me._id, ...item, created_at: now.toISOString() };
  tellPages(call, club.channel);
  return state.clubRequests[_id];
};

const askCaptains = (
  call: Call,
  { _id: club, captains }: StoredClub,
  about: { alertType: 'clubJoinRequest' | 'clubNomination'; requestId: string },
) => {
  // Each captain gets an alert of their own with the same requestId, whichever of them answers.
  for (const captain of captains) addAlert(call, captain, { ...about, club });
};

/**
 * Guards against answering twice: the type must match and the status must be one of the three that
 * wait. Returns the stored object itself, so a status set on it is kept.
 */
const openItem = (state: State, id: unknown, type: StoredClubRequest['type'], what: string) => {
  const item = found(state.clubRequests[text(id)], what);
  if (item.type !== type || !['invited', 'requested', 'nominated'].includes(item.invitee_status))
    throw new Refusal(`This ${what} was answered already.`, 409);
  return item;
};

const askedOfCaptains = (call: Call, id: string, type: 'club_request' | 'nomination') => {
  const item = openItem(call.state, id, type, 'request');
  // A copy in which club is the club itself and no longer its id. Changes to the item have to be
  // made in state.clubRequests.
  return { ...item, club: ledClub(call, item.club) };
};

/**
 * Takes the id of a request or of a club, as the app may know just one of them. Sender and status
 * are checked as well, so an answered request or that of another player does not match.
 */
const ownRequest = ({ state, me }: Call, id: string) =>
  Object.values(state.clubRequests).find(
    ({ _id, type, club, sender, invitee_status }) =>
      type === 'club_request' &&
      sender === me._id &&
      invitee_status === 'requested' &&
      [_id, club].includes(id),
  );
