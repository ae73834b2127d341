import { freeHour } from '@tests/freeHour';
import { player } from '@tests/player';
import { cutOff, delayReply, startSession } from '@tests/session';
import { expect, onTestFinished, test, vi } from 'vitest';
import { holdRows, hostRows } from '@/domain/slotRows';
import { slotBlockedToast } from '@/domain/toasts';
import { store } from '@/store/store';
import { blockSlot, getPendingBookingDetails, hostGame } from './actions';
import { isHoldOver } from './cart';

const { dispatch, getState } = store;

const hostSoon = async () => {
  const { backend } = startSession();
  const booking = freeHour(backend);
  const { venue } = booking;
  const hosted = await dispatch(hostGame(hostRows(booking), venue));
  if (!hosted?.ok) throw new Error(hosted?.message);
  const holds = () => Object.values(backend.state.bookings).filter(({ user }) => user === 'user_asha');
  return { backend, venue, booking, game: hosted.data, holds };
};

test('the slots of a game are held before they are paid, or the player hears why not', async () => {
  const { backend, venue, booking, game, holds } = await hostSoon();
  const reconnect = cutOff('v2/venue/get_venue_details');
  await dispatch(getPendingBookingDetails(game));
  // Nothing is held for a cart that could not open.
  await expect.poll(holds).toEqual([]);
  expect(getState().bookingReducer.block).toEqual([]);
  reconnect();

  await dispatch(getPendingBookingDetails(game));
  expect(getState().bookingReducer).toMatchObject({
    block: [{ booking_id: game.booking_id }, {}],
    held_venue: { _id: venue._id },
  });

  backend.state.bookings = {};
  await player(backend, 'vikram').post(`v2/bookings/block_slot_new/${venue._id}`, holdRows(booking));
  await dispatch(getPendingBookingDetails(game));
  expect(getState().commonReducer.toasts).toMatchObject(slotBlockedToast());
  expect(getState().gameReducer.game_info_page_loading).toBe('');
});

test('a hold lasts its time on a phone whose clock is wrong, and is booked as it came', async () => {
  const { backend, venue, booking } = await hostSoon();
  const arrive = delayReply(`v2/bookings/block_slot_new/${venue._id}`);
  const asked = dispatch(blockSlot(holdRows(booking), venue));
  const holds = () => Object.values(backend.state.bookings);
  await expect.poll(holds).toHaveLength(1);
  const tomorrow = Date.now() + 86_400_000;
  vi.useFakeTimers({ toFake: ['Date'], now: tomorrow });
  onTestFinished(() => {
    vi.useRealTimers();
  });
  arrive();
  await asked;
  const { block, held_at = '' } = getState().bookingReducer;
  const isOverAfter = (seconds: number, block_time = 0) =>
    isHoldOver({ held_at }, block_time, new Date(tomorrow + seconds * 1000));
  expect([isOverAfter(119), isOverAfter(120), isOverAfter(120, 180)]).toEqual([false, true, false]);
  const [{ held_until = '' }] = holds();
  expect(Date.parse(block[0].modified_at ?? '')).toBe(Date.parse(held_until) - 120_000);
});
