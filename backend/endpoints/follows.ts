import type { FollowListEntry, FollowLists, FollowRequestEntry } from '@/domain/records';
import { addAlert, closeAlert } from '../alerts';
import { found, pageOf, texts } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { askersOf, friendsAmong, listEntry, othersThan, playersOf, summariesOf, summary } from '../players';
import type { State, StoredAlert, StoredUser } from '../state';
import { userRecord } from './profiles';

const page = 15;

export const follows: Endpoints = {
  // One call for every label of the button: it follows, asks, or takes either back.
  'POST v2/user/send_friend_request/:user_id': (call) => {
    const { state, me, params } = call;
    const other = found(state.users[params.user_id], 'player');
    if (other === me) throw new Refusal('You cannot follow yourself.');
    if (me.following.includes(other._id)) {
      unfollow(me, other);
    } else if (me.sent_requests.includes(other._id)) {
      dropRequest(state, me, other, 'withdrawn');
    } else if (other.visibility === 'public') {
      follow(me, other);
      addAlert(call, other._id, { alertType: 'follows' });
    } else {
      me.sent_requests = [...me.sent_requests, other._id];
      other.requests = [...other.requests, me._id];
      addAlert(call, other._id, { alertType: 'followRequest' });
    }
    return userRecord(call, me);
  },
  'POST v3/follow/unfollow/:user_id': (call) => {
    unfollow(call.me, found(call.state.users[call.params.user_id], 'player'));
    return userRecord(call, call.me);
  },
  'POST v2/user/accept_friend_request/:user_id': (call) => {
    accept(call, findAsker(call));
    return userRecord(call, call.me);
  },
  'POST v2/user/decline_friend_request/:user_id': (call) => {
    dropRequest(call.state, findAsker(call), call.me);
    return userRecord(call, call.me);
  },
  'POST user/get_requests': (call) => followRequests(call),
  'GET v2/user/follow_requests': (call) => followRequests(call),

  'POST v2/user/user_followers/:user_id': (call) => followPage(call, 'followers'),
  'POST v2/user/user_following/:user_id': (call) => followPage(call, 'following'),
  'POST v2/user/user_mutuals/:user_id': ({ state, me, params }): FollowLists => {
    const player = found(state.users[params.user_id], 'player');
    const list = (ids: string[]) => playersOf(state, ids).map(listEntry);
    return {
      mutuals: list(friendsAmong(me, player.followers)),
      followers: list(player.followers),
      followings: list(player.following),
    };
  },
  'POST v2/user/follow_followings': ({ state, me }) =>
    summariesOf(state, [...new Set([...me.following, ...me.followers])]),

  // `skip` holds the players that are on screen already.
  'POST v2/feed/follow/suggestions': ({ state, me, body: { skip, limit } }) =>
    pageOf(playersToFollow(state, me, texts(skip)), { limit }, 10),
  'POST v2/feed/recommended_players': ({ state, me }): FollowListEntry[] =>
    playersToFollow(state, me).map((player) => ({
      ...player,
      mutuals: summariesOf(state, friendsAmong(me, state.users[player._id].followers)),
    })),
};

const followRequests = ({ state, me }: Call): FollowRequestEntry[] =>
  askersOf(state, me).map((user) => ({ ...summary(user), name_status: user.name_status }));

/** Whom the player neither follows nor asks yet; those whom most friends follow come first. */
export const playersToFollow = (state: State, me: StoredUser, others: string[] = []): FollowListEntry[] => {
  const known = new Set([...me.following, ...me.sent_requests, ...others]);
  return othersThan(state, me)
    .filter(({ _id }) => !known.has(_id))
    .map((user) => ({ user, friends: friendsAmong(me, user.followers).length }))
    .sort((one, other) => other.friends - one.friends)
    .map(({ user }) => listEntry(user));
};

/** Whoever waited for a private player follows them once they are public. */
export const acceptAllRequests = (call: Call) => {
  for (const asker of playersOf(call.state, call.me.requests)) accept(call, asker);
};

const accept = (call: Call, asker: StoredUser) => {
  const { state, me } = call;
  dropRequest(state, asker, me, 'done');
  follow(asker, me);
  addAlert(call, asker._id, { alertType: 'acceptedFollowRequest' });
};

const followPage = ({ state, params, body: { skip } }: Call, list: 'followers' | 'following') => {
  const user = found(state.users[params.user_id], 'player');
  return pageOf(playersOf(state, user[list]), { skip }, page).map(listEntry);
};

const findAsker = ({ state, me, params }: Call) => {
  if (me.followers.includes(params.user_id)) throw new Refusal('This player follows you already.', 409);
  if (!me.requests.includes(params.user_id)) throw new Refusal('This request was taken back.', 409);
  return found(state.users[params.user_id], 'player');
};

const follow = (from: StoredUser, to: StoredUser) => {
  from.following = [...from.following, to._id];
  to.followers = [...to.followers, from._id];
};

const unfollow = (from: StoredUser, to: StoredUser) => {
  from.following = without(from.following, to._id);
  to.followers = without(to.followers, from._id);
};

const dropRequest = (state: State, from: StoredUser, to: StoredUser, answer?: 'done' | 'withdrawn') => {
  from.sent_requests = without(from.sent_requests, to._id);
  to.requests = without(to.requests, from._id);
  const isMeant = ({ alertType, users }: StoredAlert) =>
    alertType === 'followRequest' && users[0] === from._id;
  closeAlert(state, to._id, isMeant, answer);
};

const without = (ids: string[], id: string) => ids.filter((held) => held !== id);
