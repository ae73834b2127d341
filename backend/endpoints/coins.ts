import { pageOf } from '../checks';
import { coinBalance } from '../coins';
import type { Endpoints } from '../endpoint';

const page = 10;

export const coins: Endpoints = {
  'POST v2/user/fetch_vesk_coins_for_user': ({ state, me }) => coinBalance(state, me._id),
  'POST v2/user/vesk_coin_history': ({ state, me, body: { skip } }) =>
    pageOf(state.coins[me._id] ?? [], { skip }, page),
  'POST user/booking_id_history/:booking_id': ({ state, me, params }) =>
    (state.coins[me._id] ?? []).filter(({ booking_id }) => booking_id === params.booking_id),
};
