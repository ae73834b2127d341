/*
 * Tests the pure rules of hosting a game: invites, levels, guests, changed settings, expenses and
 * the time filter, with no store or server. The guest and expense tests replay a host's edits over
 * a list that may have changed meanwhile. The edits are kept apart from the saved list and laid
 * over it anew, and withSent notes what a save sent, so that the next listing or merge comes out
 * the same whether that save arrived or not.
 */
import { describe, expect, test } from 'vitest';
import type { AddedExpenseSummary, Game, Slot } from '@/domain/records';
import { changesOf } from './customiseRules';
import {
  canAddRow,
  canSaveExpenses,
  cleanPrice,
  type ExpenseRow,
  expensesOf,
  expensesOver,
  isAboveCap,
  isOvertaken,
  totalOf,
  withSent as withSentExpenses,
} from './expenseRules';
import {
  changesGuests,
  type GuestEdits,
  guestsToSave,
  listedGuests,
  noEdits,
  withGuestName,
  withNewGuest,
  withoutGuest,
  withSent,
} from './guestRules';
import { standingOf } from './inviteRules';
import { type Level, toggleLevel } from './levelRules';
import { timeFilter } from './timeFilter';

test('how somebody stands with a game, and what a press takes back', () => {
  const person = (_id: string) => ({ _id, handle: '', name: '', profile_picture: '' });
  const game = { users: [person('vikram')], host: [person('host')] };
  // Vikram is already among the users, so i1 is never looked at. Meera has two invites, and i2
  // counts because it comes first. i4 has no sender, which standingOf reads as the asking user's
  // own, so it can be taken back.
  const sentInvites = [
    { _id: 'i1', receiver: 'vikram', invitee_status: 'invited' as const },
    { _id: 'i2', receiver: 'meera', sender: 'asha', invitee_status: 'invited' as const },
    { _id: 'i3', receiver: 'meera', invitee_status: 'declined' as const },
    { _id: 'i4', club: 'smashers', invitee_status: 'nominated' as const },
    { _id: 'i5', receiver: 'divya', invitee_status: 'requested' as const },
  ];
  const standing = (id: string) => standingOf({ game, sentInvites }, id, 'asha');
  // A request can't be taken back, so Divya's inviteId is undefined; toEqual treats that like a
  // missing key.
  expect(['vikram', 'meera', 'smashers', 'divya', 'arjun'].map(standing)).toEqual([
    { state: 'In-game' },
    { state: 'invited', inviteId: 'i2' },
    { state: 'nominated', inviteId: 'i4' },
    { state: 'requested' },
    { state: 'Invite' },
  ]);
  // Asha sent i2: Vikram, neither its sender nor a host, gets no id to take back, while the host
  // does.
  const others = ['vikram', 'host'].map((userId) => standingOf({ game, sentInvites }, 'meera', userId));
  expect(others.map(({ inviteId }) => inviteId)).toEqual([undefined, 'i2']);
});

test('one level, or two that lie side by side', () => {
  const all: Level[] = ['Beginner', 'Intermediate', 'Advanced'];
  const isRefused = (picked: Level[], level: Level) => 'warning' in toggleLevel(picked, level);
  expect(toggleLevel(['Beginner'], 'Intermediate')).toEqual(['Beginner', 'Intermediate']);
  expect(toggleLevel(['Beginner', 'Intermediate'], 'Beginner')).toEqual(['Intermediate']);
  // Taps alone don't lead to this pair, but a picked level is removed before any check, so even a
  // pair that isn't allowed can be undone.
  expect(toggleLevel(['Beginner', 'Advanced'], 'Advanced')).toEqual(['Beginner']);
  expect(isRefused(['Beginner'], 'Advanced')).toBe(true);
  // A tap on either picked level removes it, so only the third level meets the limit of two.
  expect(all.filter((level) => isRefused(['Beginner', 'Intermediate'], level))).toEqual(['Advanced']);
});

