import type { GeocodedPlace, LatLong, LocationFlowConfig, UserLocation, UserRecord } from '@/domain/records';
import { backToFirst } from '@/platform/navigation';
import { type Answer, ask, carriesUser } from '@/server/ask';
import {
  gameConstants,
  locationConstants,
  loginConstants,
  userConstants,
  venueConstants,
} from '../actionTypes';
import { batch, type Deferred, type StoreAction } from '../store';
import { latest } from './latest';

type PickedArea = GeocodedPlace | (Partial<UserLocation> & Pick<UserLocation, 'lat' | 'lng'>);

/** Nothing when another place was chosen meanwhile. */
type Save = Deferred<Promise<Answer<UserRecord> | undefined>>;

const newSave = latest();
const newPosition = latest();

/** Saves the player's area and moves the whole app there. */
export const saveLastLocation =
  (area: PickedArea, userId: string, coordinates: LatLong, { toFirstScreen = false } = {}): Save =>
  async (dispatch, getState) => {
    const isLatest = newSave();
    newPosition();
    const before = getState().userReducer.current_loc;
    dispatch(batch(locationLoading(true), currentCoordinates(coordinates)));
    if (toFirstScreen) backToFirst();
    // The question goes first: it changes nothing, so a failure of either leaves the player where they were.
    const bounds = await askBounds(coordinates);
    if (!isLatest()) return;
    const saved = bounds.ok ? await saveArea(area, userId) : bounds;
    if (!isLatest()) return;
    if (bounds.ok && saved.ok)
      dispatch(batch(...movedTo(coordinates, bounds.data), ...areaSaved(area, saved.data)));
    else dispatch(batch(currentCoordinates(before), locationLoading(false)));
    return saved;
  };

/** Saves the area and nothing else: the app stays at the coordinates that it has. */
export const lastLocation =
  (area: PickedArea, userId: string): Save =>
  async (dispatch) => {
    const isLatest = newSave();
    const saved = await saveArea(area, userId);
    if (!isLatest()) return;
    dispatch(saved.ok ? batch(...areaSaved(area, saved.data)) : locationLoading(false));
    return saved;
  };

/** As `lastLocation`, with the loader up meanwhile. */
export const saveLastLocationNew =
  (area: PickedArea, userId: string): Save =>
  async (dispatch) => {
    dispatch(locationLoading(true));
    return dispatch(lastLocation(area, userId));
  };

/** Moves the app to a position that is not saved as the player's area. */
export const currentSearchLatLng =
  (coordinates: LatLong | []): Deferred<Promise<Answer<boolean> | undefined>> =>
  async (dispatch) => {
    if (coordinates.length === 0) return;
    const isLatest = newPosition();
    const bounds = await askBounds(coordinates);
    if (!isLatest()) return;
    if (bounds.ok) dispatch(batch(currentCoordinates(coordinates), ...movedTo(coordinates, bounds.data)));
    return bounds;
  };

/** The chosen area's coordinates are known; without any, nothing changes. */
export const saveLocation1 =
  (coordinates: LatLong | []): Deferred =>
  (dispatch) => {
    if (coordinates.length === 0) return;
    dispatch(
      batch(
        { type: locationConstants.SELECTED_LOCATION, payload: coordinates },
        { type: userConstants.LOCATION_UPDATED, payload: coordinates },
      ),
    );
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

const askBounds = (loc: LatLong) => ask<boolean>('post', 'v2/venue/out_of_boudnds', { loc });

const saveArea = (location: PickedArea, user_id: string) =>
  ask<UserRecord>('post', 'v2/user/save_last_location', { location, user_id }, { accepts: carriesUser });

const currentCoordinates = (payload: LatLong | []) => ({
  type: locationConstants.CURRENT_COORDINATES,
  payload,
});

const movedTo = (coordinates: LatLong, isOutOfBounds: boolean): StoreAction[] => [
  { type: gameConstants.FEED_PAGE_LOAING, payload: true },
  { type: locationConstants.LAT_LNG, payload: coordinates },
  { type: gameConstants.OUT_OF_BOUNDS, payload: isOutOfBounds },
];

const areaSaved = ({ lat, lng }: PickedArea, user: UserRecord): StoreAction[] => [
  { type: loginConstants.USER_FETCHED, payload: user },
  { type: userConstants.NEWLOCATION_ADDED, payload: user.location },
  { type: userConstants.LOCATION_UPDATED, payload: [lat, lng] },
];
