/*
 * Searches places by name, names positions, and saves a found place as the player's own. A
 * suggestion carries no position that is used here, so pickFoundPlace asks for its details, then
 * for the name of that position, and only then saves. The client from reverseGeoCodeing can be
 * undefined, and each function has its own outcome for that case.
 */
import type { LatLong, PlaceSuggestion, UserRecord } from '@/domain/records';
import { updateCleverTapLocation } from '@/platform/analytics';
import { thisScreen } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { userMixPanelEvent } from '@/store/actions/analytics';
import { type PlaceNames, saveLocationGetData1 } from '@/store/actions/places';
import { addLocSearchHistory1 } from '@/store/actions/recentPlaces';
import type { AskingLatest, Deferred } from '@/store/store';
import { reverseGeoCodeing } from './geocoder';

/** Without a place search there is nothing to be found. */
export const findPlaces = async (query: string): Promise<Answer<PlaceSuggestion[]>> =>
  reverseGeoCodeing()?.atlas_auto(query) ?? {
    ok: true,
    data: [],
    reply: { status: 'success', message: '', data: [] },
  };

/** What a position is called by the place search. */
export const nameOfPosition =
  (at: LatLong): Deferred<Promise<PlaceNames | undefined>> =>
  async (dispatch) => {
    const names = await reverseGeoCodeing()?.rev_geocode(at);
    if (names) dispatch(userMixPanelEvent('MAP_MY_INDIA_GEOCODE_API', { ...names }));
    return names;
  };

/** Makes a place that was found by its name the player's own. */
export const pickFoundPlace =
  (place: PlaceSuggestion): AskingLatest<UserRecord> =>
  async (dispatch, getState) => {
    // Taken before the first await, so that it remembers the screen on which the pick was made.
    const isStillHere = thisScreen();
    const details = await reverseGeoCodeing()?.place_details(place.eLoc);
    if (details?.ok === false) return details;
    const { latitude, longitude } = details?.data ?? {};
    // Covers both a missing client and details without a position. Comparing with undefined lets a
    // coordinate of 0 through.
    if (latitude === undefined || longitude === undefined) return nowhere;
    const at: LatLong = [latitude, longitude];
    // If the position has no name, the suggestion's own name is kept as the locality.
    const names = (await dispatch(nameOfPosition(at))) ?? { locality: place.placeName };
    // Two requests may have passed by now. Whoever has left gets no save, and the undefined answer
    // isn't a failure to usePick.
    if (!isStillHere()) return;
    // Where the device was at the pick goes along, because settling.ts measures a later move from
    // picked_from when there is one, not from the place itself.
    const picked = { ...names, picked_from: getState().locationReducer.device_lat_lng };
    const answer = await dispatch(saveLocationGetData1(at, picked));
    if (!answer?.ok) return answer;
    updateCleverTapLocation(...at);
    const user_id = getState().loginReducer.user._id;
    // The position is stored with the suggestion in the history, which is written only after a
    // successful save.
    addLocSearchHistory1({ history: { ...place, latitude, longitude }, user_id });
    return answer;
  };

const nowhere = {
  ok: false,
  message: 'We do not know where this place is. Pick another one.',
  offline: false,
} as const;
