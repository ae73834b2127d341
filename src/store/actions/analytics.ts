import {
  facebookEvent,
  firebaseEvent,
  identifyOnce,
  initialMixPanelEvent,
  updateCleverTapProfile,
} from '@/platform/analytics';
import type { Deferred } from '../store';

type Properties = Record<string, unknown>;

/** An event of the signed-in player. */
export const storeMixPanelEvent =
  (name: string, properties: Properties = {}): Deferred =>
  (_, getState) => {
    const { user } = getState().loginReducer;
    initialMixPanelEvent(name, {
      Name: user.name || '',
      Handle: user.handle || '',
      user_id: user.phone || undefined,
      ...properties,
    });
  };

export const commonMixPanelEvent = storeMixPanelEvent;

/** As `storeMixPanelEvent`, under the names that the events of the location screens use. */
export const userMixPanelEvent =
  (name: string, properties: Properties = {}): Deferred =>
  (_, getState) => {
    const { handle, phone } = getState().loginReducer.user;
    initialMixPanelEvent(name, { 'User Name': handle, user_id: phone, ...properties });
  };

export const commonFaceBookevent =
  (name: string, properties: Properties = {}): Deferred =>
  (_, getState) =>
    facebookEvent(name, { 'User Handle': getState().loginReducer.user.handle, ...properties });

export const customGoogleEvent =
  (name: string, parameters: Properties): Deferred =>
  () =>
    firebaseEvent(name, parameters);

/** Players who signed in with an earlier version of the app were known to Mixpanel by another id. */
export const mixpanelIdentifyMigratedUser = (): Deferred => (_, getState) => {
  const { phone, email = '', name, profile_picture = '', handle } = getState().loginReducer.user;
  if (!phone) return;
  identifyOnce(phone, {
    $email: email,
    $name: name,
    $avatar: profile_picture,
    $phone: phone,
    Handle: handle,
  });
};

export const migrateCleverTapProfile = (): Deferred => (_, getState) => {
  const { user } = getState().loginReducer;
  updateCleverTapProfile({
    Name: user.handle,
    Identity: user._id,
    Email: user.email,
    Phone: `+91${user.phone}`,
    'MSG-whatsapp': true,
    'Favorite Sport': user.sports_interest,
  });
};
