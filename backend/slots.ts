import type { Slot, SportKey, Venue, VenueType } from '@/domain/records';
import { dayKey, india } from '@/domain/time';
import { text } from './checks';
import { Refusal } from './endpoint';
import type { State, StoredBooking } from './state';

/** The day in India; the app names it by any moment of it. */
export const readDay = (moment: unknown): string => {
  const day = india(text(moment));
  if (!day.isValid()) throw new Refusal('Pick a day first.');
  return dayKey(day);
};

/** How many courts of each kind a player can still book in a half hour, such as "0630-0700". */
export const freeCourts = (
  state: State,
  { _id, type, configuration: { sides } }: Venue,
  day: string,
  time: string,
  now: Date,
  userId?: string,
): Partial<Record<VenueType, number>> => {
  const taken = Object.values(state.bookings).filter(
    (booking) =>
      booking.venue === _id &&
      booking.day === day &&
      booking.slots.includes(time) &&
      (!booking.held_until || (booking.user !== userId && isLive(booking, now))),
  );
  const kinds = Object.keys(sides) as VenueType[];
  const free = kinds.map((kind) => {
    const all = sides[kind] ?? 0;
    const gone = taken
      .filter((booking) => isOneGround(type) || booking.venue_type === kind)
      .reduce((sum, { venue_type, courts }) => sum + (courts * all) / (sides[venue_type] || all), 0);
    return [kind, Math.max(0, all - Math.ceil(gone))];
  });
  return Object.fromEntries(free);
};

/** A hold that has not lapsed. */
export const isLive = ({ held_until }: StoredBooking, now: Date): boolean =>
  held_until !== undefined && Date.parse(held_until) > now.getTime();

/** There two small pitches are one large one. */
export const isOneGround = (sport: SportKey): boolean => ['football', 'basketball'].includes(sport);

/** Half hours by their names, with the price that they have on the day. */
export const slotsOn = (venue: Venue, day: string, times: string[]) => {
  const isWeekend = [0, 6].includes(india(day).day());
  return times.map((timeRepresentation) => ({
    timeRepresentation,
    price: slotPrice(venue, timeRepresentation.slice(0, 4), isWeekend),
  }));
};

/** Rupees for one court; evenings and weekends cost a fifth more. */
export const slotPrice = ({ configuration }: Venue, start: string, isWeekend: boolean): number => {
  const isEvening = start >= '1800' && start < '2200';
  return Math.round((configuration.avg_price / 2) * (isWeekend || isEvening ? 1.2 : 1));
};

const clock = (halfHour: number) => india('2000-01-01').add(30 * halfHour, 'minute');

/** The half hours of a day, and the one after it, which labels the end of the last page. */
export const halfHours = Array.from({ length: 49 }, (_, at): Omit<Slot, 'price'> => {
  const [start, end] = [clock(at), clock(at + 1)];
  const short = (time: typeof start) => time.format(time.minute() ? 'h:mm' : 'h');
  return {
    sId: at + 1,
    timeRepresentation: `${start.format('HHmm')}-${end.format('HHmm')}`,
    time: `${short(start)} ${start.format('A')}`,
    timeEnd: short(end),
    representation: end.hour() < 12 ? 'AM' : 'PM',
    available: true,
    timeOut: false,
  };
});

export const isHalfHour = (time: string): boolean =>
  halfHours.slice(0, 48).some(({ timeRepresentation }) => timeRepresentation === time);
