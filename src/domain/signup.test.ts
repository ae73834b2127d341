/*
 * Checks in which order the sign-up asks for what is missing. The tables lay their gaps over one
 * complete account, so a row shows just the fields that matter. nextSignupStep goes through the
 * whole sequence, while stepAfterSaving looks at user name, e-mail and photo alone.
 */
import { expect, test } from 'vitest';
import type { UserRecord } from './records';
import { hasSignedUp, nextSignupStep, stepAfterSaving } from './signup';

/**
 * Carries no name_status or email_status, so an emptied name or e-mail counts as open unless a row
 * sets its flag.
 */
const complete: Partial<UserRecord> = {
  name: 'Asha Rao',
  handle: 'asha',
  email: 'asha@example.com',
  profile_picture: 'https://example.com/asha.jpg',
  sport_status: true,
  location_status: true,
};

// With several gaps the earliest step wins. A missing photo matters only while sport_status is
// unset: with the sports saved, the same account goes Home.
test.each<[Partial<UserRecord>, string]>([
  [{}, 'Home'],
  [{ name: '', handle: 'new_user', email: '' }, 'NameScreen'],
  [{ name: '', name_status: true }, 'Home'],
  [{ handle: 'new_user', email: '' }, 'UserName'],
  [{ email: '', profile_picture: '' }, 'EmailScreen'],
  [{ email: '', email_status: true }, 'Home'],
  [{ profile_picture: '', sport_status: false }, 'ProfilePhoto'],
  [{ profile_picture: '' }, 'Home'],
  [{ sport_status: undefined, location_status: false }, 'SportsInterst'],
  [{ location_status: false }, 'LocationPermission'],
])('a complete account but for %o goes to %s', (lacks, step) => {
  expect(nextSignupStep({ ...complete, ...lacks })).toBe(step);
});

test('a player who has finished the sign-up once is let in', () => {
  const flags = { signup_status: true, sync_contacts: true, sport_status: true };
  expect(hasSignedUp(flags)).toBe(true);
  expect(hasSignedUp({ ...flags, sync_contacts: false })).toBe(false);
});

test.each<[Partial<UserRecord>, string]>([
  [{ handle: 'new_user' }, 'UserName'],
  [{ handle: '' }, 'UserName'],
  [{ email: '' }, 'EmailScreen'],
  [{}, 'SportsInterst'],
  [{ profile_picture: '' }, 'ProfilePhoto'],
])('with a saved name, a complete account but for %o goes to %s', (lacks, step) => {
  // 'UserName' is the fallback, returned while the handle is empty or still 'new_user'. The
  // complete account goes to 'SportsInterst' because sport_status is not read here.
  expect(stepAfterSaving({ ...complete, ...lacks }, 'UserName')).toBe(step);
});
