import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { Area, City, LatLong } from '@/domain/records';

const { post } = player(newBackend(), 'asha');
const ask = (path: string, body: unknown) => post(`v2/venue/${path}`, body);

test.each<[string, LatLong, object, object]>([
  [
    'in a served area',
    [13.0067, 80.257],
    { out_of_bounds: false, venue_city: { _id: 'chennai', city: 'Chennai' }, region: 'South Chennai' },
    { city: 'Chennai', locality: 'Adyar', subDistrict: 'South Chennai' },
  ],
  [
    'far from any',
    [28.52, 77.2],
    { out_of_bounds: true },
    { city: 'Delhi', locality: '', subDistrict: 'Delhi' },
  ],
  ['abroad', [25.2048, 55.2708], { out_of_bounds: true }, { city: '', locality: '', subDistrict: '' }],
])('a position %s is named, and both questions about the bounds agree', async (_, loc, bounds, place) => {
  expect((await ask('user_loc_out_of_boudnds', { loc })).data).toEqual(bounds);
  expect((await ask('out_of_boudnds', { loc })).data).toBe('out_of_bounds' in bounds && bounds.out_of_bounds);
  expect((await ask('locate_me', { lat: loc[0], lng: loc[1] })).results).toEqual([place]);
});

test('a city offers its popular areas, and finds the others by their names', async () => {
  const [city] = (await ask('active_cities', {})).data as City[];
  const saved = { cityId: city._id, city: city.city };
  const popular = (await ask('city_popular_areas', saved)).data as Area[];
  expect(popular.length).toBeGreaterThan(5);
  expect(popular.every(({ popular_area }) => popular_area)).toBe(true);
  expect((await ask('city_popular_areas', { cityId: 'elsewhere' })).data).toEqual([]);
  for (const record of [saved, city, { cityId: { _id: city._id } }])
    expect((await ask('app_search_city_and_area', { area: 'tamb', city: record })).data).toMatchObject([
      { locality_name: 'Tambaram' },
    ]);
});
