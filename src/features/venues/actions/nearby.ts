import { followedBy } from '@/domain/pages';
import type { LatLong, SportKey, Venue } from '@/domain/records';
import { wait } from '@/platform/wait';
import type { Answer } from '@/server/ask';
import { userFavouriteVenus } from '@/store/actions/favourites';
import { latest } from '@/store/actions/latest';
import { userConstants, venueConstants } from '@/store/actionTypes';
import type { ExplorePart, ExploreParts } from '@/store/slices/venue';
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
/** The next page of venues leaves what stands beside them on its way. */
const newParts = latest();
const newHome = latest();
const newCollection = latest();
const newSports = latest();

/**
 * Fills the Venues tab for a place. The venues wait for no other part: what comes before them is shown with them, and what
 * comes later on its own. Loading the same place again keeps what is shown if it fails.
 */
export const exploreData =
  (request: NearbyRequest): Load =>
  async (dispatch, getState) => {
    const isLatest = newExploring();
    const isLatestPart = newParts();
    const { latLong } = request;
    const place = () => String(getState().userReducer.location);
    const before = place();
    if (String(latLong) !== String(getState().venueReducer.explored))
      dispatch({ type: venueConstants.EXPLORED, payload: latLong });
    dispatch({ type: venueConstants.LOAD_COLLECTION, payload: true });
    const early: StoreAction[] = [];
    let keep = (change: StoreAction) => {
      early.push(change);
    };
    const keepPart = async <T>(
      name: ExplorePart,
      reading: Promise<Answer<T>>,
      change?: (data: T) => StoreAction,
    ) => {
      const answer = await reading;
      const news = change ? ifRead(answer, change) : [];
      keep(batch(partsAre({ [name]: answer.ok ? 'there' : 'missing' }), ...news));
    };
    keepPart('sports', getCitySports({ ...request, skip: 0 }), sportsOfCity);
    keepPart('collections', getCollections(latLong), (payload) => ({
      type: venueConstants.FETCH_COLLECTION,
      payload,
    }));
    keepPart('favourites', dispatch(userFavouriteVenus(latLong)));
    const { venues, others } = await getFirstVenues(request, 4);
    if (venues.ok) await wait(200);
    // Where the player has moved on from another tab, this one loads anew when it opens.
    if (!isLatest() || place() !== before) return;
    keep = (change) => {
      if (isLatestPart() && place() === before) dispatch(change);
    };
    if (!venues.ok) {
      dispatch(batch(...early, loadFailed('explore', venues)));
      return venues;
    }
    dispatch(
      batch(
        ...early,
        { type: venueConstants.LOAD_COLLECTION, payload: false },
        { type: venueConstants.VENUE_UNPREFERRED_SKIP, payload: others },
        venuesAround(venues.data, venues.data.length < 4),
        { type: userConstants.NEW_LOCATION_ADDED, payload: false },
      ),
    );
    return venues;
  };

const partsAre = (payload: Partial<ExploreParts>) => ({ type: venueConstants.EXPLORE_PARTS, payload });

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
    const isAwaited = () =>
      isLatest() && String(getState().locationReducer.user_lat_lng) === String(request.latLong);
    // The venues don't wait for them.
    getCitySports({ ...request, skip: 0 }).then(
      (sports) => isAwaited() && dispatch(batch(...ifRead(sports, sportsOfCity))),
    );
    const { venues } = await getFirstVenues(request, 5);
    if (!isAwaited()) return;
    if (!venues.ok) {
      dispatch(loadFailed('home', venues));
      return venues;
    }
    dispatch(
      batch(
        { type: venueConstants.HOME_VENUES, payload: venues.data },
        { type: userConstants.NEW_LOCATION, payload: false },
      ),
    );
    return venues;
  };

/** Loads the sports that are played around, where nothing else has done so yet. */
export const fetchCitySports =
  (request: NearbyRequest): Deferred<Promise<Answer<SportKey[]>>> =>
  async (dispatch) => {
    const isLatest = newSports();
    const sports = await getCitySports({ ...request, skip: 0 });
    if (isLatest()) dispatch(batch(...ifRead(sports, sportsOfCity)));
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
  const reading = getOtherVenuesAround(page);
  const preferred = await getVenuesAround(page);
  if (!preferred.ok || preferred.data.length >= enough) return { venues: preferred, others: 0 };
  const others = await reading;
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
