import type { AppBuildDetails, PushRegistration } from '@/domain/records';
import { ask } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import { fields } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking, Deferred, StoreAction } from '../store';

/** The newest published build, to offer an update. */
export const appUpdateDetails = (): Asking<AppBuildDetails> => async (dispatch) => {
  const answer = await ask(
    'post',
    'v2/user/app_build_details',
    {},
    { needs: fields<AppBuildDetails>('version_number') },
  );
  if (answer.ok) dispatch({ type: userConstants.APP_BUILD_DETAILS, payload: answer.data });
  return answer;
};

/** Has the backend send pushes to this device. Once it does, it isn't asked again. */
export const setUserDeviceToken =
  (registration: PushRegistration): Deferred<Promise<void>> =>
  (dispatch, getState) =>
    inTurn('device', async (config) => {
      const { loginReducer, userReducer } = getState();
      const { token } = registration;
      if (!token || (userReducer.device_token && userReducer.device_token.token === token)) return;
      const isKnown = loginReducer.user.device_tokens?.some((device) => device.token === token);
      if (!isKnown) {
        const path = 'v3/notifications/update_device_token';
        const answer = await ask('post', path, { fcm_token: registration }, { config });
        if (!answer.ok) return;
      }
      dispatch({ type: userConstants.USER_DEVICE_TOKEN, payload: registration });
    });

/** The player does not want notifications. */
export const NotifcationDenied = (payload: boolean) => ({ type: userConstants.NOTIFICATION_DENIED, payload });

/** The switch of the newer money screens. */
export const setGameWAlletStatus = (payload: boolean): StoreAction => ({
  type: 'GAME_WALLET_STATUS',
  payload,
});
