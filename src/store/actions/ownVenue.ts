import { venueConstants } from '../actionTypes';
import type { OwnVenue } from '../slices/venue';

/** Keeps what was loaded for a venue, for every screen that was opened for it. */
export const keepOfVenue = (venueId: string, parts: OwnVenue) => ({
  type: venueConstants.OF_VENUE,
  payload: { venueId, ...parts },
});
