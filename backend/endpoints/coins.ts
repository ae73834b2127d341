import { addAmounts } from '@/domain/money';
import { pageOf } from '../checks';
import type { Endpoints } from '../endpoint';
import type { Moment } from '../heldSpots';
import type { CoinEntry, State } from '../state';

const page = 10;

export const coins: Endpoints = {
  'POST v2/user/fetch_vesk_coins_for_user': ({ state, me }) => coinBalance(state, me._id),
  'POST v2/user/vesk_coin_history': ({ state, me, body: { skip } }) =>
    pageOf(state.coins[me._id] ?? [], { skip }, page),
  'POST user/booking_id_history/:booking_id': ({ state, me, params }) =>
    (state.coins[me._id] ?? []).filter(({ booking_id }) => booking_id === params.booking_id),
};

export const coinBalance = (state: State, userId: string): number =>
  addAmounts(...(state.coins[userId] ?? []).map(({ amount }) => amount));

/** Gives a player coins, or takes them with an amount below 0. */
export const moveCoins = (
  { state, now }: Moment,
  userId: string,
  entry: Pick<CoinEntry, 'type' | 'amount' | 'booking_id'>,
) => {
  if (entry.amount === 0) return;
  state.coins[userId] = [{ ...entry, created_at: now.toISOString() }, ...(state.coins[userId] ?? [])];
};
