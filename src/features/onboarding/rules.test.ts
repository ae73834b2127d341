/*
 * Checks the rules behind the sign-up steps without opening a screen: what is wrong with a name,
 * handle or address, which step follows from the permissions, which fields a step saves and which
 * contacts are sent. The text rules run through tables in which an empty string stands for "no
 * fault".
 */
import { describe, expect, test } from 'vitest';
import type { SyncedContact } from '@/domain/records';
import {
  contactsToSend,
  emailFault,
  friendsFields,
  handleFault,
  mayBeName,
  nameFault,
  sportsFields,
  stepForPermissions,
} from './rules';

/**
 * In lower case, because the rules lower-case what was typed but compare it with the list as it
 * stands.
 */
const refusedWords = ['rascal'];

// "Little Rascal" passes since the whole name is compared, not its single words. "Asha  R2" breaks
// two rules and is told of the spaces, which are tested first.
test.each([
  ['Asha Raman', ''],
  ['Al ', ''],
  ['Little Rascal', ''],
  ['Asha  R2', 'double spaces'],
  ['José', 'Special characters'],
  ['Anne-Marie', 'Special characters'],
  ['RASCAL', 'offensive'],
  // What counts is the name that would be saved.
  ['Rascal ', 'offensive'],
])('the name "%s" is told "%s"', (name, fault) => {
  expect(nameFault(name, refusedWords)).toContain(fault);
  // Every string contains "", so only this line proves that a good name gets no complaint at all.
  expect(Boolean(nameFault(name, refusedWords))).toBe(Boolean(fault));
});

test('three spaces are no name', () => {
  expect(['   ', 'Al', 'Al '].map(mayBeName)).toEqual([false, false, true]);
});

// The zero-width space and the control character are neither in the refused set nor matched by
// `\s`, so these two cases rest on `hasInvisible`.
test.each([
  ['asha.r-7_~', ''],
  ['ஆஷா', ''],
  ['asha raman', 'spaces'],
  ['asha@court', 'Special characters'],
  ["o'neill", 'Special characters'],
  ['as\u200bha', 'Special characters'],
  ['as\u0007ha', 'Special characters'],
  ['Rascal', 'offensive'],
])('the user name "%s" is told "%s"', (handle, fault) => {
  expect(handleFault(handle, refusedWords)).toContain(fault);
  expect(Boolean(handleFault(handle, refusedWords))).toBe(Boolean(fault));
});

test.each([
  ['asha@mail.in', true],
  ['Asha.Raman+games@Mail.Co.In', true],
  ['a@b.c', false],
  ['asha@mail..in', false],
  ['asha@mail', false],
  ['write to asha@mail.in', false],
  ['asha@mail.in!', false],
])('"%s" is an e-mail address: %s', (email, valid) => expect(emailFault(email) === '').toBe(valid));

describe('the permissions that the phone has given decide what is saved and what follows', () => {
  const none = { location: false, notifications: false };
  const place = { location: true, notifications: false };
  const all = { location: true, notifications: true };
  const done = { location_status: true, signup_status: true };

  test.each([
    [none, 'LocationPermission'],
    [{ location: false, notifications: true }, 'LocationPermission'],
    [place, 'NotificationPermission'],
    [all, 'Home'],
  ])('%o leads to %s', (given, step) => expect(stepForPermissions(given)).toBe(step));

  test('sports are saved in the order of the chips', () => {
    expect(sportsFields(['squash', 'football'], none)).toEqual({
      fav_sports: ['football', 'squash'],
      sport_status: true,
    });
    // Picking nothing is a valid answer: the empty list is saved and the step counts as done.
    expect(sportsFields([], place)).toEqual({ fav_sports: [], sport_status: true, location_status: true });
  });

  test.each([
    ['skipped', none, { sync_contacts: true }],
    ['skipped', all, { ...done, sync_contacts: true }],
    ['unreadable', none, {}],
    ['unreadable', place, { ...done, sync_contacts: true }],
    ['searched', none, {}],
    ['searched', place, done],
  ] as const)('friends %s with %o save %o', (end, given, fields) => {
    expect(friendsFields(end, given)).toEqual(fields);
  });
});

test('the first thousand contacts with a number are sent, as they stand', () => {
  const contacts = Array.from({ length: 1200 }, (_, at): SyncedContact => {
    // Every eighth contact, from the first on, has no number. The 142 full groups up to index 1135
    // give 994 contacts with one, and the six from 1137 to 1142 make up the thousand.
    const phoneNumbers = at % 8 === 0 ? [] : [{ label: 'home', number: `${at}` }, { number: `+91 ${at}` }];
    return { givenName: `${at}`, displayName: `Contact ${at}`, phoneNumbers };
  });
  const sent = contactsToSend(contacts);
  expect(sent).toHaveLength(1000);
  // `toBe` compares identity: the contact is handed on as the same object, not as a trimmed copy.
  expect(sent[0]).toBe(contacts[1]);
  expect(sent.at(-1)).toBe(contacts[1142]);
});
