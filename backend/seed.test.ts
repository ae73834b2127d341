import { expect, test } from 'vitest';
import { getDistanceFromLatLonInKm } from '@/domain/distance';
import { isCalledOff } from '@/domain/games';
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

/** Times of a first start. */
const starts = ['00:30', '05:59', '17:00', '23:30'].map((time) => [time, `2027-03-05T${time}:00+05:30`]);

test.each(starts)('at a first start at %s people write by day, and where they are', (_, time) => {
  const start = new Date(time);
  const { users, channels, messages, games, clubs, comments } = seed(start);
  const spoken = Object.values(channels).flatMap(({ _id, game = '', club = '', members }) => {
    const people = games[game]?.users ?? clubs[club]?.members ?? members;
    return messages[_id].filter(({ type }) => type === 'text').map((message) => ({ ...message, people }));
  });
  expect(spoken.length).toBeGreaterThan(300);
  for (const { author, message, people } of spoken) expect(people, message).toContain(author);
  for (const { message, created_at } of [...spoken, ...Object.values(comments).flat()]) {
    expect(created_at < start.toISOString(), message).toBe(true);
    expect(india(created_at).hour(), message).toBeGreaterThan(6);
    expect(india(created_at).hour(), message).toBeLessThan(23);
  }
  for (const { user, message } of Object.values(comments).flat())
    expect(message, 'nobody answers themselves').not.toContain(`@${users[user].handle} `);
});

test.each(['user_asha', 'user_vikram'])(
  '%s finds a game in every state, and money for every reason',
  (id) => {
    const own = Object.values(world.games).filter(({ users, players_left }) =>
      [...users, ...players_left].includes(id),
    );
    const states = new Set(
      own.map(({ booking_status, split_status }) => `${booking_status} ${split_status}`),
    );
    const reasons = new Set(
      own.flatMap(({ _id }) => world.gamePayments[_id] ?? []).map(({ reason }) => reason),
    );
    expect({ states: [...states].sort(), reasons: [...reasons].sort() }).toMatchInlineSnapshot(`
      {
        "reasons": [
          "booking_advance",
          "host_refund_after_split_auto",
          "host_refund_after_split_manual",
          "host_refund_host_cancellation",
          "host_refund_venue_cancellation",
          "joining_advance",
          "payment to venue2",
          "payment_to_venue",
          "player_paying_after_split",
          "player_refund_after_split",
          "player_refund_host_kick",
          "player_refund_left_spot_replaced",
          "player_refund_player_leaving",
          "player_refund_venue_cancellation",
          "player_reserve_player_leaving",
          "venue_completing_game",
        ],
        "states": [
          "booked ",
          "booked after_split",
          "booked booked",
          "booked completed",
          "booked_out ",
          "booked_out booked_out",
          "cancelled ",
          "cancelled CancledByHost",
          "cancelled CancledByVenue",
          "completed completed",
          "hosted booking_pending",
          "timedout ",
          "timedout timedout",
        ],
      }
    `);
  },
);

test.each(starts)('at a first start at %s there are games to join', (_, time) => {
  const start = new Date(time);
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

test('money is shared only at venues that take it', () => {
  const shared = Object.values(world.games).filter(
    ({ split, pay_to_join, added_expenses }) => split || pay_to_join || added_expenses?.length,
  );
  expect(shared.length).toBeGreaterThan(20);
  for (const { venue, name } of shared) expect(world.venues[venue].payments, name).toBe(true);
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
    // What was called off has given its court back.
    if (game.booked_by && !isCalledOff(game)) has(world.bookings, [game.booking_id]);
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
