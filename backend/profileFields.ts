import { isEmail } from '@/domain/email';
import type { SportInterest } from '@/domain/records';
import { isSport } from '@/domain/sports';
import { hasInvisible } from '@/domain/text';
import { isRecord, keptFlag, keptText } from './checks';
import { Refusal } from './endpoint';
import { readPicture } from './pictures/uploads';
import { refusedWords } from './refusedWords';
import type { StoredUser } from './state';

/** What players may change about themselves, each with the reader that refuses a bad value. */
const readers: { [Field in keyof StoredUser]?: (value: unknown) => StoredUser[Field] } = {
  name: (value) => {
    const name = keptText(value, 35);
    if (!/^[a-z ]+$/i.test(name)) throw new Refusal('Special characters and numbers are not allowed.');
    refuseWords(name);
    return name;
  },
  handle: (value) => {
    const handle = keptText(value, 100).toLowerCase();
    if (handle.length < 3) throw new Refusal('A username has at least 3 characters.');
    if (/[\s*|":<>[\]{}`\\()/,+=!%';@&$#^?]/.test(handle) || hasInvisible(handle))
      throw new Refusal('Spaces and special characters are not allowed in a username.');
    refuseWords(handle);
    return handle;
  },
  email: (value) => readEmail(value),
  profile_picture: readPicture,
  // One text, although the record holds a list.
  bio: (value) => [keptText(value, 100)].filter(Boolean),
  fav_sports: (value) => [...new Set(list(value, isSport))],
  // One for each sport: every game that the player is in carries them.
  sports_interest: (value) =>
    list(value, isInterest)
      .filter(({ sport }, at, all) => all.findIndex((other) => other.sport === sport) === at)
      .map(({ sport, position }) => ({ sport, position: position && keptText(position, 40) })),
  gender: (value) => keptText(value, 20),
  name_status: keptFlag,
  email_status: keptFlag,
  sport_status: keptFlag,
  location_status: keptFlag,
  signup_status: keptFlag,
  gender_status: keptFlag,
  sync_contacts: keptFlag,
  notif: keptFlag,
};

/** The known fields of a request; all others are left alone. */
export const readProfileFields = (body: Record<string, unknown>): Partial<StoredUser> =>
  Object.fromEntries(
    Object.entries(readers).flatMap(([field, read]) =>
      body[field] === undefined ? [] : [[field, read(body[field])]],
    ),
  );

export const readEmail = (value: unknown): string => {
  const email = keptText(value, 70).toLowerCase();
  if (!isEmail(email)) throw new Refusal('This is not an e-mail address.');
  return email;
};

const list = <Entry>(value: unknown, fits: (entry: unknown) => entry is Entry): Entry[] => {
  if (!Array.isArray(value) || !value.every(fits)) throw new Refusal('A list holds something unknown.');
  return value;
};

const isInterest = (value: unknown): value is SportInterest => isRecord(value) && isSport(value.sport);

const refuseWords = (name: string) => {
  if (refusedWords.includes(name.toLowerCase()))
    throw new Refusal('We do not allow names that are offensive or profane.');
};
