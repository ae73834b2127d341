import { noNetwork } from '@tests/backendAdapter';
import { delayReply, startSession } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import { instance } from '@/server/client';
import { store } from '../store';
import {
  addSearchHistory,
  clearSearchResults,
  deleteAllSearchHistory,
  deleteSearchHistory,
  getUserRecentSearches,
  loadSearchResultsForVenuesAndEvents as search,
} from './search';

let { backend } = startSession();

beforeEach(() => {
  ({ backend } = startSession());
});

const held = () => store.getState().userReducer;
const names = () => {
  const { search_user_res, search_venue_res, search_club_res } = held();
  return {
    players: search_user_res.map(({ handle }) => handle),
    venues: search_venue_res.map(({ venue }) => venue.name),
    clubs: search_club_res.map(({ name }) => name),
  };
};

test('finds players, venues and clubs by any of their words', async () => {
  await store.dispatch(search(' VIKRAM i'));
  expect(names()).toEqual({ players: ['vikram'], venues: [], clubs: [] });
  await store.dispatch(search('tower cricket'));
  expect(names().venues).toEqual(['Tower Park Turf']);
  await store.dispatch(search('hoop'));
  expect(names().venues).toContain('Hoop Yard');
  expect(names().clubs).toEqual(['Hoop Dreams Chennai']);
  expect(
    held()
      .search_top_res.map((entry) => 'venue' in entry)
      .slice(0, 2),
  ).toEqual([true, false]);
  expect(held()).toMatchObject({ isSearchLoading: false, no_search_result: false });
});

test('tells nothing found from a search that failed', async () => {
  await store.dispatch(search('zzz'));
  expect(held()).toMatchObject({ no_search_result: true, isSearchLoading: false });
  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(search('tower'))).toMatchObject({ ok: false, offline: true });
  expect(held()).toMatchObject({ no_search_result: false, isSearchLoading: false, search_top_res: [] });
});

test('shows only what was searched for last', async () => {
  const arrive = delayReply('v2/search');
  const first = store.dispatch(search('hoop'));
  await store.dispatch(search('vikram'));
  arrive();
  expect(await first).toBeUndefined();
  expect(names()).toEqual({ players: ['vikram'], venues: [], clubs: [] });

  const arriveLater = delayReply('v2/search');
  const second = store.dispatch(search('hoop'));
  store.dispatch(clearSearchResults());
  arriveLater();
  await second;
  expect(names()).toEqual({ players: [], venues: [], clubs: [] });
});

test('remembers what was opened, newest first and once, until the backend has forgotten it', async () => {
  const user_id = 'user_asha';
  const { user_vikram: vikram, user_meera: meera } = backend.state.users;
  for (const history of [vikram, meera, vikram])
    await addSearchHistory({ user_id, history: { ...history, profile_picture: '' } });
  await store.dispatch(getUserRecentSearches(user_id));
  const recent = () => held().recent_search.map(({ _id }) => _id);
  expect(recent()).toEqual(['user_vikram', 'user_meera']);

  const usual = instance.defaults.adapter;
  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(getUserRecentSearches(user_id))).toMatchObject({ ok: false });
  expect(await store.dispatch(deleteAllSearchHistory({ user_id }))).toMatchObject({ ok: false });
  expect(recent()).toEqual(['user_vikram', 'user_meera']);
  expect(held().recent_search_loading).toBe(false);

  instance.defaults.adapter = usual;
  await store.dispatch(deleteSearchHistory('user_vikram', { user_id }));
  expect(recent()).toEqual(['user_meera']);
  await store.dispatch(deleteAllSearchHistory({ user_id }));
  expect(recent()).toEqual([]);
});
