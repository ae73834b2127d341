import { cutOff, delayReply, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import type { LatLong, Venue } from '@/domain/records';
import { favouriteVenue } from '@/store/actions/favourites';
import { saveLocationGetData } from '@/store/actions/places';
import { locationConstants } from '@/store/actionTypes';
import { store } from '@/store/store';
import {
  exploreData,
  fetchCollectionVenues,
  fetchLocationBasedSports,
  getVenuesAroundYouExplore,
} from './nearby';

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
const adyar: LatLong = [13.0067, 80.257];
const delhi: LatLong = [28.6139, 77.209];
const moveTo = (payload: LatLong) => dispatch({ type: locationConstants.LAT_LNG, payload });
const near = (latLong: LatLong) => ({ latLong, sport: ['padel' as const, 'squash' as const], limit: 5 });

describe('the Venues tab', () => {
  test('pages through the sports of the player, then through all others, each venue once', async () => {
    await dispatch(exploreData(near(annaNagar)));
    expect(venues().venues_around.map(({ type }) => type)).not.toContain('football');
    for (let page = 0; page < 30 && venues().load_more_venues; page++)
      await dispatch(getVenuesAroundYouExplore(near(annaNagar)));
    expect(venues().load_more_venues).toBe(false);
    const listed = ids(venues().venues_around);
    const inChennai = Object.values(backend.state.venues).filter(
      ({ venue_city }) => venue_city === 'Chennai',
    );
    expect(listed.toSorted()).toEqual(ids(inChennai).toSorted());
  });

  test('is replaced by a reload, and shows another place than before without its old venues', async () => {
    await dispatch(exploreData(near(annaNagar)));
    const first = ids(venues().venues_around);
    await dispatch(exploreData(near(annaNagar)));
    expect(ids(venues().venues_around)).toEqual(first);
    await dispatch(exploreData(near(delhi)));
    expect(venues()).toMatchObject({ venues_around: [], collection_loading: false, load_more_venues: false });
    expect(venues().failures.explore).toBeFalsy();
  });

  test('knows what it lacks beside the venues', async () => {
    const reconnect = cutOff('v2/venue/city_wise_sports', 'v2/user/fetch_favourite_venues');
    await dispatch(exploreData(near(annaNagar)));
    expect(venues()).toMatchObject({
      explore_parts: { sports: 'missing', collections: 'there', favourites: 'missing' },
      failures: { explore: '' },
    });
    reconnect();
    await dispatch(exploreData(near(annaNagar)));
    expect(Object.values(venues().explore_parts)).toEqual(['there', 'there', 'there']);
  });

  test('shows its venues while another part is on its way', async () => {
    const arrive = delayReply('v2/venue/fetch_collection_based_on_loc');
    await dispatch(exploreData(near(annaNagar)));
    expect(venues()).toMatchObject({ collection_loading: false, explore_parts: { collections: 'loading' } });
    expect(venues().venues_around).not.toEqual([]);
    await dispatch(getVenuesAroundYouExplore(near(annaNagar)));
    arrive();
    await expect.poll(() => venues().explore_parts.collections).toBe('there');
    expect(venues().collection).not.toEqual([]);
  });

  test('tells a failure from an empty place, and keeps what a failed reload would replace', async () => {
    const reconnect = cutOff('v2/venue/venues_around_you');
    await dispatch(exploreData(near(annaNagar)));
    expect(venues()).toMatchObject({
      venues_around: [],
      collection_loading: false,
      failures: { explore: offline },
    });
    reconnect();
    await dispatch(exploreData(near(annaNagar)));
    const { venues_around, collection } = venues();
    expect(venues_around).not.toEqual([]);
    expect(venues().failures.explore).toBeFalsy();
    cutOff('v2/');
    expect(await dispatch(exploreData(near(annaNagar)))).toMatchObject({ ok: false });
    expect(venues()).toMatchObject({ venues_around, collection, collection_loading: false });
    await dispatch(getVenuesAroundYouExplore(near(annaNagar)));
    expect(venues()).toMatchObject({ venues_around, venue_featured_loading: false, load_more_venues: true });
  });

  test('leaves the hearts alone when only the favourites fail', async () => {
    await dispatch(favouriteVenue('shuttle_house_badminton', true));
    const { user_fav_venues } = store.getState().userReducer;
    cutOff('v2/user/fetch_favourite_venues');
    await dispatch(exploreData(near(annaNagar)));
    expect(user_fav_venues).not.toEqual([]);
    expect(store.getState().userReducer.user_fav_venues).toEqual(user_fav_venues);
  });

  test('never empties a heart that was filled while it loaded', async () => {
    const arrive = delayReply('v2/user/fetch_favourite_venues');
    const loads = dispatch(exploreData(near(annaNagar)));
    const marks = dispatch(favouriteVenue('shuttle_house_badminton', true));
    arrive();
    await Promise.all([loads, marks]);
    const marked = store.getState().userReducer.user_fav_venues?.map(({ venue }) => venue._id);
    expect(marked).toContain('shuttle_house_badminton');
  });

  test('drops what comes late for the place before', async () => {
    const arrive = delayReply('v2/venue/venues_around_you');
    const late = dispatch(exploreData(near(annaNagar)));
    await dispatch(exploreData(near(adyar)));
    const shown = venues();
    arrive();
    expect(await late).toBeUndefined();
    expect(venues()).toEqual(shown);
  });

  test('and Home each have a list of their own', async () => {
    await dispatch(exploreData(near(adyar)));
    const { venues_around } = venues();
    moveTo(annaNagar);
    await dispatch(fetchLocationBasedSports({ ...near(annaNagar), limit: 10 }));
    expect(venues().venues_around).toEqual(venues_around);
    expect(venues().home_venues.length).toBeGreaterThan(5);
    expect(store.getState().userReducer.locaiton_changed).toBe(false);
    await dispatch(exploreData(near(delhi)));
    expect(venues().home_venues.length).toBeGreaterThan(5);
  });
});

test('Home never takes the venues of a place that the player has left', async () => {
  moveTo(adyar);
  const arrive = delayReply('v2/venue/venues_around_you');
  const late = dispatch(fetchLocationBasedSports({ ...near(adyar), limit: 10 }));
  moveTo(annaNagar);
  arrive();
  expect(await late).toBeUndefined();
  expect(venues().home_venues).toEqual([]);
  expect(store.getState().userReducer.locaiton_changed).toBe(true);
});

test('the Venues tab brings no sports of a city that the player has left back', async () => {
  const coimbatore: LatLong = [11.0086, 76.9499];
  await dispatch(saveLocationGetData(annaNagar));
  const arrive = delayReply('v2/venue/city_wise_sports');
  await dispatch(exploreData(near(annaNagar)));
  await dispatch(saveLocationGetData(coimbatore));
  await dispatch(fetchLocationBasedSports({ ...near(coimbatore), limit: 10 }));
  await expect.poll(() => venues().city_wise_sports).toHaveLength(2);
  arrive();
  await new Promise((done) => setTimeout(done));
  expect(venues().city_wise_sports).toEqual(['badminton', 'tennis']);
});

test('a collection that could not be loaded is not an empty one', async () => {
  const request = { id: ['shuttle_house_badminton'], latLong: annaNagar };
  const reconnect = cutOff('v2/venue/collection_of_venues');
  await dispatch(fetchCollectionVenues(request));
  expect(venues()).toMatchObject({ collection_venue_loading: false, failures: { collection: offline } });
  reconnect();
  await dispatch(fetchCollectionVenues(request));
  expect(ids(venues().collection_venues)).toEqual(request.id);
});
