/*
 * Reports what a player does while signing in and signing up to Mixpanel, CleverTap, AppsFlyer and
 * Facebook. Some functions reach the services as soon as they are called, while others return
 * something that has to be dispatched and reports nothing before that, so a caller must know which
 * kind it holds. Mixpanel properties are filed under the bare phone number, whereas CleverTap is
 * given the number with its prefix. Event and property names are keys on the side of the services,
 * so changing a spelling starts a new series there.
 */
import type { FollowState, SportKey, UserRecord } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import {
  createIdentity,
  customAppsFlyerEvent,
  customCleverTapEvent,
  initialMixPanelEvent,
  onCleverTapLogin,
  setMixpanelProperty,
  setSuperMixpanelProperty,
  updateCleverTapProfile,
} from '@/platform/analytics';
import { commonFaceBookevent, storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { sports } from './rules';

/**
 * Expects the bare number: one that already has the prefix would get it twice.
 */
const indian = (phone: string) => `+91${phone}`;

export const termsOpened = () => initialMixPanelEvent('Login - Terms of Service');
export const policyOpened = () => initialMixPanelEvent('Login - Privacy Policy');

export const numberEntered = (phone: string) => {
  initialMixPanelEvent('Welcome - Phone number entered');
  customCleverTapEvent('Phone entered', { Phone: indian(phone) });
};

export const resendAsked = ({ phone, email }: UserRecord, byEmail: boolean) =>
  byEmail
    ? initialMixPanelEvent('Login - Resend OTP via email', { Email: email })
    : initialMixPanelEvent('Login - Resend OTP via mobile', { Phone: phone });

/** Takes the account as it was when the code was sent: without a handle for a new number. */
export const codeAccepted = ({ _id, phone, name, handle }: UserRecord) => {
  const signedIn = { Verification: 'Success', Phone: indian(phone) };
  initialMixPanelEvent('Welcome - OTP entered', { 'OTP Verification': 'Valid' });
  // The handle alone decides between login and registration, here and for AppsFlyer and CleverTap
  // below. An account refreshed after a handle was chosen would be reported as a login.
  initialMixPanelEvent(handle ? 'Login - Successful' : 'Signup - User Created');
  customAppsFlyerEvent(handle ? 'af_login' : 'af_complete_registration', {});
  customCleverTapEvent('OTP Entered', signedIn);
  // Only a player with a handle is logged in to CleverTap here. A new one has no name yet, and
  // gets a profile from `nameEntered`.
  if (handle) {
    onCleverTapLogin({ Name: name, Identity: _id, Phone: indian(phone) });
    customCleverTapEvent('Login - Successfull', signedIn);
  } else customCleverTapEvent('Signup - User Created', { Phone: indian(phone) });
  createIdentity(phone);
};

export const codeRefused = (phone: string) => {
  customCleverTapEvent('OTP Entered', { Verification: 'Failed', Phone: indian(phone) });
  initialMixPanelEvent('Welcome - OTP entered', { 'OTP Verification': 'Invalid' });
};

/**
 * The services know the same player by different keys: the phone number is the `user_id` for
 * Mixpanel, the account's `_id` is the `Identity` for CleverTap.
 */
export const nameEntered = ({ _id, phone }: UserRecord, name: string) => {
  initialMixPanelEvent('Signup - Full Name Entered', { user_id: phone, 'Full Name': name });
  setSuperMixpanelProperty(phone, 'name', name);
  setSuperMixpanelProperty(phone, 'phone', phone);
  customCleverTapEvent('Signup - Full Name Entered', { Name: name, Phone: indian(phone) });
  updateCleverTapProfile({ Name: name, Phone: indian(phone), Identity: _id });
};

export const handleEntered = ({ _id, phone, name }: UserRecord, handle: string) => {
  initialMixPanelEvent('Signup - Handle Entered', { user_id: phone, Handle: handle });
  setMixpanelProperty(phone, 'Handle', handle);
  customCleverTapEvent('Signup - Handle Entered', { Name: name, Phone: indian(phone), Handle: handle });
  updateCleverTapProfile({ Name: name, Phone: indian(phone), Identity: _id, Handle: handle });
};

/**
 * The new address is laid over the record before the profile is built, so `user` may still be the
 * account from before the save.
 */
export const emailEntered = (user: UserRecord, email: string) => {
  initialMixPanelEvent('Signup - Email Entered', { user_id: user.phone, Email: email });
  setSuperMixpanelProperty(user.phone, 'email', email);
  customCleverTapEvent('Signup - Email Entered', { Email: email });
  updateCleverTapProfile(profile({ ...user, email }));
};

const profile = ({ _id, phone, name, handle, email }: UserRecord) => ({
  Name: name,
  Handle: handle,
  Phone: indian(phone),
  Identity: _id,
  Email: email,
});

export const photoSet = (): Deferred => (dispatch) => {
  // Each service has its own words for the same choice: "set" or "skip" for Mixpanel, "custom" or
  // "default" for CleverTap.
  dispatch(storeMixPanelEvent('Signup - DP Crossed', { DP: 'set' }));
  customCleverTapEvent('Signup - DP Crossed', { DP: 'custom' });
  dispatch(commonFaceBookevent('Complete Registration'));
};

/** "Next" without a photo counts as a registration, "Maybe later" does not. */
export const photoSkipped =
  (phone: string, avatar: string, { registers }: { registers: boolean }): Deferred =>
  (dispatch) => {
    dispatch(storeMixPanelEvent('Signup - DP Crossed', { DP: 'skip' }));
    setSuperMixpanelProperty(phone, 'avatar', avatar);
    customCleverTapEvent('Signup - DP Crossed', { DP: 'default' });
    if (registers) dispatch(commonFaceBookevent('Complete Registration'));
  };

/** The services know of these only once a player picks them. */
const toldWhenPicked: SportKey[] = ['badminton', 'padel', 'tennis', 'squash'];

export const sportsPicked =
  (user: UserRecord, picked: SportKey[]): Deferred =>
  (dispatch) => {
    const event = 'Signup - Sport Preferences Crossed';
    // Swimming is left out of this event only. It still gets its own property and its place in the
    // profile below, so it has to stay in `sports`.
    const reported = sports.filter((sport) => sport !== 'swimming');
    dispatch(
      storeMixPanelEvent(
        event,
        Object.fromEntries(reported.map((sport) => [capitalizeFirstLetter(sport), picked.includes(sport)])),
      ),
    );
    customCleverTapEvent(event);
    // Filtering `sports` instead of sending `picked` gives the order of the chips, whatever the
    // order of the taps: squash, then football, becomes football, squash.
    updateCleverTapProfile({
      ...profile(user),
      'Sport Prefferences': sports.filter((sport) => picked.includes(sport)),
    });
    for (const sport of sports) {
      const isPicked = picked.includes(sport);
      const name = capitalizeFirstLetter(sport);
      // With swimming and padel picked, football is set to false and padel to true, while
      // badminton is passed over because it is unpicked and in `toldWhenPicked`. Six of the nine
      // sports get a property that way.
      if (isPicked || !toldWhenPicked.includes(sport))
        setMixpanelProperty(user.phone, `PS ${name}`, isPicked);
      if (isPicked) updateCleverTapProfile({ ...profile(user), [`${name} Preffered`]: true });
    }
  };

export type Access = 'Shared' | 'Denied' | 'Skip';

export const locationAnswered = (phone: string, access: Access) => answered('Location', phone, access);

/** The last step, whatever the answer. */
export const notificationsAnswered =
  (phone: string, access: Access): Deferred =>
  (dispatch) => {
    // The answer goes out before the completion, so "Signup - Completed" closes the series of
    // sign-up events.
    dispatch(answered('Notification', phone, access));
    dispatch(storeMixPanelEvent('Signup - Completed'));
  };

const answered =
  (kind: 'Location' | 'Notification', phone: string, access: Access): Deferred =>
  (dispatch) => {
    const event = kind === 'Location' ? 'Signup - Location Crossed' : 'Signup - Notifications Crossed';
    dispatch(storeMixPanelEvent(event, { [`${kind} Access`]: access }));
    setMixpanelProperty(phone, `${kind} at Signup`, access);
    // Two flags hold three answers: "Shared" gives true and false, "Denied" false and false,
    // "Skip" false and true. Without the second one, a skipped step would look like a refusal.
    customCleverTapEvent(event, { [`${kind} Access`]: access === 'Shared', Skip: access === 'Skip' });
  };

export const friendsSearched = (choice: 'Do' | 'Skip') =>
  storeMixPanelEvent('Signup - Find Friends', { 'Find Friends': choice });

export const contactsAnswered = (access: 'Granted' | 'Denied') =>
  storeMixPanelEvent('Request Contacts', { Access: access });

export const friendsSeen = (matches: number) =>
  storeMixPanelEvent('Signup - Players you may know', { 'No. of Players known from contacts': matches });

/** `state` is what the button said before the press. */
export const playerFollowed =
  (handle: string, state: FollowState): Deferred =>
  (dispatch, getState) =>
    dispatch(
      storeMixPanelEvent(state === 'Following' ? 'Player unfollowed' : 'Player followed', {
        'Other User Handle': handle,
        At: 'Signup',
        By: getState().loginReducer.user.handle,
      }),
    );
