/*
 * Checks who books a game, what leaving costs, who has paid and when joining ends. One booked game
 * serves as the base, and each case spreads its own changes over a copy, so cases don't affect
 * each other. The time is passed in, which lets the cases sit right beside each limit.
 */
import { expect, test } from 'vitest';
import { bookingHost, hasPaid, isOver, isSafePeriodOver, onLeaving } from './games';
import type { GamePlayer, PendingPlayerDue } from './records';

/**
 * The handle is the id with "@" before it, so lookups by id and by handle can be told apart.
 */
const player = (_id: string): GamePlayer => ({ _id, name: _id, handle: `@${_id}`, profile_picture: '' });
const host = [player('asha'), player('vikram')];
const game = {
  host,
  users: ['asha', 'vikram', 'meera'],
  created_by: '@asha',
  booking_status: 'booked' as const,
  split_status: 'booked' as const,
  start_time: '2027-03-05T18:00:00+05:30',
  safe_to_leave: 0,
  venue: { cancellation_time: 6 },
};

// The creator is found by handle, the payer by id, and both only among the hosts. Meera plays but
// hosts nothing, so naming her gives undefined rather than falling back to the creator.
test.each([
  ['nobody has paid the slot', { booked_by: 'NA' }, 'asha'],
  ['a co-host has', { booked_by: { _id: 'vikram' } }, 'vikram'],
  [
    'the booking waits, whoever is named',
    { booked_by: { _id: 'vikram' }, split_status: 'booking_pending' },
    'asha',
  ],
  ['no host matches', { booked_by: { _id: 'meera' } }, undefined],
  ['there is no host', { host: [], booked_by: 'NA' }, undefined],
] as const)('who books when %s', (_, change, expected) => {
  expect(bookingHost({ ...game, ...change, host: [...('host' in change ? change.host : host)] })?._id).toBe(
    expected,
  );
});

// Six hours for the original host, four for everybody else, and for them only once the slot is booked.
test.each([
  ['asha', 361, 'booked', false, 'refund'],
  ['asha', 359, 'booked', true, 'fee'],
  ['asha', 359, 'hosted', true, 'fee'],
  ['vikram', 241, 'booked', false, 'refund'],
  ['meera', 239, 'booked', true, 'half_if_full'],
  ['meera', 239, 'hosted', false, 'refund'],
] as const)('%s leaves %i minutes before a %s game', (who, minutes, booking_status, isLate, settled) => {
  // Counting back from the start puts each case one minute to either side of 360 or 240 minutes.
  // Vikram is a host but not the first, so the shorter limit applies to him.
  const now = new Date(Date.parse(game.start_time) - minutes * 60_000);
  const held = { ...game, booking_status };
  expect(isSafePeriodOver(held, who, now)).toBe(isLate);
  expect(onLeaving(held, who, true, now)).toBe(settled);
  expect(onLeaving(held, who, false, now)).toBe('nothing');
});

test('after the split only its dues tell who has paid', () => {
  const due = (_id: string, status: PendingPlayerDue['status'], user_id?: string) => ({
    _id,
    user_id,
    status,
    amount: 100,
    name: _id,
  });
  // The guest's entry has an id of its own, "due_1", and is found through its user_id.
  const split = {
    pending_amount_due_from_players: [due('meera', 'pending'), due('vikram', 'marked_by_host_as_paid')],
    pending_amount_due_from_players_offline: [due('due_1', 'pending', 'guest')],
  };
  const before = { ...game, paid_users: ['meera'] };
  const after = { ...before, split_status: 'after_split' as const };
  const who = ['asha', 'meera', 'vikram', 'guest'];
  expect(who.map((id) => hasPaid(before, id, split))).toEqual([false, true, false, false]);
  // Asha has no entry and so owes nothing; Vikram's entry is no longer pending. Meera's is, and
  // that outweighs her place in paid_users.
  expect(who.map((id) => hasPaid(after, id, split))).toEqual([true, false, true, false]);
  expect(who.map((id) => hasPaid(after, id))).toEqual([false, false, false, false]);
});

test('no game can be joined that has begun, lost its slot or was called off', () => {
  const now = new Date('2027-03-05T12:00:00+05:30');
  const lost = ['booked_out', 'booked out', 'timedout', 'cancelled'] as const;
  expect(isOver(game, now)).toBe(false);
  for (const booking_status of lost) expect(isOver({ ...game, booking_status }, now)).toBe(true);
  expect(isOver({ ...game, split_status: 'CancledByVenue' }, now)).toBe(true);
  expect(isOver({ ...game, users: [] }, now)).toBe(true);
  // The start itself still counts as open; one second later the game has begun.
  expect(isOver(game, new Date(game.start_time))).toBe(false);
  expect(isOver(game, new Date('2027-03-05T18:00:01+05:30'))).toBe(true);
});