describe('guests', () => {
  // Ids are made from names, so a test can tell a saved guest from one that was only added here,
  // who has no such id yet.
  const of = (...names: string[]) => ({
    offline_users: names.map((name) => ({ _id: `id of ${name}`, name, paid_status: true })),
  });
  // The new guest's name depends on the rows shown at that moment, so the list is worked out from
  // the same edits that then grow.
  const add = (edits: GuestEdits, game = of()) => withNewGuest(edits, listedGuests(game, edits));
  const names = (game: ReturnType<typeof of>, edits?: GuestEdits) =>
    listedGuests(game, edits).map(({ name }) => name);

  test('keep a name and a row of their own', () => {
    const game = of('Guest 3');
    const grown = add(add(noEdits, game), game);
    // With one row the next name is Guest 2; with two it would be Guest 3, but that is taken, so
    // it becomes Guest 4.
    expect(names(game, grown)).toEqual(['Guest 3', 'Guest 2', 'Guest 4']);
    // Renamed and removed rows free a name, never the row's own key.
    const [first, , last] = listedGuests(game, grown);
    const again = add(withoutGuest(withGuestName(grown, last.key, 'Ravi'), first.key), game);
    // Guest 3 is removed and Guest 4 is now Ravi, which leaves two rows and the name Guest 3 free
    // for the new one.
    expect(names(game, again)).toEqual(['Guest 2', 'Ravi', 'Guest 3']);
    expect(new Set(listedGuests(game, again).map(({ key }) => key)).size).toBe(3);
    expect(guestsToSave(listedGuests(game))).toEqual([{ ...game.offline_users[0], index: 1 }]);
    const renamedBack = withGuestName(noEdits, first.key, 'Guest 3');
    // Typing the saved name again counts as no change, so an edit is judged by its outcome and not
    // by its being there.
    expect([noEdits, renamedBack, grown].map((edits) => changesGuests(edits, game))).toEqual([
      false,
      false,
      true,
    ]);
  });

  test('stay as another host has saved them meanwhile', () => {
    const before = of('Anu', 'Joe');
    const [anu, joe] = listedGuests(before);
    const edits = add(withoutGuest(withGuestName(noEdits, anu.key, 'Anu K'), joe.key), before);
    expect(names(before, edits)).toEqual(['Anu K', 'Guest 2']);
    // The other host's Guest 2 keeps its name and the guest added here moves on to Guest 3. The
    // rename of Anu and the removal of Joe still hold.
    expect(names(of('Anu', 'Joe', 'Guest 2'), edits)).toEqual(['Anu K', 'Guest 2', 'Guest 3']);
    // Anu and Joe are gone from the saved list. The rename doesn't bring Anu back, and the added
    // guest again makes way for the saved Guest 2.
    expect(names(of('Guest 2'), edits)).toEqual(['Guest 2', 'Guest 3']);
  });

  test('are added once, also when the answer to their saving is lost', () => {
    const edits = add(add(noEdits));
    const sent = withSent(edits, listedGuests(of(), edits));
    // The game is still empty, as it looks to a host whose save got no answer.
    const [first] = listedGuests(of(), sent);
    const later = withGuestName(sent, first.key, 'Ravi');
    expect(names(of(), later)).toEqual(['Ravi', 'Guest 2']);
    // Had the save arrived after all, both rows are matched with the saved guests and take their
    // ids instead of doubling them, and the later rename stays on top.
    expect(listedGuests(of('Guest 1', 'Guest 2'), later)).toMatchObject([
      { _id: 'id of Guest 1', name: 'Ravi' },
      { _id: 'id of Guest 2', name: 'Guest 2' },
    ]);
    expect(changesGuests(sent, of('Guest 1', 'Guest 2'))).toBe(false);
  });

  test('are not taken for a renamed one whose name they got, when a save is lost', () => {
    const game = of('Guest 1', 'Guest 2');
    const [first, second] = listedGuests(game);
    // Renaming the second guest frees the name Guest 2, which the new guest then gets. The saved
    // list still has a Guest 2, the one who is to become Ravi, so matching by name alone would mix
    // up the two.
    const edits = add(withoutGuest(withGuestName(noEdits, second.key, 'Ravi'), first.key), game);
    const sent = withSent(edits, listedGuests(game, edits), game);
    // A second lost save starts from edits that already carry the marks of the first, and must not
    // match differently.
    const sentAgain = withSent(sent, listedGuests(game, sent), game);
    for (const lost of [sent, sentAgain]) {
      expect(names(game, lost)).toEqual(['Ravi', 'Guest 2']);
      expect(changesGuests(lost, game)).toBe(true);
    }

    // The same for one who was added here, by a save whose answer was lost.
    const added = add(add(noEdits));
    const arrived = withSent(added, listedGuests(of(), added));
    const [one, two] = listedGuests(game, arrived);
    const later = add(withoutGuest(withGuestName(arrived, two.key, 'Ravi'), one.key), game);
    expect(names(game, withSent(later, listedGuests(game, later), game))).toEqual(['Ravi', 'Guest 2']);
  });
});

