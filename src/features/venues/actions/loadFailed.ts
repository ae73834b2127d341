import type { Answer } from '@/server/ask';
import { venueConstants } from '@/store/actionTypes';
import type { VenueLoad } from '@/store/slices/venue';

type Failure = Extract<Answer<unknown>, { ok: false }>;

/** Ends a load: its screen says why and offers to try again, unless it still shows what came before. */
export const loadFailed = (load: VenueLoad, { message }: Failure) => ({
  type: venueConstants.ERROR,
  payload: { load, message },
});
