import { describe, expect, test } from 'vitest';
import type { AddedExpenseSummary, Slot } from '@/domain/records';
import {
  canAddRow,
  canSaveExpenses,
  cleanPrice,
  type ExpenseRow,
  expensesOf,
  isAboveCap,
  totalOf,
} from './expenseRules';
import { areGuestsChanged, guestsToSave, listedGuests, withNewGuest } from './guestRules';
import { standingOf } from './inviteRules';
import { type Level, toggleLevel } from './levelRules';
import { timeFilter } from './timeFilter';

test('how somebody stands with a game, and what a press takes back', () => {
  const game = { users: [{ _id: 'vikram', handle: '', name: '', profile_picture: '' }] };
  const sentInvites = [
    { _id: 'i1', receiver: 'vikram', invitee_status: 'invited' as const },
    { _id: 'i2', receiver: 'meera', invitee_status: 'invited' as const },
    { _id: 'i3', receiver: 'meera', invitee_status: 'declined' as const },
    { _id: 'i4', club: 'smashers', invitee_status: 'nominated' as const },
    { _id: 'i5', receiver: 'divya', invitee_status: 'requested' as const },
  ];
  const standing = (id: string) => standingOf({ game, sentInvites }, id);
  expect(['vikram', 'meera', 'smashers', 'divya', 'arjun'].map(standing)).toEqual([
    { state: 'In-game' },
    { state: 'invited', inviteId: 'i2' },
    { state: 'nominated', inviteId: 'i4' },
    { state: 'requested' },
    { state: 'Invite' },
  ]);
});

test('one level, or two that lie side by side', () => {
  const all: Level[] = ['Beginner', 'Intermediate', 'Advanced'];
  const isRefused = (picked: Level[], level: Level) => 'warning' in toggleLevel(picked, level);
  expect(toggleLevel(['Beginner'], 'Intermediate')).toEqual(['Beginner', 'Intermediate']);
  expect(toggleLevel(['Beginner', 'Intermediate'], 'Beginner')).toEqual(['Intermediate']);
  expect(toggleLevel(['Beginner', 'Advanced'], 'Advanced')).toEqual(['Beginner']);
  expect(isRefused(['Beginner'], 'Advanced')).toBe(true);
  expect(all.filter((level) => isRefused(['Beginner', 'Intermediate'], level))).toEqual(['Advanced']);
});

test('guests keep a name and a row of their own', () => {
  const game = { offline_users: [{ _id: 'g1', name: 'Guest 3', paid_status: true }] };
  const stored = listedGuests(game);
  const grown = withNewGuest(withNewGuest(stored));
  expect(grown.map(({ name }) => name)).toEqual(['Guest 3', 'Guest 2', 'Guest 4']);
  // Renamed and removed rows free a name, never the row's own key.
  const renamed = grown.map((guest) => (guest.name === 'Guest 4' ? { ...guest, name: 'Ravi' } : guest));
  const again = withNewGuest(renamed.slice(1));
  expect(new Set(again.map(({ key }) => key)).size).toBe(3);
  expect(guestsToSave(stored)).toEqual([{ ...game.offline_users[0], index: 1 }]);
  expect([stored, grown, renamed].map((guests) => areGuestsChanged(guests, game))).toEqual([
    false,
    true,
    true,
  ]);
});

describe('expenses', () => {
  const rows = (...pairs: [type: string, amount: string][]): ExpenseRow[] =>
    pairs.map(([type, amount], key) => ({ key, type, amount }));
  const summary = (...amounts: number[]): AddedExpenseSummary => ({
    added_expense: 0,
    added_expense_details: amounts.map((amount, sno) => ({ sno, type: 'Balls', amount })),
    added_expense_locked: true,
    added_expense_locked_at: 0.3,
  });

  test.each([
    ['0', ''],
    ['007', '7'],
    ['0.5', '.5'],
    ['1.5.', '1.5'],
    ['1.2.345', '1.23'],
    ['₹1,200', '1200'],
  ])('a price typed as %s reads %s', (typed, price) => expect(cleanPrice(typed)).toBe(price));

  test.each([
    ['nothing new', rows(['Balls', '90.00']), false],
    ['another price', rows(['Balls', '80']), true],
    ['a name without a price', rows(['Balls', '80'], ['Bibs', '']), false],
    ['a price without a name', rows(['Balls', '80'], [' ', '20']), false],
    ['a row left empty', rows(['Balls', '80'], ['', '']), true],
    ['no row at all', rows(), true],
  ])('are saved or not: %s', (_, entered, isSaved) =>
    expect(canSaveExpenses(entered, summary(90), false)).toBe(isSaved),
  );

  test('add up in paise, and stay within what players have agreed to', () => {
    const entered = rows(['Balls', '.1'], ['Bibs', '.2']);
    expect(totalOf(entered)).toBe(0.3);
    expect(isAboveCap(entered, summary())).toBe(false);
    expect(isAboveCap(rows(['Balls', '.31']), summary())).toBe(true);
    expect(expensesOf(rows([' Balls ', '90.5'], ['', '']))).toEqual([{ type: 'Balls', amount: 90.5 }]);
    expect([rows(), entered, rows(['Balls', ''])].map(canAddRow)).toEqual([true, true, false]);
  });
});

test('a wish for a time names the day in India, also in its first hours', () => {
  const cell = (sId: number, start: string, end: string) =>
    ({
      sId,
      timeRepresentation: `${start}-${end}`,
      time: '6 AM',
      timeEnd: '7',
      representation: 'AM',
    }) as Slot;
  const cells = [cell(13, '0600', '0630'), cell(14, '0630', '0700')];
  const wish = { number_of_courts: 1, category: '5s', latLong: [], sport: 'football' } as const;
  expect(timeFilter({ ...wish, latLong: [], day: '2030-03-09T20:00:00Z', cells })).toMatchObject({
    booking_date: '2030-03-10T00:00:00Z',
    timeSelected: '6 AM - 7 AM',
    slot_time: ['0600-0630', '0630-0700'],
    skip: 0,
  });
});
