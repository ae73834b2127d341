import { coinBalance } from '@backend/coins';
import type { State } from '@backend/state';
import { atGamePage } from '@tests/atGamePage';
import { backendPayments } from '@tests/backendPayments';
import { freeHour } from '@tests/freeHour';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openDayPart } from '@tests/openDayPart';
import { openRoute, openScreens } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff, delayReply, loseReplies } from '@tests/session';
import { turnApp } from '@tests/turnApp';
import { expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { Game, PaymentGatewayFlags } from '@/domain/records';
import { hostRows } from '@/domain/slotRows';
import { dayKey, india } from '@/domain/time';
import { sentAnalytics } from '@/platform/analytics';
import { changePaymentLine } from '@/platform/collecting';
import { back, go, push } from '@/platform/navigation';
import { pageLoading } from '@/store/actions/ownGame';
import { store } from '@/store/store';

const venue_id = 'sixer_box_cricket';
const tomorrow = india(new Date()).add(1, 'day');

/** Moves the clock on, for the app and its backend. */
const setClock = (now: number) => {
  vi.useFakeTimers({ toFake: ['Date'], now, shouldAdvanceTime: true });
  onTestFinished(() => {
    vi.useRealTimers();
  });
};

const openEvening = async (app: Pick<Awaited<ReturnType<typeof openApp>>, 'press'>) => {
  await app.press(tomorrow.format('D-MMM'));
  await openDayPart(app, 'Evening');
};

/** What is on the lower screens, too, has no name of its own. */
const touch = async (name: string) => {
  await expect.poll(() => findSeen(name, true)).toBeTruthy();
  findSeen(name, true)?.click();
};

/** A coupon for half the price. */
const half = ({ venues }: State) => {
  const [coupon] = Object.values(venues).flatMap(({ coupons }) => coupons);
  return { ...coupon, code: 'HALF', discount_type: 'discount' as const, discount: 50 };
};

/** A venue with one court, and the slot screen on tomorrow, with Vikram elsewhere. */
const openSlots = async (ways: PaymentGatewayFlags = {}) => {
  const backend = newBackend();
  const { state } = backend;
  state.bookings = {};
  Object.assign(state.documents.juspay, ways);
  const venue = state.venues[venue_id];
  Object.assign(venue, { offers: [], coupons: [] });
  Object.assign(venue.venue, { full_payment: false, half_hour: false });
  const app = await openApp({
    as: 'asha',
    at: 'Bookings',
    params: { venue_id, sport: 'cricket' },
    backend,
  });
  await openEvening(app);
  const vikram = player(backend, 'vikram');
  return {
    ...app,
    venue,
    /** Whether Vikram can have the court. */
    isFree: async () => {
      const reply = await vikram.post(`v2/bookings/check_slot_available_via_slots/${venue_id}`, {
        booking_date: tomorrow.format('YYYY-MM-DD[T00:00:00Z]'),
        venue_type: 'ground',
        courts: 1,
        slot_time: ['1800-1830', '1830-1900'],
      });
      return !reply.data;
    },
    take: () => {
      state.bookings.other = {
        _id: 'other',
        venue: venue_id,
        venue_type: 'ground',
        courts: 1,
        day: dayKey(tomorrow),
        slots: ['1800-1830'],
      };
    },
    pickAnHour: async () => {
      await app.press('6 PM-slot');
      await app.press('6:30 PM-slot');
    },
    hold: async () => {
      await app.press('bookoing-next-button');
      await app.press('book-now-button');
    },
  };
};

test('what is picked is held, paid with coins and hosted, and no way leads back to the cart', async () => {
  const app = await openSlots();
  const before = coinBalance(app.backend.state, 'user_asha');
  await app.press('6 PM-slot');
  await app.press('bookoing-next-button');
  await app.sees('Pick at least 1 hour!');
  await app.press('Ok');
  await app.press('6:30 PM-slot');
  await app.sees('6 pm - 7 pm');
  await app.hold();
  await app.sees('Bill Details');
  expect(await app.isFree()).toBe(false);

  await app.press('7 v 7');
  await app.press('players_15');
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  const game = Object.values(app.backend.state.games).at(-1);
  expect(openRoute().params).toEqual({ gameId: game?._id });
  expect(game).toMatchObject({ type: '7 v 7', limit: 15, booking_status: 'booked', booked_by: 'user_asha' });
  expect(coinBalance(app.backend.state, 'user_asha')).toBeLessThan(before);
  expect(openScreens()).toEqual(['home_stack', 'GameSuccess']);
  expect(await app.isFree()).toBe(false);
});

test('"Next" counts the half hour that was picked right before it', async () => {
  const app = await openSlots();
  await app.press('6 PM-slot');
  await app.sees('6 pm - 6:30 pm');
  // Quicker than the screen follows.
  for (const name of ['6:30 PM-slot', 'bookoing-next-button']) findSeen(name, true)?.click();
  await app.sees('Book Now');
});

test('a cart lets its slots go however it is left, and the same can be booked again', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  for (const leave of [() => app.press('back'), () => window.history.back(), () => go('Home')]) {
    await app.hold();
    await app.sees('Bill Details');
    await leave();
    await expect.poll(app.isFree).toBe(true);
    if (openRoute().name === 'Bookings') await app.sees('6 pm - 7 pm');
  }
});

