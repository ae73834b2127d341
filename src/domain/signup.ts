import type { UserRecord } from './records';

type SignupStep =
  'NameScreen' | 'UserName' | 'EmailScreen' | 'ProfilePhoto' | 'SportsInterst' | 'LocationPermission';

/** Where a saved step of the sign-up may lead. */
export type SignupScreen = SignupStep | 'SearchContacts' | 'NotificationPermission' | 'Home';

/** The first step of the sign-up that is still open, or the app itself. */
export const nextSignupStep = (user: Partial<UserRecord>): SignupStep | 'Home' => {
  if (!user.name_status && !user.name) return 'NameScreen';
  if (user.handle === 'new_user') return 'UserName';
  if (!user.email_status && !user.email) return 'EmailScreen';
  // Whoever has gone on may still have a photo on its way, or none that arrived.
  if (!user.sport_status) return user.profile_picture ? 'SportsInterst' : 'ProfilePhoto';
  if (!user.location_status) return 'LocationPermission';
  return 'Home';
};

/** Players who have done these steps once are not asked for the others at each start. */
export const hasSignedUp = (user: Partial<UserRecord>) =>
  Boolean(user.signup_status && user.sync_contacts && user.sport_status);

/** Where a saved name or e-mail address leads: a player who has a user name already skips what is known. */
export const stepAfterSaving = (user: Partial<UserRecord>, next: SignupScreen): SignupScreen => {
  if (!user.handle || user.handle === 'new_user') return next;
  if (!user.email) return 'EmailScreen';
  return user.profile_picture ? 'SportsInterst' : 'ProfilePhoto';
};
