/*
 * Loads cities and popular areas into the store, and turns a chosen city or area into the player's
 * saved place. selectedCity sets the city that popularAreas later reads from the store, so it has
 * to be dispatched first. placeOfCity and placeOfArea bring both kinds of record into the one
 * shape that pickPlace takes.
 */
import type { Area, City, LatLong, UserLocation, UserRecord } from '@/domain/records';
import { updateCleverTapLocation } from '@/platform/analytics';
import { saveLastLocation } from '@/store/actions/places';
import { addLocSearchHistory } from '@/store/actions/recentPlaces';
import { locationConstants } from '@/store/actionTypes';
import { type Asking, type AskingLatest, batch } from '@/store/store';
import { getActiveCities, getPopularAreas } from './requests';

/** Loads the served cities and, for a player in one of them, its popular areas. */
export const getCities = (): Asking<unknown> => async (dispatch, getState) => {
  const { user_location, location } = getState().userReducer;
  const place = { ...user_location, location };
  // Both requests run at once. Without a cityId the second is skipped, and an empty list is stored
  // for the popular areas.
  const [cities, areas] = await Promise.all([
    getActiveCities(place),
    place.cityId ? getPopularAreas(place) : undefined,
  ]);
  // Either failure returns before the dispatch, so the store never gets new cities without their
  // matching areas.
  if (!cities.ok) return cities;
  if (areas && !areas.ok) return areas;
  dispatch(
    batch(
      { type: locationConstants.ACTIVE_CITIES, payload: cities.data },
      { type: locationConstants.POPULAR_AREAS, payload: areas?.data ?? [] },
    ),
  );
  return cities;
};

/** Chooses the city in which areas are searched. */
export const selectedCity = (payload: Partial<UserLocation>) => ({
  type: locationConstants.SELECTED_CITI,
  payload,
});

/** Loads the popular areas of the chosen city. */
export const popularAreas = (): Asking<Area[]> => async (dispatch, getState) => {
  const areas = await getPopularAreas(getState().locationReducer.selected_city);
  if (areas.ok) dispatch({ type: locationConstants.SEARCH_POPULAR_AREAS, payload: areas.data });
  return areas;
};

/** Makes a city or an area the player's place. Areas are remembered among the recent ones. */
export const pickPlace =
  (place: UserLocation, { isArea = true } = {}): AskingLatest<UserRecord> =>
  async (dispatch, getState) => {
    const user_id = getState().loginReducer.user._id;
    // The record's own _id and __v stay out of the saved place, while the history below gets the
    // whole of it.
    const { _id, __v, ...saved } = place;
    const position: LatLong = [place.lat, place.lng];
    const answer = await dispatch(saveLastLocation(saved, user_id, position));
    // Analytics and history follow only a successful save; a missing answer stops here too.
    if (!answer?.ok) return answer;
    updateCleverTapLocation(...position);
    if (isArea) addLocSearchHistory({ history: place, user_id });
    return answer;
  };

export const placeOfCity = (city: City): UserLocation => ({
  ...city,
  ...named(city),
  city: city.city,
  cityId: city._id,
});

/**
 * An area's cityId is a whole city record. It is replaced after the spread by its bare _id, the
 * form in which a UserLocation holds it.
 */
export const placeOfArea = (area: Area): UserLocation => ({
  ...area,
  ...named(area),
  city: area.cityId.city,
  cityId: area.cityId._id,
});

/**
 * Latitude comes first in the stored pair: [13.0067, 80.257] gives lat 13.0067 and lng 80.257.
 */
const named = ({ coordinates, locality_name, zone }: City | Area) => {
  const [lat, lng] = coordinates.coordinates;
  return { lat, lng, locality: locality_name, region: zone };
};
