import type { Dayjs } from 'dayjs';
import { bookingFee } from '@/domain/cart';
import { addAmounts } from '@/domain/money';
import type { GameSkillLevel, Venue } from '@/domain/records';
import { setbaseFormat, setNoOfPlayers1 } from '@/domain/sports';
import { dayKey, india } from '@/domain/time';
import { bookingConfig } from '../bookingConfig';
import { enterPayment } from '../gameMoney';
import { newGame } from '../newGame';
import { openGames } from '../openGames';
import { freeCourts, slotPrice } from '../slots';
import type { State, StoredGame, StoredOrder } from '../state';
import { ago } from './ago';
import { seededPlayers } from './players';
import { bookingId, chance, slug } from './random';

/**
 * Public games of an hour each, at hours that nobody else has booked. They start when it strikes that hour next,
 * or so many days later: whenever the backend first starts, the same games lie ahead.
 */
export const publicGames: [name: string, venue: string, hour: number, daysLater: number][] = [
  ['Under the tower', 'tower_park_turf_football', 21, 0],
  ['Kickabout before work', 'tower_park_turf_football', 6, 1],
  ['Five a side, bring a friend', 'tower_park_turf_football', 17, 2],
  ['Losers buy the juice', 'tower_park_turf_football', 8, 4],
  ['Cage match', 'the_cage_football', 17, 0],
  ['Office league reserves', 'the_cage_football', 21, 3],
  ['Last bus football', 'floodlight_five_football', 22, 0],
  ['Riverside regulars', 'riverside_turf_football', 8, 2],
  ['Smash and chai', 'shuttle_house_badminton', 17, 0],
  ['Birdies at dawn', 'shuttle_house_badminton', 6, 1],
  ['Doubles, partners change', 'shuttle_house_badminton', 21, 2],
  ['Lunch break is over', 'smash_station_badminton', 17, 1],
  ['Tape ball under lights', 'sixer_box_cricket', 21, 0],
  ['Two overs each', 'market_road_nets_cricket', 6, 1],
  ['Next basket wins', 'hoop_yard_basketball', 17, 0],
  ['Stay out of the kitchen', 'kitchen_line_pickleball_pickleball', 17, 1],
  ['Deuce again', 'baseline_club_tennis', 6, 2],
  ['Off the glass', 'glasshouse_padel_padel', 21, 1],
  ['Four walls, four friends', 'sterling_squash_rooms_squash', 17, 2],
  ['Twenty lanes before eight', 'blue_lane_pool_swimming', 6, 0],
];

const levels: GameSkillLevel[][] = [
  [],
  [],
  [{ level_type: 'Beginner', max_level: 2.5, toggle: true }],
  [{ level_type: 'Intermediate', min_level: 2.5, max_level: 4, toggle: true }],
];

/** Games of another day than the first one are known by it. */
export const seedGames = (state: State, now: Date, day = '') => {
  for (const [name, venueId, hour, daysLater] of publicGames) {
    const venue = state.venues[venueId];
    const today = india(now).startOf('day').add(hour, 'hour');
    const start = today.add(today.isAfter(now) ? daysLater : daysLater + 1, 'day');
    const key = [slug(name), day].filter(Boolean).join('_');
    if (venue && !state.games[`game_${key}`] && isFree(state, venue, start, now))
      addPublicGame(state, now, { name, key, venue, start });
  }
};

/** With fewer than these ahead, the feed looks deserted. */
const fewest = 12;

/** A state that was kept for weeks has its games behind it: they are played again. */
export const renewGames = (state: State, now: Date) => {
  if (openGames({ state, now }).length < fewest) seedGames(state, now, dayKey(now));
};

/** Adds football games until so many public games lie ahead: ten a day, each at another place. */
export const fillWithGames = (state: State, now: Date, wanted: number) => {
  const venues = Object.values(state.venues).filter(({ type }) => type === 'football');
  const held = openGames({ state, now }).length;
  for (let at = 0; at < wanted - held; at += 1) {
    const start = india(now)
      .startOf('day')
      .add(1 + Math.floor(at / 10), 'day')
      .add(6 + (at % 10), 'hour');
    const name = `Football ${at + 1}`;
    addPublicGame(state, now, { name, key: slug(name), venue: venues[at % venues.length], start });
  }
};

interface PublicGame {
  name: string;
  key: string;
  venue: Venue;
  start: Dayjs;
}

