import { pathId } from '@/domain/ids';
import type { AccountRecord, ApiReply, LatLong, ParkedDeepLink, UserRecord } from '@/domain/records';
import { settings } from '@/domain/settings';
import { hasSignedUp, nextSignupStep } from '@/domain/signup';
import { customCleverTapEvent, resetMixpanel } from '@/platform/analytics';
import { crashReports } from '@/platform/crashReports';
import { backToSplash, go, isOpen, startAt, thisScreen } from '@/platform/navigation';
import { clearNotifications } from '@/platform/notifications';
import { clearCredentials, store as keep } from '@/platform/storage';
import { ask, type Failure } from '@/server/ask';
import { faultOf } from '@/server/askAndReport';
import { removeToken, setToken } from '@/server/client';
import { filled } from '@/server/needs';
import { pushRegistration } from '@/server/pushes';
import { loginConstants, userConstants } from '../actionTypes';
import { type Asking, batch, type Deferred, type StoreAction } from '../store';
import { openStep } from './account';
import { storeMixPanelEvent } from './analytics';
import { latest } from './latest';
import { ownRecord } from './ownAccount';

/** Has a one-time code sent to the number and opens the screen that asks for it. */
export const sendOtp =
  (phone: string): Asking<AccountRecord> =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await dispatch(requestCode('v2/user/send_otp', phone, merchant));
    if (answer.ok && isStillOpen()) go('MobileOtp');
    return answer;
  };

export const resendOtp = (phone: string) => requestCode('v3/user/m', phone, merchant);

/** To the verified e-mail address of the number's account. */
export const resendViaEmail = (phone: string) => requestCode('v2/user/send_via_email', phone);

const newCode = latest();

/** With which the player wants to sign in. */
let currentPhone = '';

const merchant = { 'merchant-id': settings.merchantId };

const requestCode =
  (path: string, phone: string, more = {}): Asking<AccountRecord> =>
  async (dispatch) => {
    const isLatest = newCode();
    currentPhone = phone;
    dispatch({ type: loginConstants.OTP_IS_LOADING, payload: true });
    const answer = await ask('post', path, { phone, ...more }, { needs: filled<AccountRecord>({}) });
    // Who has gone back and given another number waits for that one's code.
    if (!isLatest()) return answer;
    if (answer.ok) dispatch({ type: loginConstants.OTP_SENT, payload: { ...accountOf(answer.data), phone } });
    else dispatch({ type: loginConstants.OTP_IS_LOADING, payload: false });
    return answer;
  };

const accountFields = ['_id', 'name', 'handle', 'email', 'email_status'];

/** Nothing else of the reply is kept: no code ever belongs on the device. */
const accountOf = (record: AccountRecord): AccountRecord =>
  Object.fromEntries(Object.entries(record).filter(([field]) => accountFields.includes(field)));

/** Signs in a number that had no account until now. */
export const verifyOtpNewUser =
  (phone: string, code: string): Asking<UserRecord> =>
  async (dispatch) => {
    const answer = await dispatch(verifyCode('user/verify_new_user_otp', phone, code));
    if (answer.ok) go('NameScreen');
    return answer;
  };

/** Signs in a number with an account, and goes on where its sign-up was left. */
export const verifyOTP1 =
  (phone: string, code: string): Asking<UserRecord> =>
  async (dispatch) => {
    const answer = await dispatch(verifyCode('user/verify_otp1', phone, code));
    if (!answer.ok) {
      crashReports.report('User signing failed', faultOf(answer));
      return answer;
    }
    const { data: user, reply } = answer;
    const step = nextSignupStep(user);
    if (reply.message === 'existing user') {
      crashReports.identify(user);
      if (step !== 'Home')
        dispatch(
          storeMixPanelEvent('Login - User Migrated ', { 'Coming from Version': user.handle ? 2 : 1 }),
        );
    }
    openStep(step, { isBack: true });
    return answer;
  };

const verifyCode =
  (path: string, phone: string, otp: string): Asking<UserRecord> =>
  async (dispatch) => {
    currentPhone = phone;
    dispatch({ type: loginConstants.OTP_VERIFY_LOADING, payload: true });
    // Sent without a session token: there is none yet.
    const answer = await ask('post', path, { phone, otp }, { needs: opensSession, config: {} });
    // Who has gone back and given another number signs in with that one.
    if (phone !== currentPhone) return { ok: false, message: '', offline: false };
    if (answer.ok) dispatch(openSession(answer.data));
    dispatch({ type: loginConstants.OTP_VERIFY_LOADING, payload: false });
    return answer;
  };

const opensSession = (reply: ApiReply) => {
  const user = ownRecord(reply);
  return user?.token ? user : undefined;
};

