import type { DateTimeFilter, Slot } from '@/domain/records';
import { india, type Time } from '@/domain/time';
import { timeText } from '@/features/booking/rules';

type Wish = Pick<DateTimeFilter, 'number_of_courts' | 'category' | 'latLong' | 'sport' | 'current_page'> & {
  day: Time;
  /** In the order of the day. */
  cells: Slot[];
};

/** Badminton's courts are all of a kind to the player. */
export const hasKinds = (sport: string) => sport !== 'badminton';

/** The wish for a day and time, as the venues are asked for it. */
export const timeFilter = ({ day, cells, category, ...wish }: Wish): DateTimeFilter => ({
  ...wish,
  category: hasKinds(wish.sport) ? category : '',
  date: india(day).toDate().toISOString(),
  booking_date: india(day).format('YYYY-MM-DD[T00:00:00Z]'),
  timeSelected: timeText(cells),
  timeslotRepresentations: cells,
  slot_time: cells.map(({ timeRepresentation }) => timeRepresentation),
  skip: 0,
});
