import { pricePerHead } from '@/domain/games';
import { addAmounts, compareAmounts, newRoundOff } from '@/domain/money';
import type { GameMoney, GamePaymentDetails, WalletReason } from '@/domain/records';
import { found } from './checks';
import { moveCoins } from './coins';
import type { Call, Happening } from './endpoint';
import { newId } from './ids';
import { sendBackOfGame } from './moneyBack';
import { summary } from './players';
import type { State, StoredGame, StoredGamePayment } from './state';

type Entry = Pick<StoredGamePayment, 'by' | 'for' | 'amount' | 'reason' | 'fee'>;

/** Enters a movement of a game's money. Nothing else about money is stored with a game. */
export const enterPayment = (
  { state, now }: Pick<Call, 'state' | 'now'>,
  game: StoredGame,
  entry: Entry,
): StoredGamePayment => {
  const _id = newId('payment');
  const payment = { _id, game: game._id, ...entry, created_at: now.toISOString() };
  state.gamePayments[_id] = payment;
  return payment;
};

export const paymentsOf = (state: State, { _id }: StoredGame): StoredGamePayment[] =>
  Object.values(state.gamePayments).filter(({ game }) => game === _id);

/**
 * Gives a player money back, and the fee for joining, too, unless they have left themselves. What was paid with coins
 * comes back as coins, before anything else; so does what was paid in a way that is not known any more.
 */
export const giveBack = (
  happening: Happening,
  game: StoredGame,
  userId: string,
  amount: number,
  reason: WalletReason,
) => {
  if (compareAmounts(amount, 0) <= 0) return;
  const joined = paymentsOf(happening.state, game).findLast(
    (payment) => payment.by === userId && payment.reason === 'joining_advance',
  );
  const fee = isOthersDoing.includes(reason) ? joined?.fee : 0;
  const total = addAmounts(amount, fee);
  enterPayment(happening, game, { by: userId, for: userId, amount: -amount, reason });
  const { booking_id } = game;
  const entries = (happening.state.coins[userId] ?? []).filter((entry) => entry.booking_id === booking_id);
  const spent = Math.max(0, -addAmounts(...entries.map((entry) => entry.amount)));
  const coins = Math.min(spent, total);
  const rest = sendBackOfGame(happening, game, userId, addAmounts(total, -coins));
  moveCoins(happening, userId, { type: 'booking', amount: addAmounts(coins, rest), booking_id });
};

const isOthersDoing: WalletReason[] = ['player_refund_host_kick', 'player_refund_venue_cancellation'];

const sum = (payments: StoredGamePayment[]) => addAmounts(...payments.map(({ amount }) => amount));

/** What a player has paid into a game, less what came back. */
export const paidInto = (
  state: State,
  game: StoredGame,
  userId: string,
  ...reasons: WalletReason[]
): number =>
  sum(
    paymentsOf(state, game).filter(
      ({ by, reason }) =>
        by === userId &&
        // Comes out of a fee that was the player's no more.
        (reasons.length > 0 ? reasons.includes(reason) : reason !== 'player_refund_left_spot_replaced'),
    ),
  );

/** What a player has paid for their spot, less what came back; the booking of the slot is no part of it. */
export const paidToJoin = (state: State, game: StoredGame, userId: string): number =>
  addAmounts(paidInto(state, game, userId), -paidInto(state, game, userId, 'booking_advance'));

/** What lies in the game's wallet. A fee stays there, although it isn't the player's any more. */
export const walletBalance = (state: State, game: StoredGame): number =>
  sum(paymentsOf(state, game).filter(({ reason }) => reason !== 'player_reserve_player_leaving'));

export interface Due {
  /** A player's or a guest's id. */
  _id: string;
  amount: number;
  status: 'pending' | 'marked_by_host_as_paid' | 'paid';
}

/** The shares of a split bill; none before it is split. */
export const duesOf = (state: State, game: StoredGame): Due[] => {
  if (!game.split) return [];
  const { share, among, marked } = game.split;
  const payments = paymentsOf(state, game).filter(({ amount }) => amount > 0);
  return among.map((_id) => {
    const left = addAmounts(share, -sum(payments.filter((payment) => payment.for === _id)));
    if (compareAmounts(left, 0) <= 0) return { _id, amount: share, status: 'paid' };
    return { _id, amount: left, status: marked.includes(_id) ? 'marked_by_host_as_paid' : 'pending' };
  });
};

/** What the host has added to the bill, such as balls. */
export const addedExpense = ({ added_expenses }: StoredGame): number =>
  addAmounts(...added_expenses.map(({ amount }) => amount));

/** What joining a game costs each player. Games on the feed bring a fee for having been found there. */
export const joinBill = (state: State, game: StoredGame, feed: boolean): GamePaymentDetails => {
  const { cost_per_head = 0, limit, added_expenses } = game;
  const rate = (state.documents['Service Fee'].joining_on_lumo_rate || 10) / 100;
  const your_share = newRoundOff(cost_per_head / limit);
  const added_exp = addedExpense(game);
  const added_exp_share = newRoundOff(added_exp / limit);
  const service_fee = feed ? newRoundOff(addAmounts(your_share, added_exp_share) * rate) : 0;
  return {
    total: addAmounts(your_share, added_exp_share, service_fee),
    your_share,
    service_fee,
    added_exp,
    added_exp_share,
    aaded_exp_details: added_expenses.map(({ type, amount }) => ({ type, amount })),
  };
};

/** Whoever does must pay before joining another game. */
export const owesShare = (state: State, userId: string): boolean =>
  Object.values(state.games).some((game) =>
    duesOf(state, game).some(({ _id, status }) => _id === userId && status === 'pending'),
  );

/** A game's money as this player sees it. */
export const moneyFor = (state: State, game: StoredGame, userId = '', feed = false): GameMoney => {
  const { booked_by, split, split_status, cost_per_head, service_fee } = game;
  const paid = paidInto(state, game, userId);
  const dues = duesOf(state, game);
  const due = dues.find(({ _id }) => _id === userId);
  return {
    cost_per_head,
    service_fee,
    booked_by: booked_by ? { _id: booked_by } : 'NA',
    user_payment: paid || due?.amount || pricePerHead({ ...game, feed }, addedExpense(game)),
    user_paid_amount: paid,
    user_is_paid:
      paidInto(state, game, userId, 'joining_advance') > 0 &&
      compareAmounts(paidToJoin(state, game, userId), 0) > 0,
    wallet_balace: walletBalance(state, game),
    host_amt_available: 0,
    host_credit_method: game.host_credit_method ?? 'NA',
    rewards_player_count: rewardedPlayers,
    ...(split &&
      !split_status && {
        split_up: 'open',
        split_up_amount: split.share,
        offline_players: game.offline_users.length,
        payment_flag: true,
        split_up_users: dues
          .filter(({ _id }) => game.users.includes(_id))
          .map(({ _id, amount, status }) => ({
            user: summary(found(state.users[_id], 'player')),
            amount,
            joining_service_fee: 0,
            paid: status !== 'pending',
          })),
      }),
  };
};

/** Players that earn a reward, and those that earn all of it. */
const rewardedPlayers: GameMoney['rewards_player_count'] = {
  min: {
    football: 8,
    cricket: 8,
    basketball: 6,
    badminton: 4,
    tennis: 2,
    pickleball: 4,
    padel: 4,
    squash: 2,
    swimming: 4,
  },
  max: {
    football: 14,
    cricket: 14,
    basketball: 10,
    badminton: 6,
    tennis: 4,
    pickleball: 6,
    padel: 4,
    squash: 4,
    swimming: 8,
  },
};
