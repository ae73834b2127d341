import { addAmounts } from '@/domain/money';
import { pageOf } from './checks';
import type { Endpoints } from './endpoint';
import type { State } from './state';

const page = 10;

export const coins: Endpoints = {
  'POST v2/user/fetch_vesk_coins_for_user': ({ state, me }) => coinBalance(state, me._id),
  'POST v2/user/vesk_coin_history': ({ state, me, body: { skip } }) =>
    pageOf(state.coins[me._id] ?? [], { skip }, page),
};

export const coinBalance = (state: State, userId: string): number =>
  addAmounts(...(state.coins[userId] ?? []).map(({ amount }) => amount));
