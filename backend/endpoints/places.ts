import { getDistanceFromLatLonInKm } from '@/domain/distance';
import type {
  Area,
  City,
  LatLong,
  LinkedPlace,
  LocateMeResult,
  LocationBoundsResult,
  PlaceDetails,
  PlacePick,
  PlaceSuggestion,
  VenuePlace,
} from '@/domain/records';
import { isRecord, text } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { remember } from '../history';
import { slug } from '../random';
import type { HistoryEntry, State } from '../state';
import { userRecord } from './profiles';
import { best } from './search';

/** How far around its areas a city is served, in kilometres. */
const reach = 15;

/** How far around another city places go by its name. */
const nameReach = 100;

export const places: Endpoints = {
  'POST v2/user/save_last_location': (call) => {
    const { me, body } = call;
    const { location } = body;
    if (!isRecord(location)) throw new Refusal('Pick a place first.');
    const [lat, lng] = position([location.lat, location.lng]);
    me.location = { ...location, lat, lng };
    return userRecord(call, me);
  },

  'POST v2/venue/out_of_boudnds': ({ state, body: { loc } }) => !servingArea(state, position(loc)),

  'POST v2/venue/user_loc_out_of_boudnds': ({ state, body: { loc } }): LocationBoundsResult => {
    const area = servingArea(state, position(loc));
    return area
      ? { out_of_bounds: false, venue_city: area.cityId, region: area.zone }
      : { out_of_bounds: true };
  },

  'POST v2/venue/locate_me': ({ state, body }) => {
    const at = position([body.lat, body.lng]);
    const area = servingArea(state, at);
    const [city] = nearest(otherCities, at, nameReach, ([, ...place]) => place) ?? [''];
    const { results }: LocateMeResult = {
      results: [
        area
          ? { city: area.cityId.city, locality: area.locality_name, subDistrict: area.zone }
          : { city, locality: '', subDistrict: city },
      ],
    };
    return new Success(null, { results });
  },

  'POST v2/venue/active_cities': ({ state }): City[] => Object.values(state.cities),
  'POST v2/venue/city_popular_areas': ({ state, body }): Area[] =>
    areasOf(state, body).filter(({ popular_area }) => popular_area),
  'POST v2/venue/app_search_city_and_area': ({ state, body: { area, city } }): Area[] =>
    best(areasOf(state, city), text(area), ({ locality_name }) => [locality_name]),

  // By the words of the website's addresses, such as "anna-nagar".
  'POST v2/venue/get_location': ({ state, body }): LinkedPlace | City | null => {
    const city = Object.values(state.cities).find((each) => slug(each.city) === slug(text(body.city)));
    if (!city || !body.area) return city ?? null;
    const area = Object.values(state.areas).find(
      ({ cityId, locality_name }) => cityId._id === city._id && slug(locality_name) === slug(text(body.area)),
    );
    return area ? { city, locality: { ...area, cityId: city._id } } : city;
  },

  // In place of an outside place search.
  'POST places/suggestions': ({ state, body: { query } }): PlaceSuggestion[] =>
    best(findablePlaces(state), text(query), ({ placeName }) => [placeName]).map(
      ({ eLoc, placeName, placeAddress }) => ({ eLoc, placeName, placeAddress }),
    ),
  'POST places/details': ({ state, body: { eLoc } }): PlaceDetails => {
    const place = findablePlaces(state).find((each) => each.eLoc === eLoc);
    if (!place) throw new Refusal('There is no such place.', 404);
    return { latitude: place.latitude, longitude: place.longitude };
  },

  'POST v2/user/loc_recent_searches': ({ state, me }) => state.places[me._id] ?? [],
  'POST v2/user/add_loc_search_history': (call) => rememberPlace(call),
  'POST v2/user/add_loc_search_history_new': (call) => rememberPlace(call),
};

/** Between two points, as the app shows it. */
export const kilometres = (from: VenuePlace['latLong'], to: VenuePlace['latLong']) =>
  Math.round(10 * getDistanceFromLatLonInKm(...from, ...to)) / 10;

/** The nearest area of a served city; none outside of their reach. */
export const servingArea = (state: State, at: LatLong): Area | undefined => {
  const served = Object.values(state.areas).filter(({ status }) => status);
  return nearest(served, at, reach, ({ coordinates }) => coordinates.coordinates);
};

/** None where all are farther away than `most` kilometres. */
const nearest = <Place>(
  places: Place[],
  at: LatLong,
  most: number,
  positionOf: (place: Place) => LatLong,
): Place | undefined => {
  const distance = (place: Place) => getDistanceFromLatLonInKm(...at, ...positionOf(place));
  const [first] = [...places].sort((one, other) => distance(one) - distance(other));
  return first && distance(first) <= most ? first : undefined;
};

/** A place near one of these goes by its name where no city is served. */
const otherCities: [name: string, ...position: LatLong][] = [
  ['Bengaluru', 12.9716, 77.5946],
  ['Hyderabad', 17.385, 78.4867],
  ['Kochi', 9.9312, 76.2673],
  ['Mumbai', 19.076, 72.8777],
  ['Delhi', 28.6139, 77.209],
  ['Kolkata', 22.5726, 88.3639],
];

const findablePlaces = ({ areas }: State): PlacePick[] => [
  ...Object.values(areas).map(({ _id, locality_name, cityId, zone, coordinates }) => {
    const [latitude, longitude] = coordinates.coordinates;
    return {
      eLoc: _id,
      placeName: locality_name,
      placeAddress: `${zone}, ${cityId.city}`,
      latitude,
      longitude,
    };
  }),
  ...otherCities.map(([name, latitude, longitude]) => ({
    eLoc: slug(name),
    placeName: name,
    placeAddress: 'India',
    latitude,
    longitude,
  })),
];

/** The areas of the city that a saved place or a city's own record names. */
const areasOf = ({ areas }: State, place: unknown): Area[] => {
  const { cityId, _id } = isRecord(place) ? place : {};
  const city = isRecord(cityId) ? cityId._id : (cityId ?? _id);
  return Object.values(areas).filter((area) => area.status && area.cityId._id === city);
};

export const position = (value: unknown): LatLong => {
  const [lat, lng] = Array.isArray(value) ? value.map((degrees) => Number.parseFloat(degrees)) : [];
  const isOnEarth = Math.abs(lat) <= 90 && Math.abs(lng) <= 180;
  if (!isOnEarth) throw new Refusal('This place has no position.');
  return [lat, lng];
};

const rememberPlace = ({ state, me, body: { history } }: Call) => {
  if (!isRecord(history)) throw new Refusal('Pick a place first.');
  state.places[me._id] = remember(state.places[me._id], history, keyOf);
  return state.places[me._id];
};

/** Picks of the older search are known by their code, the others by city and name. */
const keyOf = ({ eLoc, cityId, locality_name }: HistoryEntry) => String(eLoc ?? `${cityId} ${locality_name}`);
