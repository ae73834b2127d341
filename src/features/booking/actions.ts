import { couponRefusal } from '@/domain/coupons';
import type { BookingSlotRow, Game, Venue } from '@/domain/records';
import { slotBlockedToast } from '@/domain/toasts';
import { cartLoading, isCartBusy } from '@/features/checkout/actions';
import { getVenueDetails } from '@/features/venues/requests';
import { push, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import { type Answer, isRefused } from '@/server/ask';
import { inTurn } from '@/server/askInTurn';
import { askCoins, coinBalance, userVeskCoinsAmount } from '@/store/actions/coins';
import { clearCoupon } from '@/store/actions/coupons';
import { keepGame, pageLoading } from '@/store/actions/ownGame';
import { showToast } from '@/store/actions/toasts';
import { bookingConstants } from '@/store/actionTypes';
import { type Asking, type AskingLatest, batch, type Deferred, ifRead } from '@/store/store';
import { closeCheckout, slotBooked, slotScreenOpen } from './afterBooking';
import { bookingRequest, type Cart, coinsAlone, type Hold, isHoldOver, type Payment } from './cart';
import { paidWithCoins } from './events';
import { reportHostedGame, reportPurchase } from './gameEvents';
import { afterLeft } from './releaseHold';
import {
  bookHeldSlots,
  checkSlotAvailable,
  findBookedGame,
  getBookingConfig,
  holdSlots,
  holdSlotsOfGame,
  hostGameAt,
  releaseSlots,
  type SlotQuestion,
} from './requests';

/** Whether somebody else has any of these slots. */
export const checkSlots = (venueId: string, question: SlotQuestion) =>
  afterLeft(() => checkSlotAvailable(venueId, question));

/** Holds slots for the player and opens their cart. */
export const blockSlot =
  (rows: BookingSlotRow[], venue: Venue): AskingLatest<BookingSlotRow[]> =>
  (dispatch) => {
    const isStillOpen = thisScreen();
    // What comes too late is let go before the same slots are held anew: the hold would be the same, too.
    return inTurn('opening a cart', async (config) => {
      const answer = await dispatch(afterLeft(() => holdSlots(venue._id, rows, config)));
      if (answer?.ok) dispatch(openCart(answer.data, venue, isStillOpen()));
      return answer;
    });
  };

/** Games whose slots are being asked for. */
const openingCarts = new Set<string>();

/** Holds the slots of a game that was hosted without them, and opens their cart. */
export const getPendingBookingDetails =
  (game: Pick<Game, '_id' | 'booking_id'> & { venue: Pick<Venue, '_id'> }): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id: game_id, booking_id } = game;
    if (getState().gameReducer.game_info_page_loading === game_id) return;
    const isStillOpen = thisScreen();
    dispatch(pageLoading(game_id, true));
    // What comes too late is let go, and a second hold would be the same.
    if (openingCarts.has(game_id)) return;
    openingCarts.add(game_id);
    const [venue, rows] = await Promise.all([
      getVenueDetails(game.venue._id),
      dispatch(afterLeft(() => holdSlotsOfGame(game.venue._id, { booking_id, game_id }))),
    ]);
    openingCarts.delete(game_id);
    dispatch(pageLoading(game_id, false));
    if (rows?.ok && venue.ok) dispatch(openCart(rows.data, venue.data, isStillOpen(), game_id));
    else if (rows?.ok) releaseSlots(booking_id);
    if (!rows || !isStillOpen()) return;
    if (isRefused(rows)) dispatch(showToast(slotBlockedToast()));
    else if (!rows.ok) say(rows.message);
    else if (!venue.ok) say(venue.message);
  };

/** Nobody waits for the slots any more when the player has gone elsewhere: they are let go. */
const openCart =
  (rows: BookingSlotRow[], venue: Venue, isAwaited: boolean, gameId?: string): Deferred =>
  (dispatch, getState) => {
    const [{ booking_id = '' }] = rows;
    if (!isAwaited) {
      releaseSlots(booking_id);
      return;
    }
    dispatch(keepHold({ rows, venue, held_at: new Date().toISOString() }));
    const { book_slot_juspay_new } = getState().userReducer.paymentGateway;
    const from = gameId ? 'game_info' : 'others';
    push(book_slot_juspay_new ? 'Confirm' : 'RazorPayCart', { from, booking_id, gameId });
  };

/** The slots of the cart in front. */
const keepHold = ({ rows: block, venue: held_venue, held_at }: Hold) => ({
  type: bookingConstants.SLOT_BOOKED,
  payload: { block, held_venue, held_at },
});

