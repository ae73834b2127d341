import type { Offer, Slot, SlotGroup } from '@/domain/records';
import { type brokenHourRule, hasBegun } from '@/domain/slots';
import type { Time } from '@/domain/time';

/** The half hours (by `sId`) that are picked after a press on one: always a run, which a press elsewhere begins anew. */
export const pickSlot = (picked: number[], pressed: number): number[] => {
  const next = picked.includes(pressed)
    ? picked.filter((sId) => sId !== pressed)
    : [...picked, pressed].sort((one, other) => one - other);
  const isRun = next.every((sId, at) => at === 0 || sId === next[at - 1] + 1);
  return isRun ? next : [pressed];
};

/** The picked cells of a day, in its order. The last one of a page only labels its end. */
export const pickedCells = (groups: SlotGroup[], picked: number[]): Slot[] =>
  groups.flatMap(({ item }) => item.slice(0, 12)).filter(({ sId }) => picked.includes(sId));

/** Those that can still be had. */
export const notBegun = (cells: Slot[], day: Time, now: Time): Slot[] =>
  cells.filter((cell) => !hasBegun(cell, day, now));

/** "6 PM - 7:30 PM". */
export const timeText = (cells: Slot[]): string => {
  const last = cells.at(-1);
  return last ? `${cells[0].time} - ${last.timeEnd} ${last.representation}` : '';
};

/** What a player is told when picked half hours can't be had. */
export interface Problem {
  icon: 'hold-over' | 'slot_blocked';
  heading: string;
  body: string;
}

export const taken: Problem = {
  icon: 'slot_blocked',
  heading: 'Oops! Slot blocked',
  body: 'This slot has been blocked by another user. Please try again in a few minutes.',
};

type HourRule = NonNullable<ReturnType<typeof brokenHourRule>>;

/** Why "Next" doesn't go on. */
export const hourRuleWords: Record<HourRule, { heading: string; body: string }> = {
  shortest: { heading: 'Pick at least 1 hour!', body: 'We do not accept half hour bookings.' },
  whole: {
    heading: 'Pick only whole hours.',
    body: 'This venue accepts whole hour bookings only. (Eg: 7:00 am-8:00 am, 4:00 pm-5:00 pm)',
  },
};

/** The same once a booking was chosen, and time has gone on meanwhile. */
export const lateHourRuleWords: Record<HourRule, [text: string, example?: string]> = {
  shortest: ['Please pick a minimum of 1 hour to continue'],
  whole: [
    'This venue only allows whole-hour bookings for all available slots.',
    '(E.g: 7:00am-8:00am, 12:00pm-2:00pm .etc)',
  ],
};

/** The one that holds for the picked slots comes first, then the special ones. */
export const offersInOrder = (offers: Offer[], applied: string | 0): Offer[] => {
  const rank = ({ _id, special_offer }: Offer) => (_id === applied ? 0 : special_offer ? 1 : 2);
  const first = offers.filter(({ _id }, at) => offers.findIndex((other) => other._id === _id) === at);
  return first.sort((one, other) => rank(one) - rank(other));
};
