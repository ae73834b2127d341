import { pathId } from '@/domain/ids';
import { followedBy } from '@/domain/pages';
import type {
  ContactMatch,
  FollowListEntry,
  FollowRequestEntry,
  SyncedContact,
  SyncedContacts,
  UserRecord,
} from '@/domain/records';
import { readContacts } from '@/platform/contacts';
import { ask, carriesList, carriesRecord } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { loginConstants } from '../actionTypes';
import type { Asking } from '../store';

/** The phone's address book; the backend lends one where the device has none. Null when it cannot be read. */
export const readAddressBook = async (): Promise<SyncedContact[] | null> => {
  try {
    const contacts = await readContacts();
    if (contacts) return contacts;
  } catch {
    return null;
  }
  const answer = await ask<SyncedContact[]>('post', 'user/sample_contacts', {}, { accepts: carriesList });
  return answer.ok ? answer.data : null;
};

/** Finds the players in the phone's address book; "pass" when the player would rather not. */
export const getContactSync =
  (contacts: SyncedContact[] | 'pass'): Asking<ContactMatch[]> =>
  async (dispatch) => {
    dispatch({ type: loginConstants.PROFILE_LOADING, payload: true });
    const answer = await ask<ContactMatch[]>('post', 'user/sync_contacts', bodyOf(contacts), {
      accepts: carriesList,
    });
    if (answer.ok) dispatch({ type: loginConstants.CONTACT_RESULT, payload: answer.data });
    else dispatch({ type: loginConstants.PROFILE_LOADING, payload: false });
    return answer;
  };

/** As `getContactSync`, with other players to follow where nobody matched. */
export const PlayersmightKnow = (contacts: SyncedContact[] | 'pass') =>
  ask<SyncedContacts>('post', 'v2/user/get_sync_contacts', bodyOf(contacts));

const bodyOf = (contacts: SyncedContact[] | 'pass') => (contacts === 'pass' ? [] : { data: contacts });

/** The next page of the player's followers, after the `skip` that are held. */
export const userFollower = (userId: string, skip: number) =>
  loadFollows(userId, skip, {
    path: 'user_followers',
    field: 'user_follower',
    loading: loginConstants.LOAD_FOLLOWERS,
    page: loginConstants.FOLLOWERS_LOADED,
    lastPage: loginConstants.FOLLWOER_EVERYTHING_LOADED,
  });

/** The next page of those whom the player follows. */
export const userFollowing = (userId: string, skip: number) =>
  loadFollows(userId, skip, {
    path: 'user_following',
    field: 'user_following',
    loading: loginConstants.LOAD_FOLLOWING,
    page: loginConstants.FOLLOWING_LOADED,
    lastPage: loginConstants.FOLLOWING_EVERYTHING_LOADED,
  });

interface FollowList {
  path: string;
  field: 'user_follower' | 'user_following';
  loading: string;
  page: string;
  lastPage: string;
}

const pageSize = 15;

const loadFollows =
  (userId: string, skip: number, list: FollowList): Asking<FollowListEntry[]> =>
  async (dispatch, getState) => {
    dispatch({ type: list.loading, payload: true });
    const path = `v2/user/${list.path}/${pathId(userId)}`;
    const answer = await ask<FollowListEntry[]>('post', path, { skip }, { accepts: carriesList });
    if (answer.ok) {
      const held = getState().loginReducer[list.field].slice(0, skip);
      const isLast = answer.data.length < pageSize;
      dispatch({ type: isLast ? list.lastPage : list.page, payload: followedBy(held, answer.data) });
    } else {
      dispatch({ type: list.loading, payload: false });
    }
    return answer;
  };

/** Follows a player, asks a private one, or takes either back: the backend knows which is due. */
export const sendFriendRequest =
  (userId: string): Asking<UserRecord> =>
  async (dispatch, getState) => {
    const path = `v2/user/send_friend_request/${pathId(userId)}`;
    const body = { id: getState().loginReducer.user._id };
    const answer = await askInTurn<UserRecord>('follows', 'post', path, body, { accepts: carriesRecord });
    if (answer.ok) {
      const { sent_requests, following, followers } = answer.data;
      const user = { ...getState().loginReducer.user, sent_requests, following, followers };
      dispatch({ type: loginConstants.USER_FETCHED, payload: user });
    }
    return answer;
  };

/** Loads the players who ask to follow the signed-in one. */
export const getRequests = (): Asking<FollowRequestEntry[]> => async (dispatch) => {
  const answer = await ask<FollowRequestEntry[]>('post', 'user/get_requests', {}, { accepts: carriesList });
  if (answer.ok) dispatch({ type: 'REQUEST_USER_FETCHED', payload: answer.data });
  return answer;
};
