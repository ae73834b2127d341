import type { Review, ReviewChange } from '@/domain/records';
import { back, replace, thisScreen } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { ask } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { fields, listOrNone, withAbsent } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type Asking, batch, type StoreAction, venueRated } from '../store';
import { latest } from './latest';

interface WrittenReview {
  venue_id: string;
  user_id: string;
  rating: number;
  review: string;
  status: true;
}

type Write = Asking<ReviewChange>;

const newLoad = latest();

/** Loads the player's own review of a venue, if there is one. The store holds that of the venue asked about last. */
export const fetchYourReview =
  (body: { user_id: string; venue_id: string }): Asking<Review[]> =>
  async (dispatch) => {
    const isLatest = newLoad();
    dispatch({ type: commonConstants.FETCH_YOUR_REVIEW, payload: true });
    const answer = await ask('post', 'v2/venue/fetch_your_venue_review', body, {
      needs: listOrNone<Review>(),
    });
    if (answer.ok) await wait(200);
    if (isLatest())
      dispatch(
        answer.ok ? yourReview(answer.data[0]) : { type: commonConstants.FETCH_YOUR_REVIEW, payload: false },
      );
    return answer;
  };

export const submitReview =
  (review: WrittenReview): Write =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await dispatch(write('v2/venue/rate_and_review_venue', review));
    // In place of the form, so that no way back leads to a filled one.
    if (answer.ok && isStillOpen()) replace('ReviewSuccess');
    return answer;
  };

export const editReview =
  (review: WrittenReview & { _id: string }): Write =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await dispatch(write('v2/venue/edit_review', review));
    if (answer.ok) {
      dispatch(reviewToast('Your review has been edited', review.venue_id));
      if (isStillOpen()) back();
    }
    return answer;
  };

export const deleteReview =
  (review: Review): Write =>
  async (dispatch) => {
    const isStillOpen = thisScreen();
    const answer = await dispatch(write('v2/venue/delete_review', review, false));
    if (answer.ok) {
      dispatch(batch(yourReview(), reviewToast('Your review has been deleted', review.venue_id)));
      if (isStillOpen()) back();
    }
    return answer;
  };

/** The new rating shows wherever the venue does. */
const write =
  (path: string, review: { venue_id: string }, hasReview = true): Write =>
  async (dispatch) => {
    dispatch({ type: commonConstants.SUBMIT_REVIEW, payload: true });
    // A correction may follow while the first one hangs.
    const answer = await askInTurn(`review of ${review.venue_id}`, 'post', path, review, {
      needs: withAbsent(fields<ReviewChange>('avg_review', 'total_reviews'), { reviews: [] }),
      isRepeatable: true,
      // As for any other save: on a slow line ten seconds may not do.
      patience: 60_000,
    });
    if (!answer.ok) {
      dispatch({ type: commonConstants.SUBMIT_REVIEW, payload: false });
      return answer;
    }
    const { avg_review: rating, total_reviews: total_ratings, reviews } = answer.data;
    const saved = { venueId: review.venue_id, reviews, edit_review: hasReview, allow_to_review: true };
    dispatch(
      batch(venueRated({ _id: review.venue_id, ratings_and_reviews: { rating, total_ratings } }), {
        type: commonConstants.COMBINE_VENUE_REVIEW,
        payload: saved,
      }),
    );
    return answer;
  };

const yourReview = (review?: Review): StoreAction => ({
  type: commonConstants.FETCHED_YOUR_REVIEW,
  payload: review ?? {},
});

const reviewToast = (text: string, venue_id: string) => ({
  type: commonConstants.REVIEW_TOAST,
  payload: { type: true, text, venue_id, raised_at: Date.now() },
});

export const clearReviewToast = () => ({
  type: commonConstants.REVIEW_TOAST,
  payload: { type: false, text: '', venue_id: '', raised_at: 0 },
});
