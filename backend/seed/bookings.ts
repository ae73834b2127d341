/*
 * Stores one made-up booking per venue for each of the seven days after today, so that some courts
 * are already taken at a busy hour.
 */
import { dayKey, india } from '@/domain/time';
import { chance } from '../random';
import type { State } from '../state';

const busyHours = [
  ['0700-0730', '0730-0800'],
  ['1800-1830', '1830-1900'],
  ['1900-1930', '1930-2000'],
  ['2000-2030', '2030-2100'],
];

/** Somebody else plays for an hour on each of the coming days. */
export const seedBookings = (state: State, now: Date) => {
  for (const { _id: venue, configuration } of Object.values(state.venues)) {
    for (let ahead = 1; ahead <= 7; ahead++) {
      const _id = `booking_${venue}_${ahead}`;
      const luck = chance(_id);
      const venue_type = luck.pick(configuration.types);
      // The id also keys the draws above. A type without a number in `sides` gets one court.
      state.bookings[_id] = {
        _id,
        venue,
        venue_type,
        courts: luck.whole(1, configuration.sides[venue_type] ?? 1),
        day: dayKey(india(now).add(ahead, 'day')),
        slots: luck.pick(busyHours),
      };
    }
  }
};
