import { addAmounts } from '@/domain/money';
import type {
  CancelledLeavePayment,
  ChargedPlayer,
  GameReceipt,
  IncomingPayment,
  LegacyGamePayment,
  LegacyGameReceipt,
  LegacySplitShare,
  WalletReason,
} from '@/domain/records';
import { found, text } from '../checks';
import { Bare, type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { billOf, paidInto, paymentsFor, paymentsOf } from '../gameMoney';
import { gameRecord } from '../gameRecords';
import { splitShares } from '../moneyRecord';
import { payoutsOf } from '../payouts';
import { summary } from '../players';
import type { State, StoredGame, StoredGamePayment } from '../state';
import { personIn } from '../walletRecords';
import { playedGame } from './gameWallet';

/** What a game has cost, and who has paid for it: for those who are or were in it. */
export const receipts: Endpoints = {
  'POST v3/wallet/viewRecipt': (call) => {
    const game = playedGame(call, text(call.body.game_id));
    const player = text(call.body.user_id) || call.me._id;
    if (player !== call.me._id && !game.host.includes(call.me._id))
      throw new Refusal('This receipt is not yours.', 403);
    return new Bare(receiptOf(call.state, game, player));
  },

  'GET v2/game/user/receipt/:game_id': (call) => olderReceipt(call),
  'POST v2/game/user/receipt/:game_id': (call) => olderReceipt(call),
  'POST v2/game/fetch_game_payment/:game_id': (call): LegacyGamePayment[] =>
    shownPayments(call).map((payment) => olderPayment(call.state, payment)),
  'POST v2/game/cancelled_leave_payments/:game_id': (call): CancelledLeavePayment[] => {
    const { state, me } = call;
    const game = playedGame(call, call.params.game_id);
    const isShown = ({ user }: CancelledLeavePayment) => game.host[0] === me._id || user._id === me._id;
    return leavePayments(state, game).filter(isShown);
  },
  'POST v2/game/fetch_game_with_receipt': (call) => {
    const game = playedGame(call, text(call.body.game));
    return { game: gameRecord(call, game), receipt: olderReceiptOf(call.state, game) };
  },
};

const receiptOf = (state: State, game: StoredGame, userId: string): GameReceipt => {
  const { split, booked_by = '', added_expenses, host, limit } = game;
  const bill = billOf(state, game);
  const isHost = host.includes(userId);
  const payments = paymentsOf(state, game);
  const isShown = ({ for: whose }: StoredGamePayment) => isHost || whose === userId;
  const payers = [...new Set(payments.filter(isShown).map((payment) => payment.for))].filter(Boolean);
  const joined = paymentsFor(state, game, userId).findLast(({ reason }) => reason === 'joining_advance');
  let withdrawals = 0;
  return {
    slot_cost: bill.slot,
    venue_offer: bill.offer,
    coupon_amount: bill.coupon,
    service_fee: bill.fee,
    booking_service_fee: bill.fee,
    booking_service_fee_split: Math.round((bill.fee / (split?.among.length || limit)) * 100) / 100,
    joining_service_fee: joined?.fee ?? 0,
    added_expense: bill.expenses,
    added_expense_details: added_expenses.map(({ type, amount }) => ({ type, amount })),
    no_show_amount: addAmounts(...bill.noShows.map(({ amount }) => amount)),
    no_show_users: bill.noShows.map(({ _id, amount }) => ({
      user_details: personIn(state, game, _id),
      amount,
    })),
    cancellatinAmount: addAmounts(...bill.leavers.map(({ amount }) => amount)),
    cancellation_users: bill.leavers.map(({ _id, amount }) => ({
      for_whom_user_id: personIn(state, game, _id),
      reason: 'player_reserve_player_leaving',
      game_amount: amount,
      cash_amt: amount,
    })),
    booking_advance_host: paidInto(state, game, booked_by, 'booking_advance'),
    host_coins_avl: bill.coins,
    incoming_payments: payers.flatMap((id) =>
      paymentsFor(state, game, id).map((payment) => incoming(state, game, payment)),
    ),
    individual_split: split ? split.share : 'NA',
    number_of_players_split: split ? split.among.length : 'NA',
    refund_details: payments
      .filter((payment) => payment.amount < 0 && payment.by && isShown(payment) && isRefund(payment))
      .map(({ by, amount, reason }) => ({
        user_details: personIn(state, game, by),
        amount: -amount,
        reason,
        hostManualRefundCount: reason === 'host_refund_after_split_manual' ? ++withdrawals : 0,
      })),
  };
};

const isRefund = ({ reason }: StoredGamePayment) => reason.includes('refund');

/** The joining fee stands in the payment, as the player has paid it. */
const incoming = (state: State, game: StoredGame, payment: StoredGamePayment): IncomingPayment => {
  const { amount, fee = 0, reason } = payment;
  const isBooking = reason === 'booking_advance';
  return {
    user_details: personIn(state, game, payment.for),
    amount: addAmounts(amount, isBooking ? 0 : fee),
    service_fee: isBooking ? billOf(state, game).fee : fee,
    reason,
  };
};

const olderReceipt = (call: Call) => {
  const game = playedGame(call, call.params.game_id);
  return new Success(null, { response: olderReceiptOf(call.state, game) });
};

const olderReceiptOf = (state: State, game: StoredGame): LegacyGameReceipt => {
  const { slot, offer, coupon, fee, venue, expenses, noShows, leavers } = billOf(state, game);
  const charged = ({ _id, amount }: { _id: string; amount: number }): ChargedPlayer => {
    const payments = paymentsFor(state, game, _id);
    const coins = Math.min(amount, addAmounts(...payments.map((payment) => payment.coins)));
    const joining_service_fee = addAmounts(...payments.map((payment) => payment.fee));
    const user = personIn(state, game, _id);
    return { user, user_id: user, amount: addAmounts(amount, -coins), coins, joining_service_fee };
  };
  return {
    booking: { amount: slot, commission: offer, coupon_amount: coupon, service_fee: fee, total: venue },
    pending_users: game.split ? splitShares(state, game) : advances(state, game),
    no_of_players: game.split?.among.length ?? game.limit,
    split_up_amount: game.split?.share ?? 0,
    added_expense: expenses,
    added_expense_details: game.added_expenses.map(({ type, amount }) => ({ type, amount })),
    no_show_amount: addAmounts(...noShows.map(({ amount }) => amount)),
    no_show_users: noShows.map(charged),
    penalized_users: leavers.map(charged),
    penalized_amount: addAmounts(...leavers.map(({ amount }) => amount)),
  };
};

/** What players have paid before the bill is split. */
const advances = (state: State, game: StoredGame): LegacySplitShare[] =>
  game.users.flatMap((userId) => {
    const payments = paymentsFor(state, game, userId);
    const amount = addAmounts(...payments.map((payment) => payment.amount));
    return payments.length === 0
      ? []
      : [{ user: summary(found(state.users[userId], 'player')), amount, paid: true, paid_amount: amount }];
  });

const shownPayments = (call: Call): StoredGamePayment[] => {
  const { state, me } = call;
  const game = playedGame(call, call.params.game_id);
  const payers = new Set(paymentsOf(state, game).map((payment) => payment.for));
  return [...payers]
    .flatMap((id) => paymentsFor(state, game, id))
    .filter(({ by, for: whose }) => game.host.includes(me._id) || [by, whose].includes(me._id));
};

/** It stands under whose share was paid. A guest's is known by who has paid it. */
const olderPayment = (state: State, payment: StoredGamePayment): LegacyGamePayment => {
  const { by, amount, coins = 0, fee = 0, reason } = payment;
  const isGuest = !(payment.for in state.users);
  const { _id, handle, profile_picture = '' } = found(state.users[isGuest ? by : payment.for], 'player');
  return {
    user: { _id, handle, profile_picture },
    amount: addAmounts(amount, -coins, reason === 'booking_advance' ? 0 : fee),
    coin: coins,
    joining_service_fee: reason === 'booking_advance' ? 0 : fee,
    service_fee: 0,
    ...(isGuest && { guest: true, guest_user_id: [payment.for] }),
  };
};

/** Given back without a split, since somebody or the whole game was out. */
const refunds: WalletReason[] = [
  'player_refund_player_leaving',
  'player_refund_host_kick',
  'player_refund_venue_cancellation',
  'host_refund_host_cancellation',
  'host_refund_venue_cancellation',
];
/** Kept: what leaving or cancelling late has cost. */
const charges: WalletReason[] = ['player_reserve_player_leaving', 'payment to venue2'];

/** What came back to those who left or were removed, or to everybody, and what was kept as a fee. */
const leavePayments = (state: State, game: StoredGame): CancelledLeavePayment[] => {
  const payments = paymentsOf(state, game);
  const payoutOf = ({ by, created_at }: StoredGamePayment) =>
    payoutsOf(state, by).find((payout) => payout.game === game._id && payout.created_at === created_at);
  return payments.flatMap((payment, at): CancelledLeavePayment[] => {
    const { by, amount, reason } = payment;
    const { _id, handle, profile_picture } = personIn(state, game, by);
    const user = { _id, handle, profile_picture };
    if (refunds.includes(reason)) {
      const payout = payoutOf(payment);
      const { cash = -amount, coins = 0 } = payout ?? {};
      const isRemoved = reason === 'player_refund_host_kick' && !game.users.includes(by);
      return [
        {
          user,
          amount: cash,
          coin: coins,
          // What came back beyond the share.
          joining_service_fee: addAmounts(cash, coins, amount),
          type: 'refund',
          payment_id: payout?._id,
          ...(isRemoved && { reason: 'kicked_out' }),
        },
      ];
    }
    if (!charges.includes(reason)) return [];
    const half = payments.find(
      (other) => other.by === by && other.reason === 'player_refund_left_spot_replaced',
    );
    return [
      {
        user,
        amount: addAmounts(-amount, half?.amount),
        joining_service_fee: payments
          .slice(0, at)
          .findLast((other) => other.for === by && other.reason === 'joining_advance')?.fee,
        type: 'charge',
        charged_percentage: half ? '50%' : '100%',
        payment_id: half && payoutOf(half)?._id,
      },
    ];
  });
};
