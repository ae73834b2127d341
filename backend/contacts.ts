import type { SyncedContact } from '@/domain/records';
import type { Endpoints } from './endpoint';

/** Written as address books hold them. */
const ways = [
  (phone: string) => `+91 ${phone.slice(0, 5)} ${phone.slice(5)}`,
  (phone: string) => `0${phone}`,
  (phone: string) => phone,
];

const strangers = ['Amma', 'Turf Booking', 'Zubin Plumber'];

/** An address book for devices that have none: a few players of the town, and some who don't play. */
export const contacts: Endpoints = {
  'POST user/sample_contacts': ({ state, me }): SyncedContact[] => [
    ...Object.values(state.users)
      .filter((user) => user !== me && user.name)
      .slice(0, 18)
      .map((user, at) => contact(user.name, ways[at % ways.length](user.phone))),
    ...strangers.map((name, at) => contact(name, `+91 44 2811 000${at}`)),
  ],
};

const contact = (name: string, number: string): SyncedContact => ({
  givenName: name.split(' ')[0],
  displayName: name,
  phoneNumbers: [{ label: 'mobile', number }],
});
