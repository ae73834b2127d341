/*
 * Pins down the rules by which a game is offered to a player and its lists are drawn, through
 * direct calls on small hand-made records. Two tables cover the step on offer and the price of a
 * spot; the other tests cover the answers about leaving, the grouping of invites and the rows of
 * the timeline. Where an answer hangs on the time, the moment is passed in.
 */
import { expect, test } from 'vitest';
import type { GameInvite, InviteStatus, ListedGame } from '@/domain/records';
import { invitersOf } from './inviters';
import { gameQuestions } from './questions';
import { nextStep, shownPrice } from './rules';
import { timelineRows } from './timelineRows';

/**
 * Two of three spots are taken and 'me' has none, so a row below names only what differs from one
 * free spot.
 */
const game = { limit: 3, users: ['asha', 'vikram'], waitlist: [], private_game: false, pay_to_join: false };
const full = { users: ['asha', 'vikram', 'meera'] };

// Fullness is decided first: a full private game still offers the waitlist, and waiting counts for
// nothing once a spot is free. A guest fills a spot like a user does: two users and one guest
// reach the limit of 3.
test.each<[string, Partial<typeof game> & { offline_users?: object[] }, InviteStatus | undefined, string]>([
  ['a free spot', {}, undefined, 'join'],
  ['a free spot for money', { pay_to_join: true }, undefined, 'pay'],
  ['a spot that has come free for who waits', { waitlist: ['me'] as never }, undefined, 'join'],
  ['no spot', full, undefined, 'join_waitlist'],
  ['the last spot taken by a guest', { offline_users: [{}] }, undefined, 'join_waitlist'],
  ['no spot, and waiting', { ...full, waitlist: ['me'] as never }, undefined, 'leave_waitlist'],
  ['no spot in a private game', { ...full, private_game: true }, undefined, 'join_waitlist'],
  ['a private game', { private_game: true }, undefined, 'request'],
  ['a private game for money', { private_game: true, pay_to_join: true }, undefined, 'request_invite'],
  ['an invite', { private_game: true }, 'invited', 'join'],
  ['a request that waits', { private_game: true }, 'requested', 'withdraw'],
  ['an invite declined', { private_game: true }, 'declined', 'request'],
  ['an accepted request, still to be paid', { private_game: true, pay_to_join: true }, 'accepted', 'pay'],
])('with %s', (_, change, invite, step) => {
  expect(nextStep({ ...game, ...change } as never, 'me', invite)).toBe(step);
});

// The sum is split by the limit of 8 and rounded: 1050 gives 131.25, so 131, and 1150 gives
// 143.75, so 144. In the last row the argument 0 wins over the game's own 100, so zero must not be
// read as absent.
test.each([
  [{ cost_per_head: 0 }, undefined, 200],
  [{ cost_per_head: 1000, service_fee: 50 }, undefined, 131],
  [{ cost_per_head: 1000, service_fee: 50, added_expense: 100 }, undefined, 144],
  [{ cost_per_head: 1000, service_fee: 50, added_expense: 100 }, 0, 131],
])('a spot is shown for its share of the whole bill, in whole rupees', (money, added, price) => {
  expect(shownPrice({ limit: 8, ...money }, added)).toBe(price);
});

test('what leaving costs is answered for this moment', () => {
  const start_time = '2027-03-05T18:00:00+05:30';
  const asked = { host: [], safe_to_leave: 4, venue: {}, start_time, pay_to_join: true, feed: false };
  const answers = (booking_status: string, minutes: number) =>
    gameQuestions(
      { ...asked, booking_status } as never,
      new Date(Date.parse(start_time) - minutes * 60_000),
    ).map(({ answer }) => answer);

  // Four hours are 240 minutes: the limit itself is still in time, one minute less is not.
  expect(answers('booked', 240).at(-1)).toContain('You may leave the game 4 hrs before');
  expect(answers('booked', 239).at(-1)).toContain('Safe cancellation has expired');
  expect(answers('hosted', 240)).toHaveLength(3);
  expect(answers('hosted', 240).at(-1)).toContain('you need to leave 4 hrs before');
  expect(answers('hosted', 239).at(-1)).toContain('If you leave after the slot is booked');
  expect(
    gameQuestions({ ...asked, booking_status: 'booked', pay_to_join: false } as never, new Date()),
  ).toEqual([]);
});

test('a club is named once among the inviters, after those who invited by themselves', () => {
  const by = (handle: string, club?: string) =>
    ({ sender: { _id: handle, handle }, club: club && { _id: club, name: club } }) as GameInvite;
  // The two invites by f must give one entry, since `toMatchObject` compares the length of arrays
  // too.
  const invites = [...['a', 'b', 'c', 'd', 'e'].map((who) => by(who, 'legs')), by('f'), by('f')];
  expect(invitersOf(invites)).toMatchObject([
    { kind: 'player', player: { handle: 'f' } },
    { kind: 'club', club: { name: 'legs' }, by: 'a, b, c and 2 others' },
  ]);
});

test('a later page joins the months that are there, and days are those of India', () => {
  const at = (start_time: string) => ({ _id: start_time, start_time }) as ListedGame;
  const games = ['2027-03-05T23:30:00+05:30', '2027-03-05T07:00:00+05:30', '2027-02-28T19:00:00+05:30'];
  // This moment is still 4 March in UTC; days counted there would call the game of 4 March
  // today's.
  const rows = timelineRows([...games, '2027-03-04T19:00:00+05:30'].map(at), '2027-03-05T00:30:00+05:30');
  const shown = rows.map((row) => (row.kind === 'game' ? (row.day ?? '') : row.month));
  expect(shown).toEqual([
    'Mar 2027',
    'Today',
    '',
    'Yesterday',
    'Mar 2027',
    'Feb 2027',
    'Feb 28th, Sunday',
    'Feb 2027',
  ]);
});
