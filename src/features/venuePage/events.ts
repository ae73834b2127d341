import type { Venue } from '@/domain/records';
import { cleverTapVenue } from '@/features/venues/events';
import { customCleverTapEvent } from '@/platform/analytics';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';

export const venueProperties = ({ type, venue: { name, area } }: Venue) => ({
  'Venue Name': name,
  Sport: type,
  Area: area,
});

/** Something that the player did on a venue's page. */
export const venueEvent = (name: string, venue: Venue, more: Record<string, unknown> = {}) =>
  storeMixPanelEvent(name, { ...venueProperties(venue), ...more });

/** A tap on one of the venues close to the open one. */
export const closeByVenueOpened =
  (other: Venue, { venue }: Venue): Deferred =>
  (dispatch) => {
    const from = { 'From Venue': `${venue.name} ${venue.area}` };
    const seen = { VenueId: other._id, From: 'Other Venues Closeby', ...from };
    dispatch(venueEvent('Venue Open', other, seen));
    customCleverTapEvent('Venue Open', {
      ...cleverTapVenue(other),
      From: 'Similar Venues Nearby ',
      ...from,
    });
  };
