import type { Review, ReviewChange } from '@/domain/records';
import { india } from '@/domain/time';
import { found, keptText, text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { newId } from '../ids';
import { summary } from '../players';
import type { State, StoredReview } from '../state';

const longest = 200;
/** As many as the venue's page shows and a little more. */
const latest = 4;

export const reviews: Endpoints = {
  'POST v2/venue/fetch_your_venue_review': ({ state, me, body }): Review[] => {
    const own = ownReview(state, me._id, text(body.venue_id));
    return own ? [reviewRecord(state, own)] : [];
  },

  // A player has one review of a venue: a second one takes the first one's place.
  'POST v2/venue/rate_and_review_venue': (call) => {
    const { state, me, now, body } = call;
    const { _id: venue_id } = found(state.venues[text(body.venue_id)], 'venue');
    const { _id = newId('review') } = ownReview(state, me._id, venue_id) ?? {};
    // The app shows the day of this text's own zone.
    const created_at = india(now).format();
    state.reviews[_id] = { _id, venue_id, user_id: me._id, ...readReview(call), created_at, status: true };
    return changeOf(state, venue_id);
  },

  'POST v2/venue/edit_review': (call) => {
    const review = ownReviewOf(call);
    Object.assign(review, readReview(call));
    return changeOf(call.state, review.venue_id);
  },

  'POST v2/venue/delete_review': (call) => {
    const { state, body } = call;
    const held = state.reviews[text(body._id)] && ownReviewOf(call);
    if (held) delete state.reviews[held._id];
    // One that is gone already was deleted by a request whose answer was lost.
    return changeOf(state, held?.venue_id ?? text(body.venue_id));
  },
};

/** Newest first. */
export const reviewsOf = (state: State, venueId: string): Review[] =>
  listedReviews(state, venueId)
    .sort((one, other) => Date.parse(other.created_at) - Date.parse(one.created_at))
    .map((review) => reviewRecord(state, review));

const listedReviews = (state: State, venueId: string): StoredReview[] =>
  Object.values(state.reviews).filter(({ venue_id, status }) => venue_id === venueId && status);

/** For the venue's page. */
export const latestReviewsOf = (state: State, venueId: string) => reviewsOf(state, venueId).slice(0, latest);

/** The venue's rating always follows from its reviews. */
export const rateVenue = (state: State, venueId: string) => {
  const rated = ratingOf(listedReviews(state, venueId));
  found(state.venues[venueId], 'venue').ratings_and_reviews = rated;
  return rated;
};

export const ratingOf = (reviews: StoredReview[]) => {
  const sum = reviews.reduce((total, { rating }) => total + Number(rating), 0);
  const average = sum / (reviews.length || 1);
  return { rating: Math.round(average * 100) / 100, total_ratings: reviews.length };
};

const changeOf = (state: State, venueId: string): ReviewChange => {
  const { rating, total_ratings } = rateVenue(state, venueId);
  return {
    avg_review: rating,
    total_reviews: total_ratings,
    reviews: latestReviewsOf(state, venueId),
  };
};

const reviewRecord = (state: State, review: StoredReview): Review => {
  const author = state.users[review.user_id];
  return { ...review, user_id: author ? summary(author) : null };
};

export const ownReview = (state: State, userId: string, venueId: string) =>
  Object.values(state.reviews).find(({ user_id, venue_id }) => user_id === userId && venue_id === venueId);

const ownReviewOf = ({ state, me, body }: Call): StoredReview => {
  const review = found(state.reviews[text(body._id)], 'review');
  if (review.user_id !== me._id) throw new Refusal('This is not your review.', 403);
  return review;
};

const readReview = ({ body }: Call) => {
  const rating = Number(body.rating);
  if (![1, 2, 3, 4, 5].includes(rating)) throw new Refusal('Give one to five stars.');
  return { rating, review: keptText(body.review ?? '', longest) };
};
