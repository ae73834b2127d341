import type { BookingSlotRow, Game, Venue, VenueType } from '@/domain/records';
import { brokenHourRule, hasBegun } from '@/domain/slots';
import { daysFromToday } from '@/domain/time';
import { billFor, bookHold, canBeBooked, hostGame, isWaiting, spend } from '../bookHold';
import { bookingConfig } from '../bookingConfig';
import { count, found, hostedGame, isRecord, text, texts } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { gameRecord } from '../gameRecords';
import { areFree, type Courts, courtsOf, gameOf, holdCourts, isSame, rowsOf } from '../holds';
import { cancelGivenUp, cancelOrders } from '../orders';
import { isHalfHour, readDay } from '../slots';

export const booking: Endpoints = {
  'POST v2/bookings/block_slot_new/:venue_id': (call) => {
    const { state, me } = call;
    const held = holdCourts(call, wantedCourts(call), me._id);
    cancelGivenUp(call, held);
    return new Success(rowsOf(state, held, me._id), { message: 'slot blocked' });
  },
  'POST v2/bookings/check_slot_available_via_slots/:venue_id': (call): boolean => {
    const { me, body } = call;
    const venue = venueOf(call);
    return !areFree(call, readCourts(venue, body, texts(body.slot_time)), me._id);
  },
  'POST user/booking_timeout/:booking_id': (call) => {
    const { state, me, params } = call;
    const held = state.bookings[params.booking_id];
    // Asked twice, or gone long ago.
    if (!held) return available;
    if (held.user !== me._id) throw new Refusal('This hold is not yours.', 403);
    if (!held.held_until) throw new Refusal('slot is booked');
    const isFree = areFree(call, held, me._id);
    delete state.bookings[held._id];
    cancelOrders(call, me._id, held._id);
    if (!isFree) throw new Refusal('slot is blocked by another user');
    return available;
  },

  'POST v2/bookings/host_game/:venue_id': (call): Game => {
    const { state, me, now } = call;
    const wanted = wantedCourts(call);
    // Asked twice, it is one game.
    const same = Object.values(state.games).find(
      (game) => game.host[0] === me._id && isWaiting(game, now) && isSame(courtsOf(game), wanted),
    );
    if (same) return gameRecord(call, same);
    if (!areFree(call, wanted, me._id)) throw new Refusal('slot is blocked by another user');
    return gameRecord(call, hostGame(call, { ...wanted, user: me._id }, {}));
  },
  'POST v2/bookings/check_availabity_and_block/:venue_id': (call): BookingSlotRow[] => {
    const { state, me, now, body } = call;
    const game = hostedGame(call, text(body.game_id));
    if (!isWaiting(game, now)) throw new Refusal('This game can no longer be booked.');
    return rowsOf(state, holdCourts(call, courtsOf(game), me._id, game.booking_id), me._id);
  },

  'POST v2/bookings/book_slot_and_host': (call) => book(call),
  'POST v2/bookings/timeout_book_slot_and_host': (call) => book(call),
  // Told of a payment that was only authorised, it answers with what this has booked by then.
  'POST v2/user/booking_authpayment_check': (call) => book(call),
  'POST v2/user/authorized_modify_payment_booking': (call) => book(call),
  'POST v2/user/booking_id_check/:booking_id': (call) => {
    const { state, me, params } = call;
    const booked = state.bookings[params.booking_id];
    const game = booked?.user === me._id && !booked.held_until && gameOf(state, booked);
    return game
      ? new Success({ game: gameRecord(call, game) }, { message: 'slot booked' })
      : new Success({}, { message: 'slot failed' });
  },

  'POST v2/bookings/get_booking_details': ({ state, me, body }): BookingSlotRow[] => {
    const booked = state.bookings[text(body.booking_id)];
    if (booked) return rowsOf(state, booked, me._id);
    const game = found(gameOf(state, { _id: text(body.booking_id) }), 'booking');
    return rowsOf(state, { _id: game.booking_id, ...courtsOf(game) }, me._id);
  },
  'POST v2/user/app_config': () => bookingConfig,
  'POST v2/user/app_booking_config': () => bookingConfig,
};

const available = new Success(null, { message: 'slot is available' });

/** Books what coins and coupon pay for; money takes the way of the payments. */
const book = (call: Call): Game => {
  const { state, me, list } = call;
  const rows = list.filter(isRecord);
  const [first = {}] = rows;
  const held = found(state.bookings[text(first.booking_id)], 'hold');
  if (held.user !== me._id) throw new Refusal('This hold is not yours.', 403);
  const booked = held.held_until ? undefined : gameOf(state, held);
  if (booked) return gameRecord(call, booked);

  // Money books when it arrives. A payment that didn't has come too late.
  if (first.transaction_id !== 'free_slot') throw new Refusal('This payment has booked nothing.');
  const coins = Math.round(100 * rows.reduce((sum, row) => sum + (Number(row.coins) || 0), 0)) / 100;
  const terms = { coupon_code: text(first.coupons_used), coins };
  // What an order before had set aside counts, too.
  cancelOrders(call, me._id, held._id);
  const bill = billFor(call, held, { ...terms, amount: 0 });
  if (!canBeBooked(call, held)) throw new Refusal('slot is blocked by another user');
  const game = bookHold(call, held, {
    amount: coins,
    coins,
    bill,
    limit: count(first.limit, 0),
    format: text(first.format),
    private_game: first.private_game !== false,
  });
  spend(call, held, terms);
  return gameRecord(call, game);
};

const venueOf = ({ state, params }: Call): Venue => found(state.venues[params.venue_id], 'venue');

/** What the rows of a hold or of a hosted game ask for, by the rules that the app has, too. */
const wantedCourts = (call: Call): Courts => {
  const { list, now } = call;
  const venue = venueOf(call);
  const rows = list.filter(isRecord);
  const courts = readCourts(
    venue,
    rows[0] ?? {},
    rows.map((row) => text(row.slot_time)),
  );
  const { day, slots } = courts;
  const cells = slots.map((timeRepresentation) => ({ timeRepresentation }));
  const ahead = daysFromToday(day, now);
  if (!venue.status || ahead > (venue.booking_window ?? 15))
    throw new Refusal('This venue takes no bookings for that day.');
  if (cells.some((cell) => hasBegun(cell, day, now))) throw new Refusal('This slot has begun already.');
  if (brokenHourRule(cells, venue.venue)) throw new Refusal('This venue does not take such short bookings.');
  return { ...courts, court_names: texts(rows[0].court_blocked) };
};

const readCourts = (venue: Venue, asked: Record<string, unknown>, times: string[]): Courts => {
  const slots = [...new Set(times)].sort();
  const isRun = slots.every((time, at) => at === 0 || time.slice(0, 4) === slots[at - 1].slice(5));
  if (slots.length === 0 || !slots.every(isHalfHour) || !isRun)
    throw new Refusal('Pick half hours in a row.');
  const venue_type = text(asked.venue_type) as VenueType;
  const { types, [venue_type]: most = 1 } = venue.configuration;
  const courts = count(asked.courts, 0);
  if (!types.includes(venue_type) || courts < 1 || courts > most)
    throw new Refusal('This venue does not have such courts.');
  return { venue: venue._id, venue_type, courts, day: readDay(asked.booking_date), slots };
};