const addPublicGame = (state: State, now: Date, { name, key, venue, start }: PublicGame) => {
  const luck = chance(name);
  // The first player is in none of them, and can join them all. Nobody who uses the app is in one unasked.
  const [, ...players] = seededPlayers(state).filter(
    ({ _id }) => !Object.values(state.sessions).includes(_id),
  );
  const fans = players.filter(({ fav_sports }) => fav_sports?.includes(venue.type)).map(({ _id }) => _id);
  const limit = usualLimit(venue);
  const users = luck.some(fans, luck.whole(Math.ceil(limit / 4), limit - 1));
  const game = addSeededGame(state, name, venue, start, {
    _id: `game_${key}`,
    channel: `channel_${key}`,
    booking_id: bookingId(key),
    users,
    pay_to_join: Boolean(venue.payments) && luck.happens(0.4),
    skill_level: luck.pick(levels),
  });
  postGame(state, game, ago(now, luck.whole(20, 2000)), luck.some(fans, luck.whole(0, 5)));
};

const isFree = (state: State, venue: Venue, start: Dayjs, now: Date) => {
  const [kind] = venue.configuration.types;
  return slotsFrom(start).every(
    (slot) => (freeCourts(state, venue, dayKey(start), slot, now)[kind] ?? 0) > 0,
  );
};

/** The two half hours of a seeded game. */
const slotsFrom = (start: Dayjs) =>
  [0, 30].map(
    (minutes) =>
      `${start.add(minutes, 'minute').format('HHmm')}-${start.add(minutes + 30, 'minute').format('HHmm')}`,
  );

/**
 * A game of one hour, on a court that it has booked unless `change` says otherwise; the first player hosts it. `advance` is
 * the part of the slot that was paid at once.
 */
export const addSeededGame = (
  state: State,
  name: string,
  venue: Venue,
  start: Dayjs,
  { users, advance = 1, ...change }: Partial<StoredGame> & { users: string[]; advance?: number },
): StoredGame => {
  const slots = slotsFrom(start);
  const isWeekend = [0, 6].includes(start.day());
  const prices = slots.map((slot) => slotPrice(venue, slot.slice(0, 4), isWeekend));
  const key = slug(name);
  const slot = addAmounts(...prices);
  const [venue_type] = venue.configuration.types;
  const game = newGame(state, {
    _id: `game_${key}`,
    name,
    channel: `channel_${key}`,
    booking_id: bookingId(key),
    sport_name: venue.type,
    type: usualFormat(venue),
    venue: venue._id,
    venue_type,
    limit: usualLimit(venue),
    booking_date: start.startOf('day').format(),
    start_time: start.format(),
    end_time: start.add(1, 'hour').format(),
    booking_status: 'booked',
    split_status: 'booked',
    booked_by: users[0],
    cost_per_head: slot,
    host: users.slice(0, 1),
    users,
    ...change,
  });
  if (game.booked_by) {
    state.bookings[game.booking_id] = {
      _id: game.booking_id,
      venue: venue._id,
      venue_type,
      courts: 1,
      day: dayKey(start),
      slots,
    };
    const fee = bookingFee(slot, bookingConfig);
    game.bill = { slot, offer: 0, coupon: 0, fee, coins: 0 };
    pay(state, game, game.booked_by, addAmounts(slot * advance, fee), 'booking_advance');
  }
  return game;
};

export const postGame = (state: State, game: StoredGame, created_at: string, shoutouts: string[] = []) => {
  const _id = game._id.replace('game_', 'post_');
  state.posts[_id] = { _id, game: game._id, shoutouts, created_at };
};

/** A player's payment, with money, on the day of the game. */
export const pay = (
  state: State,
  game: StoredGame,
  by: string,
  amount: number,
  reason: 'booking_advance' | 'joining_advance',
) => {
  const key = `${game._id}_${by}_${reason}`;
  const { _id: thing, venue, booking_date, start_time, end_time } = game;
  const created_at = new Date(booking_date).toISOString();
  const order: StoredOrder = {
    _id: `order_${key}`,
    user: by,
    kind: reason === 'booking_advance' ? 'booking_a_slot' : 'pay_and_join_game',
    thing,
    amount,
    coins: 0,
    coupon_code: '',
    total: amount,
    service_fee: 0,
    isSaved: false,
    status: 'done',
    until: created_at,
    created_at,
    about: { venue, start_time: isoOf(start_time), end_time: isoOf(end_time) },
  };
  state.orders[order._id] = order;
  state.charges[`pay_${key}`] = { _id: `pay_${key}`, order: order._id, amount, created_at };
  enterPayment({ state, now: new Date(booking_date) }, game, { by, for: by, amount, reason });
};

const isoOf = (time: string) => new Date(time).toISOString();

const usualFormat = ({ configuration }: Venue) => setbaseFormat(configuration.types[0]) ?? 'doubles';

const usualLimit = (venue: Venue) => setNoOfPlayers1(usualFormat(venue));
