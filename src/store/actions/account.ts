import { pathId } from '@/domain/ids';
import { withPosition } from '@/domain/positions';
import type { HandleSuggestion, SportInterest, SportKey, UserRecord } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { type SignupScreen, stepAfterSaving } from '@/domain/signup';
import { setMixpanelProperty, setSuperMixpanelProperty } from '@/platform/analytics';
import { go, startAt, thisScreen } from '@/platform/navigation';
import { type Answer, ask } from '@/server/ask';
import { fields as having, list, record } from '@/server/needs';
import { uploadImage } from '@/server/uploads';
import { loginConstants } from '../actionTypes';
import type { Asking } from '../store';

type Fields = Partial<UserRecord>;
type Save = Asking<UserRecord>;

/** Saves a step of the sign-up, then opens the next one. */
export const modifyUser = (userId: string, fields: Fields, next?: SignupScreen) =>
  saveStep(
    () => saveAccount(userId, fields),
    () => next,
  );

/** As `modifyUser`, but skips the steps that a player who has a user name went through before. */
export const modifyUserLogin = (userId: string, fields: Fields, next: SignupScreen) =>
  saveStep(
    () => saveAccount(userId, fields),
    (user) => (next === 'Home' ? next : stepAfterSaving(user, next)),
  );

/** Takes the local address of a JPEG. */
export const uploadProfilePicture =
  ({ uri }: { uri: string }, next?: SignupScreen): Save =>
  async (dispatch) => {
    const upload = () => uploadImage('user/upload_user_image/profile', uri, record<UserRecord>());
    const answer = await dispatch(saveStep(upload, () => next));
    if (answer.ok) setSuperMixpanelProperty(answer.data.phone, 'avatar', answer.data.profile_picture);
    return answer;
  };

/** Saves changes that the player makes outside the sign-up. */
export const modifyUser1 =
  (userId: string, fields: Fields): Save =>
  async (dispatch) => {
    const answer = await saveAccount(userId, fields);
    if (answer.ok) {
      const user = answer.data;
      dispatch({ type: loginConstants.PROFILE_EDITED, payload: user });
      if (fields.handle) setMixpanelProperty(user.phone, 'Handle', user.handle);
      if (fields.name) setSuperMixpanelProperty(user.phone, 'name', user.name);
    }
    return answer;
  };

export const alterUser = modifyUser1;

/** How the player plays a sport. It counts at once, so that nobody waits, or is asked again meanwhile. */
export const savePosition =
  (sport: SportKey, position: string): Save =>
  async (dispatch, getState) => {
    const know = (sports_interest: SportInterest[]) =>
      dispatch({
        type: loginConstants.CREATE_USER_SUCCESS,
        payload: { ...getState().loginReducer.user, sports_interest },
      });
    const { _id, sports_interest } = getState().loginReducer.user;
    const answered = withPosition(sports_interest, sport, position);
    know(answered);
    const answer = await dispatch(alterUser(_id, { sports_interest: answered }));
    // As it was before: whoever had no answer yet is asked again with the next game. Somebody else may be signed in by now.
    if (!answer.ok && getState().loginReducer.user._id === _id) {
      const others = getState().loginReducer.user.sports_interest.filter((one) => one.sport !== sport);
      know([...others, ...sports_interest.filter((one) => one.sport === sport)]);
    }
    return answer;
  };

const saveAccount = (userId: string, fields: Fields) =>
  ask('post', `v2/user/modify_user/${pathId(userId)}`, fields, { needs: record<UserRecord>() });

/** Covers the screen with `modify` meanwhile. A player who has gone back is not moved on. */
const saveStep =
  (save: () => Promise<Answer<UserRecord>>, nextFor: (user: UserRecord) => SignupScreen | undefined): Save =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    dispatch({ type: loginConstants.PROFILE_LOADING, payload: true });
    const answer = await save();
    if (!answer.ok) {
      dispatch({ type: loginConstants.PROFILE_LOADING, payload: false });
      return answer;
    }
    dispatch({ type: loginConstants.PROFILE_EDITED, payload: answer.data });
    const next = nextFor(answer.data);
    if (next && isStillOpen()) openStep(next);
    return answer;
  };

export const openStep = (step: SignupScreen, home: Routes['Home'] = {}) => {
  if (step === 'Home') startAt('app_stack', 'Home', { from: 'login', ...home });
  else go(step);
};

/** Has a code sent to the new address, which is saved once the code was typed. */
export const alterUserEmail = (userId: string, email: string) =>
  ask('post', `admin/support_email/${pathId(userId)}`, { email });

/** A success says that the code is the one that was sent there. */
export const verifyEmailCode = (userId: string, email: string, code: string) =>
  ask('post', `v2/user/verify_email_code/${pathId(userId)}`, { email, code });

/** Suggests a user name that is still free. */
export const getPresetName = (firstName: string) =>
  ask('post', 'v2/user/get_unique_handle', { firstName }, { needs: having<HandleSuggestion>('handle') });

/** Loads the words that names may not hold. */
export const fetchProfanityCheck = (): Asking<string[]> => async (dispatch) => {
  const answer = await ask('post', 'v2/user/fetch_profanity', {}, { needs: list<string>() });
  if (answer.ok) dispatch({ type: loginConstants.FETCH_PROFANITY, payload: answer.data });
  return answer;
};
