import type { SlotGroup } from './records';
import { india, type Time } from './time';

/** In the order of the pages of the slot grid. */
const dayParts: { name: SlotGroup['text']; from: string }[] = [
  { name: 'Twilight', from: '00:00' },
  { name: 'Morning', from: '05:40' },
  { name: 'Noon', from: '11:40' },
  { name: 'Evening', from: '17:40' },
];

export const getDayPartIndex = (time: Time): number => {
  const clock = india(time).format('HH:mm');
  return dayParts.filter(({ from }) => from <= clock).length - 1;
};

export const getZQCurrentTimezone = (time: Time): SlotGroup['text'] => dayParts[getDayPartIndex(time)].name;

interface DayIcon {
  img: 'morning' | 'afternoon' | 'evening' | 'night';
  style: { width: number; height: number };
  type: 'morning' | 'afternoon' | 'evening' | 'night';
}

const night: DayIcon = { img: 'night', style: { width: 18, height: 18 }, type: 'night' };
const icons: { before: number; icon: DayIcon }[] = [
  { before: 5, icon: night },
  { before: 12, icon: { img: 'morning', style: { width: 19, height: 12 }, type: 'morning' } },
  { before: 16, icon: { img: 'afternoon', style: { width: 19, height: 16 }, type: 'afternoon' } },
  { before: 19, icon: { img: 'evening', style: { width: 19, height: 12 }, type: 'evening' } },
];

/** The picture for the hour in which a game starts, 0 to 23. */
export const dayIcons = (hour: number | string): DayIcon =>
  icons.find(({ before }) => Number(hour) < before)?.icon ?? night;

/**
 * Whether a clock time lies in a daily window; the end is outside it. Times are "HH:mm" or "HHmm".
 * A window that ends before it starts runs past midnight, and one that ends as it starts is the whole day.
 */
export const isTimeBetween = (time: string, start: string, end: string): boolean => {
  const [at, from, to] = [time, start, end].map((clock) => Number(clock.replace(':', '')));
  return to <= from ? at >= from || at < to : at >= from && at < to;
};
