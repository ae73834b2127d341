import { expect, test } from 'vitest';
import { getDistanceFromLatLonInKm } from '@/domain/distance';
import { india } from '@/domain/time';
import { seed } from './seed';
import { freeCourts } from './slots';

const now = new Date('2027-03-05T23:30:00+05:30');
const world = seed(now);
const venues = Object.values(world.venues);

test('the same moment gives the same world', () => {
  expect(seed(now)).toEqual(world);
});

test('there is something to play everywhere, most of all near the default place', () => {
  const [{ coordinates }] = Object.values(world.cities);
  const isNear = ({ venue }: (typeof venues)[number]) =>
    getDistanceFromLatLonInKm(
      ...coordinates.coordinates,
      Number(venue.latLong[0]),
      Number(venue.latLong[1]),
    ) < 8;
  expect(venues.length).toBeGreaterThanOrEqual(40);
  expect(new Set(venues.map(({ type }) => type)).size).toBe(9);
  expect(venues.filter((venue) => venue.type === 'football' && isNear(venue)).length).toBeGreaterThanOrEqual(
    12,
  );
  expect(Object.keys(world.users).length).toBeGreaterThanOrEqual(60);
});

test.each(['05:59', '17:00', '23:30'])('at a first start at %s there are games to join', (time) => {
  const start = new Date(`2027-03-05T${time}:00+05:30`);
  const { games, bookings, ...others } = seed(start);
  const ahead = Object.values(games).filter(
    ({ _id, start_time }) =>
      Object.values(others.posts).some(({ game }) => game === _id) &&
      Date.parse(start_time) > start.getTime(),
  );
  const soon = ahead.filter(({ start_time }) => india(start_time).diff(start, 'hour') < 24);
  expect(soon.length).toBeGreaterThan(2);
  for (const { name, start_time, end_time, users, host, limit, ...game } of ahead) {
    expect(users.length, name).toBeGreaterThan(0);
    expect(users.length, name).toBeLessThanOrEqual(limit);
    expect(users).toEqual(expect.arrayContaining(host));
    if (!game.booked_by) continue;
    const { _id, day, slots, venue_type } = bookings[game.booking_id];
    expect([slots[0].slice(0, 4), slots[1].slice(5)], name).toEqual(
      [start_time, end_time].map((at) => india(at).format('HHmm')),
    );
    // Without this game its court would be free.
    const { [_id]: _, ...rest } = bookings;
    const free = freeCourts(
      { games, bookings: rest, ...others },
      others.venues[game.venue],
      day,
      slots[0],
      start,
    );
    expect(free[venue_type], name).toBeGreaterThan(0);
  }
});

test('every id leads to a record', () => {
  const has = (table: object, ids: (string | undefined)[]) =>
    expect(ids.filter((id) => id && !Object.hasOwn(table, id))).toEqual([]);
  for (const user of Object.values(world.users))
    has(world.users, [...user.following, ...user.followers, ...user.sent_requests, ...user.requests]);
  for (const club of Object.values(world.clubs)) {
    has(world.users, [...club.members, ...club.captains, club.created_by]);
    has(world.channels, [club.channel]);
  }
  for (const channel of Object.values(world.channels)) {
    has(world.clubs, [channel.club]);
    has(world.users, [...channel.members, ...world.messages[channel._id].map(({ author }) => author)]);
  }
  for (const game of Object.values(world.games)) {
    has(world.users, [...game.host, ...game.users]);
    has(world.venues, [game.venue]);
    has(world.channels, [game.channel]);
    if (game.booked_by) has(world.bookings, [game.booking_id]);
  }
  has(
    world.games,
    [...Object.values(world.channels), ...Object.values(world.posts)].map(({ game }) => game),
  );
  has(world.games, Object.keys(world.comments));
  has(
    world.users,
    Object.values(world.comments).flatMap((talk) => talk.map(({ user }) => user)),
  );
  for (const { venues: listed } of Object.values(world.collections)) {
    expect(listed.length).toBeGreaterThan(0);
    has(
      world.venues,
      listed.map(({ venue_id }) => venue_id),
    );
  }
});

test('user names and phone numbers belong to one player each', () => {
  const users = Object.values(world.users);
  for (const field of ['handle', 'phone', 'email'] as const)
    expect(new Set(users.map((user) => user[field])).size).toBe(users.length);
});
