import { addPostedGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, describe, expect, test } from 'vitest';
import type {
  CloseByVenues,
  FilteredVenues,
  Game,
  LatLong,
  SlotAvailability,
  SlotGroup,
  SportFormatOption,
  Venue,
  VenueCollection,
  VenueListPage,
} from '@/domain/records';
import type { Backend } from '../backend';

const now = new Date('2026-01-05T10:00:00+05:30');
const annaNagar: LatLong = [13.085, 80.2101];
const delhi: LatLong = [28.6139, 77.209];

let backend: Backend;
let post: Player['post'];

beforeEach(() => {
  backend = newBackend({ clock: () => now });
  ({ post } = player(backend, 'asha'));
  backend.state.bookings = {};
});

const ask = async <T>(path: string, body?: unknown) => (await post(`v2/venue/${path}`, body)).data as T;

const ids = (venues: Venue[]) => venues.map(({ _id }) => _id);

describe('venues around a place', () => {
  test('come nearest first, page by page, each of them once', async () => {
    const football = { latLong: annaNagar, sport: ['football'] };
    const all = await ask<Venue[]>('venues_around_you', { ...football, limit: 100 });
    expect(all.length).toBeGreaterThan(12);
    expect(all.every(({ type }) => type === 'football')).toBe(true);
    const distances = all.map(({ distance = -1 }) => distance);
    expect(distances).toEqual(distances.toSorted((one, other) => one - other));
    const pages = [0, 5, 10].map((skip) =>
      ask<Venue[]>('venues_around_you', { ...football, limit: 5, skip }),
    );
    expect(ids((await Promise.all(pages)).flat())).toEqual(ids(all.slice(0, 15)));
  });

  test('split into the sports of the player and the others', async () => {
    const question = { latLong: annaNagar, sport: ['football', 'padel'], limit: 200 };
    const preferred = await ask<Venue[]>('venues_around_you', question);
    const others = await ask<Venue[]>('venues_around_you_unpreferred', question);
    const everything = await ask<Venue[]>('venues_around_you', { ...question, sport: [] });
    expect(ids([...preferred, ...others]).sort()).toEqual(ids(everything).sort());
    const all = Object.values(backend.state.venues);
    expect(ids(everything).sort()).toEqual(
      ids(all.filter(({ venue_city }) => venue_city === 'Chennai')).sort(),
    );
  });

  test('are none where no city is served', async () => {
    const there = { latLong: delhi, sport: ['football'] };
    expect(await ask('venues_around_you', there)).toEqual([]);
    expect(await ask('city_wise_sports', there)).toEqual([]);
    const collections = await ask<VenueCollection[]>('fetch_collection_based_on_loc', { loc: delhi });
    expect(collections.flatMap(({ venues }) => venues)).toEqual([]);
  });

  test('are told for the saved place while the app knows none', async () => {
    const asked = await ask<Venue[]>('venues_around_you', { latLong: [], sport: ['football'] });
    expect(asked).toEqual(await ask('venues_around_you', { latLong: annaNagar, sport: ['football'] }));
  });
});

test('a collection lists whole venues, in the order of the ids', async () => {
  const [featured] = await ask<VenueCollection[]>('fetch_collection_based_on_loc', { loc: annaNagar });
  expect(featured).toMatchObject({ position: 0 });
  const id = featured.venues.map(({ venue_id }) => venue_id._id).reverse();
  const venues = await ask<Venue[]>('collection_of_venues', { id: [...id, 'gone'], latLong: [] });
  expect(ids(venues)).toEqual(id);
});

describe("a sport's list", () => {
  const cricket = { sport: 'cricket', latLong: annaNagar, limit: 50 };

  test('offers its formats, and filters and sorts by them', async () => {
    const formats = await ask<SportFormatOption[]>('venue_sport_format', cricket);
    expect(formats).toEqual([
      { key: 'price', label: 'Price' },
      { key: 'ground', label: 'Box-Cricket' },
      { key: 'net', label: 'Nets' },
    ]);
    const { venues } = await ask<VenueListPage>('venue_list_with_ads', cricket);
    const nets = await ask<Venue[]>('get_more_venue_list', {
      ...cricket,
      venue_type: ['net'],
      price_filter: true,
    });
    expect(nets.map(({ price }) => price)).toEqual([600, 650]);
    expect(ids(venues)).toEqual(expect.arrayContaining(ids(nets)));
  });

  test('knows who has courts free at a time, and where the next page starts', async () => {
    const filter = {
      ...cricket,
      limit: 2,
      booking_date: '2026-01-06T00:00:00Z',
      slot_time: ['1800-1830', '1830-1900'],
      number_of_courts: 1,
      category: 'ground',
      skip: 0,
    };
    const found = async (skip: number) => ask<FilteredVenues>('filter_venues', { ...filter, skip });
    const first = await found(0);
    const [taken] = ids(first.venues);
    backend.state.bookings.b = {
      _id: 'b',
      venue: taken,
      venue_type: 'ground',
      courts: 1,
      day: '20260106',
      slots: ['1830-1900'],
    };
    const without = await found(0);
    expect(ids(without.venues)).not.toContain(taken);
    const next = await found(without.skip);
    expect(ids([...first.venues, ...next.venues])).toHaveLength(4);
    expect(new Set(ids([...without.venues, ...next.venues])).size).toBe(4);
  });
});

