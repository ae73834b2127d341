import { pathId } from '@/domain/ids';
import type { VeskCoinTransaction } from '@/domain/records';
import { ask } from '@/server/ask';
import { listOrNone, number } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking } from '../store';

/** Loads the balance; the last known one stays when that fails. */
export const userVeskCoinsAmount = (): Asking<number> => async (dispatch) => {
  const answer = await askCoins();
  if (answer.ok) dispatch(coinBalance(answer.data));
  return answer;
};

export const coinBalance = (payload: number) => ({ type: userConstants.USER_COINS, payload });

export const askCoins = () => ask('post', 'v2/user/fetch_vesk_coins_for_user', {}, { needs: number });

/** A page of ten entries, newest first. */
export const userVeskCoins = (skip: number) =>
  ask('post', 'v2/user/vesk_coin_history', { skip }, { needs: listOrNone<VeskCoinTransaction>() });

/** Waits for a use. What a booking has cost and brought in coins. */
export const getBookingIdHistory = (bookingId: string) =>
  ask(
    'post',
    `user/booking_id_history/${pathId(bookingId)}`,
    {},
    { needs: listOrNone<VeskCoinTransaction>() },
  );
