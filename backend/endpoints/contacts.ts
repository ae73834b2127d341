import type { SyncedContact, SyncedContacts } from '@/domain/records';
import { isRecord } from '../checks';
import type { Call, Endpoints } from '../endpoint';
import { listEntry, othersThan, summary } from '../players';
import type { StoredUser } from '../state';
import { playersToFollow } from './follows';

const mostSuggestions = 20;

export const contacts: Endpoints = {
  'POST user/sync_contacts': (call) => matchContacts(call).map(summary),
  'POST v2/user/get_sync_contacts': (call): SyncedContacts => ({
    contacts: matchContacts(call).map(listEntry),
    suggestions: playersToFollow(call.state, call.me).slice(0, mostSuggestions),
  }),

  // An address book for devices that have none: a few players of the town, and some who don't play.
  'POST user/sample_contacts': ({ state, me }): SyncedContact[] => [
    ...othersThan(state, me)
      .filter(({ phone }) => isMadeUp(phone))
      .slice(0, 18)
      .map((user, at) => contact(user.name, ways[at % ways.length](user.phone))),
    ...strangers.map((name, at) => contact(name, `+91 44 2811 000${at}`)),
  ],
};

/** Address books write numbers in many ways: the last ten digits decide. */
const matchContacts = ({ state, me, body }: Call): StoredUser[] => {
  const contacts: unknown[] = Array.isArray(body.data) ? body.data : [];
  const numbers = new Set(
    contacts
      .flatMap((contact) => (isRecord(contact) ? contact.phoneNumbers : []))
      .flatMap((entry) => (isRecord(entry) ? Object.values(entry) : [entry]))
      .map((number) => String(number).replace(/\D/g, '').slice(-10)),
  );
  return othersThan(state, me).filter(({ phone }) => numbers.has(phone));
};

/** The numbers of the players who are there from the start; those of real people stay with them. */
const isMadeUp = (phone: string) => phone.startsWith('90000000');

const strangers = ['Amma', 'Turf Booking', 'Zubin Plumber'];

/** Written as address books hold them. */
const ways = [
  (phone: string) => `+91 ${phone.slice(0, 5)} ${phone.slice(5)}`,
  (phone: string) => `0${phone}`,
  (phone: string) => phone,
];

const contact = (name: string, number: string): SyncedContact => ({
  givenName: name.split(' ')[0],
  displayName: name,
  phoneNumbers: [{ label: 'mobile', number }],
});
