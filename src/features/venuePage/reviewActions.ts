import type { Venue } from '@/domain/records';
import { go } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import type { Deferred } from '@/store/store';
import { getReviews } from '../venues/actions/venuePage';

/** As many as the reviews screen can show. */
const most = 120;

export const loadReviews = ({ _id }: Venue) => getReviews(_id, most);

export const openReviews =
  (venue: Venue): Deferred =>
  (dispatch) => {
    go('ReviewsPage');
    dispatch(loadReviews(venue));
    dispatch(storeMixPanelEvent('Venue -  See all Reviews', named(venue)));
  };

/** Where the player writes, changes or deletes their own review. */
export const openReviewForm =
  (venue: Venue): Deferred =>
  (dispatch) => {
    go('WriteReview');
    dispatch(storeMixPanelEvent('Venue - Add Review', named(venue)));
  };

const named = ({ type, venue: { name, area } }: Venue) => ({ 'Venue Name': name, Sport: type, Area: area });
