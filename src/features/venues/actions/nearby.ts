import { followedBy } from '@/domain/pages';
import type { LatLong, SportKey, Venue } from '@/domain/records';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { userFavouriteVenus } from '@/store/actions/favourites';
import { latest } from '@/store/actions/latest';
import { userConstants, venueConstants } from '@/store/actionTypes';
import type { ExplorePart } from '@/store/slices/venue';
import { batch, type Deferred, ifRead, type StoreAction } from '@/store/store';
import {
  getCitySports,
  getCollections,
  getCollectionVenues,
  getOtherVenuesAround,
  getVenuesAround,
  type NearbyRequest,
} from '../requests';
import { loadFailed } from './loadFailed';

/** Resolves with nothing when another load has taken its place. */
type Load = Deferred<Promise<Answer<Venue[]> | undefined>>;

const newExploring = latest();
const newHome = latest();
const newCollection = latest();

/** Fills the Venues tab for a place. Loading the same place again keeps what is shown if it fails. */
export const exploreData =
  (request: NearbyRequest): Load =>
  async (dispatch, getState) => {
    const isLatest = newExploring();
    const { latLong } = request;
    if (String(latLong) !== String(getState().venueReducer.explored))
      dispatch({ type: venueConstants.EXPLORED, payload: latLong });
    dispatch({ type: venueConstants.LOAD_COLLECTION, payload: true });
    const [{ venues, others }, collections, sports, favourites] = await Promise.all([
      getFirstVenues(request, 4),
      getCollections(latLong),
      getCitySports({ ...request, skip: 0 }),
      dispatch(userFavouriteVenus(latLong)),
    ]);
    if (venues.ok) await wait(200);
    if (!isLatest()) return;
    if (!venues.ok) {
      dispatch(loadFailed('explore', venues));
      return venues;
    }
    const parts = { sports, collections, favourites };
    const missing = (Object.keys(parts) as ExplorePart[]).filter((name) => !parts[name].ok);
    dispatch(
      batch(
        { type: venueConstants.LOAD_COLLECTION, payload: false },
        { type: venueConstants.EXPLORE_MISSING, payload: missing },
        { type: venueConstants.VENUE_UNPREFERRED_SKIP, payload: others },
        venuesAround(venues.data, venues.data.length < 4),
        { type: userConstants.NEW_LOCATION_ADDED, payload: false },
        ...ifRead(collections, (payload) => ({ type: venueConstants.FETCH_COLLECTION, payload })),
        ...ifRead(sports, sportsOfCity),
      ),
    );
    return venues;
  };

/** The next page of the Venues tab: first all venues of the player's sports, then those of the others. */
export const getVenuesAroundYouExplore =
  (request: NearbyRequest): Load =>
  async (dispatch, getState) => {
    const held = getState().venueReducer;
    if (!held.load_more_venues || held.venue_featured_loading || held.collection_loading) return;
    const isLatest = newExploring();
    const { venues_around, unpreferred_body_skip } = held;
    dispatch({ type: venueConstants.VENUES_AROUND_LOADING, payload: true });
    const preferred = await getVenuesAround({
      ...request,
      skip: venues_around.length,
      unpreferred_body_skip,
    });
    const isPastPreferred = preferred.ok && preferred.data.length === 0;
    const page = isPastPreferred
      ? await getOtherVenuesAround({ ...request, skip: unpreferred_body_skip })
      : preferred;
    if (!isLatest()) return;
    if (!page.ok) {
      dispatch({ type: venueConstants.VENUES_AROUND_LOADING, payload: false });
      return page;
    }
    const skip = unpreferred_body_skip + (isPastPreferred ? page.data.length : 0);
    dispatch(
      batch(
        { type: venueConstants.VENUE_UNPREFERRED_SKIP, payload: skip },
        venuesAround(followedBy(venues_around, page.data), isPastPreferred && page.data.length <= 4),
      ),
    );
    return page;
  };

/** Loads the venues on Home. Until those of the player's place are there, `locaiton_changed` tells that they are due. */
export const fetchLocationBasedSports =
  (request: NearbyRequest): Load =>
  async (dispatch, getState) => {
    const isLatest = newHome();
    dispatch({ type: venueConstants.LOAD_HOME_PAGE, payload: true });
    const [{ venues }, sports] = await Promise.all([
      getFirstVenues(request, 5),
      getCitySports({ ...request, skip: 0 }),
    ]);
    const hasMoved = String(getState().locationReducer.user_lat_lng) !== String(request.latLong);
    if (!isLatest() || hasMoved) return;
    if (!venues.ok) {
      dispatch(loadFailed('home', venues));
      return venues;
    }
    dispatch(
      batch(
        { type: venueConstants.HOME_VENUES, payload: venues.data },
        { type: userConstants.NEW_LOCATION, payload: false },
        ...ifRead(sports, sportsOfCity),
      ),
    );
    return venues;
  };

/** Loads the sports that are played around, where nothing else has done so yet. */
export const fetchCitySports =
  (request: NearbyRequest): Deferred<Promise<Answer<SportKey[]>>> =>
  async (dispatch) => {
    const sports = await getCitySports({ ...request, skip: 0 });
    dispatch(batch(...ifRead(sports, sportsOfCity)));
    return sports;
  };

/** Loads the venues of a collection, in the order of their ids. */
export const fetchCollectionVenues =
  (request: { id: string[]; latLong: LatLong | [] }): Load =>
  async (dispatch) => {
    const isLatest = newCollection();
    dispatch({ type: venueConstants.FETCH_COLLECTION_VENUES_LOADING, payload: true });
    const venues = await getCollectionVenues(request);
    if (!isLatest()) return;
    if (venues.ok) dispatch({ type: venueConstants.FETCH_COLLECTION_VENUES, payload: venues.data });
    else dispatch(loadFailed('collection', venues));
    return venues;
  };

/** Where the player's own sports have fewer venues than `enough`, those of the others follow. */
const getFirstVenues = async (request: NearbyRequest, enough: number) => {
  const page = { ...request, skip: 0 };
  const [preferred, others] = await Promise.all([getVenuesAround(page), getOtherVenuesAround(page)]);
  if (!preferred.ok || preferred.data.length >= enough) return { venues: preferred, others: 0 };
  if (!others.ok) return { venues: others, others: 0 };
  const venues = { ...preferred, data: followedBy(preferred.data, others.data) };
  return { venues, others: others.data.length };
};

const venuesAround = (payload: Venue[], isWhole: boolean) => ({
  type: isWhole ? venueConstants.VENUE_AROUND_FULL_FETCHED : venueConstants.VENUE_AROUND_FETCHED,
  payload,
});

const sportsOfCity = (payload: SportKey[]): StoreAction => ({
  type: venueConstants.CITY_WISE_SPORTS,
  payload,
});
