import { addAmounts } from '@/domain/money';
import type { GameReward } from '@/domain/records';
import { gameDefaults } from './newGame';
import { settleWallet } from './splitting';
import type { State, StoredCharge, StoredGame, StoredGamePayment } from './state';

/** What payments of older state files held themselves. */
type OlderCharge = StoredCharge & { refunded?: number; refunded_at?: string };

/** The booking's fee lay beside its price. */
type OlderGame = StoredGame & { service_fee?: number };

/** They all lay in one table. */
type OlderPayment = StoredGamePayment & { game: string };

type Step = (state: State, held: Partial<State>, now: Date) => void;

/** Gives the records of an older state file what they have today, so that nothing else has to know of then. */
export const bringUpToDate: Step = (state, held, now) => {
  for (const game of Object.values(state.games)) Object.assign(game, { ...gameDefaults(), ...game });
  // The first files had no version, and the first of those no payouts.
  const version = held.version ?? (held.payouts ? 0 : -1);
  for (const step of steps.slice(version + 1)) step(state, held, now);
};

const nameAllRewards: Step = (state) => {
  for (const game of Object.values(state.games)) nameRewards(state, game);
};

/** Payments are stored as movements since. */
const enterMovements: Step = (state, held, now) => {
  state.gamePayments = {};
  for (const { game, ...payment } of Object.values(held.gamePayments ?? {}) as unknown as OlderPayment[])
    state.gamePayments[game] = [...(state.gamePayments[game] ?? []), payment];
  for (const charge of Object.values(state.charges) as OlderCharge[]) listRefund(state, charge);
  for (const game of Object.values(state.games) as OlderGame[]) {
    const { booked_by, cost_per_head: slot = 0, service_fee: fee = 0, _id } = game;
    if (!booked_by) continue;
    game.bill = { slot, offer: 0, coupon: 0, fee, coins: 0 };
    // The booking's fee lay beside the game.
    const advance = state.gamePayments[_id]?.find(({ reason }) => reason === 'booking_advance');
    if (advance) advance.amount = addAmounts(advance.amount, fee);
    settleWallet({ state, now, emit: () => {} }, game);
  }
};

/** Each leads to the next version, the first one to version 0. */
export const steps = [enterMovements, nameAllRewards];

/** Rewards lay with their game, and the coins didn't tell what they were for. */
const nameRewards = (state: State, game: StoredGame & { rewards?: Record<string, GameReward> }) => {
  for (const [userId, { status, amount }] of Object.entries(game.rewards ?? {})) {
    const coins = state.coins[userId]?.find(
      (entry) => entry.type === 'reward' && entry.amount === amount && !entry.booking_id,
    );
    if (status === 'claimed' && coins) coins.booking_id = game.booking_id;
  }
  delete game.rewards;
};

const listRefund = (state: State, charge: OlderCharge) => {
  const { _id, order: orderId, refunded, refunded_at } = charge;
  const order = state.orders[orderId];
  if (!refunded || !refunded_at || !order) return;
  const game = Object.values(state.games).find((one) => [one._id, one.booking_id].includes(order.thing));
  state.payouts[`refund_${_id}`] = {
    _id: `refund_${_id}`,
    user: order.user,
    game: game?._id,
    ...(order.status !== 'done' && { order: orderId }),
    coins: 0,
    cash: refunded,
    method: 'source',
    charges: [{ _id, amount: refunded }],
    created_at: refunded_at,
  };
  delete charge.refunded;
  delete charge.refunded_at;
};
