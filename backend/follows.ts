import type { FollowListEntry, FollowRequestEntry, SyncedContacts } from '@/domain/records';
import { addAlert, closeAlert } from './alerts';
import { count, found } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { playersOf, summary, userRecord } from './players';
import type { State, StoredUser } from './state';

const page = 15;
const mostSuggestions = 20;

export const follows: Endpoints = {
  // One call for every label of the button: it follows, asks, or takes either back.
  'POST v2/user/send_friend_request/:user_id': (call) => {
    const { state, me, params } = call;
    const other = found(state.users[params.user_id], 'player');
    if (other === me) throw new Refusal('You cannot follow yourself.');
    if (me.following.includes(other._id)) {
      me.following = without(me.following, other._id);
      other.followers = without(other.followers, me._id);
    } else if (me.sent_requests.includes(other._id)) {
      dropRequest(state, me, other);
    } else if (other.visibility === 'public') {
      follow(me, other);
      addAlert(
        call,
        other._id,
        { alertType: 'follows', users: [me._id] },
        `${me.handle}: started following you`,
      );
    } else {
      me.sent_requests = [...me.sent_requests, other._id];
      other.requests = [...other.requests, me._id];
      addAlert(
        call,
        other._id,
        { alertType: 'followRequest', users: [me._id], action: 'pending' },
        `${me.handle}: asks to follow you`,
      );
    }
    return userRecord(state, me);
  },
  'POST v2/user/accept_friend_request/:user_id': (call) => {
    const { state, me } = call;
    const asker = findAsker(call);
    dropRequest(state, asker, me, 'done');
    follow(asker, me);
    addAlert(
      call,
      asker._id,
      { alertType: 'acceptedFollowRequest', users: [me._id] },
      `${me.handle}: accepted your follow request`,
    );
    return userRecord(state, me);
  },
  'POST v2/user/decline_friend_request/:user_id': (call) => {
    dropRequest(call.state, findAsker(call), call.me);
    return userRecord(call.state, call.me);
  },
  'POST user/get_requests': ({ state, me }): FollowRequestEntry[] =>
    playersOf(state, me.requests).map((user) => ({ ...summary(user), name_status: user.name_status })),

  'POST v2/user/user_followers/:user_id': (call) => pageOf(call, 'followers'),
  'POST v2/user/user_following/:user_id': (call) => pageOf(call, 'following'),

  'POST user/sync_contacts': (call) => matchContacts(call).map(summary),
  'POST v2/user/get_sync_contacts': (call): SyncedContacts => {
    const { state, me } = call;
    const known = [me._id, ...me.following, ...me.sent_requests];
    const friendsOf = (user: StoredUser) => user.followers.filter((id) => me.following.includes(id)).length;
    return {
      contacts: matchContacts(call).map(listEntry),
      suggestions: Object.values(state.users)
        .filter((user) => user.name_status && !known.includes(user._id))
        .sort((one, other) => friendsOf(other) - friendsOf(one))
        .slice(0, mostSuggestions)
        .map(listEntry),
    };
  },
};

export const listEntry = (user: StoredUser): FollowListEntry => ({
  ...summary(user),
  bio: user.bio,
  skill_rating: user.skill_rating,
});

const pageOf = ({ state, params, body }: Call, list: 'followers' | 'following') => {
  const user = found(state.users[params.user_id], 'player');
  const skip = count(body.skip, 0);
  return playersOf(state, user[list])
    .slice(skip, skip + page)
    .map(listEntry);
};

const findAsker = ({ state, me, params }: Call) => {
  if (!me.requests.includes(params.user_id)) throw new Refusal('This request was taken back.', 409);
  return found(state.users[params.user_id], 'player');
};

export const follow = (from: StoredUser, to: StoredUser) => {
  from.following = [...from.following, to._id];
  to.followers = [...to.followers, from._id];
};

export const dropRequest = (state: State, from: StoredUser, to: StoredUser, answer?: 'done') => {
  from.sent_requests = without(from.sent_requests, to._id);
  to.requests = without(to.requests, from._id);
  closeAlert(
    state,
    to._id,
    (alert) => alert.alertType === 'followRequest' && alert.users[0] === from._id,
    answer,
  );
};

const without = (ids: string[], id: string) => ids.filter((held) => held !== id);

/** Address books write numbers in many ways: the last ten digits decide. */
const matchContacts = ({ state, me, body }: Call): StoredUser[] => {
  const contacts: unknown[] = Array.isArray(body.data) ? body.data : [];
  const numbers = new Set(
    contacts
      .flatMap((contact) => (contact as { phoneNumbers?: unknown } | null)?.phoneNumbers ?? [])
      .flatMap((entry) => (typeof entry === 'object' && entry ? Object.values(entry) : [entry]))
      .map((number) => String(number).replace(/\D/g, '').slice(-10)),
  );
  return Object.values(state.users).filter((user) => user !== me && numbers.has(user.phone));
};
