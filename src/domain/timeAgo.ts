import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { Time } from './time';

dayjs.extend(relativeTime);

/** "3 hours ago"; "in 3 hours" for what lies ahead. Takes true instants. */
export const timeAgo = (instant: Time, now: Time = new Date()): string => dayjs(instant).from(now);

/** The same without a word about the direction: "3 hours". */
export const timeApart = (instant: Time, now: Time = new Date()): string => dayjs(instant).from(now, true);