test('a slot that somebody else has is refused, and shows as taken from then on', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  app.take();
  await app.press('bookoing-next-button');
  await app.sees('Oops! Slot blocked');
  await app.press('Ok');
  await expect.poll(() => findSeen('6 PM-slot', true)?.ariaDisabled).toBe('true');
  await app.seesNo('6 pm - 7 pm');
});

test('a hold without an answer says so, and one that comes too late opens nothing', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  const reconnect = cutOff('v2/bookings/block_slot_new');
  await app.hold();
  await app.sees('No connection');
  reconnect();

  const arrive = delayReply(`v2/bookings/block_slot_new/${venue_id}`);
  await app.hold();
  await expect.poll(app.isFree).toBe(false);
  go('Home');
  arrive();
  await expect.poll(app.isFree).toBe(true);
  expect(openRoute().name).toBe('Home');
});

test('a hold that was given up takes nothing from the same one held anew', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  const arrive = delayReply(`v2/bookings/block_slot_new/${venue_id}`);
  await app.hold();
  await expect.poll(app.isFree).toBe(false);
  go('Home');
  push('Bookings', { venue_id, sport: 'cricket' });
  await openEvening(app);
  await app.pickAnHour();
  await app.hold();
  await expect.poll(() => findSeen('loader', true)).toBeTruthy();
  arrive();
  await app.sees('Bill Details');
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
});

test('whoever asks for the slots of their game again, while that hangs, gets a cart that keeps them', async () => {
  const backend = newBackend();
  const booking = freeHour(backend);
  const path = `v2/bookings/host_game/${booking.venue._id}`;
  const game = (await player(backend, 'asha').post(path, hostRows(booking))).data as Game;
  const app = await openApp({ backend, as: 'asha', ...atGamePage(game) });
  const arrive = delayReply(`v2/venue/get_venue_details/${booking.venue._id}`);
  await app.press('Book');
  await app.seesNo('Book');
  back();
  // Meanwhile something is done to another game.
  for (const isLoading of [true, false]) app.store.dispatch(pageLoading('another', isLoading));
  push('GameInfoScreen', atGamePage(game).params);
  await app.press('Book');
  await app.seesNo('Book');
  arrive();
  await app.press('Book');
  await expect.poll(() => openRoute().name).toBe('Confirm');
  expect(Object.values(backend.state.bookings)).toMatchObject([{ user: 'user_asha' }]);
});

test('how a payment has ended is told over whatever a push has opened, and tried again from there', async () => {
  const app = await openSlots({ book_slot_juspay_new: false });
  await app.pickAnHour();
  await app.hold();
  await app.press('booking-pay-button');
  await app.sees('Test payment');
  push('UserProfile', { user_id: 'user_vikram' });
  await app.press('sheet-failed');
  await app.sees('Your payment did not go through');
  expect(openRoute().name).toBe('UserProfile');
  await app.press('Retry');
  await app.press('sheet-charged');
  await app.sees('Your slot is booked.');
  expect(openScreens()).not.toContain('RazorPayCart');
  expect(Object.values(app.backend.state.games).at(-1)).toMatchObject({ booked_by: 'user_asha' });
});

