import type { Offer, Venue } from '@/domain/records';
import { found, text } from './checks';
import type { Call, Endpoints } from './endpoint';

export const venues: Endpoints = {
  'POST v2/venue/get_venue_details/:venue_id': (call) => venueOf(call),
  'GET v2/venue/get_venue_details/:venue_id': (call) => venueOf(call),
  'POST v2/venue/fetch_venue_offer': ({ state, body: { venue } }): Offer[] =>
    (Array.isArray(venue) ? venue : []).flatMap((id) => found(state.venues[text(id)], 'venue').offers),
};

/** Links write an id with "-" between its words. */
const venueOf = ({ state, params }: Call): Venue =>
  found(state.venues[params.venue_id.replaceAll('-', '_')], 'venue');
