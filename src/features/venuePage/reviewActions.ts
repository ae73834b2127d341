import type { Venue } from '@/domain/records';
import { getReviews } from '@/features/venues/actions/venuePage';
import { go } from '@/platform/navigation';
import type { Deferred } from '@/store/store';
import { venueEvent } from './events';

/** As many as the reviews screen can show. */
const most = 120;

export const loadReviews = ({ _id }: Venue) => getReviews(_id, most);

export const openReviews =
  (venue: Venue): Deferred =>
  (dispatch) => {
    go('ReviewsPage');
    dispatch(loadReviews(venue));
    dispatch(venueEvent('Venue -  See all Reviews', venue));
  };

/** Where the player writes, changes or deletes their own review. */
export const openReviewForm =
  (venue: Venue): Deferred =>
  (dispatch) => {
    go('WriteReview');
    dispatch(venueEvent('Venue - Add Review', venue));
  };
