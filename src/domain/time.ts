import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);

export type Time = string | number | Date | Dayjs;

const indianOffset = 330;

/** A true instant (a text with an offset, epoch milliseconds, a date), shown on the Indian clock. */
export const india = (instant: Time = new Date()): Dayjs => dayjs(instant).utcOffset(indianOffset);

/** An Indian clock reading. Some records write it with a "Z" or no zone at all: only its digits count. */
export const indianClock = (reading: string): Dayjs =>
  dayjs.utc(reading.replace(/(Z|[+-]\d\d:?\d\d)$/, '')).utcOffset(indianOffset, true);

/** The day in India, as "YYYYMMDD". */
export const dayKey = (instant: Time = new Date()): string => india(instant).format('YYYYMMDD');
