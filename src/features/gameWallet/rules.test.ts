import { expect, test } from 'vitest';
import type { Game, SplitBillData } from '@/domain/records';
import { isPendingFor, showsSummary, walletNote } from './rules';

const split = {
  final_number_of_players_splitting: 3,
  pending_amount_due_from_players: [{ _id: 'vikram', status: 'pending', amount: 412, name: 'Vikram' }],
  pending_amount_due_from_players_offline: [],
  total_balance_to_collect_from_players: 412,
  balance_to_pay_venue: 0,
  to_refund_host: 412,
  host_amt_available: 0,
} as unknown as SplitBillData;

const settled: SplitBillData = {
  ...split,
  pending_amount_due_from_players: [],
  total_balance_to_collect_from_players: 0.02,
  // What is left of 0.1 + 0.2 - 0.3.
  to_refund_host: 5.6e-17,
};

test.each<[string, Partial<SplitBillData> | undefined, boolean, string]>([
  ['booked', { ...split, final_number_of_players_splitting: 0 }, false, 'Use this to settle the bill'],
  ['after_split', split, true, 'Payments from players will be collected'],
  ['after_split', { ...split, balance_to_pay_venue: 960 }, true, 'Player payments will first cover'],
  ['after_split', undefined, true, 'Player payments will first cover'],
  ['Completed', settled, false, 'Payments from players will be collected'],
  ['Completed', undefined, false, 'Player payments will first cover'],
  ['Closed', split, true, 'Payments from players will be collected'],
  ['Closed', { ...split, final_number_of_players_splitting: 0 }, false, 'Game has been cancelled'],
  ['CancledByHost', { ...split, final_number_of_players_splitting: 0 }, false, 'Game has been cancelled'],
])(
  'in a game that is %s (%#) hosts read what is pending, and what becomes of the wallet',
  (status, data, isPending, note) => {
    const game = { booking_status: 'booked', split_status: status } as Game;
    const known = data as SplitBillData | undefined;
    expect([showsSummary(game, known), isPendingFor('asha', game, known)]).toEqual([isPending, isPending]);
    expect(walletNote(game, 0, 'you', known)).toContain(note);
  },
);
