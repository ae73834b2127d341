/*
 * Checks that splitBillOf brings games of both kinds to one shape, and that shareCartOf builds a
 * payer's cart on it. One fixture per kind mixes people who still owe with people who don't, and
 * the tests derive changed copies from these. The fixtures are cast to OwnGame, so they hold only
 * the fields the tests need.
 */
import { expect, test } from 'vitest';
import type { Game, PlayerSummary, UserRecord } from '@/domain/records';
import type { OwnGame } from '@/store/slices/game';
import { type SplitBill, splitBillOf } from './bill';
import { shareCartOf } from './shareCart';

/**
 * Handle and name equal the id, so the label expected on a sheet is simply the id.
 */
const person = (_id: string): PlayerSummary => ({ _id, handle: _id, name: _id, profile_picture: '' });

/**
 * Covers the odd forms a due can take: asha's amount is a string, meera's name is empty beside
 * full userDetails, and divya is no longer pending.
 */
const newer = {
  game: { _id: 'game', split_status: 'after_split' } as Game,
  split: {
    final_share_per_head: 231,
    final_number_of_players_splitting: 6,
    pending_amount_due_from_players: [
      { ...person('asha'), amount: '231', status: 'pending' },
      { ...person('divya'), amount: 231, status: 'marked_by_host_as_paid' },
      { _id: 'meera', name: '', userDetails: person('meera'), amount: 120.5, status: 'pending' },
    ],
    pending_amount_due_from_players_offline: [{ _id: 'guest', name: 'Ravi', amount: 231, status: 'pending' }],
  },
  receipt: {
    slot_cost: 1200,
    venue_offer: 100,
    service_fee: 36.6,
    added_expense: 150,
    added_expense_details: [{ type: 'Balls', amount: 150 }],
    cancellatinAmount: 80,
    cancellation_users: [
      { for_whom_user_id: person('arjun'), reason: 'player_reserve_player_leaving', game_amount: 80 },
      { for_whom_user_id: person('arjun'), reason: 'player_refund_left_spot_replaced', game_amount: 40 },
    ],
  },
} as unknown as OwnGame;

/**
 * Only asha has a joining fee, so only her share grows by the fee rate. Divya and Kumar have paid
 * and must not appear among those who owe.
 */
const older = {
  game: {
    _id: 'game',
    split_up: 'open',
    split_up_amount: 183.3,
    split_up_users: [
      { user: person('asha'), amount: 183.3, paid: false, joining_service_fee: 1 },
      { user: person('divya'), amount: 183.3, paid: true },
      { user: person('meera'), amount: 100, paid: false },
    ],
    offline_users: [
      { _id: 'guest', name: 'Ravi', paid_status: false },
      { _id: 'guest_2', name: 'Kumar', paid_status: true },
    ],
  } as unknown as Game,
  olderReceipt: {
    booking: { amount: 900, service_fee: 27, total: 927 },
    penalized_users: [{ user_id: person('arjun'), amount: 10, coins: 2.5 }],
  },
} as unknown as OwnGame;

const owedIn = (bill?: SplitBill) => bill?.owed.map(({ _id, amount, guestId }) => [_id, amount, guestId]);

test('both kinds of games tell who owes what, and what the bill consists of', () => {
  // The total is 1200 + 36.6 - 100 = 1136.6. Neither the 150 of expenses nor the 80 of
  // cancellations enters it.
  const bill = splitBillOf(newer);
  expect(owedIn(bill)).toEqual([
    ['asha', 231, undefined],
    ['meera', 120.5, undefined],
    ['guest', 231, 'guest'],
  ]);
  expect(bill).toMatchObject({ total: 1136.6, players: 6, cancellations: 80, expenses: 150 });
  expect(bill?.sheets.Bill.list.map(({ value }) => value)).toEqual(['Rs. 1,200', '- Rs. 100', 'Rs. 36.6']);
  expect(bill?.sheets.Player_cancellations.list).toMatchObject([{ label: 'arjun', value: '- Rs. 80' }]);

  // At a rate of 0.1 the fee on 183.3 is 18.33, so asha owes 201.63. Three users and two guests
  // make 5 players, paid or not, and arjun's 10 plus 2.5 coins make 12.5.
  const before = splitBillOf(older, 0.1);
  expect(owedIn(before)).toEqual([
    ['asha', 201.63, undefined],
    ['meera', 100, undefined],
    ['guest', 183.3, 'guest'],
  ]);
  expect(before).toMatchObject({ total: 927, players: 5, share: 183.3, fee: 18.33, cancellations: 12.5 });
  expect(before?.sheets.Player_cancellations.list).toMatchObject([{ label: 'arjun', value: '- Rs. 12.5' }]);
});

// Each kind is tried with a piece left out: the receipt of the newer one, then the fee rate and
// the receipt of the older one.
test('nothing is shown before all of it is there, and nobody owes anything once an older split is closed', () => {
  expect(splitBillOf({ ...newer, receipt: undefined })).toBeUndefined();
  expect(splitBillOf(older)).toBeUndefined();
  expect(splitBillOf({ ...older, olderReceipt: undefined }, 0.1)).toBeUndefined();
  const closed = { ...older, game: { ...older.game, split_up: 'closed' } as Game };
  expect(splitBillOf(closed, 0.1)?.owed).toEqual([]);
});

test.each([
  ['without coins', ['guest'], 0, { total: 462, price: 462, coins: 0 }],
  ['with whole coins', ['guest', 'meera'], 150.75, { total: 582.5, price: 432.5, coins: 150 }],
  ['with coins alone', ['meera'], 500, { total: 351.5, price: 0, coins: 351.5 }],
  ['without those who owe nothing any more', ['divya'], 0, { total: 231, price: 231, coins: 0 }],
])('shares are paid %s', (_, others, user_coins, amounts) => {
  const bill = splitBillOf(newer) as SplitBill;
  expect(shareCartOf({ bill, user: { _id: 'asha' } as UserRecord, others, user_coins })).toMatchObject(
    amounts,
  );
});