/** From the cart to the bank's page. */
const goToBank = async (app: Awaited<ReturnType<typeof openSlots>>) => {
  await app.pickAnHour();
  await app.hold();
  await app.press('booking-pay-button');
  await app.press('PhonePe');
  await app.press('payButton');
  await app.sees('Test payment');
};

/** The same, without an answer afterwards to how it ended. */
const payUnheard = async (app: Awaited<ReturnType<typeof openSlots>>, happens = () => {}) => {
  await goToBank(app);
  happens();
  const reconnect = cutOff('v2/bookings/check_booking_status');
  await app.press('sheet-charged');
  await app.sees('Your payment is being confirmed');
  return reconnect;
};

test.each([
  ['leads to the game all the same', ['check_booking_status'], ['home_stack', 'GameSuccess']],
  [
    'leaves the player at the cart, which keeps the slots',
    ['check_booking_status', 'booking_id_check'],
    ['home_stack', 'Bookings', 'Confirm'],
  ],
])('a payment for slots whose game the backend leaves out %s', async (_, paths, screens) => {
  const app = await openSlots();
  await goToBank(app);
  const { handle } = app.backend;
  vi.spyOn(app.backend, 'handle').mockImplementation(async (asked) => {
    const reply = await handle(asked);
    const isLeftOut = paths.some((path) => asked.path.includes(path));
    return isLeftOut ? { ...reply, body: { ...reply.body, data: null } } : reply;
  });
  await app.press('sheet-charged');
  await expect.poll(openScreens).toEqual(screens);
  expect(await app.isFree()).toBe(false);
});

test('whoever has paid for a slot hears of it once the line is back, also when time has run out', async () => {
  const app = await openSlots();
  const reconnect = await payUnheard(app);
  await app.press('Close');
  await app.seesNo('Your payment is being confirmed');
  setClock(Date.now() + 600_000);
  await app.press('booking-pay-button');
  await app.sees('Your payment is being confirmed');
  await app.seesNo('Sorry, you ran out of time!');
  reconnect();
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(openScreens()).toEqual(['home_stack', 'GameSuccess']);
});

test('whoever has paid for a slot that somebody else got hears of the refund, also when time has run out', async () => {
  const app = await openSlots();
  const reconnect = await payUnheard(app, () => {
    for (const held of Object.values(app.backend.state.bookings)) held.held_until = '2026-01-01T00:00:00Z';
    app.take();
  });
  await app.press('Close');
  await app.seesNo('Your payment is being confirmed');
  setClock(Date.now() + 600_000);
  reconnect();
  await app.press('booking-pay-button');
  await app.sees('A refund has been initiated for the debited amount.');
});

test('while the money for a slot is on its way, no coins are spent on it, and who is too late hears of both', async () => {
  const app = await openSlots();
  changePaymentLine({ ...backendPayments(app.backend), tell: async () => {} });
  const before = coinBalance(app.backend.state, 'user_asha');
  const reconnect = await payUnheard(app);
  reconnect();
  await app.press('Close');
  await app.seesNo('Your payment is being confirmed');
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  await app.press('booking-pay-button');
  await app.sees('Your payment is being confirmed');
  expect(coinBalance(app.backend.state, 'user_asha')).toBe(before);
  await app.press('Close');
  await app.seesNo('Your payment is being confirmed');
  await app.press('veskCoinToggle');
  setClock(Date.now() + 600_000);
  await app.press('booking-pay-button');
  await app.sees('Sorry, you ran out of time!');
  await app.sees('Any amount deducted will be refunded in 4-7 business days.');
});

test('money that the gateway has taken late books the slot, although time has run out', async () => {
  const app = await openSlots({ book_slot_juspay_new: false });
  const line = backendPayments(app.backend);
  changePaymentLine({ ...line, tell: async () => {} });
  await app.pickAnHour();
  await app.hold();
  await app.press('booking-pay-button');
  await app.press('sheet-failed');
  await app.sees('Your payment did not go through');
  await app.press('Cancel');
  const order = Object.values(app.backend.state.orders).at(-1);
  await line.tell(order?._id ?? '', { status: 'charged', payment_id: 'pay_late' });
  setClock(Date.now() + 600_000);
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
});

