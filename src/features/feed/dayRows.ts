import { getDay, groupByMonth, isItTodayrTom, toGoDate } from '@/domain/days';
import type { ListedGame } from '@/domain/records';
import { india, type Time } from '@/domain/time';

export interface DayRow {
  kind: 'day';
  /** "YYYYMMDD" */
  key: string;
  /** "Today", "Friday" */
  name: string;
  date: string;
  /** "Next week"; the days of this week say nothing. */
  weeks: string;
  games: ListedGame[];
}

/** Games by their day in India, the earliest day first. Invites are dated in full. */
export const dayRows = (games: ListedGame[], now: Time, isInvites = false): DayRow[] =>
  Object.entries(groupByMonth(games, 'start_time')).map(([key, ofDay]) => {
    const isInFull = isInvites || isItTodayrTom(key, now);
    return {
      kind: 'day',
      key,
      name: getDay(key, now),
      // The others have their weekday for a name.
      date: india(key).format(isInFull ? 'MMM D, dddd' : 'MMM D'),
      weeks: isInFull ? '' : toGoDate(key, now),
      games: ofDay,
    };
  });
