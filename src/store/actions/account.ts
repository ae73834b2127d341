import { pathId } from '@/domain/ids';
import { withPosition } from '@/domain/positions';
import type { HandleSuggestion, SportInterest, SportKey, UserRecord } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { type SignupScreen, stepAfterSaving } from '@/domain/signup';
import { setMixpanelProperty, setSuperMixpanelProperty } from '@/platform/analytics';
import { go, startAt, thisScreen } from '@/platform/navigation';
import { type Answer, ask } from '@/server/ask';
import { fields as having, listOrNone, record } from '@/server/needs';
import { uploadImage } from '@/server/uploads';
import { loginConstants } from '../actionTypes';
import type { Asking, Deferred } from '../store';
import { latestAbout } from './latest';
import { newSave, orAsAccountStands, says } from './ownAccount';

type Fields = Partial<UserRecord>;
type Save = Asking<UserRecord>;

/** Saves a step of the sign-up, then opens the next one. */
export const modifyUser = (userId: string, fields: Fields, next?: SignupScreen) =>
  saveFields(userId, fields, () => next);

/** As `modifyUser`, but skips the steps that a player who has a user name went through before. */
export const modifyUserLogin = (userId: string, fields: Fields, next: SignupScreen) =>
  saveFields(userId, fields, (user) => (next === 'Home' ? next : stepAfterSaving(user, next)));

const saveFields =
  (userId: string, fields: Fields, nextFor: (user: UserRecord) => SignupScreen | undefined): Save =>
  async (dispatch) => {
    const answer = await dispatch(saveStep(fieldsOf(fields), () => saveAccount(userId, fields), nextFor));
    if (answer.ok) dispatch(keepCorrection(userId, fields, answer.data));
    return answer;
  };

/** Whoever has gone back meanwhile may have corrected it. If the correction arrived first, it is saved once more. */
const keepCorrection =
  (userId: string, fields: Fields, saved: UserRecord): Deferred =>
  (_, getState) => {
    const { user } = getState().loginReducer;
    if (user._id !== userId) return;
    const isCorrected = fieldsOf(fields).some(
      (field) => field in saved && JSON.stringify(user[field]) !== JSON.stringify(saved[field]),
    );
    // All of the step: an address without its mark would no longer count as confirmed.
    if (isCorrected)
      saveAccount(userId, Object.fromEntries(fieldsOf(fields).map((field) => [field, asSent(field, user)])));
  };

/** The bio is sent as one text, and kept as a list. */
const asSent = (field: keyof UserRecord, user: UserRecord) =>
  field === 'bio' ? (user.bio ?? []).join(',') : user[field];

/** Takes the local address of a JPEG. */
export const uploadProfilePicture =
  ({ uri }: { uri: string }, next?: SignupScreen): Save =>
  async (dispatch, getState) => {
    const before = getState().loginReducer.user.profile_picture;
    const upload = async () =>
      orAsAccountStands(
        await uploadImage('user/upload_user_image/profile', uri, record<UserRecord>()),
        ({ profile_picture }) => Boolean(profile_picture) && profile_picture !== before,
      );
    const answer = await dispatch(saveStep(['profile_picture'], upload, () => next));
    if (answer.ok) setSuperMixpanelProperty(answer.data.phone, 'avatar', answer.data.profile_picture);
    return answer;
  };

/** Saves changes that the player makes outside the sign-up. */
export const modifyUser1 =
  (userId: string, fields: Fields): Save =>
  async (dispatch, getState) => {
    const withSaved = newSave(...fieldsOf(fields));
    const answer = await saveAccount(userId, fields);
    if (answer.ok) {
      const user = withSaved(getState().loginReducer.user, answer.data);
      dispatch({ type: loginConstants.PROFILE_EDITED, payload: user });
      if (fields.handle) setMixpanelProperty(user.phone, 'Handle', user.handle);
      if (fields.name) setSuperMixpanelProperty(user.phone, 'name', user.name);
      dispatch(keepCorrection(userId, fields, answer.data));
    }
    return answer;
  };

