import type { Game } from '@/domain/records';
import type { OfVenue } from '@/domain/routes';
import { checkoutOf } from '@/features/checkout/checkoutScreens';
import { close, openScreens, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { keepGame } from '@/store/actions/ownGame';
import { bookingConstants } from '@/store/actionTypes';
import { batch, type Deferred } from '@/store/store';
import type { Cart } from './cart';

/**
 * The held slots are a game now: its page opens, and no way back leads to the checkout. Whose cart was left before names
 * the slot screen of that time.
 */
export const slotBooked =
  (game: Game, from: Cart['from'], isAwaited = true, slotScreen?: string): Deferred =>
  (dispatch) => {
    dispatch(batch(keepGame(game), holdOver(game.booking_id)));
    if (!isAwaited) say('Your slot is booked.');
    else if (from === 'game_info') push('PaymentSucess', { game, channel: { _id: game.channel } });
    else push('GameSuccess', { gameId: game._id });
    closeCheckout(game, slotScreen);
  };

/** Nothing of a cart stays once its slots are booked or let go. */
export const holdOver = (booking_id: string) => ({ type: bookingConstants.HOLD_OVER, payload: booking_id });

/** The key of the uppermost one. Whatever is asked for on it may be answered when another one is open. */
export const slotScreenOpen = () =>
  openScreens()
    .filter(({ name }) => name === 'Bookings')
    .at(-1)?.key;

/**
 * Closes what led to a game: the cart with what it has opened, and the slot screen. Those of others may lie around. Without
 * a cart only `slotScreen` is known to have led there.
 */
export const closeCheckout = ({ booking_id, venue }: Game, slotScreen?: string) =>
  close((screens) => {
    const ofCart = checkoutOf(booking_id, screens);
    const slots = screens.filter(({ name }) => name === 'Bookings');
    if (ofCart.length === 0)
      return slots.filter(
        ({ key, params }) => key === slotScreen && (params as OfVenue).venue_id === venue._id,
      );
    return [...ofCart, ...slots.filter((screen) => ofCart.includes(screens[screens.indexOf(screen) + 1]))];
  });
