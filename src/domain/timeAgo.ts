import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { Time } from './time';

dayjs.extend(relativeTime);

/** "3 hours ago"; "in 3 hours" for what lies ahead. Takes true instants. */
export const timeAgo = (instant: Time, now: Time): string => dayjs(instant).from(now);

/** The same without a word about the direction: "3 hours". */
export const timeApart = (instant: Time, now: Time): string => dayjs(instant).from(now, true);

/** How long until a game begins, as its cards say it: "20 mins", "1 hr", "5 hrs", "3d", "2 months". */
export const timeToGo = (start: Time, now: Time): string => {
  const hours = Math.trunc((dayjs(start).valueOf() - dayjs(now).valueOf()) / 3_600_000);
  const words = timeApart(start, now);
  if (words === 'a day') return `${hours} hrs`;
  return words
    .replace(/^(a few seconds|an?) ?/, '1 ')
    .replace(/^1 $/, '1 min')
    .replace(/minute/, 'min')
    .replace(/hour/, 'hr')
    .replace(/ days?/, 'd');
};

/** How old something is, in short: "12 minutes", "1 hr", "5 hrs", "30 hrs", "3 days". */
export const toGo = (instant: Time, now: Time): string => {
  const words = timeApart(instant, now);
  if (words === 'a day') return `${Math.abs(dayjs(now).diff(instant, 'hour'))} hrs`;
  return words.replace('an hour', '1 hr').replace('a month', '1 month').replace('hours', 'hrs');
};
