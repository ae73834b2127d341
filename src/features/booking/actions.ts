import type { BookingConfig, BookingSlotRow, Game, Venue } from '@/domain/records';
import { slotBlockedToast } from '@/domain/toasts';
import { getVenueDetails } from '@/features/venues/requests';
import { close, push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import { askCoins } from '@/store/actions/coins';
import { clearCoupon } from '@/store/actions/coupons';
import { keepGame } from '@/store/actions/ownGame';
import { showToast } from '@/store/actions/toasts';
import { bookingConstants, gameConstants, userConstants } from '@/store/actionTypes';
import type { HeldSlots } from '@/store/slices/booking';
import { type Asking, batch, type Deferred, type StoreAction } from '@/store/store';
import { bookingRequest, type Cart, coinsAlone, isHoldOver, type Payment } from './cart';
import { reportHostedGame, reportPurchase } from './gameEvents';
import {
  bookHeldSlots,
  findBookedGame,
  getAppConfig,
  getBookingConfig,
  holdSlots,
  holdSlotsOfGame,
  hostGameAt,
  isRefused,
  releaseSlots,
} from './requests';

/** Holds slots for the player and opens their cart. */
export const blockSlot =
  (rows: BookingSlotRow[], venue: Venue): Asking<BookingSlotRow[]> =>
  (dispatch) => {
    const isStillOpen = thisScreen();
    // What comes too late is let go before the same slots are held anew: the hold would be the same, too.
    return inTurn('opening a cart', async (config) => {
      const answer = await holdSlots(venue._id, rows, config);
      if (answer.ok) dispatch(openCart(answer.data, venue, 'others', isStillOpen()));
      return answer;
    });
  };

/** Holds the slots of a game that was hosted without them, and opens their cart. */
export const getPendingBookingDetails =
  (game: Pick<Game, '_id' | 'booking_id'> & { venue: Pick<Venue, '_id'> }): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().gameReducer.game_info_page_loading) return;
    const isStillOpen = thisScreen();
    const loading = (payload: boolean) => ({ type: gameConstants.GAME_INFO_PAGE_LOADING, payload });
    dispatch(loading(true));
    const { _id: game_id, booking_id } = game;
    const [venue, rows] = await Promise.all([
      getVenueDetails(game.venue._id),
      holdSlotsOfGame(game.venue._id, { booking_id, game_id }),
    ]);
    dispatch(loading(false));
    if (rows.ok && venue.ok) dispatch(openCart(rows.data, venue.data, 'game_info', isStillOpen()));
    else if (rows.ok) releaseSlots(rows.data[0].booking_id ?? '');
    if (isRefused(rows)) dispatch(showToast(slotBlockedToast()));
    else if (!rows.ok) say(rows.message);
    else if (!venue.ok) say(venue.message);
  };

/** Nobody waits for the slots any more when the player has gone elsewhere: they are let go. */
const openCart =
  (rows: BookingSlotRow[], venue: Venue, from: Cart['from'], isAwaited: boolean): Deferred =>
  (dispatch, getState) => {
    if (!isAwaited) {
      releaseSlots(rows[0].booking_id ?? '');
      return;
    }
    dispatch(keepHold({ block: rows, held_venue: venue, held_at: new Date().toISOString() }));
    const { book_slot_juspay_new } = getState().userReducer.paymentGateway;
    push(book_slot_juspay_new ? 'Confirm' : 'RazorPayCart', { from });
  };

/** The slots of the cart in front. */
export const keepHold = (payload: HeldSlots) => ({ type: bookingConstants.SLOT_BOOKED, payload });

/** A cart was left: what it held is let go, unless it is booked. */
export const releaseHold =
  ([{ booking_id = '' }]: BookingSlotRow[], from: Cart['from']): Deferred =>
  (dispatch, getState) => {
    const { bookingReducer, gameReducer, loginReducer } = getState();
    const isBooked = Object.values(gameReducer.games).some(
      ({ game }) => game?.booking_id === booking_id && game.booking_status === 'booked',
    );
    if (isBooked || !loginReducer.token) return;
    if (bookingReducer.block[0]?.booking_id === booking_id) dispatch(keepHold({ block: [] }));
    dispatch(reverseBooking(booking_id, from));
  };

/** Lets held slots go. The slot screen below the cart hears when somebody else has them by now. */
export const reverseBooking =
  (bookingId: string, from: Cart['from'] = 'others'): Asking<null> =>
  async (dispatch) => {
    const answer = await releaseSlots(bookingId);
    if (answer.ok) dispatch(clearCoupon());
    else if (!isRefused(answer)) say(answer.message);
    else {
      // A booking that had seemed lost may have arrived after all.
      const booked = await findBookedGame(bookingId);
      if (booked.ok && booked.data) dispatch(slotBooked(booked.data, from, false));
      else dispatch(batch(clearCoupon(), slotFailure(from === 'others')));
    }
    return answer;
  };