/**
 * A cart is in front again. If another one lay on top of it, this may have spent coins, and the player may have given up
 * the slots for it: they are held anew, which `onAsk` hears. Answers with the new hold, which is over from the start when
 * they can't be had, and with nothing once the cart isn't in front any more.
 */
export const bringToFront =
  (hold: Hold, gameId?: string, onAsk = () => {}): Deferred<Promise<Hold | undefined>> =>
  async (dispatch, getState) => {
    const { rows, venue, held_at } = hold;
    if (getState().bookingReducer.held_at === held_at) return;
    dispatch(keepHold(hold));
    dispatch(userVeskCoinsAmount());
    // A payment under way is for the hold that it began with.
    if (dispatch(isCartBusy())) return;
    const [{ booking_id = '' }] = rows;
    const isInFront = () => getState().bookingReducer.held_at === held_at;
    const ask = async () => {
      // What a cart held is let go when it is left: nothing may be held for it afterwards.
      if (!isInFront()) return;
      return gameId
        ? holdSlotsOfGame(venue._id, { booking_id, game_id: gameId })
        : holdSlots(venue._id, rows);
    };
    onAsk();
    const answer = await dispatch(afterLeft(ask));
    const newId = answer?.ok && answer.data[0].booking_id;
    const isHeld = newId === booking_id;
    // The cart is that of its booking: it can't go on with another one.
    if (newId && !isHeld) releaseSlots(newId);
    if (!isInFront() || !answer || (!answer.ok && !isRefused(answer))) return;
    const anew = {
      rows: answer.ok && isHeld ? answer.data : rows,
      venue,
      held_at: new Date(isHeld ? Date.now() : 0).toISOString(),
    };
    dispatch(keepHold(anew));
    return anew;
  };

/** Hosts a game whose slots are booked later. */
export const hostGame =
  (rows: BookingSlotRow[], venue: Venue): AskingLatest<Game> =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const slotScreen = slotScreenOpen();
    const answer = await dispatch(afterLeft(() => hostGameAt(venue._id, rows)));
    if (!answer?.ok) return answer;
    const game = answer.data;
    dispatch(keepGame(game));
    reportHostedGame(game, venue);
    if (isStillOpen()) push('GameHosted', { gameId: game._id });
    else say('Your game is hosted.');
    closeCheckout(game, slotScreen);
    return answer;
  };

/** Loads what a cart needs beside its held slots. */
export const fetchBookingConfigWithUserCoins =
  (booking_id: string): Asking<unknown> =>
  async (dispatch) => {
    const [config, coins] = await Promise.all([getBookingConfig(booking_id), askCoins()]);
    await wait(100);
    dispatch(
      batch(
        ...ifRead(config, (data) => ({
          type: bookingConstants.BOOKING_CONFIG,
          payload: { booking_id, config: data },
        })),
        ...ifRead(coins, coinBalance),
      ),
    );
    return config.ok ? coins : config;
  };

/**
 * The backend has refused what a cart asks for: price, coins or coupon are not what it took them for. Only a coupon that
 * was refused itself is taken off.
 */
export const billAnew =
  (booking_id: string, refusal: string): Deferred =>
  (dispatch) => {
    if (refusal === couponRefusal) dispatch(clearCoupon(booking_id));
    dispatch(fetchBookingConfigWithUserCoins(booking_id));
  };

/**
 * Books the held slots as a game of the player. A request without an answer may have been heard all the same: then the
 * backend is asked what became of it, and only a failure that is certain says that nothing was booked.
 */
export const bookSlotAndHost =
  (cart: Cart, payment: Payment = coinsAlone): Asking<Game> =>
  async (dispatch, getState) => {
    const isStillOpen = thisScreen();
    const lapsed = isHoldOver(cart, getState().bookingReducer.block_time, new Date());
    dispatch(cartLoading(true));
    let answer: Answer<Game> = await bookHeldSlots(bookingRequest(cart, payment), lapsed);
    if (!answer.ok && !isRefused(answer)) answer = await whatBecameOf(cart.rows, answer);
    dispatch(cartLoading(false));
    if (answer.ok) {
      dispatch(paidWithCoins(cart));
      dispatch(reportPurchase(answer.data, cart, payment, lapsed));
      dispatch(slotBooked(answer.data, cart.from, isStillOpen()));
    }
    return answer;
  };

/** Waits for a use. Leads to the game of a booking that was made elsewhere, once there is one. */
export const paymentStatusCheck =
  (booking_id: string): Asking<Game | null> =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await findBookedGame(booking_id);
    if (!answer.ok || !answer.data) return answer;
    dispatch(keepGame(answer.data));
    if (isStillOpen()) push('HostLoading', { gameId: answer.data._id });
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