/** Waits for a use. */
export const alterUser = modifyUser1;

const newAnswer = latestAbout();

/** How the player plays a sport. It counts at once, so that nobody waits, or is asked again meanwhile. */
export const savePosition =
  (sport: SportKey, position: string): Save =>
  async (dispatch, getState) => {
    const isLatest = newAnswer(sport);
    const interests = () => getState().loginReducer.user.sports_interest;
    const know = (sports_interest: SportInterest[]) =>
      dispatch({
        type: loginConstants.CREATE_USER_SUCCESS,
        payload: { ...getState().loginReducer.user, sports_interest },
      });
    const { _id } = getState().loginReducer.user;
    const before = interests().filter((one) => one.sport === sport);
    know(withPosition(interests(), sport, position));
    const answer = await saveAccount(_id, { sports_interest: interests() }, (me) =>
      me.sports_interest.some((one) => one.sport === sport && one.position === position),
    );
    // Somebody else may be signed in by now.
    if (!isLatest() || getState().loginReducer.user._id !== _id) return answer;
    // Where it failed it is as before: whoever had no answer yet is asked again with the next game.
    const others = interests().filter((one) => one.sport !== sport);
    know(answer.ok ? withPosition(interests(), sport, position) : [...others, ...before]);
    return answer;
  };

const saveAccount = async (
  userId: string,
  fields: Fields,
  isSaved = (me: UserRecord) => says(me, fields),
): Promise<Answer<UserRecord>> => {
  const answer = await orAsAccountStands(
    await ask('post', `v2/user/modify_user/${pathId(userId)}`, fields, { needs: record<UserRecord>() }),
    isSaved,
  );
  if (!answer.ok) return answer;
  // What was emptied may be left out of the answer.
  const emptied = fieldsOf(fields).filter(
    (field) => !(field in answer.data) && says(answer.data, { [field]: fields[field] }),
  );
  const nothing = Object.fromEntries(emptied.map((field) => [field, undefined]));
  return { ...answer, data: { ...answer.data, ...nothing } };
};

const fieldsOf = (fields: Fields) => Object.keys(fields) as (keyof UserRecord)[];

/** A player who has gone back meanwhile is not moved on. */
const saveStep =
  (
    fields: (keyof UserRecord)[],
    save: () => Promise<Answer<UserRecord>>,
    nextFor: (user: UserRecord) => SignupScreen | undefined,
  ): Save =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    const withSaved = newSave(...fields);
    dispatch({ type: loginConstants.PROFILE_LOADING, payload: true });
    const answer = await save();
    if (!answer.ok) {
      dispatch({ type: loginConstants.PROFILE_LOADING, payload: false });
      return answer;
    }
    const user = withSaved(getState().loginReducer.user, answer.data);
    dispatch({ type: loginConstants.PROFILE_EDITED, payload: user });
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
export const verifyEmailCode = async (
  userId: string,
  email: string,
  code: string,
): Promise<Answer<unknown>> =>
  orAsAccountStands(await ask('post', `v2/user/verify_email_code/${pathId(userId)}`, { email, code }), (me) =>
    says(me, { email, email_status: true }),
  );

/** Suggests a user name that is still free. */
export const getPresetName = (firstName: string) =>
  ask('post', 'v2/user/get_unique_handle', { firstName }, { needs: having<HandleSuggestion>('handle') });

/** Loads the words that names may not hold. */
export const fetchProfanityCheck = (): Asking<string[]> => async (dispatch) => {
  const answer = await ask('post', 'v2/user/fetch_profanity', {}, { needs: listOrNone<string>() });
  if (answer.ok) dispatch({ type: loginConstants.FETCH_PROFANITY, payload: answer.data });
  return answer;
};
