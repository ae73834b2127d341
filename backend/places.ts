import { getDistanceFromLatLonInKm } from '@/domain/distance';
import type { Area, City, LatLong, LinkedPlace } from '@/domain/records';
import { isRecord, text } from './checks';
import { type Call, type Endpoints, Refusal } from './endpoint';
import { userRecord } from './players';
import { slug } from './seed/random';
import type { HistoryEntry, State } from './state';

/** How far around its areas a city is served, in kilometres. */
const reach = 15;
const keptPlaces = 20;

export const places: Endpoints = {
  'POST v2/user/save_last_location': ({ state, me, body: { location } }) => {
    if (!isRecord(location)) throw new Refusal('Pick a place first.');
    position([location.lat, location.lng]);
    me.location = location;
    return userRecord(state, me);
  },

  'POST v2/venue/out_of_boudnds': ({ state, body: { loc } }) => !servingArea(state, position(loc)),

  // By the words of the website's addresses, such as "anna-nagar".
  'POST v2/venue/get_location': ({ state, body }): LinkedPlace | City | null => {
    const city = Object.values(state.cities).find((each) => slug(each.city) === slug(text(body.city)));
    if (!city || !body.area) return city ?? null;
    const area = Object.values(state.areas).find(
      ({ cityId, locality_name }) => cityId._id === city._id && slug(locality_name) === slug(text(body.area)),
    );
    return area ? { city, locality: { ...area, cityId: city._id } } : city;
  },

  'POST v2/user/loc_recent_searches': ({ state, me }) => state.places[me._id] ?? [],
  'POST v2/user/add_loc_search_history': (call) => remember(call),
  'POST v2/user/add_loc_search_history_new': (call) => remember(call),
};

/** The nearest area of a served city; none outside of their reach. */
export const servingArea = (state: State, [lat, lng]: LatLong): Area | undefined => {
  const [nearest] = Object.values(state.areas)
    .filter(({ status }) => status)
    .map((area) => ({ area, distance: getDistanceFromLatLonInKm(lat, lng, ...area.coordinates.coordinates) }))
    .sort((one, other) => one.distance - other.distance);
  return nearest?.distance <= reach ? nearest.area : undefined;
};

const position = (value: unknown): LatLong => {
  const [lat, lng] = Array.isArray(value) ? value.map((degrees) => Number.parseFloat(degrees)) : [];
  const isOnEarth = Math.abs(lat) <= 90 && Math.abs(lng) <= 180;
  if (!isOnEarth) throw new Refusal('This place has no position.');
  return [lat, lng];
};

const remember = ({ state, me, body: { history } }: Call) => {
  if (!isRecord(history)) throw new Refusal('Pick a place first.');
  const others = (state.places[me._id] ?? []).filter((place) => keyOf(place) !== keyOf(history));
  state.places[me._id] = [history, ...others].slice(0, keptPlaces);
  return state.places[me._id];
};

/** Picks of the older search are known by their code, the others by city and name. */
const keyOf = ({ eLoc, cityId, locality_name }: HistoryEntry) => String(eLoc ?? `${cityId} ${locality_name}`);
