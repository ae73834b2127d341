import { pathId } from '@/domain/ids';
import type { SearchEntry, SearchHistory, SearchReply } from '@/domain/records';
import { wait } from '@/platform/wait';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { fields, filled, listOrNone, withAbsent } from '@/server/needs';
import { userConstants } from '../actionTypes';
import type { Asking, AskingLatest, Deferred } from '../store';
import { latest } from './latest';

const newSearch = latest();
const newHistory = latest();

/** Finds players, venues and clubs. Resolves with nothing when another text was searched for meanwhile. */
export const loadSearchResultsForVenuesAndEvents =
  (searchTerm: string): AskingLatest<SearchReply> =>
  async (dispatch) => {
    const isLatest = newSearch();
    dispatch({ type: userConstants.SEARCH_LOADING });
    const answer = await ask('post', 'v2/search', { searchTerm }, { needs: filled(nothing) });
    if (!isLatest()) return;
    const found = answer.ok ? answer.data : nothing;
    if (answer.ok && found.data.length === 0) dispatch({ type: userConstants.NO_SEARCH_RESULTS });
    else dispatch({ type: userConstants.SEARCH_RESULTS_SUCCESS, payload: found });
    return answer;
  };

const nothing: SearchReply = { data: [], users: [], venues: [], clubs: [] };

/** Waits for a use. */
export const clearSearchResults = (): Deferred => (dispatch) => {
  newSearch();
  dispatch({ type: userConstants.CLEAR_SEARCH_RESULT });
};

/** What the player opened from earlier searches; a failed load keeps the list that is held. */
export const getUserRecentSearches =
  (userId: string): AskingLatest<SearchEntry[]> =>
  async (dispatch) => {
    const isLatest = newHistory();
    // The list shows while nothing is searched for, and a late "nothing found" would empty it.
    newSearch();
    dispatch({ type: userConstants.RECENT_SEARCHES_LOADING, payload: true });
    const answer = await ask(
      'post',
      'v2/user/user_venue_list',
      { user_id: userId },
      { needs: listOrNone<SearchEntry>() },
    );
    if (answer.ok) await wait(100);
    if (!isLatest()) return;
    if (answer.ok) dispatch(recentSearches(answer.data));
    else dispatch({ type: userConstants.RECENT_SEARCHES_LOADING, payload: false });
    return answer;
  };

export const addSearchHistory = (body: { user_id: string; history: SearchEntry }) =>
  ask('post', 'v2/user/add_search_history', body);

export const deleteSearchHistory =
  (entryId: string, body: { user_id: string }): Asking<SearchHistory> =>
  async (dispatch) => {
    const path = `v2/user/delete_search_history/${pathId(entryId)}`;
    const answer = await askInTurn('searches', 'post', path, body, {
      needs: withAbsent(fields<SearchHistory>(), { history: [] }),
    });
    if (answer.ok) dispatch(replaceHistory(answer.data.history));
    return answer;
  };

export const deleteAllSearchHistory =
  ({ user_id }: { user_id: string }): Asking<unknown> =>
  async (dispatch) => {
    const path = `v2/user/delete_all_search_history/${pathId(user_id)}`;
    const answer = await askInTurn('searches', 'post', path);
    if (answer.ok) dispatch(replaceHistory([]));
    return answer;
  };

/** A list that was asked for before the change is out of date. */
const replaceHistory =
  (history: SearchEntry[]): Deferred =>
  (dispatch) => {
    newHistory();
    dispatch(recentSearches(history));
  };

const recentSearches = (payload: SearchEntry[]) => ({ type: userConstants.RECENT_SEARCHES, payload });
