import type { SportInterest } from '@/domain/records';
import { isSport } from '@/domain/sports';
import { Refusal } from './endpoint';
import { refusedWords } from './refusedWords';
import type { StoredUser } from './state';

/** What players may change about themselves, each with the reader that refuses a bad value. */
const readers: { [Field in keyof StoredUser]?: (value: unknown) => StoredUser[Field] } = {
  name: (value) => {
    const name = text(value, 35).trim();
    if (!/^[a-z ]+$/i.test(name)) throw new Refusal('Special characters and numbers are not allowed.');
    refuseWords(name);
    return name;
  },
  handle: (value) => {
    const handle = text(value, 100).toLowerCase();
    if (handle.length < 3) throw new Refusal('A username has at least 3 characters.');
    if (/[\s*|":<>[\]{}`\\()/,+=!%';@&$#^?]/.test(handle))
      throw new Refusal('Spaces and special characters are not allowed in a username.');
    refuseWords(handle);
    return handle;
  },
  email: (value) => tidyEmail(value),
  profile_picture: (value) => {
    const address = text(value, Number.POSITIVE_INFINITY);
    if (!/^(https?:\/\/|\/pictures\/|data:image\/|$)/.test(address))
      throw new Refusal('This is not a picture.');
    return address;
  },
  bio: (value) => {
    const words = Array.isArray(value) ? value.map((line) => text(line, 100)) : [text(value, 100)];
    return words.filter((line) => line.trim());
  },
  fav_sports: (value) => [...new Set(list(value, isSport))],
  sports_interest: (value) =>
    list(value, isInterest).map(({ sport, position }) => ({
      sport,
      position: position && text(position, 40),
    })),
  gender: (value) => text(value, 20),
  name_status: flag,
  email_status: flag,
  sport_status: flag,
  location_status: flag,
  signup_status: flag,
  gender_status: flag,
  sync_contacts: flag,
  notif: flag,
};

/** The known fields of a request; all others are left alone. */
export const readProfileFields = (body: Record<string, unknown>): Partial<StoredUser> =>
  Object.fromEntries(
    Object.entries(readers).flatMap(([field, read]) =>
      body[field] === undefined ? [] : [[field, read(body[field])]],
    ),
  );

export const tidyEmail = (value: unknown): string => {
  const email = text(value, 70).trim().toLowerCase();
  if (!/^[^\s@<>()[\]\\,;:"]+@([a-z0-9-]+\.)+[a-z]{2,}$/.test(email))
    throw new Refusal('This is not an e-mail address.');
  return email;
};

function text(value: unknown, most: number): string {
  if (typeof value !== 'string') throw new Refusal('A text is missing.');
  if (value.length > most) throw new Refusal(`This text is longer than ${most} characters.`);
  return value;
}

function flag(value: unknown): boolean {
  if (typeof value !== 'boolean') throw new Refusal('A setting is neither on nor off.');
  return value;
}

const list = <Entry>(value: unknown, fits: (entry: unknown) => entry is Entry): Entry[] => {
  if (!Array.isArray(value) || !value.every(fits)) throw new Refusal('A list holds something unknown.');
  return value;
};

const isInterest = (value: unknown): value is SportInterest =>
  typeof value === 'object' && value !== null && isSport((value as SportInterest).sport);

const refuseWords = (name: string) => {
  if (refusedWords.includes(name.toLowerCase()))
    throw new Refusal('We do not allow names that are offensive or profane.');
};
