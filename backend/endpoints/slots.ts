import type { Offer, SlotAvailability, SlotGroup } from '@/domain/records';
import { found, text } from '../checks';
import { type Endpoints, Success } from '../endpoint';
import { freeCourts, halfHours, readDay, slotPrice } from '../slots';

export const slots: Endpoints = {
  'POST user/slots_list': () => new Success(null, { slots: dayOf(() => 0) }),

  'POST user/slots_list1/:venue_id': ({ state, params, body }) => {
    const venue = found(state.venues[params.venue_id], 'venue');
    const isWeekend = ['saturday', 'sunday'].includes(text(body.day));
    return new Success(null, { slots: dayOf((start) => slotPrice(venue, start, isWeekend)) });
  },

  // What the player holds themselves is free to them.
  'POST user/slots_available/:venue_id': ({ state, me, params, body, now }): SlotAvailability => {
    const venue = found(state.venues[params.venue_id], 'venue');
    const day = readDay(body.booking_date);
    const times = halfHours.slice(0, 48).map(({ timeRepresentation }) => timeRepresentation);
    return {
      slots_available: Object.fromEntries(
        times.map((time) => [time, freeCourts(state, venue, day, time, now, me._id)]),
      ),
    };
  },

  'POST v2/venue/fetch_venue_offer': ({ state, body: { venue } }): Offer[] =>
    (Array.isArray(venue) ? venue : []).flatMap((id) => found(state.venues[text(id)], 'venue').offers),
};

const parts: SlotGroup['text'][] = ['Twilight', 'Morning', 'Noon', 'Evening'];

const dayOf = (priceAt: (start: string) => number): SlotGroup[] =>
  parts.map((part, at) => ({
    id: at,
    text: part,
    item: halfHours
      .slice(12 * at, 12 * at + 13)
      .map((slot) => ({ ...slot, price: priceAt(slot.timeRepresentation.slice(0, 4)) })),
  }));
