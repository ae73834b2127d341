import { addAmounts } from './money';
import type { BookingSlotRow, Court, Slot, UserRecord, Venue, VenueType } from './records';
import { setbaseFormat, setNoOfPlayers } from './sports';
import { india, indianClock, type Time } from './time';

interface Booking {
  /** In the order of the day. */
  cells: Pick<Slot, 'timeRepresentation' | 'price'>[];
  /** Of all cells and courts, after offers. */
  discountedPrice: number;
  courts: number;
  format: VenueType;
  /** Any moment of the day. */
  day: Time;
  venue: Venue;
  user: Pick<UserRecord, '_id' | 'handle' | 'name' | 'phone' | 'email'>;
  court_blocked?: string[];
}

/** What is sent to hold some half hours of a venue, one row for each, and what comes back. */
export const holdRows = (booking: Booking): BookingSlotRow[] => {
  const players = usualLimit(booking);
  return slotRows(booking).map((row) => ({ ...row, players }));
};

/** The same for a game whose slots are booked later. */
export const hostRows = (booking: Booking): BookingSlotRow[] => {
  const limit = usualLimit(booking);
  return slotRows(booking).map((row) => ({ ...row, ...trueTimes(row), limit }));
};

const slotRows = (booking: Booking): BookingSlotRow[] => {
  const { cells, discountedPrice, courts, format, day, venue, user, court_blocked = [] } = booking;
  const price = courts * cells.reduce((sum, cell) => sum + cell.price, 0);
  return cells.map((cell) => {
    const amount = cell.price * courts;
    const discount = discountedPrice < price ? amount - discountedPrice / cells.length : 0;
    const { start_time, end_time } = slotTimes(day, cell.timeRepresentation);
    return {
      booking_date: india(day).format('YYYY-MM-DD[T00:00:00Z]'),
      start_time,
      end_time,
      phone: user.phone,
      name: user.handle || user.name,
      user_id: user._id,
      email: user.email ?? '',
      venue_id: venue._id,
      booking_type: 'app',
      venue: venue.venue.name,
      sport_name: venue.type,
      venue_type: format,
      amount,
      offer_amount: discount,
      commission: discount,
      slot_time: cell.timeRepresentation,
      courts,
      format: setbaseFormat(format),
      sport: venue.type,
      game_name: gameNameOf(user),
      input: '',
      image: venue.venue.venue_display_picture ?? '',
      court_blocked,
    };
  });
};

/** How many players a booking is for, until its host says otherwise. */
export const usualLimit = ({
  venue,
  format,
  courts,
}: {
  venue: Pick<Venue, 'type'>;
  format: VenueType;
  courts: number;
}): number => (venue.type === 'swimming' ? courts : setNoOfPlayers(format));

/** "blue's game", for the handle "blue fox". */
export const gameNameOf = ({ handle, name }: Pick<UserRecord, 'handle' | 'name'>): string =>
  `${(handle || name).trim().split(' ')[0]}'s game`;

/** The courts that a booking asks for: those that the player has chosen, else the first ones of a venue that names its own. */
export const courtsByName = (
  { court_allocation, court_data = [] }: Pick<Venue, 'court_allocation' | 'court_data'>,
  courts: number,
  selected_courts: Court[],
): string[] => {
  const wanted = court_allocation ? court_data.slice(0, courts) : [];
  return (selected_courts.length > 0 ? selected_courts : wanted).map(({ value }) => value);
};

/** Readings of the Indian clock with a "Z", as the rows carry them. */
const slotTimes = (day: Time, timeRepresentation: string) => {
  const [start, end] = timeRepresentation.split('-').map((clock) => {
    const time = india(day)
      .startOf('day')
      .add(Number(clock.slice(0, 2)), 'hour');
    return time.add(Number(clock.slice(2)), 'minute');
  });
  const until = end.isAfter(start) ? end : end.add(1, 'day');
  const [start_time, end_time] = [start, until].map((time) => time.format('YYYY-MM-DDTHH:mm:00[Z]'));
  return { start_time, end_time };
};

/** The true instants of a row's clock readings. */
export const trueTimes = ({ start_time, end_time }: Pick<BookingSlotRow, 'start_time' | 'end_time'>) => {
  const [start_time_utc, end_time_utc] = [start_time, end_time].map((reading) =>
    indianClock(reading).toDate().toISOString().replace('.000Z', 'Z'),
  );
  return { start_time_utc, end_time_utc };
};

type Priced = Pick<BookingSlotRow, 'amount' | 'commission'>;

/** What held or booked slots cost. The rows carry quotients such as 33.333…: only their sum is rounded. */
export const rowsPrice = (rows: Priced[]) => {
  const price = addAmounts(rows.reduce((sum, { amount }) => sum + amount, 0));
  const discount = rows.reduce((sum, { commission }) => sum + commission, 0);
  return { price, discountedPrice: addAmounts(price - discount) };
};
