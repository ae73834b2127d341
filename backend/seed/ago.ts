import { india, type Time } from '@/domain/time';

/** On the Indian clock. */
const wakes = 7.5;
const sleeps = 22.5;
const minute = 60_000;

/** Minutes. Nobody writes or pays at night, so a day has its waking hours alone. */
export const hour = 60;
export const day = (sleeps - wakes) * hour;

/** An instant so many waking minutes before another one, written as the backend writes its own. */
export const ago = (from: Time, minutes: number): string => {
  const now = india(from);
  const morning = now.startOf('day').valueOf() + wakes * hour * minute;
  const awake = Math.min(day, Math.max(0, (now.valueOf() - morning) / minute)) - minutes;
  const days = Math.ceil(awake / day) - 1;
  return new Date(morning + (24 * hour * days + awake - day * days) * minute).toISOString();
};

/** The same after it. */
export const later = (from: Time, minutes: number): string => ago(from, -minutes);
