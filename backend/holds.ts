import type { BookingSlotRow, Venue } from '@/domain/records';
import { priceSlots } from '@/domain/slotPrice';
import { holdRows } from '@/domain/slotRows';
import { dayKey, india } from '@/domain/time';
import { found } from './checks';
import { Refusal } from './endpoint';
import type { Moment } from './heldSpots';
import { newBookingId } from './ids';
import { freeCourts, isLive, isOneGround, slotsOn } from './slots';
import type { State, StoredBooking, StoredGame } from './state';

export type Courts = Pick<StoredBooking, 'venue' | 'venue_type' | 'courts' | 'day' | 'slots' | 'court_names'>;

/** Seconds that slots are held. */
export const blockTime = 120;

const kept = 24 * 3_600_000;

/** Nobody else holds or has booked what this player wants. */
export const areFree = ({ state, now }: Moment, wanted: Courts, userId?: string): boolean => {
  const venue = found(state.venues[wanted.venue], 'venue');
  return wanted.slots.every((time) => {
    const free = freeCourts(state, venue, wanted.day, time, now, userId);
    return (free[wanted.venue_type] ?? 0) >= wanted.courts;
  });
};

/**
 * Keeps courts for a player until they pay or the hold lapses. Whoever asks again has the same hold: it begins anew.
 * A game that was hosted without its slots gives the hold its own booking's id.
 */
export const holdCourts = (
  { state, now }: Moment,
  wanted: Courts,
  user: string,
  gamesId?: string,
): StoredBooking => {
  if (!areFree({ state, now }, wanted, user)) throw new Refusal('slot is blocked by another user');
  let _id = gamesId;
  for (const held of Object.values(state.bookings)) {
    if (!held.held_until) continue;
    if (Date.parse(held.held_until) < now.getTime() - kept) {
      delete state.bookings[held._id];
      continue;
    }
    if (held.user !== user || !isSameTime(held, wanted)) continue;
    if (!_id && isSame(held, wanted) && !gameOf(state, held)) _id = held._id;
    // What the player gave up for this stands in nobody's way, and keeps no court's name.
    else if (isLive(held, now)) held.held_until = now.toISOString();
  }
  const booking: StoredBooking = {
    _id: _id ?? newBookingId(),
    ...wanted,
    user,
    held_until: new Date(now.getTime() + blockTime * 1000).toISOString(),
  };
  state.bookings[booking._id] = { ...booking, court_names: freeNames({ state, now }, booking) };
  return state.bookings[booking._id];
};

export const gameOf = (state: State, { _id }: Pick<StoredBooking, '_id'>): StoredGame | undefined =>
  Object.values(state.games).find(({ booking_id }) => booking_id === _id);

const isSameTime = (one: Courts, other: Courts) =>
  one.venue === other.venue && one.day === other.day && one.slots.some((time) => other.slots.includes(time));

export const isSame = (one: Courts, other: Courts): boolean =>
  isSameTime(one, other) &&
  one.venue_type === other.venue_type &&
  one.courts === other.courts &&
  one.slots.join() === other.slots.join();

/**
 * The courts by name: those that are wanted, as far as nobody has them, else the next free ones. A large pitch has the
 * names of the small ones that it lies on.
 */
export const freeNames = ({ state, now }: Moment, booking: StoredBooking): string[] => {
  const { type, court_allocation, court_data = [], configuration } = state.venues[booking.venue];
  if (!court_allocation) return [];
  const namesFor = ({ venue_type, courts }: Courts) => {
    const all = configuration.sides[venue_type] ?? court_data.length;
    return isOneGround(type) ? Math.round((courts * court_data.length) / all) : courts;
  };
  const others = Object.values(state.bookings).filter(
    (other) =>
      other._id !== booking._id &&
      isSameTime(other, booking) &&
      (isOneGround(type) || other.venue_type === booking.venue_type) &&
      (!other.held_until || isLive(other, now)),
  );
  const taken = others.flatMap(({ court_names = [] }) => court_names);
  // What was booked past the app has no names, but courts all the same.
  const unnamed = others.filter(({ court_names }) => !court_names);
  const skipped = unnamed.reduce((sum, other) => sum + namesFor(other), 0);
  const free = court_data
    .map(({ value }) => value)
    .filter((name) => !taken.includes(name))
    .slice(skipped);
  const wanted = free.filter((name) => booking.court_names?.includes(name));
  return [...new Set([...wanted, ...free])].slice(0, namesFor(booking));
};

/** A booking as the app is shown it, one row for each half hour. Only its own player finds phone and e-mail there. */
export const rowsOf = (state: State, booking: StoredBooking, viewer?: string): BookingSlotRow[] => {
  const { _id, courts, venue_type, day, slots, held_until, court_names } = booking;
  const venue = found(state.venues[booking.venue], 'venue');
  const { handle = '', name = '', phone = '', email } = state.users[booking.user ?? ''] ?? {};
  const isOwn = booking.user === viewer;
  const game = gameOf(state, booking);
  const rows = holdRows({
    cells: slotsOn(venue, day, slots),
    discountedPrice: priceOf(venue, booking).discountedPrice,
    courts,
    format: venue_type,
    day,
    venue,
    user: { _id: booking.user ?? '', handle, name, phone: isOwn ? phone : '', email: isOwn ? email : '' },
    court_blocked: court_names,
  });
  return rows.map((row) => ({
    ...row,
    booking_id: _id,
    ...(held_until && { modified_at: new Date(Date.parse(held_until) - blockTime * 1000).toISOString() }),
    ...(game && { game_name: game.name, limit: game.limit }),
  }));
};

/** What some courts cost now, before and after the venue's offers. */
export const priceOf = (venue: Venue, { day, slots, courts, venue_type }: Courts) =>
  priceSlots({
    cells: slotsOn(venue, day, slots),
    courts,
    format: venue_type,
    day,
    offers: venue.offers,
  });

/** What a game needs that was hosted without its slots. */
export const courtsOf = ({ venue, venue_type, courts, start_time, end_time }: StoredGame): Courts => {
  const start = india(start_time);
  const count = india(end_time).diff(start, 'minute') / 30;
  const slots = Array.from({ length: count }, (_, at) =>
    [at, at + 1].map((step) => start.add(30 * step, 'minute').format('HHmm')).join('-'),
  );
  return { venue, venue_type, courts, day: dayKey(start), slots };
};
