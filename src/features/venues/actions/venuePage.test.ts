import { beforeEach, describe, expect, test } from 'vitest';
import type { Venue } from '@/domain/records';
import { sentAnalytics } from '@/platform/analytics';
import { store } from '@/store/store';
import { cutOff, delayReply, startSession } from '../../../../tests/session';
import {
  clearVenueLoader,
  clearVenueStack,
  getReviews,
  getVenueInfo,
  getVenueInfoDeepLink,
  getVenueInfoInside,
  reloadVenue,
  showVenue,
} from './venuePage';

let { backend } = startSession();

beforeEach(() => {
  ({ backend } = startSession());
});

const { dispatch } = store;
const venues = () => store.getState().venueReducer;
const ids = (list: Venue[]) => list.map(({ _id }) => _id);
const offline = expect.stringContaining('No connection');

describe('the venue page', () => {
  const shuttles = { _id: 'shuttle_house_badminton', type: 'badminton' as const };
  const shown = () => [venues().venue._id, ids(venues().all_the_venue)];

  test('stacks venues that are opened one from another', async () => {
    await dispatch(getVenueInfo(shuttles));
    const [second, third] = venues().close_by_venues;
    await dispatch(getVenueInfoInside(second));
    await dispatch(getVenueInfoInside(third));
    expect(shown()).toEqual([third._id, [shuttles._id, second._id, third._id]]);
    await dispatch(clearVenueStack());
    expect(shown()).toEqual([second._id, [shuttles._id, second._id]]);
    expect(ids(venues().close_by_venues)).toContain(third._id);
    cutOff('v2/venue/');
    await dispatch(clearVenueStack());
    expect(shown()).toEqual([shuttles._id, [shuttles._id]]);
    expect(venues().other_venues_loading).toBe(false);
  });

  test('that comes to the front asks for its venue when no one else has', async () => {
    const opened = dispatch(getVenueInfo(shuttles));
    expect(await dispatch(showVenue(shuttles))).toBeUndefined();
    await opened;
    await dispatch(getVenueInfo({ _id: 'hoop_yard_basketball', type: 'basketball' }));
    dispatch(clearVenueLoader());
    await dispatch(showVenue(shuttles));
    expect(shown()).toEqual([shuttles._id, [shuttles._id]]);
  });

  test('shows the venue opened last, whichever answer comes last', async () => {
    const arrive = delayReply(`v2/venue/get_venue_details/${shuttles._id}`);
    const late = dispatch(getVenueInfo(shuttles));
    await dispatch(getVenueInfo({ _id: 'hoop_yard_basketball', type: 'basketball' }));
    arrive();
    expect(await late).toBeUndefined();
    expect(shown()).toEqual(['hoop_yard_basketball', ['hoop_yard_basketball']]);
  });

  test('that failed is no venue: nothing is reported, and it can be tried again', async () => {
    await dispatch(getVenueInfo({ _id: 'hoop_yard_basketball', type: 'basketball' }));
    sentAnalytics.length = 0;
    const reconnect = cutOff('v2/venue/get_venue_details');
    await dispatch(getVenueInfo(shuttles));
    expect(venues()).toMatchObject({ venue: {}, isLoading: false, failures: { venue: offline } });
    expect(sentAnalytics).toEqual([]);
    reconnect();
    await dispatch(reloadVenue(shuttles));
    expect(shown()).toEqual([shuttles._id, [shuttles._id]]);

    const [other] = venues().close_by_venues;
    const reconnectAgain = cutOff('v2/venue/get_venue_details');
    await dispatch(getVenueInfoInside(other));
    expect(shown()).toEqual([undefined, [shuttles._id, other._id]]);
    reconnectAgain();
    await dispatch(reloadVenue(other));
    expect(shown()).toEqual([other._id, [shuttles._id, other._id]]);
  });

  test('opens from a link with a readable id', async () => {
    sentAnalytics.length = 0;
    await dispatch(getVenueInfoDeepLink({ _id: 'shuttle-house-badminton', type: 'badminton' }));
    expect(shown()).toEqual([shuttles._id, [shuttles._id]]);
    const reports = JSON.stringify(sentAnalytics);
    expect(reports).toContain('Shuttle HouseAnna Nagar, badminton');
    expect(reports).toContain('Deep Link');
  });

  test('has a reviews screen of which the failure shows', async () => {
    await dispatch(getReviews(shuttles._id, 120));
    const { reviews_all } = venues();
    expect(reviews_all.length).toBeGreaterThan(0);
    backend.state.reviews = {};
    await dispatch(getReviews(shuttles._id, 120));
    expect(venues()).toMatchObject({ reviews_all: [], all_reviews_loaded: true, reviewLoading: false });
    cutOff('v2/venue/get_venue_reviews');
    await dispatch(getReviews(shuttles._id, 120));
    expect(venues()).toMatchObject({ reviewLoading: false, failures: { reviews: offline } });
  });
});
