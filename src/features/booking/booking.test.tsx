import { expect, onTestFinished, test, vi } from 'vitest';
import { dayKey, india } from '@/domain/time';
import { back, go, navigation, push } from '@/platform/navigation';
import { store } from '@/store/store';
import { createBackend } from '../../../backend/backend';
import { coinBalance } from '../../../backend/coins';
import { openApp } from '../../../tests/openApp';
import { openDayPart } from '../../../tests/openDayPart';
import { openRoute } from '../../../tests/openRoute';
import { player } from '../../../tests/player';
import { findSeen } from '../../../tests/seen';
import { cutOff, delayReply } from '../../../tests/session';

const venue_id = 'sixer_box_cricket';
const tomorrow = india().add(1, 'day');

const openScreens = () =>
  navigation
    .getRootState()
    ?.routes.at(-1)
    ?.state?.routes.map(({ name }) => name);

const openEvening = async (app: Pick<Awaited<ReturnType<typeof openApp>>, 'press'>) => {
  await app.press(tomorrow.format('D-MMM'));
  await openDayPart(app, 'Evening');
};

/** A venue with one court, and the slot screen on tomorrow, with Vikram elsewhere. */
const openSlots = async () => {
  const backend = createBackend();
  const { state } = backend;
  state.bookings = {};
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
      await app.press('booking-next-button');
      await app.press('book-now-button');
    },
  };
};

test('what is picked is held, paid with coins and hosted, and no way leads back to the cart', async () => {
  const app = await openSlots();
  const before = coinBalance(app.backend.state, 'user_asha');
  await app.press('6 PM-slot');
  await app.press('booking-next-button');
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
  await app.press('booking-next-button');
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

test('a booking without an answer is looked up, and says what became of it', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  const reconnect = cutOff('v2/bookings/book_slot_and_host');
  await app.press('booking-pay-button');
  await app.sees('Your slot was not booked. Please try again.');
  reconnect();
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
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
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + seconds * 1000 });
  onTestFinished(() => {
    vi.useRealTimers();
  });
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
  const [coupon] = Object.values(app.backend.state.venues).flatMap(({ coupons }) => coupons);
  app.venue.coupons = [{ ...coupon, code: 'HALF', discount_type: 'discount', discount: 50 }];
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
  await app.press('back');
  await app.sees('Bill Details');
});

test('"Book later" hosts a game and leaves the slots to everyone', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.press('booking-next-button');
  await app.press('book-later-button');
  await app.press('cancel-leaveit-later-button');
  await expect.poll(() => openRoute().name).toBe('GameHosted');
  expect(await app.isFree()).toBe(true);
  expect(Object.values(app.backend.state.games).at(-1)).toMatchObject({ booking_status: 'hosted' });
});

test('each cart keeps to its own slots, also under another venue’s', async () => {
  const app = await openSlots();
  await app.pickAnHour();
  await app.hold();
  await app.sees('Sixer Box');
  const other = app.backend.state.venues.luz_corner_nets_cricket;
  Object.assign(other.venue, { half_hour: false });
  push('Bookings', { venue_id: other._id, sport: 'cricket' });
  /** What is on the lower screens, too, has no name of its own. */
  const touch = async (name: string) => {
    await expect.poll(() => findSeen(name, true)).toBeTruthy();
    findSeen(name, true)?.click();
  };
  await openEvening({ press: touch });
  for (const name of ['9 PM-slot', '9:30 PM-slot', 'booking-next-button', 'book-now-button'])
    await touch(name);
  await app.sees('Luz Corner Nets, Mylapore');
  await app.sees('Bill Details');
  await touch('back');
  await touch('back');
  await app.sees('Sixer Box');
  await expect.poll(() => store.getState().bookingReducer.held_venue?._id).toBe(venue_id);
  expect(await app.isFree()).toBe(false);
  await app.press('veskCoinToggle');
  await app.sees('redeemed!');
  await app.press('booking-pay-button');
  await expect.poll(() => openRoute().name).toBe('GameSuccess');
  expect(Object.values(app.backend.state.games).at(-1)).toMatchObject({ venue: venue_id });
});