test('a booking without an answer is looked up, and says what became of it', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  const reconnect = cutOff('v2/bookings/book_slot_and_host');
  sentAnalytics.length = 0;
  await app.press('booking-pay-button');
  await app.sees('Your slot was not booked. Please try again.');
  const hasReported = () => sentAnalytics.flat().includes('Paid Via Full Vesk Coins');
  expect(hasReported()).toBe(false);
  reconnect();
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(hasReported()).toBe(true);
});

test.each([true, false])(
  'a booking with coins alone whose answers were lost is found, also when time has run out (orchestrator: %s)',
  async (book_slot_juspay_new) => {
    const app = await openSlots({ book_slot_juspay_new });
    await app.pickAnHour();
    await app.hold();
    await app.press('veskCoinToggle');
    await app.sees('redeemed!');
    loseReplies('v2/bookings/book_slot_and_host');
    const reconnect = cutOff('v2/user/booking_id_check');
    await app.press('booking-pay-button');
    await app.sees('No connection');
    reconnect();
    setClock(Date.now() + 121_000);
    await app.press('booking-pay-button');
    await expect.poll(() => openRoute().name).toBe('GameSuccess');
    expect(openScreens()).toEqual(['home_stack', 'GameSuccess']);
  },
);

test('whoever leaves without knowing that their slots are booked is told, and led to the game', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  loseReplies('v2/bookings/book_slot_and_host');
  const reconnect = cutOff('v2/user/booking_id_check', 'user/booking_timeout');
  await app.press('booking-pay-button');
  await app.sees('No connection');
  await app.press('back');
  await app.sees('6 pm - 7 pm');
  // Nobody else has them.
  await app.hold();
  await app.sees('No connection');
  reconnect();
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(openScreens()).toEqual(['home_stack', 'GameSuccess']);
  expect(store.getState().bookingReducer.left_holds).toEqual([]);
});

test('a cart begins anew with what it could not load, or what has changed meanwhile', async () => {
  const app = await openSlots();
  app.venue.coupons = [half(app.backend.state)];
  await app.pickAnHour();
  const reconnect = cutOff('v2/user/app_booking_config');
  await app.hold();
  await app.sees('No connection');
  expect(await app.isFree()).toBe(false);
  reconnect();
  await app.press('Retry');
  await app.press('applyCouponButton');
  await app.press('Apply HALF');
  await app.press('closeCoupon');
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  const [entry] = app.backend.state.coins.user_asha;
  app.backend.state.coins.user_asha = [{ ...entry, amount: 30 }];
  await app.press('booking-pay-button');
  await app.sees('You do not have that many coins.');
  await app.sees('30');
  await app.sees('Coupon applied on the bill');
  app.venue.coupons = [];
  await app.press('booking-pay-button');
  await app.press('PhonePe');
  await app.press('payButton');
  await app.sees('This coupon cannot be used for this booking.');
  await app.sees('Apply Coupon');
});

test.each([
  ['a booking', 0, 'v2/bookings/book_slot_and_host'],
  ['a late booking’s check', 121, `v2/bookings/check_slot_available_via_slots/${venue_id}`],
])('a cart cannot be left in the middle of %s', async (_, seconds, path) => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  const arrive = delayReply(path);
  setClock(Date.now() + seconds * 1000);
  await app.press('booking-pay-button');
  await expect.poll(() => findSeen('loader', true)).toBeTruthy();
  back();
  window.history.back();
  // The browser tells of its own steps a little later.
  await new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }));
  expect(openRoute().name).toBe('Confirm');
  arrive();
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(await app.isFree()).toBe(false);
});

test('a coupon is celebrated, and taken off the bill until it is cleared', async () => {
  const app = await openSlots();
  app.venue.coupons = [half(app.backend.state)];
  await app.pickAnHour();
  await app.hold();
  await app.press('applyCouponButton');
  await app.press('Apply HALF');
  await app.sees('You have saved');
  await app.press('closeCoupon');
  await app.sees('Coupon applied on the bill');
  await app.press('appliedCouponButton');
  await app.sees('Apply Coupon');
  await app.press('applyCouponButton');
  await expect.poll(() => openRoute().name).toBe('Coupon');
  sentAnalytics.length = 0;
  window.history.back();
  await app.sees('Bill Details');
  await expect.poll(() => sentAnalytics.flat()).toContain('Hosting - Apply Coupon Back');
});