const slotFailure = (payload: boolean) => ({ type: bookingConstants.SLOT_FAILURE, payload });

export const clearSlotError = () => slotFailure(false);

/** While a booking or a payment is under way, its cart can't be left. */
export const cartLoading = (payload: boolean) => ({ type: bookingConstants.CART_LOADING, payload });

export const isCartBusy = (): Deferred<boolean> => (_, getState) => getState().bookingReducer.cart_loading;

/** Hosts a game whose slots are booked later. */
export const hostGame =
  (rows: BookingSlotRow[], venue: Venue): Asking<Game> =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await hostGameAt(venue._id, rows);
    if (!answer.ok) return answer;
    const game = answer.data;
    dispatch(keepGame(game));
    reportHostedGame(game, venue);
    if (isStillOpen()) {
      push('GameHosted', { gameId: game._id });
      closeCheckout();
    }
    return answer;
  };

/** Loads what a cart needs beside the held slots. An applied coupon belonged to the cart before. */
export const fetchBookingConfigWithUserCoins =
  (bookingId: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    const [config, coins] = await Promise.all([getBookingConfig(bookingId), askCoins()]);
    await wait(100);
    dispatch(batch(clearCoupon(), ...configured(config, coins, bookingConstants.BOOKING_CONFIG)));
  };

/** The same for carts without held slots: those of shares and of spots in a game. */
export const fetchAppConfigWithUserCoins =
  (venue_id?: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    const [config, coins] = await Promise.all([getAppConfig({ venue_id }), askCoins()]);
    await wait(100);
    dispatch(batch(...configured(config, coins, bookingConstants.APP_CONFIG)));
  };

/** What could not be read stays as it was. */
const configured = (config: Answer<BookingConfig>, coins: Answer<number>, type: string): StoreAction[] => [
  ...(config.ok ? [{ type, payload: config.data }] : []),
  ...(coins.ok ? [{ type: userConstants.USER_COINS, payload: coins.data }] : []),
];

/**
 * Books the held slots as a game of the player. A request without an answer may have been heard all the same: then the
 * backend is asked what became of it, and only a failure that is certain says that nothing was booked.
 */
export const bookSlotAndHost =
  (cart: Cart, payment: Payment = coinsAlone): Asking<Game> =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    const { rows } = cart;
    const lapsed = isHoldOver(cart, getState().bookingReducer.block_time, new Date());
    dispatch(cartLoading(true));
    let answer: Answer<Game> = await bookHeldSlots(bookingRequest(cart, payment), lapsed);
    if (!answer.ok && !isRefused(answer)) answer = await whatBecameOf(rows, answer);
    dispatch(cartLoading(false));
    if (answer.ok) {
      dispatch(reportPurchase(answer.data, cart, payment, lapsed));
      dispatch(slotBooked(answer.data, cart.from, isStillOpen()));
    }
    return answer;
  };

const whatBecameOf = async (
  [{ booking_id = '' }]: BookingSlotRow[],
  unanswered: Extract<Answer<Game>, { ok: false }>,
): Promise<Answer<Game>> => {
  const found = await findBookedGame(booking_id);
  if (!found.ok) return unanswered;
  if (found.data) return { ...found, data: found.data };
  return { ...unanswered, message: 'Your slot was not booked. Please try again.' };
};

/** The held slots are a game now: its page opens, and no way back leads to the checkout. */
export const slotBooked =
  (game: Game, from: Cart['from'], isAwaited = true): Deferred =>
  (dispatch) => {
    dispatch(batch(keepGame(game), keepHold({ block: [] }), clearCoupon()));
    if (!isAwaited) say('Your slot is booked.');
    else if (from === 'game_info') push('PaymentSucess', { game, channel: { _id: game.channel } });
    else push('GameSuccess', { gameId: game._id });
    closeCheckout(from);
  };

const carts = ['Confirm', 'RazorPayCart'];
/** Where the player chooses how to pay, whatever for. */
export const paymentScreens = ['Payment', 'AddUPI', 'AddUPITimer', 'AddCard', 'NetBanking', 'WalletScreen'];

const checkout = [...carts, ...paymentScreens, 'Bookings', 'Coupon', 'SplitPaymentScreen'];

/** The last one that was opened: another venue's may lie below. */
const closeCheckout = (from: Cart['from'] = 'others') =>
  close((screens) => {
    const entrance = from === 'others' ? ['Bookings'] : carts;
    const start = screens.map(({ name }) => entrance.includes(name)).lastIndexOf(true);
    return start < 0 ? [] : screens.slice(start).filter(({ name }) => checkout.includes(name));
  });
