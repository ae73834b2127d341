import type { Dayjs } from 'dayjs';
import { bookingFee } from '@/domain/cart';
import { addAmounts } from '@/domain/money';
import type { GameSkillLevel, Venue } from '@/domain/records';
import { setbaseFormat, setNoOfPlayers1 } from '@/domain/sports';
import { dayKey, india, type Time } from '@/domain/time';
import { bookingConfig } from '../bookingConfig';
import { enterPayment, joinBill } from '../gameMoney';
import { newGame } from '../newGame';
import { addMessage } from '../notices';
import { openGames } from '../openGames';
import { bookingId, chance, slug } from '../random';
import { freeCourts, slotPrice } from '../slots';
import { takeSpot } from '../spots';
import type { State, StoredGame, StoredOrder } from '../state';
import { hour, later } from './ago';
import { inPast } from './life';
import { isFriend, seededPlayers, userId } from './players';
import { publicGames } from './publicGames';
import { addTalk } from './talk';

const levels: GameSkillLevel[][] = [
  [],
  [],
  [{ level_type: 'Beginner', max_level: 2.5, toggle: true }],
  [{ level_type: 'Intermediate', min_level: 2.5, max_level: 4, toggle: true }],
];

/** Games of another day than the first one are known by it. */
export const seedGames = (state: State, now: Date, day = '') => {
  for (const { key: kind, name, venue: venueId, hour, daysLater, friends, isPaid } of publicGames) {
    const venue = state.venues[venueId];
    const today = india(now).startOf('day').add(hour, 'hour');
    const start = today.add(today.isAfter(now) ? daysLater : daysLater + 1, 'day');
    const key = keyOn(kind, day);
    if (venue && !state.games[`game_${key}`] && isFree(state, venue, start, now))
      addPublicGame(state, { name, key, venue, start, friends, isPaid });
  }
};

const keyOn = (kind: string, day: string) => [kind, day].filter(Boolean).join('_');

/** What their players have written so far. */
export const talkInGames = (state: State, now: Date, day = '') => {
  for (const { key, before } of publicGames) {
    const game = state.games[`game_${keyOn(key, day)}`];
    if (game) addTalk(state, now, game.channel, game.users, before);
  }
};

/** With fewer than these ahead, the feed looks deserted. */
const fewest = 12;

/** A state that was kept for weeks has its games behind it: they are played again. */
export const renewGames = (state: State, now: Date) => {
  if (openGames({ state, now }).length >= fewest) return;
  seedGames(state, now, dayKey(now));
  talkInGames(state, now, dayKey(now));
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
    addPublicGame(state, { name, key: slug(name), venue: venues[at % venues.length], start });
  }
};

interface PublicGame {
  key: string;
  name: string;
  venue: Venue;
  start: Dayjs;
  /** By user name. */
  friends?: string[];
  isPaid?: boolean;
}

const addPublicGame = (
  state: State,
  { key, name, venue, start, friends = [], isPaid = false }: PublicGame,
) => {
  const luck = chance(`${key} players`);
  // Nobody who uses the app is in one unasked.
  const players = seededPlayers(state)
    .map(({ _id }) => _id)
    .filter((id) => !Object.values(state.sessions).includes(id));
  const fans = players.filter((id) => !isFriend(id) && state.users[id].fav_sports?.includes(venue.type));
  const limit = usualLimit(venue);
  const [host, ...others] = luck.some(
    fans,
    luck.whole(Math.max(2, Math.ceil(limit / 4)), limit - 1) - friends.length,
  );
  if (!host) return;
  const game = addSeededGame(state, key, venue, start, {
    name,
    users: [host, ...friends.map(userId).filter((id) => players.includes(id)), ...others],
    pay_to_join: isPaid && Boolean(venue.payments),
    skill_level: luck.pick(levels),
  });
  postGame(state, game, luck.some(fans, luck.whole(0, 5)));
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

/** Its court was booked so many days before a game, in the morning. */
const bookedBefore = 7;
/** The others joined in the hours after that. */
const joining = 4 * hour;

/**
 * A game of one hour, on a court that it has booked unless `change` says otherwise; the first player hosts it. `advance` is
 * the part of the slot that was paid at once. Where joining costs something, the others have paid.
 */
export const addSeededGame = (
  state: State,
  key: string,
  venue: Venue,
  start: Dayjs,
  {
    users: [first, ...others],
    advance = 1,
    ...change
  }: Partial<StoredGame> & { name: string; users: string[]; advance?: number },
): StoredGame => {
  const slots = slotsFrom(start);
  const isWeekend = [0, 6].includes(start.day());
  const prices = slots.map((slot) => slotPrice(venue, slot.slice(0, 4), isWeekend));
  const slot = addAmounts(...prices);
  const [venue_type] = venue.configuration.types;
  const game = newGame(state, {
    _id: `game_${key}`,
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
    booked_by: first,
    cost_per_head: slot,
    host: [first],
    users: [first],
    ...change,
  });
  const made = start
    .startOf('day')
    .subtract(bookedBefore, 'day')
    .add(chance(`${key} made`).whole(8 * hour, 12 * hour), 'minute');
  const message = `${state.users[first].handle} created the game`;
  addMessage(inPast(state, made), game.channel, { type: 'system_message', message, author: first });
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
    pay(state, game, first, addAmounts(slot * advance, fee), 'booking_advance', made);
  }
  others.forEach((userId, at) => {
    join(state, game, userId, later(made, (joining * (at + 1)) / others.length));
  });
  return game;
};

/** Puts a player into a game, and lets them pay for it where one has to. */
export const join = (state: State, game: StoredGame, userId: string, time: Time) => {
  if (game.pay_to_join) pay(state, game, userId, joinBill(state, game, false).total, 'joining_advance', time);
  takeSpot(inPast(state, time, userId), game);
};

/** On the feed since it was made. */
export const postGame = (state: State, game: StoredGame, shoutouts: string[] = []) => {
  const _id = game._id.replace('game_', 'post_');
  const [{ created_at }] = state.messages[game.channel];
  state.posts[_id] = { _id, game: game._id, shoutouts, created_at };
};

/** A player's payment, with money. */
export const pay = (
  state: State,
  game: StoredGame,
  by: string,
  amount: number,
  reason: 'booking_advance' | 'joining_advance',
  time: Time = game.booking_date,
) => {
  const key = `${game._id}_${by}_${reason}`;
  const { _id: thing, venue, start_time, end_time } = game;
  const created_at = isoOf(time);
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
  enterPayment(inPast(state, time), game, { by, for: by, amount, reason });
};

const isoOf = (time: Time) => new Date(time.valueOf()).toISOString();

const usualFormat = ({ configuration }: Venue) => setbaseFormat(configuration.types[0]) ?? 'doubles';

const usualLimit = (venue: Venue) => setNoOfPlayers1(usualFormat(venue));
