import type { Slot, SlotAvailability, SlotGroup, Venue, VenueType } from './records';
import { dayKey, india, type Time } from './time';

/**
 * Marks the slots of a day: whether enough courts are free, whether they lie in the past, and which one runs now.
 * A slot whose free courts are not known stays as it is.
 */
export const computeAvailability = (
  groups: SlotGroup[],
  { slots_available = {} }: Partial<SlotAvailability>,
  format: VenueType,
  day: Time,
  courts: number,
  now: Time,
): SlotGroup[] => {
  const today = dayKey(now);
  const isToday = dayKey(day) === today;
  const isPastDay = dayKey(day) < today;
  const clock = india(now).format('HHmm');

  const mark = (slot: Slot): Slot => {
    const side = slots_available[slot.timeRepresentation];
    const free = side?.[format];
    if (free === undefined) return slot;
    const [start, end] = slot.timeRepresentation.split('-');
    const isLast = end === '0000';
    return {
      ...slot,
      side,
      available: Number.parseInt(String(free), 10) >= courts,
      // The last slot of the day can be booked until midnight, others until the minute after their start.
      timeOut: isPastDay || (isToday && !isLast && start < clock),
      blocked: false,
      toggle: false,
      show_time: isToday,
      current_time: start <= clock && (isLast || clock < end),
    };
  };
  return groups.map((group) => ({ ...group, item: group.item.map(mark) }));
};

/** Such a half hour can no longer be had. In the minute of its start it still can. */
export const hasBegun = ({ timeRepresentation }: Pick<Slot, 'timeRepresentation'>, day: Time, now: Time) =>
  dayKey(day) + timeRepresentation.slice(0, 4) < india(now).format('YYYYMMDDHHmm');

/** The rule that half hours in a row break: too short a booking, or a venue that takes whole hours alone. */
export const brokenHourRule = (
  cells: Pick<Slot, 'timeRepresentation'>[],
  { half_hour }: Pick<Venue['venue'], 'half_hour'>,
): 'shortest' | 'whole' | undefined => {
  if (cells.length < 2) return 'shortest';
  const isWhole = cells.length % 2 === 0 && cells[0].timeRepresentation.slice(2, 4) === '00';
  if (half_hour && !isWhole) return 'whole';
};
