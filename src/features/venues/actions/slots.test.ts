/*
 * Runs the slot screen's load actions against the test session's backend and reads the outcome
 * from `venueReducer`. A test edits, delays or cuts off the backend, dispatches a load and looks
 * at the six o'clock slot or the flags. Whether that slot is free is worked out by
 * `computeAvailability` from the two stored lists.
 */
import { cutOff, delayReply, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import { computeAvailability } from '@/domain/slots';
import { dayKey, india } from '@/domain/time';
import { store } from '@/store/store';
import { fetchSlotsAndOffer, loadSlotsWithDate } from './slots';

let { backend } = startSession();

beforeEach(() => {
  // The parentheses make this an assignment: a statement that starts with a brace would be read as
  // a block.
  ({ backend } = startSession());
  backend.state.bookings = {};
});

const { dispatch } = store;
const venues = () => store.getState().venueReducer;
const offline = expect.stringContaining('No connection');

describe('the slot screen', () => {
  const tomorrow = india(new Date()).add(1, 'day');
  const request = {
    venueId: 'sixer_box_cricket',
    date: tomorrow,
    base_type: 'ground' as const,
  };
  // Reads the store at each call, so it judges whichever grid was stored last. The first test pins
  // the picked entry as 1800-1830.
  const sixPm = () => {
    const { slots_list, slots_available } = venues();
    return computeAvailability(slots_list, slots_available, 'ground', tomorrow, 1, new Date()).at(3)?.item[0];
  };
  // Changes the backend alone; the store learns of the booking only through another load.
  const book = () => {
    backend.state.bookings.b = {
      _id: 'b',
      venue: request.venueId,
      venue_type: 'ground',
      courts: 1,
      day: dayKey(tomorrow),
      slots: ['1800-1830'],
    };
  };

  test('shows what is free on the day, and the offers of that day alone', async () => {
    const [offer] = Object.values(backend.state.venues).flatMap(({ offers }) => offers);
    const never = { offer_type: 'customDay' as const, days: [] };
    backend.state.venues[request.venueId].offers = [
      { ...offer, _id: 'holds', offer_type: 'allDay' },
      { ...offer, _id: 'never', ...never },
    ];
    await dispatch(fetchSlotsAndOffer(request));
    expect(sixPm()).toMatchObject({ timeRepresentation: '1800-1830', available: true, timeOut: false });
    expect(venues().offer.map(({ _id }) => _id)).toEqual(['holds']);
    expect(venues()).toMatchObject({ offer_exists: true, booking_page_loading: false });
  });

  test('drops the answer for a day that is no longer chosen', async () => {
    book();
    const arrive = delayReply(`user/slots_available/${request.venueId}`);
    const late = dispatch(fetchSlotsAndOffer(request));
    await dispatch(fetchSlotsAndOffer({ ...request, date: tomorrow.add(1, 'day') }));
    arrive();
    expect(await late).toBeUndefined();
    // The booking is for tomorrow, the stored grid for the day after, so the late answer would
    // have made this false.
    expect(sixPm()?.available).toBe(true);
  });

  test('loads the grid anew', async () => {
    await dispatch(fetchSlotsAndOffer(request));
    book();
    await dispatch(loadSlotsWithDate(request));
    expect(sixPm()?.available).toBe(false);
  });

  test('says that it failed instead of loading for ever', async () => {
    // Only the offers fail, yet the whole load counts as failed, because grid and offers are
    // stored together or not at all.
    cutOff('v2/venue/fetch_venue_offer');
    await dispatch(fetchSlotsAndOffer(request));
    expect(venues()).toMatchObject({ booking_page_loading: false, failures: { slots: offline } });
  });
});
