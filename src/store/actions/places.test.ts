/*
 * Checks how choosing a place moves the app, and how recent searches are kept and shown. A save
 * first asks whether the position is served and then stores the area; only when both succeed may
 * the store move, which is why the failure tests compare whole snapshots from `state()`. Positions
 * are always pairs of latitude and longitude, in that order. The second group fills the search
 * history through the backend and reads it back through the store.
 */
import { noNetwork } from '@tests/backendAdapter';
import { delayReply, startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import type { LatLong } from '@/domain/records';
import { instance } from '@/server/client';
import { store } from '../store';
import { saveLastLocation, saveLocationGetData } from './places';
import {
  addLocSearchHistory,
  addLocSearchHistory1,
  clearLocationResults,
  recentLocationSearch,
  recentSearches,
} from './recentPlaces';

let { backend, me } = startSession();

beforeEach(() => {
  ({ backend, me } = startSession());
});

const adyar = { city: 'Chennai', cityId: 'chennai', locality: 'Adyar', lat: 13.0067, lng: 80.257 };
const porur = { city: 'Chennai', cityId: 'chennai', locality: 'Porur', lat: 13.0382, lng: 80.1565 };
/**
 * Stands for a place that is not served: its `cityId` is null, and the backend reports it as out
 * of bounds.
 */
const delhi = { city: 'Delhi', cityId: null, locality: 'Saket', lat: 28.5245, lng: 77.2066 };
const positionOf = ({ lat, lng }: { lat: number; lng: number }): LatLong => [lat, lng];

/**
 * Gathers the copies of the place that different reducers hold. They have to agree after a save,
 * and a single comparison shows whether a failed one left something half moved.
 */
const state = () => {
  const { userReducer, locationReducer, loginReducer, gameReducer } = store.getState();
  return {
    loading: userReducer.location_loading,
    area: userReducer.user_location.locality,
    ofUser: loginReducer.user.location?.locality,
    positions: [userReducer.current_loc, userReducer.location, locationReducer.user_lat_lng],
    outside: gameReducer.out_of_bounds,
  };
};

describe('choosing a place', () => {
  test.each([
    [adyar, false],
    [delhi, true],
  ])('moves the whole app there and tells whether it is served', async (place, outside) => {
    const position = positionOf(place);
    await store.dispatch(saveLastLocation(place, me._id, position));
    expect(state()).toEqual({
      loading: false,
      area: place.locality,
      ofUser: place.locality,
      positions: [position, position, position],
      outside,
    });
    // The save puts only `location` into the held user, so the other fields must survive it.
    expect(store.getState().loginReducer.user.handle).toBe('asha');
    // `picked_from` is the device's position at the time of picking, null here because none is
    // known.
    expect(backend.state.users.user_asha.location).toEqual({ ...place, picked_from: null });
  });

  const near = [13.007, 80.2571];
  const far = [28.52, 77.2];
  const served = { cityId: 'chennai', city: 'Chennai', zone: 'South Chennai' };
  // The first row shows that the serving city's own name wins over the one given, Chennai over
  // Madras. The second has no names and gets an empty locality. In the third an empty `locality`
  // falls back to `subDistrict`, and outside the served area the given city is kept while `cityId`
  // and `zone` become null.
  test.each([
    { at: near, names: { locality: 'Adyar', city: 'Madras' }, saved: { ...served, locality: 'Adyar' } },
    { at: near, names: undefined, saved: { ...served, locality: '' } },
    {
      at: far,
      names: { locality: '', subDistrict: 'Saket', city: 'Delhi' },
      saved: { cityId: null, city: 'Delhi', zone: null, locality: 'Saket' },
    },
  ])('by its position saves $saved.locality in $saved.city', async ({ at, names, saved }) => {
    await store.dispatch(saveLocationGetData(at as LatLong, names));
    expect(backend.state.users.user_asha.location).toEqual({ ...saved, lat: at[0], lng: at[1] });
    expect(state()).toMatchObject({
      area: saved.locality,
      positions: [at, at, at],
      outside: saved.cityId === null,
    });
  });

  test('has the tabs load anew, but not for the place that they show already', async () => {
    const isDue = () => store.getState().userReducer.locaiton_changed;
    await store.dispatch(saveLastLocation(adyar, me._id, positionOf(adyar)));
    expect(isDue()).toBe(true);
    store.dispatch({ type: 'NEW_LOCATION', payload: false });
    // The distance is 0, which is within the default `near` of 0, so nothing is marked for
    // loading.
    await store.dispatch(saveLocationGetData(positionOf(adyar), adyar));
    expect(isDue()).toBe(false);
    // 0.013 degrees of latitude are about 1.4 km: inside a `near` of 2, outside a `near` of 1.
    const aLittleNorth: LatLong = [adyar.lat + 0.013, adyar.lng];
    await store.dispatch(saveLocationGetData(aLittleNorth, adyar, 2));
    expect(isDue()).toBe(false);
    // The save before this one left `user_lat_lng` at Adyar, because nothing was loaded anew. The
    // distance is therefore still 1.4 km and not 0; measuring from the last saved position would
    // let many small steps add up unnoticed.
    await store.dispatch(saveLocationGetData(aLittleNorth, adyar, 1));
    expect(isDue()).toBe(true);
    store.dispatch({ type: 'NEW_LOCATION', payload: false });
    await store.dispatch(saveLocationGetData(positionOf(porur), porur));
    expect(isDue()).toBe(true);
  });

  test('that fails leaves the player where they were', async () => {
    await store.dispatch(saveLastLocation(adyar, me._id, positionOf(adyar)));
    const before = state();
    // Only the area has the impossible latitude, while the coordinates are valid. The bounds
    // question thus succeeds and the save itself is refused, which tests a failure at the second
    // step.
    const nowhere = { ...porur, lat: 91 };
    const refused = await store.dispatch(saveLastLocation(nowhere, me._id, positionOf(porur)));
    expect(refused).toMatchObject({ ok: false, message: 'This place has no position.' });
    expect(state()).toEqual(before);
    instance.defaults.adapter = noNetwork;
    // The two ways fail differently: `saveLastLocation` has already headed for the new place and
    // must turn back, `saveLocationGetData` has only to end the loading.
    for (const save of [
      () => store.dispatch(saveLastLocation(porur, me._id, positionOf(porur))),
      () => store.dispatch(saveLocationGetData(positionOf(porur), porur)),
    ]) {
      expect(await save()).toMatchObject({ ok: false, offline: true });
      expect(state()).toEqual(before);
    }
  });

  test('while an earlier save is on its way ends at the place chosen last', async () => {
    // Only `saveLocationGetData` asks on this path; `saveLastLocation` uses another one, so it can
    // overtake.
    const arrive = delayReply('v2/venue/user_loc_out_of_boudnds');
    const first = store.dispatch(saveLocationGetData(positionOf(delhi), delhi));
    await store.dispatch(saveLastLocation(adyar, me._id, positionOf(adyar)));
    arrive();
    // Both actions draw from one `latest()` counter, so the older save sees that it was overtaken
    // and ends with no answer and no dispatch.
    expect(await first).toBeUndefined();
    expect(state()).toMatchObject({ area: 'Adyar', ofUser: 'Adyar', loading: false });
  });
});

describe('recent places', () => {
  const held = () => store.getState().userReducer.recent_loc_search;
  const user_id = 'user_asha';
  // The shape of the other picker's entries: no `cityId`, so a search by city cannot return it.
  const olderPick = { eLoc: 'X1', placeName: 'Pier', placeAddress: 'Beach', latitude: 13, longitude: 80 };

  beforeEach(async () => {
    await addLocSearchHistory({ user_id, history: { ...adyar, cityId: '12', locality_name: 'Adyar' } });
    await addLocSearchHistory({ user_id, history: { ...delhi, cityId: '7', locality_name: 'Saket' } });
    await addLocSearchHistory1({ user_id, history: olderPick });
  });

  test('are told apart by picker and city', async () => {
    await store.dispatch(recentSearches({ user_id }));
    expect(held()).toEqual([olderPick]);
    await store.dispatch(recentLocationSearch({ user_id, cityId: '12' }));
    expect(held()).toMatchObject([{ locality: 'Adyar' }]);
  });

  // The history holds an entry that would match, so an empty list at the end shows that the late
  // reply was dropped.
  test('stay away once the picker has closed', async () => {
    const arrive = delayReply('v2/user/loc_recent_searches');
    const load = store.dispatch(recentSearches({ user_id }));
    store.dispatch(clearLocationResults());
    arrive();
    await load;
    expect(held()).toEqual([]);
  });
});
