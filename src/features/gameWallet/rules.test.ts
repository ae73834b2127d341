/*
 * Checks what hosts are told of a split bill: whether something is pending, what the wallet note
 * says, and how a refund divides into sent, left and outside. One base split, in which vikram owes
 * 412 and the host awaits as much, is spread into variants that change just the fields a case
 * turns on. The notes are matched by a part of their text.
 */
import { expect, test } from 'vitest';
import type { Game, SplitBillData, WalletTransaction } from '@/domain/records';
import { hostRefund, isPendingFor, showsSummary, walletNote } from './rules';

const split = {
  final_number_of_players_splitting: 3,
  pending_amount_due_from_players: [{ _id: 'vikram', status: 'pending', amount: 412, name: 'Vikram' }],
  pending_amount_due_from_players_offline: [],
  total_balance_to_collect_from_players: 412,
  balance_to_pay_venue: 0,
  to_refund_host: 412,
  host_amt_available: 0,
} as unknown as SplitBillData;

/**
 * 0.02 is less than a rupee, so `pendingOf` takes it for 0, and the tiny refund has to compare as
 * equal to 0; otherwise a completed game would still read as pending.
 */
const settled: SplitBillData = {
  ...split,
  pending_amount_due_from_players: [],
  total_balance_to_collect_from_players: 0.02,
  // What is left of 0.1 + 0.2 - 0.3.
  to_refund_host: 5.6e-17,
};

const charge = { amount: -1200, gwt_id: { reason: 'payment to venue2' } } as WalletTransaction;

// Where the split is undefined the status decides: `after_split` is pending, `Completed` isn't. A
// closed game counts as split when more than 0 players split it, so 3 and 0 lead to different
// notes.
test.each<[string, Partial<SplitBillData> | undefined, boolean, string]>([
  ['booked', { ...split, final_number_of_players_splitting: 0 }, false, 'Use this to settle the bill'],
  ['after_split', split, true, 'Payments from players will be collected'],
  ['after_split', { ...split, balance_to_pay_venue: 960 }, true, 'Player payments will first cover'],
  ['after_split', undefined, true, 'Player payments will first cover'],
  ['Completed', settled, false, 'Payments from players will be collected'],
  ['Completed', undefined, false, 'Player payments will first cover'],
  ['Closed', split, true, 'Payments from players will be collected'],
  ['Closed', { ...split, final_number_of_players_splitting: 0 }, false, 'Game has been cancelled'],
  ['CancledByHost', { ...split, final_number_of_players_splitting: 0 }, false, 'all payments have been'],
  [
    'CancledByHost',
    { final_number_of_players_splitting: 0, wallet_history: [charge] },
    false,
    'your payment has been charged',
  ],
])(
  'in a game that is %s (%#) hosts read what is pending, and what becomes of the wallet',
  (status, data, isPending, note) => {
    const game = { booking_status: 'booked', split_status: status } as Game;
    const known = data as SplitBillData | undefined;
    // No due is listed for asha, so `isPendingFor` rests on the refund alone: 0 + 412 is pending.
    expect([showsSummary(game, known), isPendingFor('asha', game, known)]).toEqual([isPending, isPending]);
    expect(walletNote(game, 0, { who: 'you', whose: 'your' }, known)).toContain(note);
  },
);

// Of 195 in all, 100 was sent. With nothing collected, 195 - 0 - 100 leaves 95; with 231 collected
// it leaves -136. Once `game_completed_by` is set, the same rest moves from `left` to `outside`.
test.each([
  ['still to come', 0, undefined, { sent: 100, left: 95, outside: 0 }],
  ['held too much', 231, undefined, { sent: 100, left: -136, outside: 0 }],
  ['settled at the counter', 0, 'venue', { sent: 100, left: 0, outside: 95 }],
  ['held too much and handed over', 231, 'venue', { sent: 100, left: 0, outside: -136 }],
])('a refund that is %s is told from what the wallet has sent', (_, amount, game_completed_by, refund) => {
  const paid = (transaction_type: string, sum: number) => ({ amount: -sum, gwt_id: { transaction_type } });
  const due = { _id: 'vikram', status: 'marked_by_host_as_paid', amount, name: 'Vikram' };
  const record = {
    ...split,
    pending_amount_due_from_players: amount > 0 ? [due] : [],
    to_refund_host_at_bill_split: 195,
    wallet_history: [paid('wallet_to_venue', 960), paid('wallet_to_host', 100)],
    game_completed_by,
  } as unknown as SplitBillData;
  expect(hostRefund(record)).toMatchObject(refund);
});
