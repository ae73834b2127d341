import type { BookingSlotRow, Game } from '@/domain/records';
import type { CartRoute } from '@/domain/routes';
import { checkoutOf } from '@/features/checkout/checkoutScreens';
import { isOpen, thisScreen } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import { type Answer, isRefused } from '@/server/ask';
import { bookingConstants } from '@/store/actionTypes';
import type { Asking, AskingLatest, Deferred } from '@/store/store';
import { holdOver, slotBooked, slotScreenOpen } from './afterBooking';
import type { Cart } from './cart';
import { findBookedGame, releaseSlots } from './requests';

/** A cart was left: what it held is let go, unless it is booked, or held for the same cart further down, too. */
export const releaseHold =
  ([{ booking_id = '' }]: BookingSlotRow[], from: Cart['from']): Deferred =>
  (dispatch, getState) => {
    const { gameReducer, loginReducer } = getState();
    const isBooked = Object.values(gameReducer.games).some(
      ({ game }) => game?.booking_id === booking_id && game.booking_status === 'booked',
    );
    const isStillInCart = checkoutOf(booking_id).length > 0;
    if (isBooked || isStillInCart || !loginReducer.token) return;
    dispatch(holdOver(booking_id));
    dispatch(reverseBooking(booking_id, from));
  };

/**
 * Lets held slots go. The slot screen below the cart hears when somebody else has them by now. Without an answer they
 * are remembered: they may be booked, and the player doesn't know.
 */
export const reverseBooking =
  (booking_id: string, from: Cart['from'] = 'others'): Asking<Game | null> =>
  async (dispatch, getState) => {
    const hold = { booking_id, from };
    const isAwaited = isOpen(['Bookings']) ? thisScreen() : () => false;
    const slotScreen = slotScreenOpen();
    dispatch(leftHolds([...getState().bookingReducer.left_holds, hold]));
    const answer = await dispatch(letGo(hold, isAwaited, slotScreen));
    const isLost = isRefused(answer);
    dispatch(slotFailure(isLost && isAwaited()));
    if (!answer.ok && !isLost) {
      say(answer.message);
      dispatch(letGoLater(hold, isAwaited, slotScreen));
    }
    return answer;
  };

const letGoLater =
  (hold: CartRoute, isAwaited: () => boolean, slotScreen?: string): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const isLeft = () => getState().bookingReducer.left_holds.includes(hold);
    while (isLeft()) {
      await wait(askedEvery);
      if (isLeft()) await dispatch(letGo(hold, isAwaited, slotScreen));
    }
  };

/** Milliseconds. */
const askedEvery = 5000;

/** Answers with the game of slots that were booked after all. */
const letGo =
  (hold: CartRoute, isAwaited: () => boolean, slotScreen?: string): Asking<Game | null> =>
  async (dispatch, getState) => {
    const released = await releaseSlots(hold.booking_id);
    const found = isRefused(released) ? await findBookedGame(hold.booking_id) : released;
    const answer: Answer<Game | null> = found.ok && !found.data ? released : found;
    const { left_holds } = getState().bookingReducer;
    if (!left_holds.includes(hold) || (!answer.ok && !isRefused(answer))) return answer;
    dispatch(leftHolds(left_holds.filter((other) => other !== hold)));
    if (answer.ok && answer.data) {
      const isHere = isAwaited();
      // Whoever took it for lost wonders why its game opens.
      if (isHere) say('Your slot is booked.');
      dispatch(slotBooked(answer.data, hold.from, isHere, slotScreen));
    }
    return answer;
  };

/**
 * Asks for slots once it is known what became of those that were left without an answer. Resolves with nothing when
 * they are booked: their game has opened.
 */
export const afterLeft =
  <Data>(ask: () => Promise<Answer<Data> | undefined>): AskingLatest<Data> =>
  async (dispatch, getState) => {
    const isAwaited = thisScreen();
    const slotScreen = slotScreenOpen();
    for (const hold of getState().bookingReducer.left_holds) {
      const answer = await dispatch(letGo(hold, isAwaited, slotScreen));
      if (answer.ok && answer.data) return;
      if (!answer.ok && !isRefused(answer)) return answer;
    }
    return ask();
  };

const leftHolds = (payload: CartRoute[]) => ({ type: bookingConstants.HOLDS_LEFT, payload });

const slotFailure = (payload: boolean) => ({ type: bookingConstants.SLOT_FAILURE, payload });

export const clearSlotError = () => slotFailure(false);

/** The player has been told that they ran out of time: when their slots are lost, too, the slot screen says no more. */
export const refreshBookingPage = (payload: boolean) => ({
  type: bookingConstants.REFRESH_BOOKING_PAGE,
  payload,
});
