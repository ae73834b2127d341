/*
 * Fills the state with cities and their areas from the two tables, and tells which areas belong to
 * the city where the players live. `seedPlaces` hands each table to `seedCity`, which writes one
 * city and then its areas. `homeAreas` afterwards relies on the order in which the cities were
 * written.
 */
import type { City, LatLong } from '@/domain/records';
import { slug } from '../random';
import type { State } from '../state';

/**
 * The position is latitude first, then longitude, as `seedPlayers` takes it apart.
 */
type Area = [name: string, zone: string, position: LatLong, popular?: true];

/** Where all players and public games are. */
const chennai: Area[] = [
  ['Anna Nagar', 'Central Chennai', [13.085, 80.2101], true],
  ['Kilpauk', 'Central Chennai', [13.0823, 80.2417], true],
  ['Nungambakkam', 'Central Chennai', [13.0569, 80.2425], true],
  ['T. Nagar', 'Central Chennai', [13.0418, 80.2341], true],
  ['Vadapalani', 'Central Chennai', [13.05, 80.2121]],
  ['Koyambedu', 'Central Chennai', [13.0694, 80.1948]],
  ['Mylapore', 'South Chennai', [13.0339, 80.2619], true],
  ['Adyar', 'South Chennai', [13.0067, 80.257], true],
  ['Besant Nagar', 'South Chennai', [13.0003, 80.2667]],
  ['Guindy', 'South Chennai', [13.0096, 80.2131]],
  ['Velachery', 'South Chennai', [12.9815, 80.218], true],
  ['Chromepet', 'South Chennai', [12.9516, 80.1462]],
  ['Tambaram', 'South Chennai', [12.9249, 80.1275]],
  ['Perungudi', 'OMR', [12.9654, 80.2461], true],
  ['Thoraipakkam', 'OMR', [12.9416, 80.2362]],
  ['Sholinganallur', 'OMR', [12.901, 80.2279], true],
  ['Mogappair', 'West Chennai', [13.0837, 80.175]],
  ['Ambattur', 'West Chennai', [13.1143, 80.1548]],
  ['Porur', 'West Chennai', [13.0382, 80.1565], true],
  ['Kolathur', 'North Chennai', [13.124, 80.2121]],
];

/** Without a public game, as a new city begins. */
const coimbatore: Area[] = [
  ['R.S. Puram', 'West Coimbatore', [11.0086, 76.9499], true],
  ['Peelamedu', 'East Coimbatore', [11.0247, 77.0028], true],
];

export const seedPlaces = (state: State) => {
  // Chennai has to stay first: `homeAreas` takes the first key of `state.cities`, and object keys
  // such as these keep the order in which they were added.
  for (const [name, areas] of Object.entries({ Chennai: chennai, Coimbatore: coimbatore }))
    seedCity(state, { _id: slug(name), city: name }, areas);
};

const seedCity = (state: State, city: Pick<City, '_id' | 'city'>, areas: Area[]) => {
  // The first area also lends the city its locality, coordinates and zone, so a table must not be
  // empty.
  const [first] = areas;
  state.cities[city._id] = {
    ...city,
    locality_name: first[0],
    coordinates: { coordinates: first[2] },
    zone: first[1],
    zones: first[1],
  };
  for (const [name, zone, position, popular = false] of areas) {
    // The key is made of the area's name alone, without the city. Two cities with an area of the
    // same name would share one entry, and the later would replace the earlier.
    state.areas[slug(name)] = {
      _id: slug(name),
      locality_name: name,
      cityId: city,
      coordinates: { coordinates: position },
      zone,
      zoneId: slug(zone),
      popular_area: popular,
      status: true,
      __v: 0,
    };
  }
};

/** Those of the city where the players are. */
export const homeAreas = ({ cities, areas }: State) =>
  Object.values(areas).filter(({ cityId }) => cityId._id === Object.keys(cities)[0]);
