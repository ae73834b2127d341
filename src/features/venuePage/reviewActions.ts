/*
 * Opens the list of a venue's reviews, or the form for the player's own, and reports the press as
 * an event. Both actions navigate first and then dispatch the event.
 */
import type { Venue } from '@/domain/records';
import { push } from '@/platform/navigation';
import type { Deferred } from '@/store/store';
import { venueEvent } from './events';
import { venueRoute } from './rules';

export const openReviews =
  (venue: Venue): Deferred =>
  (dispatch) => {
    push('ReviewsPage', venueRoute(venue));
    dispatch(venueEvent('Venue -  See all Reviews', venue));
  };

/** Where the player writes, changes or deletes their own review. */
export const openReviewForm =
  (venue: Venue): Deferred =>
  (dispatch) => {
    push('WriteReview', venueRoute(venue));
    dispatch(venueEvent('Venue - Add Review', venue));
  };