test('whoever was told that time ran out finds what is left of the day, without another word', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.press('booking-pay-button');
  await app.sees('Payment Options');
  setClock(Date.now() + 121_000);
  app.take();
  await app.press('Add New Card');
  await app.sees('Sorry, you ran out of time!');
  await app.press('Retry');
  await expect.poll(() => findSeen('6 PM-slot', true)?.ariaDisabled).toBe('true');
  await app.seesNo('6 pm - 7 pm');
  expect(findSeen('Oops! Slot blocked', true)).toBeNull();
});

test.each([
  ['Next', ['bookoing-next-button']],
  ['"Book now"', ['book-now-button', 'bookoing-next-button']],
])(
  'half hours that have begun before %s are told before any rule about the rest',
  async (_, [last, next]) => {
    const app = await openSlots();
    await app.pickAnHour();
    if (next) await app.press(next);
    await expect.poll(() => findSeen(last, true)).toBeTruthy();
    sentAnalytics.length = 0;
    setClock(tomorrow.startOf('day').add(18, 'hour').add(2, 'minute').valueOf());
    await app.press(last);
    await app.sees('Some of these slots have begun already.');
    expect(findSeen('Pick at least 1 hour!', true)).toBeNull();
    expect(sentAnalytics.flat().includes('Hosting - Book now')).toBe(Boolean(next));
    await app.sees('6:30 pm - 7 pm');
    await app.press('bookoing-next-button');
    await app.sees('Pick at least 1 hour!');
  },
);

test('a time filter that was left open overnight picks from today on', async () => {
  const app = await openApp({ as: 'asha', at: 'DateTimeScreen', params: { sport: 'football' } });
  await openDayPart(app, 'Evening');
  turnApp('hidden');
  setClock(tomorrow.startOf('day').add(9, 'hour').valueOf());
  turnApp('visible');
  await expect.poll(() => findSeen(tomorrow.format('D-MMM'), true)?.ariaPressed).toBe('true');
});

test('a slot screen shows its own day again, and begins with today after a night', async () => {
  const app = await openSlots();
  app.take();
  const isTaken = () => findSeen('6 PM-slot', true)?.ariaDisabled === 'true';
  const later = tomorrow.add(1, 'day').format('D-MMM');
  await app.press(later);
  await expect.poll(() => findSeen('6 PM-slot', true)).toBeTruthy();
  expect(isTaken()).toBe(false);
  push('VenueScreen', { venue_id, sport: 'cricket' });
  await expect.poll(() => openRoute().name).toBe('VenueScreen');
  push('Bookings', { venue_id, sport: 'cricket' });
  await expect.poll(() => findSeen(tomorrow.format('D-MMM'), true)).toBeTruthy();
  findSeen(tomorrow.format('D-MMM'), true)?.click();
  await openDayPart(app, 'Evening');
  await expect.poll(isTaken).toBe(true);
  back(2);
  await expect.poll(() => findSeen(later, true)?.ariaPressed).toBe('true');
  await expect.poll(isTaken).toBe(false);

  turnApp('hidden');
  setClock(tomorrow.startOf('day').add(9, 'hour').valueOf());
  turnApp('visible');
  await expect.poll(() => findSeen(tomorrow.format('D-MMM'), true)?.ariaPressed).toBe('true');
  expect(findSeen(india(new Date()).subtract(1, 'day').format('D-MMM'), true)).toBeNull();
  await openDayPart(app, 'Evening');
  await expect.poll(isTaken).toBe(true);
});

