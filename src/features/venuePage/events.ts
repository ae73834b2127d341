import type { Venue } from '@/domain/records';
import { storeMixPanelEvent } from '@/store/actions/analytics';

export const placeOf = ({ type, venue: { name, area } }: Venue) => ({
  'Venue Name': name,
  Sport: type,
  Area: area,
});

/** Something that the player did on a venue's page. */
export const venueEvent = (name: string, venue: Venue, more: Record<string, unknown> = {}) =>
  storeMixPanelEvent(name, { ...placeOf(venue), ...more });
