import type { Area, City, LatLong, UserLocation } from '@/domain/records';
import { locationConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface LocationState {
  /** Of the chosen point. */
  user_lat_lng: LatLong | null;
  /** Where the device was found last since the start. */
  device_lat_lng: LatLong | null;
  active_cities: City[];
  /** In the city of the chosen point. */
  popular_areas: Area[];
  /** The place whose city is searched for areas, and the popular ones there. */
  selected_city: Partial<UserLocation>;
  search_popular_areas: Area[];

  // Waits for a use.
  city_loading: boolean;
}

const initial: LocationState = {
  user_lat_lng: null,
  device_lat_lng: null,
  active_cities: [],
  city_loading: true,
  popular_areas: [],
  selected_city: {},
  search_popular_areas: [],
};

const { set, slice } = sliceOf<LocationState>();

export const locationReducer = slice(initial, {
  [locationConstants.LAT_LNG]: set('user_lat_lng'),
  [locationConstants.DEVICE_LOCATED]: set('device_lat_lng'),
  [locationConstants.ACTIVE_CITIES]: (active_cities: City[]) => ({ active_cities, city_loading: false }),
  [locationConstants.POPULAR_AREAS]: set('popular_areas'),
  [locationConstants.SELECTED_CITI]: set('selected_city'),
  [locationConstants.SEARCH_POPULAR_AREAS]: set('search_popular_areas'),
});
