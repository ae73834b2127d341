/*
 * Drives a sport's list through its loads, from the first page to filters, further pages, failures
 * and leaving, and checks what `venueReducer` holds after each. The expected venues are derived
 * from the backend's own state, so they follow its data. Most tests load a first page before they
 * ask for more, because `getMoreVenues` does nothing until the store says that more venues exist.
 */
import { cutOff, delayReply, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import type { DateTimeFilter, LatLong, Venue } from '@/domain/records';
import { dayKey, india } from '@/domain/time';
import { store } from '@/store/store';
import { clearVenues, filterBasedVenue, formatChange, getMoreVenues, sportsBasedVenues } from './sportList';

let { backend } = startSession();

beforeEach(() => {
  ({ backend } = startSession());
  backend.state.bookings = {};
});

const { dispatch } = store;
const venues = () => store.getState().venueReducer;
const ids = (list: Venue[]) => list.map(({ _id }) => _id);
const offline = expect.stringContaining('No connection');
const annaNagar: LatLong = [13.085, 80.2101];

describe("a sport's list", () => {
  const football = { sport: 'football' as const, latLong: annaNagar, limit: 5 };
  // Read anew at each call, since every test gets a fresh backend.
  const all = () => Object.values(backend.state.venues).filter(({ type }) => type === 'football');

  test('keeps its filters from page to page', async () => {
    await dispatch(sportsBasedVenues(football));
    expect(venues()).toMatchObject({ sport_selected: 'football', venue_fetching: false });
    expect(venues().format.map(({ key }) => key)).toEqual(expect.arrayContaining(['price', '5s']));
    await dispatch(formatChange({ ...football, venue_type: ['7s', 'price'] }));
    // The bound of ten pages ends the test with a failed check, not an endless loop, should the
    // list never report its end.
    for (let page = 0; page < 10 && venues().venue_list_more_venues; page++)
      await dispatch(getMoreVenues(football));
    expect(venues().venue_type).toEqual(['7s', 'price']);
    const prices = all()
      .filter(({ configuration }) => configuration.types.includes('7s'))
      .map(({ configuration }) => configuration.avg_price);
    // Both the choice and the order must match: one page asked for without '7s' would add other
    // venues, and one without 'price' would break the rising prices.
    expect(venues().venues.map(({ price }) => price)).toEqual(prices.sort((one, other) => one - other));
  });

  test('asks for one next page at a time', async () => {
    await dispatch(sportsBasedVenues(football));
    // Both are dispatched before either is awaited. The first raises the loading flag before its
    // request goes out, so the second finds the list busy and resolves with nothing; 5 venues and
    // one page of 5 make the 10 below.
    const answers = [dispatch(getMoreVenues(football)), dispatch(getMoreVenues(football))];
    expect(await Promise.all(answers)).toEqual([expect.objectContaining({ ok: true }), undefined]);
    expect(venues().venues).toHaveLength(10);
  });

  test('pages through the venues that are free at a time', async () => {
    const tomorrow = india(new Date()).add(1, 'day');
    const [busy] = all();
    // Takes all of the venue's 5s courts in that slot, as a single one left over would still make
    // it free for the one court asked for.
    backend.state.bookings.b = {
      _id: 'b',
      venue: busy._id,
      venue_type: '5s',
      courts: busy.configuration.sides['5s'] ?? 0,
      day: dayKey(tomorrow),
      slots: ['1800-1830'],
    };
    const filter: DateTimeFilter = {
      ...football,
      date: tomorrow.toISOString(),
      booking_date: tomorrow.format('YYYY-MM-DD[T00:00:00Z]'),
      timeSelected: '6 PM - 6:30 PM',
      timeslotRepresentations: [],
      slot_time: ['1800-1830'],
      number_of_courts: 1,
      category: '5s',
      skip: 0,
    };
    await dispatch(filterBasedVenue(filter));
    for (let page = 0; page < 10 && venues().venue_list_more_venues; page++)
      await dispatch(getMoreVenues(football));
    // Both sides are sorted because only the set of venues matters here, not the order in which
    // the pages bring them.
    expect(ids(venues().venues).toSorted()).toEqual(
      ids(all())
        .filter((id) => id !== busy._id)
        .toSorted(),
    );
  });

  test('says that it failed, but never loses what it shows', async () => {
    const reconnect = cutOff('v2/venue/');
    await dispatch(sportsBasedVenues(football));
    expect(venues()).toMatchObject({ venues: [], venue_fetching: false, failures: { sport: offline } });
    reconnect();
    await dispatch(sportsBasedVenues(football));
    const { venues: shown } = venues();
    cutOff('v2/venue/');
    // A failed next page and a failed reload take different paths: the first never touches the
    // list, the second has to put back what it held before.
    await dispatch(getMoreVenues(football));
    await dispatch(sportsBasedVenues(football));
    expect(venues()).toMatchObject({ venues: shown, venue_fetching: false, venue_list_more_venues: true });
    await dispatch(formatChange({ ...football, venue_type: ['7s'] }));
    // The picked chips stay although their venues could not be loaded, and the loading flag has to
    // end on failure too.
    expect(venues()).toMatchObject({
      venue_type: ['7s'],
      format_change_loading: false,
      failures: { sport: offline },
    });
  });

  test('that was left takes nothing into the next one', async () => {
    const arrive = delayReply('v2/venue/venue_list_with_ads');
    const late = dispatch(sportsBasedVenues(football));
    // Leaving makes the running load stale, so its answer is dropped when it arrives, and
    // `clearVenues` itself has to end the fetching flag.
    dispatch(clearVenues());
    arrive();
    await late;
    expect(venues()).toMatchObject({ venues: [], venue_fetching: false });
  });
});
