import { isEmail } from '@/domain/email';
import type { SportKey, SyncedContact, UserRecord } from '@/domain/records';
import { hasInvisible } from '@/domain/text';
import type { Permission } from '@/platform/services';

/** What is wrong with a full name, "" when nothing is. */
export const nameFault = (name: string, refusedWords: string[]) => {
  if (/\s\s/.test(name)) return 'You can’t have double spaces in your name. Please try again.';
  if (!/^[a-z ]+$/i.test(name))
    return 'Special characters and numbers are not allowed. Lets give it another go.';
  if (refusedWords.includes(name.trim().toLowerCase()))
    return 'We do not allow names that are offensive or profane. Kindly pick one that isn’t.';
  return '';
};

/** Long enough to be looked at. */
export const mayBeName = (name: string) => name.length >= 3 && name.trim() !== '';

/** What is wrong with a user name, "" when nothing is. */
export const handleFault = (handle: string, refusedWords: string[]) => {
  if (/[*|":<>[\]{}`\\()/,+=!%';@&$#^?]/.test(handle) || hasInvisible(handle))
    return 'Special characters are not allowed. Try again.';
  if (/\s/.test(handle)) return 'You can’t have spaces in your username. Please try again.';
  if (refusedWords.includes(handle.toLowerCase()))
    return 'We do not allow usernames that are offensive or profane. Kindly pick one that isn’t.';
  return '';
};

export const mayBeHandle = (handle: string) => handle.length >= 3;

export const takenHandle = 'This username already exists. Please pick another';

export const emailFault = (email: string) => (isEmail(email) ? '' : 'Please enter a valid email');

export const mayBeEmail = (email: string) => email.length > 4;

/** In the order of the chips, in which they are also saved. */
export const sports: SportKey[] = [
  'football',
  'basketball',
  'cricket',
  'badminton',
  'swimming',
  'pickleball',
  'padel',
  'tennis',
  'squash',
];

/** Which of the phone's permissions the player has given. */
export interface Given {
  location: boolean;
  notifications: boolean;
}

/** Each permission has a step of its own, which is left out once it is given. */
export const stepForPermissions = ({ location, notifications }: Given) => {
  if (!location) return 'LocationPermission';
  return notifications ? 'Home' : 'NotificationPermission';
};

/** Only a plain refusal counts as one: a phone that asks no more may say so without having asked now. */
export const sharesNotifications = (answer: Permission) => answer === 'granted' || answer === 'blocked';

/** A player without the location step ahead is done. */
const signedUp = { location_status: true, signup_status: true };

export const locationFields: Partial<UserRecord> = signedUp;

export const sportsFields = (picked: SportKey[], given: Given): Partial<UserRecord> => ({
  fav_sports: sports.filter((sport) => picked.includes(sport)),
  sport_status: true,
  ...(given.location && { location_status: true }),
});

/** How the search for friends ended: not wanted, without a readable address book, or with its matches. */
export type FriendsEnd = 'skipped' | 'unreadable' | 'searched';

/** May be empty: then there is nothing to save. */
export const friendsFields = (end: FriendsEnd, given: Given): Partial<UserRecord> => {
  if (!given.location) return end === 'skipped' ? { sync_contacts: true } : {};
  return end === 'searched' ? signedUp : { ...signedUp, sync_contacts: true };
};

const mostContacts = 1000;

/** A contact without a number finds nobody. */
export const contactsToSend = (contacts: SyncedContact[]) =>
  contacts.filter(({ phoneNumbers }) => phoneNumbers.length > 0).slice(0, mostContacts);
