import { addAmounts } from '@/domain/money';
import type {
  BillDeduction,
  PendingPlayerDue,
  PlayerSummary,
  SplitBillData,
  WalletReason,
  WalletTransaction,
} from '@/domain/records';
import { found } from './checks';
import { type Due, duesOf, feeOf, paidInto, paymentsOf, sumsOf } from './gameMoney';
import { summary } from './players';
import type { State, StoredGame, StoredGamePayment } from './state';

/** Whoever has a part in a game's money: a player, or a guest of the game. */
export const personIn = (state: State, game: StoredGame, id: string): PlayerSummary => {
  const player = state.users[id];
  const guest = game.offline_users.find(({ _id }) => _id === id);
  return player ? summary(player) : { _id: id, handle: '', name: guest?.name ?? '', profile_picture: '' };
};

/** The split of a game's bill, and where its money is. A game that would be split so gives the figures of a trial. */
export const splitRecord = (state: State, game: StoredGame): SplitBillData => {
  const { split, booked_by, completed_by } = game;
  const { bill, ...sums } = sumsOf(state, game);
  const deduction = ({ _id, amount }: { _id: string; amount: number }): BillDeduction => {
    const { name, handle, profile_picture } = personIn(state, game, _id);
    return { name, handle, profile_picture, amount };
  };
  return {
    final_number_of_players_splitting: split?.among.length ?? 0,
    final_share_per_head: split?.share ?? 0,
    orignal_venue_bill: bill.venue,
    venue_bill: addAmounts(bill.total, -bill.expenses),
    no_shows: bill.noShows.map(deduction),
    cancel_players: bill.leavers.map(deduction),
    ...pendingDues(state, game),
    to_refund_host_at_bill_split: sums.refund,
    to_refund_host: sums.toCome,
    host_amt_available: sums.available,
    held_by_host_offline: sums.held,
    balance_to_pay_venue: sums.toVenue,
    total_balance_to_collect_from_players: sums.pending,
    refundAmt: sums.refunded,
    booking_advance: booked_by ? paidInto(state, game, booked_by, 'booking_advance') : 0,
    game_completed_by: completed_by,
    wallet_history: transactionsOf(state, game),
  };
};

type Dues = Pick<
  SplitBillData,
  'pending_amount_due_from_players' | 'pending_amount_due_from_players_offline'
>;

/** Every share of a split bill, also those that are paid. */
export const pendingDues = (state: State, game: StoredGame): Dues => {
  const dues = duesOf(state, game);
  const isGuest = ({ _id }: Due) => game.offline_users.some((guest) => guest._id === _id);
  const record = (due: Due): PendingPlayerDue => {
    const { _id, amount, status } = due;
    const { name, handle, profile_picture } = personIn(state, game, _id);
    const fee = feeOf(state, game, due);
    return {
      _id,
      amount,
      status,
      name,
      ...(isGuest(due)
        ? { user_id: _id, guestId: _id }
        : { handle, profile_picture, userDetails: { name, handle } }),
      ...(fee > 0 && { joining_service_fee: fee }),
    };
  };
  return {
    pending_amount_due_from_players: dues.filter((due) => !isGuest(due)).map(record),
    pending_amount_due_from_players_offline: dues.filter(isGuest).map(record),
  };
};

/** The wallet's history, the oldest first. A share stands under the name of whose share was paid. */
export const transactionsOf = (state: State, game: StoredGame): WalletTransaction[] =>
  paymentsOf(state, game).map((payment) => {
    const { amount, reason, created_at, fee = 0 } = payment;
    const { name, handle, profile_picture } = payment.for
      ? personIn(state, game, payment.for)
      : { name: found(state.venues[game.venue], 'venue').venue.name, handle: '', profile_picture: '' };
    return {
      amount,
      gwt_id: {
        reason,
        transaction_type: typeOf(payment),
        userDetails: { name, handle, profile_picture },
        modified_at: created_at,
        by_whom: payment.for,
        total_amount: addAmounts(amount, reason === 'booking_advance' ? 0 : fee),
      },
    };
  });

const types: Partial<Record<WalletReason, string>> = {
  payment_to_venue: 'wallet_to_venue',
  'payment to venue2': 'wallet_to_venue',
  venue_completing_game: 'offline_collection_venue',
  host_refund_after_split_auto: 'wallet_to_host',
  host_refund_after_split_manual: 'wallet_to_host',
};

const typeOf = ({ reason, amount }: StoredGamePayment) =>
  types[reason] ?? (amount > 0 ? 'player_to_wallet' : 'wallet_to_player');