test('keys lead from "Evening" to its slots, from the question back to "Next", and from there into the cart', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  const isAt = (name: string) =>
    expect.poll(() => document.activeElement?.getAttribute('data-testid')).toBe(name);
  document.querySelector<HTMLElement>('[data-testid=Evening]')?.focus();
  await userEvent.keyboard('{Tab}');
  await isAt('6 PM-slot');
  findSeen('bookoing-next-button', true)?.focus();
  await userEvent.keyboard('{Enter}');
  await isAt('book-later-button');
  await userEvent.keyboard('{Escape}');
  await isAt('bookoing-next-button');

  await userEvent.keyboard('{Enter}');
  await isAt('book-later-button');
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.poll(() => document.activeElement?.textContent).toMatch(/^Your hosted game/);
});

test('"Book later" hosts a game and leaves the slots to everyone', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.press('bookoing-next-button');
  await app.press('book-later-button');
  await app.press('cancel-leaveit-later-button');
  await expect.poll(() => openRoute().name).toBe('GameHosted');
  expect(await app.isFree()).toBe(true);
  expect(Object.values(app.backend.state.games).at(-1)).toMatchObject({ booking_status: 'hosted' });
});

test('whoever leaves before their game is hosted hears of it', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  const arrive = delayReply(`v2/bookings/host_game/${venue_id}`);
  await app.press('bookoing-next-button');
  await app.press('book-later-button');
  await app.press('cancel-leaveit-later-button');
  await expect.poll(() => findSeen('loader', true)).toBeTruthy();
  back();
  // What is picked anew stays.
  push('Bookings', { venue_id, sport: 'cricket' });
  await openEvening(app);
  await app.press('8 PM-slot');
  await app.press('8:30 PM-slot');
  arrive();
  await app.sees('Your game is hosted.');
  await app.sees('8 pm - 9 pm');
  expect(openScreens()).toEqual(['home_stack', 'Bookings']);
});

test('each cart keeps to its own slots and coupon, also under another venue’s', async () => {
  const app = await openSlots();
  app.venue.coupons = [half(app.backend.state)];
  await app.pickAnHour();
  await app.hold();
  await app.press('applyCouponButton');
  await app.press('Apply HALF');
  await app.press('closeCoupon');
  await app.press('split-the-bill');
  await app.sees('Payments received');

  const other = app.backend.state.venues.luz_corner_nets_cricket;
  Object.assign(other.venue, { half_hour: false });
  push('Bookings', { venue_id: other._id, sport: 'cricket' });
  await openEvening({ press: touch });
  for (const name of ['9 PM-slot', '9:30 PM-slot', 'bookoing-next-button', 'book-now-button'])
    await touch(name);
  await app.sees('Luz Corner Nets, Mylapore');
  await app.sees('Apply Coupon');
  await touch('split-the-bill');
  expect(openScreens()).toEqual([
    'home_stack',
    'Bookings',
    'Confirm',
    'SplitPaymentScreen',
    'Bookings',
    'Confirm',
    'SplitPaymentScreen',
  ]);
  for (const _ of [1, 2, 3, 4]) {
    const { length = 0 } = openScreens() ?? [];
    await touch('back');
    await expect.poll(openScreens).toHaveLength(length - 1);
  }

  await app.sees('HALF');
  await expect.poll(() => store.getState().bookingReducer.held_venue?._id).toBe(venue_id);
  expect(await app.isFree()).toBe(false);
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(Object.values(app.backend.state.games).at(-1)).toMatchObject({ venue: venue_id });
  expect(app.backend.state.usedCoupons.user_asha).toMatchObject([{ coupons_used: 'HALF' }]);
});

test.each([
  ['the same hours', ['6 PM-slot', '6:30 PM-slot']],
  ['some of its hours', ['6:30 PM-slot', '7 PM-slot']],
])(
  'a cart has its slots again after another one for %s, or says that its time is over',
  async (_, others) => {
    const app = await openSlots();
    await app.pickAnHour();
    await app.hold();
    await app.sees('Bill Details');
    const openAnother = async () => {
      push('Bookings', { venue_id, sport: 'cricket' });
      await openEvening({ press: touch });
      for (const name of [...others, 'bookoing-next-button', 'book-now-button']) await touch(name);
      await expect.poll(() => openScreens()?.length).toBe(5);
    };
    await openAnother();
    back(2);
    await expect.poll(app.isFree).toBe(false);

    await openAnother();
    app.take();
    back(2);
    await app.sees('Sorry, you ran out of time!');
  },
);
