import { addAmounts } from '@/domain/money';
import type { Moment } from './heldSpots';
import type { CoinEntry, State } from './state';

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
