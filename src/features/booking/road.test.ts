/*
 * Sends the booking actions through `walkWithMishaps` and then checks what the backend holds.
 * `start` sets up a session with a free hour, `road` is the first attempt, and `end` finishes what
 * is still open before it counts. The actions go through the app's own `store`, while `made` and
 * `spent` read the backend's state, so a test notices when the two disagree.
 */
import { coinBalance } from '@backend/coins';
import { freeHour } from '@tests/freeHour';
import { walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { holdRows, hostRows } from '@/domain/slotRows';
import { store } from '@/store/store';
import { blockSlot, bookSlotAndHost, fetchBookingConfigWithUserCoins, hostGame } from './actions';
import { cartOf, firstChoices } from './cart';
import { reverseBooking } from './releaseHold';

const { dispatch, getState } = store;

const start = () => {
  const { backend } = startSession();
  const { state } = backend;
  const booking = freeHour(backend);
  const { venue } = booking;
  const isHeld = () => getState().bookingReducer.block.length > 0;
  const hold = () => dispatch(blockSlot(holdRows(booking), venue));
  const cart = () => {
    // Read from the store at each call, so a second attempt pays for the hold that is there by
    // then. With coins applied the cart goes straight to `bookSlotAndHost`, and no payment is
    // collected.
    const { block: rows, held_venue = venue, held_at = '', carts } = getState().bookingReducer;
    return cartOf({
      rows,
      held_at,
      venue: held_venue,
      user: getState().loginReducer.user,
      from: 'others',
      coupon_code: '',
      coupon_discount: 0,
      choices: { ...firstChoices(rows, held_venue), coinApplied: true },
      config: carts[rows[0].booking_id ?? ''].config,
      user_coins: getState().userReducer.user_coins ?? 0,
    });
  };
  // Needs a hold: with an empty `block` the destructuring throws, so callers look at `isHeld`
  // first. The config is loaded before `cart` runs, because `cart` reads it from `carts` under
  // this booking id.
  const pay = async () => {
    const [{ booking_id = '' }] = getState().bookingReducer.block;
    const loaded = await dispatch(fetchBookingConfigWithUserCoins(booking_id));
    return loaded.ok ? dispatch(bookSlotAndHost(cart())) : loaded;
  };
  // Counted before the road begins, so that `made` and `spent` tell only what has changed since.
  const coins = coinBalance(state, 'user_asha');
  const games = Object.keys(state.games).length;
  return {
    backend,
    venue,
    booking,
    isHeld,
    hold,
    pay,
    /** What the backend has by now. */
    made: () => ({
      bookings: Object.values(state.bookings).filter(({ held_until }) => !held_until).length,
      games: Object.keys(state.games).length - games,
      paid: coins > coinBalance(state, 'user_asha'),
    }),
    // Positive when coins were spent: a balance that falls from 500 to 300 gives 200.
    spent: () => coins - coinBalance(state, 'user_asha'),
  };
};

test('whatever gets lost, late or doubled, slots are booked and paid once, or the player can go on', async () => {
  let price = 0;
  await walkWithMishaps({
    start,
    road: async ({ hold, isHeld, pay }) => {
      await hold();
      if (isHeld()) await pay();
    },
    end: async ({ made, spent, hold, isHeld, pay }) => {
      const nothing = { bookings: 0, games: 0, paid: false };
      // Unpaid must mean untouched: a game or booking without its payment fails here.
      if (!made().paid) expect(made()).toEqual(nothing);
      // What the app takes for unfinished can be finished, also when the first attempt has arrived since.
      if (!isHeld() && !made().paid) await hold();
      // This may be a second payment for a booking that has arrived already. It has to succeed all
      // the same, and the counts below show that it added nothing.
      if (isHeld()) expect(await pay()).toMatchObject({ ok: true });
      expect(made()).toEqual({ bookings: 1, games: 1, paid: true });
      // The first walk sets the price, and later ones must match it: after 300, a walk that paid
      // twice would show 600.
      price ||= spent();
      expect(spent()).toBe(price);
    },
  });
});

test('a hold that was let go never stands in the way of its player, and soon in nobody’s', async () => {
  await walkWithMishaps({
    start,
    road: async ({ hold, isHeld }) => {
      await hold();
      const [first] = getState().bookingReducer.block;
      if (isHeld()) await dispatch(reverseBooking(first.booking_id ?? ''));
    },
    end: async ({ backend, booking, venue, hold }) => {
      expect(await hold()).toMatchObject({ ok: true });
      // Ends the holds by hand instead of waiting for them to lapse.
      for (const held of Object.values(backend.state.bookings)) held.held_until = '2026-01-01T00:00:00Z';
      // Asks the backend directly, since the store belongs to the first player.
      const other = await player(backend, 'vikram').post(
        `v2/bookings/block_slot_new/${venue._id}`,
        holdRows(booking),
      );
      expect(other).toMatchObject({ message: 'slot blocked' });
    },
  });
});

test('a game without slots is hosted once', async () => {
  await walkWithMishaps({
    start,
    road: async ({ booking, venue }) => {
      await dispatch(hostGame(hostRows(booking), venue));
    },
    end: async ({ booking, venue, made }) => {
      // Hosts again only if no game arrived, so a doubled first attempt still shows up as 2.
      if (made().games === 0) await dispatch(hostGame(hostRows(booking), venue));
      expect(made()).toEqual({ bookings: 0, games: 1, paid: false });
    },
  });
});
