import { locationPermission } from '@/platform/location';
import { go } from '@/platform/navigation';
import { notificationPermission } from '@/platform/notifications';
import { clearCredentials } from '@/platform/storage';
import type { Answer } from '@/server/ask';
import { removeToken } from '@/server/client';
import { modifyUser } from '@/store/actions/account';
import { clearLoginState } from '@/store/actions/session';
import type { Deferred } from '@/store/store';
import { type FriendsEnd, friendsFields, type Given, stepForPermissions } from './rules';

/** Whoever was signed in here no longer is. A link that waits for the sign-in stays. */
export const forgetPlayer = (): Deferred => (dispatch, getState) => {
  const { token } = getState().loginReducer;
  removeToken();
  dispatch(clearLoginState());
  clearCredentials(token).catch(() => console.error('The stored session could not be removed.'));
};

/** Reads them without asking for any. */
export const givenPermissions = async (): Promise<Given> => {
  const [location, notifications] = await Promise.all([locationPermission(), notificationPermission()]);
  return { location: location === 'granted', notifications: notifications === 'granted' };
};

/** Goes on from the search for friends. */
export const leaveFriends =
  (end: FriendsEnd): Deferred<Promise<Answer<unknown> | undefined>> =>
  async (dispatch, getState) => {
    const given = await givenPermissions();
    const next = stepForPermissions(given);
    const fields = friendsFields(end, given);
    if (Object.keys(fields).length > 0)
      return dispatch(modifyUser(getState().loginReducer.user._id, fields, next));
    if (next !== 'Home') go(next);
  };
