import { beforeEach, describe, expect, test } from 'vitest';
import type { Venue } from '@/domain/records';
import { sentAnalytics } from '@/platform/analytics';
import { store } from '@/store/store';
import { cutOff, delayReply, startSession } from '../../../../tests/session';
import { getReviews, getVenueInfo, getVenueInfoDeepLink, getVenueInfoInside, showVenue } from './venuePage';

let { backend } = startSession();

beforeEach(() => {
  ({ backend } = startSession());
});

const { dispatch } = store;
const venues = () => store.getState().venueReducer;
const offline = expect.stringContaining('No connection');

describe('the venue page', () => {
  const shuttles = { _id: 'shuttle_house_badminton', type: 'badminton' as const };
  const hoops = { _id: 'hoop_yard_basketball', type: 'basketball' as const };

  test('that comes to the front again takes its venue back, whatever was on its way', async () => {
    await dispatch(getVenueInfo(shuttles));
    const { venue, close_by_venues, public_venue_games, reviews, allow_to_review, edit_review } = venues();
    const page = { close_by_venues, public_venue_games, reviews, allow_to_review, edit_review };
    const [other] = close_by_venues;
    await dispatch(getVenueInfoInside(other));
    expect(venues().venue._id).toBe(other._id);
    const arrive = delayReply(`v2/venue/get_venue_details/${hoops._id}`);
    const late = dispatch(getVenueInfoInside(hoops));
    await dispatch(showVenue(shuttles, { ...page, venue: venue as Venue }));
    arrive();
    expect(await late).toBeUndefined();
    expect(venues()).toMatchObject({ venue, ...page, venue_id: shuttles._id, isLoading: false });
  });

  test('asks for its venue when no one else has', async () => {
    const opened = dispatch(getVenueInfo(shuttles));
    expect(await dispatch(showVenue(shuttles))).toBeUndefined();
    await opened;
    await dispatch(showVenue(hoops));
    expect(venues().venue._id).toBe(hoops._id);
  });

  test('shows the venue opened last, whichever answer comes last', async () => {
    const arrive = delayReply(`v2/venue/get_venue_details/${shuttles._id}`);
    const late = dispatch(getVenueInfo(shuttles));
    await dispatch(getVenueInfo(hoops));
    arrive();
    expect(await late).toBeUndefined();
    expect(venues().venue._id).toBe(hoops._id);
  });

  test('that failed is no venue, and nothing is reported; a failed reload keeps what is shown', async () => {
    await dispatch(getVenueInfo(hoops));
    sentAnalytics.length = 0;
    cutOff('v2/venue/get_venue_details');
    await dispatch(getVenueInfo(hoops));
    const failed = { isLoading: false, failures: { venue: offline } };
    expect(venues()).toMatchObject({ venue: { _id: hoops._id }, ...failed });
    await dispatch(getVenueInfo(shuttles));
    expect(venues()).toMatchObject({ venue: {}, reviews: [], close_by_venues: [], ...failed });
    expect(venues().venue._id).toBeUndefined();
    expect(sentAnalytics).toEqual([]);
  });

  test('opens from a link with a readable id', async () => {
    sentAnalytics.length = 0;
    await dispatch(getVenueInfoDeepLink({ _id: 'shuttle-house-badminton', type: 'badminton' }));
    expect(venues().venue._id).toBe(shuttles._id);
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
