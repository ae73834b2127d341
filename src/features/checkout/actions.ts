import { wait } from '@/platform/wait';
import { askCoins, coinBalance } from '@/store/actions/coins';
import { bookingConstants } from '@/store/actionTypes';
import { type Asking, batch, type Deferred, ifRead } from '@/store/store';
import { getAppConfig } from './requests';

/** While a booking or a payment is under way, its cart can't be left. */
export const cartLoading = (payload: boolean) => ({ type: bookingConstants.CART_LOADING, payload });

export const isCartBusy = (): Deferred<boolean> => (_, getState) => getState().bookingReducer.cart_loading;

/** Loads what the carts of shares and of spots in a game need: the settings and the player's coins. */
export const fetchAppConfigWithUserCoins =
  (venue_id?: string): Asking<unknown> =>
  async (dispatch) => {
    const [config, coins] = await Promise.all([getAppConfig({ venue_id }), askCoins()]);
    await wait(100);
    dispatch(
      batch(
        ...ifRead(config, (payload) => ({ type: bookingConstants.APP_CONFIG, payload })),
        ...ifRead(coins, coinBalance),
      ),
    );
    return config.ok ? coins : config;
  };
