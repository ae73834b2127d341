import type { Slot, SlotAvailability, SlotGroup, VenueType } from './records';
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
  now: Time = new Date(),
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