const openSession =
  ({ token = '', ...user }: UserRecord): Deferred =>
  (dispatch) => {
    setToken(token);
    Promise.all([
      keep('user', JSON.stringify(user)),
      keep('token', JSON.stringify(token)),
      keep('phone', JSON.stringify(user.phone)),
    ]).catch(() => console.error('The session will not outlive this run: it could not be stored.'));
    dispatch(
      batch(
        { type: 'SET_TOKEN', payload: token },
        { type: loginConstants.CREATE_USER_SUCCESS, payload: user },
        { type: userConstants.SET_USER_ID, payload: user._id },
      ),
    );
  };

const newRestore = latest();

/**
 * Takes up the stored session and opens the app where the player belongs. False when that could not be found out:
 * the splash then offers to try again. Nothing when it was tried again meanwhile.
 */
export const storeUser1 =
  (token: string): Deferred<Promise<boolean | undefined>> =>
  async (dispatch) => {
    const isLatest = newRestore();
    setToken(token);
    dispatch({ type: 'SET_TOKEN', payload: token });
    const answer = await ask('post', 'v2/user/get_user', {}, { needs: ownRecord });
    if (!isLatest()) return;
    if (!answer.ok) {
      const hasEnded = hasSessionEnded(answer) || hasNoAccount(answer);
      if (hasEnded) await dispatch(endSession(token));
      return hasEnded;
    }
    const user = answer.data;
    dispatch(
      batch({ type: 'SET_USER', payload: user }, { type: userConstants.SET_USER_ID, payload: user._id }),
    );
    const step = nextSignupStep(user);
    if (hasSignedUp(user)) startAt('app_stack', 'Home', { from: 'auth' });
    else if (step === 'Home') startAt('app_stack', 'Home', { from: 'login' });
    else startAt('auth_stack', step);
    return true;
  };

/** False when the backend did not end the session: the player then stays signed in. */
export const appLogOut =
  (userId: string): Deferred<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { token } = getState().loginReducer;
    // Also where the app doesn't know of it: the backend may have registered this device, and the answer got lost.
    const body = { device_token: '', fcm_token: await pushRegistration() };
    const answer = await ask('post', `user/alter_user_logout/${pathId(userId)}`, body, {
      isRepeatable: true,
    });
    if (!answer.ok && !hasSessionEnded(answer)) return false;
    customCleverTapEvent('Logout');
    await dispatch(endSession(token));
    return true;
  };

/** The session has ended already. */
const hasSessionEnded = ({ status }: Failure) => status === 401 || status === 403;

/** A reply that was accepted, but holds nobody. */
const hasNoAccount = ({ reply }: Failure) => {
  const { status, data } = (reply ?? {}) as Partial<ApiReply>;
  return status === 'success' && !data;
};

/** Whatever belongs to the player leaves the device with them. */
const endSession =
  (token: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    resetMixpanel();
    crashReports.identify({});
    removeToken();
    // A token that stays behind is of no use: its session has ended.
    await clearCredentials(token).catch(() => console.error('The stored session could not be removed.'));
    clearNotifications().catch(() => console.error('The notifications could not be taken away.'));
    startAt('auth_stack', 'WelcomeScreen');
    dispatch({ type: 'LOGOUT' });
  };

/** The session has ended elsewhere. The splash comes back and looks whether the device holds another by now. */
export const leaveSession = (): Deferred => (dispatch) => {
  // It is looking already, and would start over with the same stored session.
  if (isOpen(['auth_status'])) return;
  removeToken();
  backToSplash();
  dispatch({ type: 'LOGOUT' });
};

/** For replies of other requests that hold the whole signed-in user, such as those of following. */
export const updateUser = (user: UserRecord): StoreAction => ({ type: 'SET_USER', payload: user });

/** A link that waits until the player has signed in. */
export const setDeeplink = (link: ParkedDeepLink | null = null) => ({
  type: loginConstants.SET_DEEPLINK,
  payload: link,
});

/** Waits for a use. Whether a link is being opened. */
export const setDeeplinkLoader = (isLoading = false): StoreAction => ({
  type: loginConstants.SET_DEEPLINK_LOADER,
  payload: isLoading,
});

/** Waits for a use. The number of a stored session, before its account is read. */
export const storePhone = (phone: string): StoreAction => ({ type: 'SET_PHONE_NUMBER', payload: phone });

/** Waits for a use. Where the player signs up. */
export const currentLocation = (location: LatLong): StoreAction => ({
  type: loginConstants.LAT_LONG,
  payload: location,
});

/** The sign-in starts anew; a parked link stays. */
export const clearLoginState = (): StoreAction => ({ type: 'RESET1' });
