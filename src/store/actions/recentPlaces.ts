import type { PlacePick, RecentPlace, UserLocation } from '@/domain/records';
import { wait } from '@/platform/wait';
import { ask } from '@/server/ask';
import { listOrNone } from '@/server/needs';
import { locationConstants } from '../actionTypes';
import type { AskingLatest, Deferred } from '../store';
import { latest } from './latest';

const newList = latest();

/** The places picked before in the older picker. */
export const recentSearches = (body: { user_id: string }) => loadRecentPlaces(body, isOlderPick, 200);

/** The places picked before in the city of the body, whose fields go along. */
export const recentLocationSearch = (body: { user_id: string } & Partial<UserLocation>) =>
  loadRecentPlaces(
    body,
    (place) => !isOlderPick(place) && String(place.cityId ?? '') === String(body.cityId ?? ''),
    250,
  );

export const clearLocationResults = (): Deferred => (dispatch) => {
  newList();
  dispatch(recentPlaces([]));
};

const loadRecentPlaces =
  (body: object, isWanted: (place: RecentPlace) => boolean, delay: number): AskingLatest<RecentPlace[]> =>
  async (dispatch) => {
    const isLatest = newList();
    dispatch({ type: locationConstants.LOCATION_RECENT_SEARCHES_LOADING, payload: true });
    const answer = await ask('post', 'v2/user/loc_recent_searches', body, {
      needs: listOrNone<RecentPlace>(),
    });
    if (answer.ok) await wait(delay);
    if (!isLatest()) return;
    dispatch(recentPlaces(answer.ok ? answer.data.filter((place) => place && isWanted(place)) : []));
    return answer;
  };

const isOlderPick = (place: RecentPlace): place is PlacePick => 'eLoc' in place;

const recentPlaces = (payload: RecentPlace[]) => ({
  type: locationConstants.LOCATION_RECENT_SEARCHES,
  payload,
});

interface PlaceHistory {
  history: object;
  user_id: string;
}

export const addLocSearchHistory = (body: PlaceHistory) =>
  ask('post', 'v2/user/add_loc_search_history_new', body);

/** For picks of the older picker. */
export const addLocSearchHistory1 = (body: PlaceHistory) =>
  ask('post', 'v2/user/add_loc_search_history', body);
