import type { UserRecord } from '@/domain/records';
import { settings } from '@/domain/settings';
import type { SignupScreen } from '@/domain/signup';
import { locationPermission } from '@/platform/location';
import { go } from '@/platform/navigation';
import { notificationPermission } from '@/platform/notifications';
import { clearCredentials } from '@/platform/storage';
import type { Answer } from '@/server/ask';
import { removeToken } from '@/server/client';
import { modifyUser } from '@/store/actions/account';
import { clearLoginState } from '@/store/actions/session';
import type { AskingLatest, Deferred } from '@/store/store';
import { photoSkipped } from './events';
import { type FriendsEnd, friendsFields, type Given, stepForPermissions } from './rules';

/** Whoever was signed in here no longer is. A link that waits for the sign-in stays. */
export const forgetPlayer = (): Deferred => (dispatch, getState) => {
  const { token } = getState().loginReducer;
  removeToken();
  dispatch(clearLoginState());
  clearCredentials(token).catch(() => console.error('The stored session could not be removed.'));
};

/**
 * Ends the step of the photo without one: the usual picture is saved, unless there is one by now. Nothing happens for
 * a player who has signed out meanwhile.
 */
export const skipPhoto =
  (
    userId: string,
    { registers, next }: { registers: boolean; next?: SignupScreen },
  ): AskingLatest<UserRecord> =>
  async (dispatch, getState) => {
    const { _id, phone, profile_picture: own } = getState().loginReducer.user;
    if (_id !== userId) return;
    const profile_picture = own || settings.defaultAvatar;
    dispatch(photoSkipped(phone, profile_picture, { registers }));
    return dispatch(modifyUser(_id, { profile_picture }, next));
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
