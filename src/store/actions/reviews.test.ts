import { noNetwork } from '@tests/backendAdapter';
import { delayRequest, startSession } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import type { Review, VenueCollection } from '@/domain/records';
import { instance } from '@/server/client';
import { venueConstants } from '../actionTypes';
import { store } from '../store';
import { keepOfVenue } from './ownVenue';
import { deleteReview, editReview, fetchYourReview, submitReview } from './reviews';

let { backend, me } = startSession();
const venue_id = 'tower_park_turf_football';

beforeEach(() => {
  ({ backend, me } = startSession());
  backend.state.reviews = {};
  for (const [user_id, rating] of [
    ['user_vikram', 4],
    ['user_meera', 5],
  ] as const)
    backend.state.reviews[user_id] = {
      _id: user_id,
      user_id,
      venue_id,
      rating,
      review: '',
      status: true,
      created_at: '2026-01-01T10:00:00+05:30',
    };
  open(venue_id);
});

const nothingNear = { close_by_venue: [], reviews: [], allow_to_review: false, edit_review: false };
const open = (id: string) =>
  store.dispatch(keepOfVenue(id, { venue: structuredClone(backend.state.venues[id]), near: nothingNear }));
const page = () => store.getState().venueReducer;
const near = () => page().pages[venue_id].near;
const rated = (id = venue_id) => page().pages[id].venue?.ratings_and_reviews;
const written = (rating: number, review = '') =>
  ({ venue_id, user_id: me._id, rating, review, status: true }) as const;
const loadOwn = async () => {
  await store.dispatch(fetchYourReview({ user_id: me._id, venue_id }));
  return page().your_review as Review;
};

test('a review is written, replaced, changed and deleted, and the rating follows', async () => {
  expect(await loadOwn()).toEqual({});
  await store.dispatch(submitReview(written(1)));
  await store.dispatch(submitReview(written(2, ' Muddy ')));
  expect(rated()).toEqual({ rating: 3.67, total_ratings: 3 });
  expect(page().review_loading).toBe(false);
  expect(near()?.edit_review).toBe(true);
  expect(near()?.reviews[0]).toMatchObject({ review: 'Muddy', user_id: { handle: 'asha' } });

  const own = await loadOwn();
  await store.dispatch(editReview({ ...written(3), _id: own._id }));
  expect(rated()).toEqual({ rating: 4, total_ratings: 3 });
  expect(store.getState().commonReducer.review_text).toBe('Your review has been edited');

  await store.dispatch(deleteReview(own));
  expect(rated()).toEqual({ rating: 4.5, total_ratings: 2 });
  expect(backend.state.venues[venue_id].ratings_and_reviews).toEqual({ rating: 4.5, total_ratings: 2 });
  expect(near()).toMatchObject({ edit_review: false, allow_to_review: true });
  expect(page().your_review).toEqual({});
  // Also when the first answer was lost.
  expect(await store.dispatch(deleteReview(own))).toMatchObject({ ok: true });
});

test('the new rating reaches every copy of the venue, and no other', async () => {
  const { [venue_id]: rated, shuttle_house_badminton: other } = structuredClone(backend.state.venues);
  const collections = [{ _id: 'near', venues: [{ venue_id: rated, position: 0 }] }] as VenueCollection[];
  store.dispatch({ type: venueConstants.HOME_VENUES, payload: [other, rated] });
  store.dispatch({ type: venueConstants.FETCH_COLLECTION, payload: collections });
  const { games, before } = { games: store.getState().gameReducer, before: page().home_venues };

  await store.dispatch(submitReview(written(3)));
  const [sameOther, copy] = page().home_venues;
  const [{ venues }] = page().collection;
  for (const { ratings_and_reviews } of [copy, venues[0].venue_id])
    expect(ratings_and_reviews).toEqual({ rating: 4, total_ratings: 3 });
  expect(sameOther).toBe(before[0]);
  expect(store.getState().gameReducer).toBe(games);
});

test('a refused or lost review changes nothing and ends the spinner', async () => {
  const before = page();
  const others = { ...written(1), _id: 'user_vikram' };
  expect(await store.dispatch(editReview(others))).toMatchObject({ ok: false, status: 403 });
  expect(await store.dispatch(submitReview(written(6)))).toMatchObject({ ok: false });
  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(submitReview(written(5)))).toMatchObject({ ok: false, offline: true });
  expect(page()).toEqual(before);
  expect(await store.dispatch(fetchYourReview({ user_id: me._id, venue_id }))).toMatchObject({ ok: false });
  expect(page().your_review_loading).toBe(false);
});

test('a review changes the page of its own venue alone', async () => {
  const other = 'shuttle_house_badminton';
  open(other);
  const before = page().pages[other];
  await store.dispatch(submitReview(written(1)));
  expect(near()?.edit_review).toBe(true);
  expect(page().pages[other]).toBe(before);
});

test('the last word on a venue stays, though the one before reaches the backend late', async () => {
  const kept = () => Object.values(backend.state.reviews).find(({ user_id }) => user_id === me._id);
  const arriveFirst = delayRequest('v2/venue/rate_and_review_venue');
  const reviews = [submitReview(written(5)), submitReview(written(1, 'Muddy'))].map(store.dispatch);
  setTimeout(arriveFirst);
  await Promise.all(reviews);
  expect(kept()).toMatchObject({ rating: 1, review: 'Muddy' });

  const own = await loadOwn();
  const arriveDeletion = delayRequest('v2/venue/delete_review');
  const changes = [deleteReview(own), submitReview(written(4))].map(store.dispatch);
  setTimeout(arriveDeletion);
  await Promise.all(changes);
  expect(kept()).toMatchObject({ rating: 4 });
  expect(near()?.edit_review).toBe(true);
});
