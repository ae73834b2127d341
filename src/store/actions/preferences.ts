import type {
  AppBuildDetails,
  NotificationPreference,
  NotificationPreferences,
  PushRegistration,
  UserRecord,
} from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { type Answer, ask } from '@/server/ask';
import { loginConstants, userConstants } from '../actionTypes';
import { batch, type Deferred } from '../store';

export const fetchPreference = () => ask<NotificationPreferences>('get', 'v2/preferences/');

/** Takes one preference at a time. */
export const updatePreference = (change: Partial<Record<NotificationPreference, boolean>>) =>
  ask<NotificationPreferences>('post', 'v2/preferences/', change);

/** Saves settings of the account, then closes the screen that changed them. */
export const userAccountUpdate =
  (fields: Pick<UserRecord, 'visibility'>): Deferred<Promise<Answer<Partial<UserRecord>>>> =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    dispatch(accountLoading(true));
    const answer = await ask<Partial<UserRecord>>('post', 'v2/user/user_account_update', fields);
    if (answer.ok) {
      const user = { ...getState().loginReducer.user, ...answer.data };
      dispatch(batch({ type: loginConstants.CREATE_USER_SUCCESS, payload: user }, accountLoading(false)));
      if (isStillOpen()) back();
    } else {
      dispatch(accountLoading(false));
    }
    return answer;
  };

const accountLoading = (payload: boolean) => ({ type: loginConstants.LOADING_ACCOUNT_UPDATE, payload });

/** The newest published build, to offer an update. */
export const appUpdateDetails = (): Deferred<Promise<Answer<AppBuildDetails>>> => async (dispatch) => {
  const answer = await ask<AppBuildDetails>('post', 'v2/user/app_build_details');
  if (answer.ok) dispatch({ type: userConstants.APP_BUILD_DETAILS, payload: answer.data });
  return answer;
};

/** Has the backend send pushes to this device. */
export const setUserDeviceToken =
  (registration: PushRegistration): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const { loginReducer, userReducer } = getState();
    const { token } = registration;
    if (!token || (userReducer.device_token && userReducer.device_token.token === token)) return;
    const isKnown = loginReducer.user.device_tokens?.some((device) => device.token === token);
    const path = 'v3/notifications/update_device_token';
    const answer = isKnown || (await ask('post', path, { fcm_token: registration }));
    // Kept also when the backend knew it: the sign-out has to take it back.
    if (answer === true || answer.ok)
      dispatch({ type: userConstants.USER_DEVICE_TOKEN, payload: registration });
  };

/** The player does not want notifications. */
export const NotifcationDenied = (payload: boolean) => ({ type: userConstants.NOTIFICATION_DENIED, payload });

/** The switch of the newer money screens. */
export const setGameWAlletStatus = (payload: boolean) => ({ type: 'GAME_WALLET_STATUS', payload });
