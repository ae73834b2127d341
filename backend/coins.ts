import { addAmounts } from '@/domain/money';
import { count } from './checks';
import type { Endpoints } from './endpoint';
import type { State } from './state';

const page = 10;

export const coins: Endpoints = {
  'POST v2/user/fetch_vesk_coins_for_user': ({ state, me }) => coinBalance(state, me._id),
  'POST v2/user/vesk_coin_history': ({ state, me, body }) => {
    const skip = count(body.skip, 0);
    return (state.coins[me._id] ?? []).slice(skip, skip + page);
  },
};

export const coinBalance = (state: State, userId: string): number =>
  addAmounts(...(state.coins[userId] ?? []).map(({ amount }) => amount));
