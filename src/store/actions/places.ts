import { getDistanceFromLatLonInKm } from '@/domain/distance';
import type {
  LatLong,
  LocationBoundsResult,
  LocationFlowConfig,
  UserLocation,
  UserRecord,
} from '@/domain/records';
import { type Answer, ask } from '@/server/ask';
import { boolean, fields, record } from '@/server/needs';
import {
  gameConstants,
  locationConstants,
  loginConstants,
  userConstants,
  venueConstants,
} from '../actionTypes';
import { type Asking, type AskingLatest, batch, type Deferred, type StoreAction } from '../store';
import { latest } from './latest';
import { orAsAccountStands } from './ownAccount';

type PickedArea = Partial<UserLocation> & Pick<UserLocation, 'lat' | 'lng'>;

/** What a position is called, as far as that is known, and how the player came to it. */
export type PlaceNames = Partial<Pick<UserLocation, 'city' | 'locality' | 'subDistrict' | 'picked_from'>>;

/** Nothing when another place was chosen meanwhile. */
type Save = AskingLatest<UserRecord>;

const newSave = latest();

/** Saves an area that the player has picked and moves the whole app there. */
export const saveLastLocation = (area: PickedArea, userId: string, coordinates: LatLong): Save =>
  picked(coordinates, async (dispatch, getState) => {
    const isLatest = newSave();
    // The question goes first: it changes nothing, so a failure of either leaves the player where they were.
    const bounds = await askBounds(coordinates);
    if (!isLatest()) return;
    if (!bounds.ok) return bounds;
    const saved = await saveArea({ ...area, picked_from: getState().locationReducer.device_lat_lng }, userId);
    if (!isLatest()) return;
    if (saved.ok)
      dispatch(
        batch(
          ...movedTo(coordinates, bounds.data),
          ...areaSaved(area, getState().loginReducer.user, saved.data),
        ),
      );
    return saved;
  });

/** Does the same for a place of which no more than its position and names is known. */
export const saveLocationGetData1 = (coordinates: LatLong, names?: PlaceNames, near?: number): Save =>
  picked(coordinates, saveLocationGetData(coordinates, names, near));

/** The app heads for a picked place at once, so that nothing else moves it meanwhile, and turns back if that fails. */
const picked =
  (coordinates: LatLong, save: Save): Save =>
  async (dispatch, getState) => {
    dispatch(batch(locationLoading(true), currentCoordinates(coordinates)));
    const answer = await dispatch(save);
    if (answer?.ok === false)
      dispatch(batch(currentCoordinates(getState().userReducer.location), locationLoading(false)));
    return answer;
  };

/** Shows the place that was saved when the app was last used, until more is known. */
export const showSavedPlace =
  (place: Partial<UserLocation>, coordinates: LatLong): Deferred =>
  (dispatch) => {
    dispatch(
      batch(
        ...movedTo(coordinates, place.cityId === null),
        currentCoordinates(coordinates),
        { type: userConstants.NEWLOCATION_ADDED, payload: place },
        { type: userConstants.LOCATION_UPDATED, payload: coordinates },
      ),
    );
  };

/**
 * Saves a position as the player's place, under the city that serves it, and moves the whole app there. What it shows
 * stays when that was loaded for a place no more than `near` kilometres away.
 */
