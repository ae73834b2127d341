/*
 * Checks that each venue page keeps its own entry in the store, filled part by part, whatever
 * other pages load meanwhile. The tests delay or cut off single routes and compare the entry
 * before and after. `sentAnalytics` shows which openings were reported.
 */
import { cutOff, delayReply, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { store } from '@/store/store';
import { getReviews, getVenueInfo, getVenueInfoDeepLink, getVenueInfoInside } from './venuePage';

beforeEach(() => {
  startSession();
});

const { dispatch } = store;
/**
 * Looked up anew at each call; a result that was put aside, such as `shown`, serves as the picture
 * from before.
 */
const page = (id: string) => store.getState().venueReducer.pages[id];
const offline = expect.stringContaining('No connection');

describe('the venue page', () => {
  const shuttles = { _id: 'shuttle_house_badminton', type: 'badminton' as const };
  const hoops = { _id: 'hoop_yard_basketball', type: 'basketball' as const };

  test('keeps its own venue while another one is opened on top', async () => {
    // Only the details of this venue are held back. Its id has no "-" and its type is given, so no
    // look-up comes before them.
    const arrive = delayReply(`v2/venue/get_venue_details/${shuttles._id}`);
    const late = dispatch(getVenueInfo(shuttles));
    await dispatch(getVenueInfoInside(hoops));
    expect(page(hoops._id)).toMatchObject({ venue: { _id: hoops._id }, isLoading: false });
    expect(page(shuttles._id).isLoading).toBe(true);
    expect(page(shuttles._id).venue).toBeUndefined();
    arrive();
    await late;
    expect(page(shuttles._id)).toMatchObject({ venue: { _id: shuttles._id }, isLoading: false });
    expect(page(hoops._id).venue?._id).toBe(hoops._id);
  });

  test('that failed is no venue, and nothing is reported; a failed reload keeps what is shown', async () => {
    await dispatch(getVenueInfo(hoops));
    const shown = page(hoops._id);
    // Emptied in place, since an imported binding can't be assigned anew. It drops the report of
    // the first, successful load.
    sentAnalytics.length = 0;
    cutOff('v2/venue/');
    await dispatch(getVenueInfo(hoops));
    // The comparison is exact: venue, nearby venues and games must all survive, with the failure
    // as the only change.
    expect(page(hoops._id)).toEqual({ ...shown, failure: offline });
    await dispatch(getVenueInfo(shuttles));
    expect(page(shuttles._id)).toEqual({ isLoading: false, failure: offline });
    expect(sentAnalytics).toEqual([]);
  });

  test('lacks only the parts that failed, and a reload that fails in part keeps them', async () => {
    const reconnect = cutOff('v2/venue/near_by_venues', 'v2/venue/public_games');
    await dispatch(getVenueInfo(hoops));
    // Parts that failed are absent and leave no failure on the page, which belongs to the venue
    // itself.
    expect(page(hoops._id)).toEqual({ venue: expect.anything(), isLoading: false, failure: '' });
    reconnect();
    await dispatch(getVenueInfo(hoops));
    const { near, games } = page(hoops._id);
    expect([near?.allow_to_review, games]).toEqual([true, expect.any(Array)]);
    cutOff('v2/venue/near_by_venues', 'v2/venue/public_games');
    await dispatch(getVenueInfo(hoops));
    expect(page(hoops._id)).toMatchObject({ near, games });
  });

  test('waits for none of its parts', async () => {
    const arrive = delayReply(`v2/venue/public_games/${hoops._id}`);
    await dispatch(getVenueInfo(hoops));
    const { games, ...shown } = page(hoops._id);
    // The load has resolved with the venue while the games are still out; `isLoading` stays true
    // until the last part has come.
    expect(shown).toMatchObject({ venue: { _id: hoops._id }, near: {}, isLoading: true });
    expect(games).toBeUndefined();
    arrive();
    // Polls because the load's promise was settled before the games arrived, which leaves nothing
    // to await.
    await expect.poll(() => page(hoops._id)).toMatchObject({ games: expect.any(Array), isLoading: false });
  });

  test('opens from a link with a readable id, also when the first look-up was lost', async () => {
    const link = { _id: 'shuttle-house-badminton', type: 'badminton' as const };
    const reconnect = cutOff('v2/venue/');
    await dispatch(getVenueInfoDeepLink(link));
    // A lost connection doesn't prove that the venue is unknown, so the failure is kept under the
    // link's id, where the page can try again.
    expect(page(link._id)).toEqual({ isLoading: false, failure: offline });
    reconnect();
    sentAnalytics.length = 0;
    await dispatch(getVenueInfoDeepLink(link));
    // The page reads by the link's id, the screens opened from it by the venue's own, so the venue
    // is stored under both.
    for (const id of [link._id, shuttles._id]) expect(page(id).venue?._id).toBe(shuttles._id);
    const reports = JSON.stringify(sentAnalytics);
    // This text comes from the report of the view, and 'Deep Link' from the report of the link, so
    // both must have been sent.
    expect(reports).toContain('Shuttle HouseAnna Nagar, badminton');
    expect(reports).toContain('Deep Link');
  });

  test('has a reviews screen of which the failure shows', async () => {
    await dispatch(getReviews(shuttles._id));
    expect(page(shuttles._id).allReviews?.length).toBeGreaterThan(0);
    cutOff('v2/venue/get_venue_reviews');
    await dispatch(getReviews(shuttles._id));
    // Unlike the page, a reload of the reviews clears the old ones before it asks, so a failure
    // leaves none to show.
    expect(page(shuttles._id)).toEqual({ allReviews: undefined, reviewsFailure: offline });
  });
});
