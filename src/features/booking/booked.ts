import type { Game } from '@/domain/records';
import type { CartRoute, OfVenue } from '@/domain/routes';
import { close, type OpenScreen, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { keepGame } from '@/store/actions/ownGame';
import { bookingConstants } from '@/store/actionTypes';
import { batch, type Deferred } from '@/store/store';
import type { Cart } from './cart';

/** The held slots are a game now: its page opens, and no way back leads to the checkout. */
export const slotBooked =
  (game: Game, from: Cart['from'], isAwaited = true): Deferred =>
  (dispatch) => {
    dispatch(batch(keepGame(game), holdOver(game.booking_id)));
    if (!isAwaited) say('Your slot is booked.');
    else if (from === 'game_info') push('PaymentSucess', { game, channel: { _id: game.channel } });
    else push('GameSuccess', { gameId: game._id });
    closeCheckout(game);
  };

/** Nothing of a cart stays once its slots are booked or let go. */
export const holdOver = (booking_id: string) => ({ type: bookingConstants.HOLD_OVER, payload: booking_id });

const carts = ['Confirm', 'RazorPayCart'];
const paymentScreens = ['Payment', 'AddUPI', 'AddUPITimer', 'AddCard', 'NetBanking', 'WalletScreen'];

const checkout = [...carts, ...paymentScreens, 'Coupon', 'SplitPaymentScreen'];

/** Closes what led to a game: the slot screen, the cart and what this has opened. Those of others may lie around. */
export const closeCheckout = ({ booking_id, venue }: Game) =>
  close((screens) => {
    const last = (isIt: (screen: OpenScreen) => boolean) => screens.map(isIt).lastIndexOf(true);
    const cart = last(
      ({ name, params }) => carts.includes(name) && (params as CartRoute).booking_id === booking_id,
    );
    const start =
      cart < 0
        ? last(({ name, params }) => name === 'Bookings' && (params as OfVenue).venue_id === venue._id)
        : cart - Number(screens[cart - 1]?.name === 'Bookings');
    const end = screens.findIndex(({ name }, at) => at > start && !checkout.includes(name));
    return start < 0 ? [] : screens.slice(start, end < 0 ? undefined : end);
  });
