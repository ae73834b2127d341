/*
 * Turns a game's bill, dues and payments into the money record that one player gets to see. The
 * sums themselves come from the helpers of gameMoney; the code here picks which of them applies to
 * this player and gives it its shape. For a split game of the older kind, the record also carries
 * a list made from the same dues, with one entry for each due whose player is among the game's
 * users.
 */
import { isOfOlderKind, pricePerHead } from '@/domain/games';
import { addAmounts, compareAmounts } from '@/domain/money';
import type { GameMoney, LegacySplitShare } from '@/domain/records';
import { found } from './checks';
import {
  billOf,
  duesOf,
  feeOf,
  joinBill,
  paidInto,
  paidToJoin,
  paymentsFor,
  paymentsOf,
  stakeOf,
  sumsOf,
  walletBalance,
} from './gameMoney';
import { summary } from './players';
import { rewardedPlayers } from './rewards';
import type { State, StoredGame } from './state';

/** A game's money as this player sees it. */
export const moneyFor = (state: State, game: StoredGame, userId = '', feed = false): GameMoney => {
  const { booked_by, split, cost_per_head, limit } = game;
  const { fee, expenses: added_expense } = billOf(state, game);
  const paid = paidInto(state, game, userId);
  const due = duesOf(state, game).find(({ _id }) => _id === userId);
  // Stays 0 unless the due is pending, so that user_payment falls through to the stake of somebody
  // who has paid, then to a settled due, and last to the price per head.
  const owed = due?.status === 'pending' ? due.amount : 0;
  // The joining fee counts once per spot, taken or not: a booking fee of 40 and a joining fee of 5
  // with a limit of 10 give 90.
  const service_fee = addAmounts(fee, joinBill(state, game, feed).service_fee * limit);
  return {
    cost_per_head,
    service_fee,
    added_expense,
    booked_by: booked_by ? { _id: booked_by } : 'NA',
    user_payment:
      owed ||
      (paid && stakeOf(state, game, userId)) ||
      due?.amount ||
      pricePerHead({ cost_per_head, service_fee, added_expense, limit }),
    user_paid_amount: paid,
    user_is_paid:
      paidInto(state, game, userId, 'joining_advance') > 0 &&
      compareAmounts(paidToJoin(state, game, userId), 0) > 0,
    wallet_balace: walletBalance(state, game),
    host_amt_available: split && game.host.includes(userId) ? sumsOf(state, game).available : 0,
    host_credit_method: game.host_credit_method ?? 'NA',
    rewards_player_count: rewardedPlayers,
    ...(split &&
      isOfOlderKind(game) && {
        split_up: split.isClosed ? 'closed' : 'open',
        split_up_amount: split.share,
        // Each is among the guests by name.
        offline_players: 0,
        payment_flag: true,
        split_up_users: splitShares(state, game),
      }),
  };
};

/** The shares of players with an account, as games of the older kind carry them. */
export const splitShares = (state: State, game: StoredGame): LegacySplitShare[] =>
  duesOf(state, game)
    .filter(({ _id }) => game.users.includes(_id))
    .map(({ _id, amount, status, paid, share }) => {
      const payments = paymentsFor(state, game, _id);
      const refunds = paymentsOf(state, game).filter(
        ({ by, reason }) => by === _id && reason === 'player_refund_after_split',
      );
      // The minus turns the sign round: refunds entered as -50 and -20 give 70.
      const refunded = -addAmounts(...refunds.map((refund) => refund.amount));
      // The host's refund may still be on its way.
      const excess = Math.max(0, addAmounts(paid, -share));
      // A booking advance counts as 0 here, or the booking's fee would show up as a joining fee.
      const fees = payments.map(({ fee, reason }) => (reason === 'booking_advance' ? 0 : fee));
      // With 150 paid on a share of 100, paid_amount stops at 100 and the other 50 goes into
      // refund_amount.
      return {
        user: summary(found(state.users[_id], 'player')),
        amount,
        paid: status !== 'pending',
        paid_offline: status === 'marked_by_host_as_paid',
        paid_amount: Math.min(paid, share),
        refund_amount: addAmounts(refunded, excess),
        // Of an open share it is the fee that still comes on top.
        joining_service_fee: status === 'pending' ? feeOf(state, game, { _id, amount }) : addAmounts(...fees),
        coin: addAmounts(...payments.map(({ coins }) => coins)),
      };
    });
