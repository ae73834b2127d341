import { followState } from '@/domain/follows';
import { pathId } from '@/domain/ids';
import { followedBy } from '@/domain/pages';
import type {
  ClubRequest,
  ContactMatch,
  FollowListEntry,
  FollowRequestEntry,
  SyncedContact,
  SyncedContacts,
  UserRecord,
} from '@/domain/records';
import { readContacts } from '@/platform/contacts';
import { orAsItStands } from '@/server/asItStands';
import { ask } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import { filled, list, listOrNone } from '@/server/needs';
import { loginConstants } from '../actionTypes';
import type { Asking } from '../store';
import { ownRecord, readMe } from './ownAccount';

/** The phone's address book; the backend lends one where the device has none. Null when it cannot be read. */
export const readAddressBook = async (): Promise<SyncedContact[] | null> => {
  try {
    const contacts = await readContacts();
    if (contacts) return contacts;
  } catch {
    return null;
  }
  const answer = await ask('post', 'user/sample_contacts', {}, { needs: list<SyncedContact>() });
  return answer.ok ? answer.data : null;
};

/** Finds the players in the phone's address book; "pass" when the player would rather not. */
export const getContactSync =
  (contacts: SyncedContact[] | 'pass'): Asking<ContactMatch[]> =>
  async (dispatch) => {
    dispatch({ type: loginConstants.PROFILE_LOADING, payload: true });
    const answer = await ask('post', 'user/sync_contacts', bodyOf(contacts), {
      needs: listOrNone<ContactMatch>(),
    });
    if (answer.ok) dispatch({ type: loginConstants.CONTACT_RESULT, payload: answer.data });
    else dispatch({ type: loginConstants.PROFILE_LOADING, payload: false });
    return answer;
  };

/** As `getContactSync`, with other players to follow where nobody matched. */
export const PlayersmightKnow = (contacts: SyncedContact[] | 'pass') =>
  ask('post', 'v2/user/get_sync_contacts', bodyOf(contacts), {
    needs: filled<SyncedContacts>({ contacts: [], suggestions: [] }),
  });

const bodyOf = (contacts: SyncedContact[] | 'pass') => (contacts === 'pass' ? [] : { data: contacts });

const followLists = {
  user_follower: {
    path: 'user_followers',
    loading: loginConstants.LOAD_FOLLOWERS,
    page: loginConstants.FOLLOWERS_LOADED,
    lastPage: loginConstants.FOLLWOER_EVERYTHING_LOADED,
  },
  user_following: {
    path: 'user_following',
    loading: loginConstants.LOAD_FOLLOWING,
    page: loginConstants.FOLLOWING_LOADED,
    lastPage: loginConstants.FOLLOWING_EVERYTHING_LOADED,
  },
} as const;

const pageSize = 15;

const loadFollows =
  (name: keyof typeof followLists, userId: string, skip: number): Asking<FollowListEntry[]> =>
  async (dispatch, getState) => {
    const { path, loading, page, lastPage } = followLists[name];
    dispatch({ type: loading, payload: true });
    const answer = await ask(
      'post',
      `v2/user/${path}/${pathId(userId)}`,
      { skip },
      { needs: listOrNone<FollowListEntry>() },
    );
    if (answer.ok) {
      const held = getState().loginReducer[name].slice(0, skip);
      const isLast = answer.data.length < pageSize;
      dispatch({ type: isLast ? lastPage : page, payload: followedBy(held, answer.data) });
    } else {
      dispatch({ type: loading, payload: false });
    }
    return answer;
  };

/** The next page of the player's followers, after the `skip` that are held. */
export const userFollower = (userId: string, skip: number) => loadFollows('user_follower', userId, skip);

/** The next page of those whom the player follows. */
export const userFollowing = (userId: string, skip: number) => loadFollows('user_following', userId, skip);

/**
 * Follows a player or asks a private one; with `wanted` false it takes back whichever it was. The backend only turns
 * around how it stands, so that is read first: another device may have pressed.
 */
export const sendFriendRequest =
  (userId: string, wanted: boolean): Asking<UserRecord> =>
  async (dispatch, getState) => {
    const answer = await inTurn('follows', async (config) => {
      const isWanted = (me: UserRecord) => (followState(me, userId) !== 'Follow') === wanted;
      const me = await readMe(config);
      if (!me.ok || isWanted(me.data)) return me;
      const body = { id: me.data._id };
      const path = `v2/user/send_friend_request/${pathId(userId)}`;
      const turned = await ask('post', path, body, { needs: ownRecord, config });
      return orAsItStands(turned, async () => {
        const now = await readMe(config);
        return now.ok && isWanted(now.data) ? now : undefined;
      });
    });
    if (answer.ok) {
      const { sent_requests, following } = answer.data;
      const user = { ...getState().loginReducer.user, sent_requests, following };
      dispatch({ type: loginConstants.USER_FETCHED, payload: user });
    }
    return answer;
  };

/** Waits for a use. Loads the clubs' invites that wait for the player. */
export const fetchGroupInvites =
  (userId: string): Asking<ClubRequest[]> =>
  async (dispatch) => {
    const path = `v2/group_invite/fetch_invite_by_user/${pathId(userId)}`;
    const answer = await ask('post', path, {}, { needs: listOrNone<ClubRequest>() });
    if (answer.ok) dispatch({ type: 'GROUP_INVITES', payload: answer.data });
    return answer;
  };

/** Loads the players who ask to follow the signed-in one. */
export const getRequests = (): Asking<FollowRequestEntry[]> => async (dispatch) => {
  const answer = await ask('post', 'user/get_requests', {}, { needs: listOrNone<FollowRequestEntry>() });
  if (answer.ok) dispatch({ type: 'REQUEST_USER_FETCHED', payload: answer.data });
  return answer;
};
