/*
 * Runs made-up wallet entries through `historyRows` and compares the rows that come out. A small
 * builder makes the entries, so a test states little beyond reason, amount and time. The first
 * test goes through sorting, numbering and summing up; the second takes a game that is called off,
 * where its status and its players change the wording and a fee row is put in front.
 */
import { expect, test } from 'vitest';
import { addAmounts } from '@/domain/money';
import type { SplitBillData, WalletReason, WalletTransaction } from '@/domain/records';
import { historyRows } from './history';

/**
 * Amounts carry the wallet's sign: above 0 came in, below 0 went out. `more` is spread last, so it
 * replaces a default such as the empty `by_whom`.
 */
const entry = (
  reason: WalletReason,
  amount: number,
  time: string,
  more: Partial<WalletTransaction['gwt_id']> = {},
): WalletTransaction => ({
  amount,
  gwt_id: {
    reason,
    transaction_type: '',
    userDetails: { handle: 'asha', name: 'Asha', profile_picture: '' },
    modified_at: `2030-03-10T${time}:00+05:30`,
    by_whom: '',
    total_amount: amount,
    ...more,
  },
});

test('a wallet’s history begins with the latest, counts transfers from the first, and sums up the refunds', () => {
  const faux = { transaction_type: 'wallet_to_host', transaction_reference: 'Faux' };
  // At 20:00 the refunds stand before the -1200 transfer, yet the rows come the other way round,
  // as `historyRows` reverses before its stable sort. The refund of 0 isn't counted, so -20 and
  // -30.5 make "2 players" and -50.5.
  const wallet_history = [
    entry('payment_to_venue', -36, '21:00'),
    entry('booking_advance', 1236, '09:00'),
    entry('player_reserve_player_leaving', -100, '10:00'),
    entry('player_refund_after_split', -20, '20:00'),
    entry('player_refund_after_split', -30.5, '20:00'),
    entry('player_refund_after_split', 0, '20:00'),
    entry('payment_to_venue', -1200, '20:00'),
    entry('host_refund_after_split_manual', -412, '22:00'),
    entry('host_refund_after_split_auto', -412, '22:00', faux),
    entry('venue_completing_game', 50, '23:00'),
  ];
  const rows = historyRows({ wallet_history, wallet_balance: 0 });
  expect(rows.map(({ title, subtitle, amount }) => [title, subtitle, amount])).toEqual([
    ['Host refund', 'asha', -412],
    ['Paid to venue', 'Transfer 2', -36],
    ['Paid to venue', 'Transfer 1', -1200],
    ['Player refund', '2 players', -50.5],
    ['Booking advance', 'asha', 1236],
  ]);
  expect(rows[0].date).toBe('Sunday, Mar 10 at 10:00 pm');

  // With nobody splitting and the venue completing the game, the entry of 23:00 is shown, and its
  // 50 turns into -50.
  const unsplit = { final_number_of_players_splitting: 0, game_completed_by: 'venue' } as SplitBillData;
  const [last] = historyRows({ wallet_history, wallet_balance: 0 }, unsplit);
  expect([last.title, last.amount]).toEqual(['Paid to venue', -50]);
});

test('a game that is off says who has called it off, and what of the money was kept', () => {
  const of = (handle: string, reason: WalletReason, amount: number) =>
    entry(reason, amount, '09:00', {
      by_whom: handle,
      userDetails: { handle, name: '', profile_picture: '' },
    });
  // All share one time, so the rows are this list backwards. Its sum, 1236 + 618 - 618 - 1200 =
  // 36, becomes the fee row.
  const wallet_history = [
    of('asha', 'booking_advance', 1236),
    of('vikram', 'joining_advance', 206),
    of('meera', 'joining_advance', 206),
    of('karthik', 'joining_advance', 206),
    of('vikram', 'player_refund_host_kick', -206),
    of('karthik', 'player_reserve_player_leaving', -206),
    of('meera', 'player_refund_host_kick', -206),
    of('asha', 'host_refund_host_cancellation', -1200),
  ];
  // `users` decides how a kick reads: meera is among them and gets "Host Cancellation", vikram
  // isn't and stays "Removed by host".
  const read = (status: object, history = wallet_history) =>
    historyRows({ wallet_history: history, wallet_balance: 0 }, undefined, {
      users: ['asha', 'meera'],
      ...status,
    } as never);
  const rows = read({ booking_status: 'cancelled' });
  expect(addAmounts(...rows.map(({ amount }) => amount))).toBe(0);
  expect(
    rows.slice(0, 5).map(({ title, extra, subtitle, amount }) => [title, extra, subtitle, amount]),
  ).toEqual([
    ['Service fee', 'Not refunded', 'asha', -36],
    ['Host refund', 'Host Cancellation', 'asha', -1200],
    ['Full refund', 'Host Cancellation', 'meera', -206],
    ['Cancellation fee', undefined, 'karthik', -206],
    ['Full refund', 'Removed by host', 'vikram', -206],
  ]);
  // Without a booking advance no fee row is put in front, so the first row is the refund itself.
  const byVenue = [of('meera', 'player_refund_venue_cancellation', -206)];
  expect(read({ booking_status: 'timedout' }, byVenue)[0].extra).toBeUndefined();
  expect(read({ split_status: 'CancledByVenue' }, byVenue)[0].extra).toBe('Venue Cancellation');
});
