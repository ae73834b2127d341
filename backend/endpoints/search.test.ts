import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { Area, City, PlaceSuggestion, SearchReply, Venue } from '@/domain/records';

const backend = newBackend();
const { post } = player(backend, 'asha');

test('players and venues are found as the app writes them, and by no sign alone', async () => {
  const search = async (searchTerm: string) => (await post('v2/search', { searchTerm })).data as SearchReply;
  const names = ({ venues }: { venues: Venue[] }) => venues.map(({ venue }) => venue.name);

  expect((await search('@Vikram')).users[0]).toMatchObject({ handle: 'vikram' });
  expect(names(await search('Tower Park Turf, Anna Nagar'))).toEqual(['Tower Park Turf', 'Tower Park Turf']);
  expect(names(await search('T. Nagar'))[0]).toBe('Pondy Bazaar Pitch');

  backend.state.users.user_meera.handle = 'meera.nair';
  for (const typed of ['meera.', 'meera.n', 'Meera.Na', 'meera nair'])
    expect((await search(typed)).users).toMatchObject([{ handle: 'meera.nair' }]);
  for (const nothing of ['@', ' . ']) expect((await search(nothing)).data).toEqual([]);
});

test.each(['t nagar', 'T. Nagar', 'T.Nagar', 'T.N'])(
  'both searches for a place find T. Nagar first by "%s"',
  async (typed) => {
    const [city] = (await post('v2/venue/active_cities', {})).data as City[];
    const areas = (await post('v2/venue/app_search_city_and_area', { area: typed, city })).data as Area[];
    expect(areas[0]?.locality_name).toBe('T. Nagar');
    const places = (await post('places/suggestions', { query: typed })).data as PlaceSuggestion[];
    expect(places[0]?.placeName).toBe('T. Nagar');
  },
);