test('what was only touched is no change of the game', () => {
  const game = { _id: 'one', name: 'Late five', private_game: false } as Game;
  // The name and the privacy equal the game's and drop out; the game has no limit yet, so 4 is a
  // change.
  expect(changesOf({ name: 'Late five', private_game: false, limit: 4 }, game)).toEqual({ limit: 4 });
});

describe('expenses', () => {
  const rows = (...pairs: [type: string, amount: string][]): ExpenseRow[] =>
    pairs.map(([type, amount], key) => ({ key, type, amount }));
  // The 0.3 serves as the cap in the last test of this group; the amounts become the details of
  // the bill.
  const summary = (...amounts: number[]): AddedExpenseSummary => ({
    added_expense: 0,
    added_expense_details: amounts.map((amount, sno) => ({ sno, type: 'Balls', amount })),
    added_expense_locked: true,
    added_expense_locked_at: 0.3,
  });

  // Leading zeros go, even the one before a point. A second point is dropped before the decimals
  // are cut to two: 1.2.345 becomes 1.2345, then 1.23.
  test.each([
    ['0', ''],
    ['007', '7'],
    ['0.5', '.5'],
    ['1.5.', '1.5'],
    ['1.2.345', '1.23'],
    ['₹1,200', '1200'],
  ])('a price typed as %s reads %s', (typed, price) => expect(cleanPrice(typed)).toBe(price));

  // Prices compare as numbers, so 90.00 is still 90. A half-filled row blocks saving, and a name
  // of blanks counts as none, but a wholly empty row is ignored. No rows at all is a change too,
  // as it clears the bill.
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

  const bill = (...pairs: [type: string, amount: number][]) =>
    pairs.map(([type, amount]) => ({ type, amount }));
  const found = bill(['Water', 60], ['Balls', 90], ['Tape', 20]);

  // Each case gives the bill at the time of saving, then what is to be saved. In the second, Water
  // stays off because it wasn't edited here, and Balls keeps the other host's 80 while taking the
  // new name. In the third, the tape is removed even under its new name, and Ice stays.
  test.each([
    ['as they were', found, bill(['Water', 60], ['Match balls', 90], ['Bibs', 30])],
    ['lowered and removed', bill(['Balls', 80], ['Tape', 20]), bill(['Match balls', 80], ['Bibs', 30])],
    [
      'renamed and added',
      bill(['Water bottles', 60], ['Balls', 90], ['Sports tape', 20], ['Ice', 10]),
      bill(['Water bottles', 60], ['Match balls', 90], ['Ice', 10], ['Bibs', 30]),
    ],
  ])('are changed as they are on the bill by then: %s', (_, now, saved) => {
    // Each row carries in known the expense it began as, which tells an edit made here from one
    // made elsewhere. Bibs has none, so it is an addition.
    const [water, balls, tape] = rows(['Water', '60'], ['Match balls', '90'], ['Tape', '20']).map(
      (row, at) => ({ ...row, known: found[at] }),
    );
    const bibs = { key: 3, type: 'Bibs', amount: '30' };
    const entered = [water, balls, { ...tape, isRemoved: true }, bibs];
    expect(expensesOver(now, entered)).toEqual(saved);
    // The answer is lost, and the host saves again.
    expect(expensesOver(saved, withSentExpenses(entered, entered))).toEqual(saved);
  });

  const balls = { key: 0, type: 'Balls', amount: '80', known: { type: 'Balls', amount: 90 } };
  const water = { key: 1, type: 'Water', amount: '60' };
  const sent = withSentExpenses([balls, water], [balls, water]);
  // The price returns to the 90 it began with. Compared with known alone it would look untouched,
  // and a bill that already took the 80 would keep it.
  const corrected = [
    { ...sent[0], type: 'Shuttles', amount: '90' },
    { ...sent[1], amount: '70' },
  ];

  test.each([
    ['and were', bill(['Balls', 80], ['Water', 60])],
    ['and were not', bill(['Balls', 90])],
  ])('are on the bill once however often they are corrected: saved without an answer, %s', (_, now) => {
    const wanted = bill(['Shuttles', 90], ['Water', 70]);
    expect(expensesOver(now, corrected)).toEqual(wanted);
    // That save gets no answer either.
    const again = withSentExpenses(corrected, corrected);
    // Whichever bill the second save left behind, removing Water must leave just Shuttles at 90,
    // with neither its first nor its corrected price staying on.
    for (const bill of [now, wanted])
      expect(expensesOver(bill, [again[0], { ...again[1], isRemoved: true }])).toEqual(wanted.slice(0, 1));
  });

  test('are not saved where another host has taken off what was changed', () => {
    const tape = { key: 2, type: 'Tape', amount: '20', known: { type: 'Tape', amount: 20 } };
    // Tape is missing from the bill but wasn't changed here, and Water is new, so no edit is lost.
    // Below, Balls is missing although its price was changed. A row removed on both sides is no
    // conflict.
    expect(isOvertaken(bill(['Balls', 90]), [balls, water, tape])).toBe(false);
    expect(isOvertaken(bill(['Tape', 20]), [balls, water, tape])).toBe(true);
    expect(isOvertaken([], [{ ...balls, isRemoved: true }])).toBe(false);
  });

  test('add up in paise, and stay within what players have agreed to', () => {
    const entered = rows(['Balls', '.1'], ['Bibs', '.2']);
    // Added as plain numbers, .1 and .2 give 0.30000000000000004, which would miss this exact
    // match and exceed the cap of 0.3 below.
    expect(totalOf(entered)).toBe(0.3);
    expect(isAboveCap(entered, summary())).toBe(false);
    expect(isAboveCap(rows(['Balls', '.31']), summary())).toBe(true);
    // Names are trimmed, prices become numbers and the empty row is left out.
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
  // 20:00 UTC is 01:30 on the next day in India, so the booking date has to be the 10th.
  const day = '2030-03-09T20:00:00Z';
  const wish = { number_of_courts: 1, category: '5s', latLong: [], sport: 'football', day, cells } as const;
  expect(timeFilter({ ...wish, latLong: [], cells })).toMatchObject({
    booking_date: '2030-03-10T00:00:00Z',
    timeSelected: '6 AM - 7 AM',
    slot_time: ['0600-0630', '0630-0700'],
    category: '5s',
    skip: 0,
  });
  // No kind of court can be picked there.
  expect(timeFilter({ ...wish, latLong: [], cells, sport: 'badminton', category: 'ac' }).category).toBe('');
});