export const saveLocationGetData =
  (coordinates: LatLong, names: PlaceNames = {}, near = 0): Save =>
  async (dispatch, getState) => {
    const isLatest = newSave();
    const bounds = await ask(
      'post',
      'v2/venue/user_loc_out_of_boudnds',
      { loc: coordinates },
      { needs: fields<LocationBoundsResult>('out_of_bounds') },
    );
    if (!isLatest()) return;
    if (!bounds.ok) {
      dispatch(locationLoading(false));
      return bounds;
    }
    const { out_of_bounds } = bounds.data;
    const area = servedArea(bounds.data, coordinates, names);
    const saved = await saveArea(area, getState().loginReducer.user._id);
    if (!isLatest()) return;
    if (!saved.ok) {
      dispatch(locationLoading(false));
      return saved;
    }
    const { locationReducer, gameReducer } = getState();
    const before = locationReducer.user_lat_lng;
    // Nothing was loaded yet where the app is not played.
    const most = out_of_bounds === gameReducer.out_of_bounds ? near : 0;
    const isThere = before !== null && getDistanceFromLatLonInKm(...before, ...coordinates) <= most;
    dispatch(
      batch(
        ...(isThere ? [outOfBounds(out_of_bounds)] : movedTo(coordinates, out_of_bounds)),
        currentCoordinates(coordinates),
        ...areaSaved(area, getState().loginReducer.user, saved.data),
      ),
    );
    return saved;
  };

/** Waits for a use. Looks whether a position is served, and has Home and the Games tab show what is there. */
export const combineLocation =
  (coordinates: LatLong): Asking<boolean> =>
  async (dispatch) => {
    const bounds = await askBounds(coordinates);
    if (bounds.ok)
      dispatch(
        batch(outOfBounds(bounds.data), currentCoordinates(coordinates), {
          type: locationConstants.LAT_LNG,
          payload: coordinates,
        }),
      );
    return bounds;
  };

export const locationLoading = (payload: boolean) => ({ type: locationConstants.LOCATION_LOADING, payload });

/** Has the screens that depend on the area load anew. */
export const newLocationAdded = () =>
  batch(
    { type: userConstants.NEW_LOCATION_ADDED, payload: true },
    { type: venueConstants.LOAD_COLLECTION, payload: true },
    { type: userConstants.NEW_LOCATION, payload: true },
  );

/** The live document that says how areas are chosen. */
export const locationFlow = (payload: Partial<LocationFlowConfig>) => ({
  type: userConstants.LOCATION_FLOW,
  payload,
});

const askBounds = (loc: LatLong) => ask('post', 'v2/venue/out_of_boudnds', { loc }, { needs: boolean });

const saveArea = async (location: PickedArea, user_id: string): Promise<Answer<UserRecord>> =>
  orAsAccountStands(
    await ask('post', 'v2/user/save_last_location', { location, user_id }, { needs: record<UserRecord>() }),
    (me) => me.location?.lat === location.lat && me.location.lng === location.lng,
  );

const currentCoordinates = (payload: LatLong | []) => ({
  type: locationConstants.CURRENT_COORDINATES,
  payload,
});

const outOfBounds = (payload: boolean) => ({ type: gameConstants.OUT_OF_BOUNDS, payload });

/** Every tab that depends on the place loads anew. */
const movedTo = (coordinates: LatLong, isOutOfBounds: boolean): StoreAction[] => [
  { type: gameConstants.FEED_PAGE_LOAING, payload: true },
  newLocationAdded(),
  { type: locationConstants.LAT_LNG, payload: coordinates },
  outOfBounds(isOutOfBounds),
  // Another city may have others.
  { type: venueConstants.CITY_WISE_SPORTS, payload: [] },
];

const servedArea = (
  { out_of_bounds, venue_city, region = '' }: LocationBoundsResult,
  [lat, lng]: LatLong,
  { city = '', locality, subDistrict, picked_from }: PlaceNames,
): UserLocation => ({
  city: (!out_of_bounds && venue_city?.city) || city,
  cityId: (!out_of_bounds && venue_city?._id) || null,
  lat,
  lng,
  locality: locality || subDistrict || '',
  zone: out_of_bounds ? null : region,
  ...(picked_from !== undefined && { picked_from }),
});

const areaSaved = ({ lat, lng }: PickedArea, held: UserRecord, { location }: UserRecord): StoreAction[] => [
  { type: loginConstants.USER_FETCHED, payload: { ...held, location } },
  { type: userConstants.NEWLOCATION_ADDED, payload: location ?? {} },
  { type: userConstants.LOCATION_UPDATED, payload: [lat, lng] },
];
