import type { SyncedContact } from '@/domain/records';
import { askExplained } from './askExplained';
import { readPermission } from './services';

const library = () => import('expo-contacts');

export const askForContacts = () =>
  askExplained(
    () => readPermission(async () => (await library()).getPermissionsAsync()),
    () => readPermission(async () => (await library()).requestPermissionsAsync()),
    {
      title: 'Contacts',
      message: 'This app would like to read your contacts to find all the players in Zendaro.',
      yes: 'Yes',
    },
  );

/** The whole address book in its own order, of each contact only what finds a player. Rejects when it cannot be read. */
export const readContacts = async (): Promise<SyncedContact[] | null> => {
  const { Contact, ContactField } = await library();
  const contacts = await Contact.getAllDetails([
    ContactField.GIVEN_NAME,
    ContactField.FULL_NAME,
    ContactField.PHONES,
  ]);
  return contacts.map(({ givenName, fullName, phones }) => ({
    givenName: givenName ?? '',
    displayName: fullName ?? '',
    phoneNumbers: phones.flatMap(({ label, number }) => (number ? [{ label, number }] : [])),
  }));
};
