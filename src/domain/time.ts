import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

export type Time = string | number | Date | Dayjs;

const indianOffset = 330;
const minute = 60_000;
const zone = /(Z|[+-]\d\d:?\d\d)$/i;

/**
 * A true instant (a text with an offset, epoch milliseconds, a date), shown on the Indian clock.
 * A text without an offset, such as a day key, is a reading of that clock.
 */
export const india = (instant: Time): Dayjs => {
  if (typeof instant === 'string' && !zone.test(instant)) return indianClock(instant);
  return onIndianClock(dayjs(instant).valueOf() + indianOffset * minute);
};

/** An Indian clock reading. Some records write it with a "Z" or no zone at all: only its digits count. */
export const indianClock = (reading: string): Dayjs =>
  onIndianClock(dayjs.utc(reading.replace(zone, '')).valueOf());

/** The day in India, as "YYYYMMDD". */
export const dayKey = (instant: Time): string => india(instant).format('YYYYMMDD');

/** Calendar days in India from today to the given time: 0 is today, 1 tomorrow, -1 yesterday. */
export const daysFromToday = (instant: Time, now: Time): number =>
  india(instant).startOf('day').diff(india(now).startOf('day'), 'day');

/** What dayjs keeps inside: the date whose UTC fields it shows, and extras that its copies inherit. */
type Insides = Dayjs & { $d: Date; $x: { indian?: true } };

const onIndianClock = (shifted: number): Dayjs => {
  const time = dayjs.utc(shifted) as Insides;
  time.$x.indian = true;
  return time;
};

dayjs.extend(utc);
dayjs.extend(advancedFormat);
dayjs.extend(customParseFormat);

// The library keeps the time of another zone in the machine's own, where hours are missing or doubled when
// its clocks change. Indian times are kept in UTC instead, which has every hour once.
dayjs.extend((_options, { prototype }) => {
  const usual = { ...prototype } as Dayjs & { toDate(raw?: 's'): Date };
  Object.assign(prototype, {
    valueOf(this: Insides) {
      return this.$x.indian ? this.$d.getTime() - indianOffset * minute : usual.valueOf.call(this);
    },
    toDate(this: Insides, raw?: 's') {
      if (!this.$x.indian) return usual.toDate.call(this, raw);
      return new Date(raw ? this.$d : this.valueOf());
    },
    utcOffset(this: Insides, ...change: [] | [number, boolean?]) {
      if (this.$x.indian && change.length === 0) return indianOffset;
      return usual.utcOffset.apply(this, change as [number]);
    },
    format(this: Insides, pattern?: string) {
      return usual.format.call(this, pattern ?? (this.$x.indian ? 'YYYY-MM-DDTHH:mm:ssZ' : undefined));
    },
  });
});
