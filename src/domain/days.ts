import type { Dayjs } from 'dayjs';
import { dayKey, daysFromToday, india, type Time } from './time';

export const isItTodayrTom = (day: Time, now: Time): boolean => [0, 1].includes(daysFromToday(day, now));

/** "Today", "Tomorrow" or the full name of the weekday. */
export const getDay = (day: Time, now: Time): string =>
  ({ 0: 'Today', 1: 'Tomorrow' })[daysFromToday(day, now)] ?? india(day).format('dddd');

/** "Yesterday", "Today", "Tomorrow" or the short name of the weekday. */
export const getDates = (day: Time, now: Time): string =>
  ({ [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' })[daysFromToday(day, now)] ?? india(day).format('ddd');

/** "Today" and its neighbours by name, other days as "Mar 5th, Tuesday". */
export const gameDayLabel = (day: Time, now: Time): string =>
  ({ [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' })[daysFromToday(day, now)] ??
  india(day).format('MMM Do, dddd');

/** Today and so many days after it, each from its midnight on. A window of 0 counts as 15. */
export const comingDays = (booking_window = 0, now: Time): Dayjs[] =>
  Array.from({ length: (booking_window || 15) + 1 }, (_, ahead) =>
    india(now).startOf('day').add(ahead, 'day'),
  );

/** How many weeks ahead a day lies: nothing for this week, "Next week", "In 2 weeks". */
export const toGoDate = (day: Time, now: Time): string => {
  // Weeks start on Monday here, and a Sunday already counts to the coming one.
  const monday = india(now).startOf('week').add(1, 'day');
  const weeks = Math.floor(india(day).diff(monday, 'day', true) / 7);
  if (weeks < 1) return '';
  return weeks === 1 ? 'Next week' : `In ${weeks} weeks`;
};

/** By day key, the earliest day first: keys that are whole numbers are always read in rising order. */
type ByDay<Item> = Record<string, Item[]>;

/** By day, in spite of the name. */
export const groupByMonth = <Field extends string, Item extends { [Key in Field]: Time }>(
  items: Item[],
  field: Field,
) => groupByDay(items, (item) => item[field]);

/** Waits for a use. The same for invites, by a time of their game. */
export const groupByInviteDay = <Field extends string, Invite extends { game: { [Key in Field]: Time } }>(
  invites: Invite[],
  field: Field,
) => groupByDay(invites, ({ game }) => game[field]);

interface DaySection<Item> {
  /** "MM-DD-YYYY". */
  title: string;
  data: (Item | { none: string })[];
  /** Today, without a game. */
  empty: boolean;
}

/**
 * Waits for a use. Games in sections by day, for a list: upcoming ones from the earliest on, today always among them;
 * past ones from the latest.
 */
export const groupByResults = <Item extends { start_time: Time }>(
  games: Item[],
  isUpcoming: boolean,
  now: Time,
): DaySection<Item>[] => {
  const today = dayKey(now);
  const days: ByDay<Item | { none: string }> = groupByDay(games, ({ start_time }) => start_time);
  const isEmpty = isUpcoming && !days[today];
  if (isEmpty) days[today] = [{ none: 'No Games Available' }];
  const sections = Object.entries(days).map(([key, data]) => ({
    title: india(key).format('MM-DD-YYYY'),
    data,
    empty: isEmpty && key === today,
  }));
  return isUpcoming ? sections : sections.reverse();
};

const groupByDay = <Item>(items: Item[], timeOf: (item: Item) => Time): ByDay<Item> => {
  const days: ByDay<Item> = {};
  for (const item of items) {
    const key = dayKey(timeOf(item));
    days[key] ??= [];
    days[key].push(item);
  }
  return days;
};