describe('the slots of a day', () => {
  const venue = 'phoenix_field_football';
  const free = async (booking_date: string) =>
    (
      (await post(`user/slots_available/${venue}`, { booking_date, venue_type: '5s' }))
        .data as SlotAvailability
    ).slots_available['1800-1830'];

  beforeEach(() => {
    Object.assign(backend.state.venues[venue].configuration, {
      types: ['5s', '8s'],
      sides: { '5s': 4, '8s': 2 },
    });
  });

  const book = (venue_type: '5s' | '8s', courts: number, held_until?: string) => {
    const _id = `b${Object.keys(backend.state.bookings).length}`;
    backend.state.bookings[_id] = {
      _id,
      venue,
      venue_type,
      courts,
      day: '20260106',
      slots: ['1800-1830'],
      held_until,
    };
  };

  test('lose the courts that are booked or held, also to the other size of the same ground', async () => {
    const midnight = '2026-01-05T18:30:00.000Z';
    expect(await free(midnight)).toEqual({ '5s': 4, '8s': 2 });
    book('5s', 1);
    expect(await free(midnight)).toEqual({ '5s': 3, '8s': 1 });
    book('8s', 1, '2026-01-05T10:03:00+05:30');
    expect(await free(midnight)).toEqual({ '5s': 1, '8s': 0 });
    book('5s', 1, '2026-01-05T09:59:00+05:30');
    expect(await free(midnight)).toEqual({ '5s': 1, '8s': 0 });
    expect(await free('2026-01-06T18:30:00.000Z')).toEqual({ '5s': 4, '8s': 2 });
  });

  test('come as four pages of twelve, each closed by the next half hour', async () => {
    const { slots } = (await post(`user/slots_list1/${venue}`, { day: 'monday' })) as unknown as {
      slots: SlotGroup[];
    };
    expect(slots.map(({ text, item }) => [text, item.length, item[0].time, item[12].time])).toEqual([
      ['Twilight', 13, '12 AM', '6 AM'],
      ['Morning', 13, '6 AM', '12 PM'],
      ['Noon', 13, '12 PM', '6 PM'],
      ['Evening', 13, '6 PM', '12 AM'],
    ]);
    expect(slots[3].item[11]).toMatchObject({
      sId: 48,
      timeRepresentation: '2330-0000',
      time: '11:30 PM',
      timeEnd: '12',
      representation: 'AM',
    });
  });
});

describe('a venue', () => {
  test('is found by its own id and by that of links', async () => {
    const get = async (id: string) =>
      backend.handle({ method: 'GET', path: `v2/venue/get_venue_details/${id}` });
    expect((await get('shuttle-house-badminton')).body.data).toMatchObject({
      _id: 'shuttle_house_badminton',
    });
    expect((await get('nowhere')).status).toBe(404);
  });

  test('names its neighbours of the same sport and what the player may do', async () => {
    const path = 'near_by_venues/shuttle_house_badminton';
    const near = async () => ask<CloseByVenues>(path);
    backend.state.reviews = {};
    const { close_by_venue, ...own } = await near();
    expect(ids(close_by_venue)).toContain('ormes_road_courts_badminton');
    expect(ids(close_by_venue)).not.toContain('shuttle_house_badminton');
    // In another city.
    expect(ids(close_by_venue)).not.toContain('cotton_mill_courts_badminton');
    expect(own).toEqual({ reviews: [], allow_to_review: true, edit_review: false });
    await ask('rate_and_review_venue', {
      venue_id: 'shuttle_house_badminton',
      rating: 4,
      review: 'Good floor',
    });
    const after = await near();
    expect(after.edit_review).toBe(true);
    expect(after.reviews[0].review).toBe('Good floor');
    const guest = await backend.handle({ method: 'POST', path: `v2/venue/${path}` });
    expect(guest.body.data).toMatchObject({ allow_to_review: false, edit_review: false });
  });
});

test('only public games that can still be joined are listed', async () => {
  const venue = 'phoenix_field_football';
  const game = (_id: string, start_time: string, more = {}) =>
    addPostedGame(backend, ['vikram'], { _id, name: _id, start_time, venue, ...more });
  backend.state.games = {};
  game('later', '2026-01-07T18:00:00+05:30');
  game('next', '2026-01-06T18:00:00+05:30');
  game('over', '2026-01-04T18:00:00+05:30');
  game('private', '2026-01-06T18:00:00+05:30', { private_game: true });
  game('called off', '2026-01-06T18:00:00+05:30', { booking_status: 'cancelled' });
  game('elsewhere', '2026-01-06T18:00:00+05:30', { venue: 'shuttle_house_badminton' });
  const games = await ask<Game[]>(`public_games/${venue}`, { limit: 10 });
  expect(games.map(({ name }) => name)).toEqual(['next', 'later']);
});
