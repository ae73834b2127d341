/*
 * Runs the whole app against a backend held in memory and follows a review from the form to the
 * venue page: writing, changing, deleting, failing and arriving late. Tests start from openVenue,
 * which fills the backend before the app opens, and then check both the screen and the backend's
 * state. delayReply and cutOff are set up just before the press whose request they affect, and
 * each returns a function that ends the delay or the outage. The last test needs no reviews and
 * opens the app itself.
 */
import { rateVenue } from '@backend/endpoints/reviews';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { cutOff, delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import { back, push } from '@/platform/navigation';

const venue_id = 'tower_park_turf_football';

/** Asha on the page of a venue that these players have rated. */
const openVenue = async (ratings: Record<string, number>, review = 'Muddy after rain') => {
  const backend = newBackend();
  const created_at = '2026-03-05T22:00:00Z';
  // Replaces every review in the backend, so that counts such as "2 ratings" depend on the test
  // alone. Each review takes its author's id as its own, so a player has at most one.
  backend.state.reviews = Object.fromEntries(
    Object.entries(ratings).map(([user_id, rating]) => [
      user_id,
      { _id: user_id, user_id, venue_id, rating, review, created_at, status: true },
    ]),
  );
  // Has to run after the reviews are in place and before the app opens and reads the venue.
  rateVenue(backend.state, venue_id);
  const app = await openApp({
    backend,
    as: 'asha',
    at: 'VenueScreen',
    params: { venue_id, sport: 'football' },
  });
  // A function and not a value, so that each call, also from expect.poll, reads the backend's
  // present state.
  const own = () => Object.values(backend.state.reviews).filter(({ user_id }) => user_id === 'user_asha');
  return { ...app, own };
};

test('a new review is posted once, and no way back leads to the filled form', async () => {
  const app = await openVenue({ user_vikram: 4 });
  // Two quick presses open one form.
  const rate = await app.sees('Rate this venue');
  rate.click();
  rate.click();
  await app.sees('How was your game at');
  // Submit appears only after stars have been chosen.
  await app.seesNo('Submit');
  await app.press('5 stars');
  await app.sees('Excellent!');
  await app.press('3 stars');
  await app.sees('Average');
  await app.type('reviewText', '  Good lights  ');

  // Holding the reply back makes the time in between visible: Submit has to be gone while the
  // request is under way, so that it cannot be sent twice.
  const arrive = delayReply('v2/venue/rate_and_review_venue');
  await app.press('Submit');
  await app.seesNo('Submit');
  arrive();
  await app.sees('Thank you for your review!');
  // The last choice of stars counts, and the spaces around the text are trimmed.
  expect(app.own()).toMatchObject([{ rating: 3, review: 'Good lights' }]);

  // Uses the browser's own history, where a form left behind would come up again. The count is
  // then 2, from Vikram and Asha.
  window.history.back();
  await app.sees('Edit your review');
  expect(openRoute().name).toBe('VenueScreen');
  await app.sees('2 ratings');
  await app.sees('Good lights');
});

test('a new rating also shows on the page below, which lists the venue as one close by', async () => {
  const app = await openVenue({});
  // The test id of a tile in the strip of venues close by: name and area in lower case.
  await app.press('second avenue arena-anna nagar');
  await app.press('Rate this venue');
  await app.press('1 star');
  await app.press('Submit');
  await app.press('Close');
  await app.sees('Edit your review');
  // The new average is absent from the rated venue's own page, so the "1.0" seen after going back
  // must come from the page below.
  await app.seesNo('1.0');
  window.history.back();
  await app.sees('1.0');
  expect(openRoute().params).toMatchObject({ venue_id });
});

test('a review is changed only when something differs, and deleted only after a question', async () => {
  const app = await openVenue({ user_asha: 4, user_vikram: 5 });
  await app.press('Edit your review');
  await app.sees('Muddy after rain');
  await app.seesNo('Save');
  await app.press('2 stars');
  await app.sees('Save');
  // Four stars is the stored rating, so nothing differs any more and Save disappears again.
  await app.press('4 stars');
  await app.seesNo('Save');
  await app.type('reviewText', 'Drained well now');
  await app.press('Save');
  await app.sees('Your review has been edited');
  // The same id shows that the review was changed in place and not added as a second one.
  expect(app.own()).toMatchObject([{ _id: 'user_asha', rating: 4, review: 'Drained well now' }]);

  await app.press('Edit your review');
  await app.press('Delete review');
  // Cancel must leave the review alone, so that Delete can be asked for again.
  await app.press('Cancel');
  await app.press('Delete review');
  await app.press('Delete');
  await app.sees('Your review has been deleted');
  await app.sees('Rate this venue');
  await app.sees('1 rating');
  expect(app.own()).toEqual([]);
});

test('the word about a changed review stands on the page of its own venue alone', async () => {
  const app = await openVenue({ user_asha: 4 });
  await app.press('Edit your review');
  await app.type('reviewText', 'Drained well now');
  const arrive = delayReply('v2/venue/edit_review');
  await app.press('Save');
  await app.seesNo('Save');
  // Leaves the form and the venue page while the save is still waiting for its reply, then opens
  // another venue.
  back(2);
  push('VenueScreen', { venue_id: 'second_avenue_arena_football' });
  await app.sees('Second Avenue Arena');
  arrive();
  await expect.poll(app.own).toMatchObject([{ review: 'Drained well now' }]);
  // Waiting until the message is in the store gives the next line its meaning; before that, the
  // page could not have shown it anyway.
  await expect.poll(() => app.store.getState().commonReducer.review_text).toBe('Your review has been edited');
  await app.seesNo('Your review has been edited');
});

test('a review that cannot be read is asked for again, never replaced by a blank one', async () => {
  const app = await openVenue({ user_asha: 2 });
  await app.sees('Edit your review');
  // Cut off only after the page has loaded, so that just the form's own request fails.
  const reconnect = cutOff('v2/venue/fetch_your_venue_review');
  await app.press('Edit your review');
  await app.sees('No connection');
  // Without stars on the screen there is no form, and so nothing that could overwrite the stored
  // review.
  await app.seesNo('1 star');
  reconnect();
  await app.press('Retry');
  await app.sees('Muddy after rain');
});

test('a failed save keeps the stars and the text, and says so', async () => {
  const app = await openVenue({});
  await app.press('Rate this venue');
  await app.press('4 stars');
  await app.type('reviewText', 'Bright lights');
  const reconnect = cutOff('v2/venue/rate_and_review_venue');
  await app.press('Submit');
  await app.sees('No connection');
  await app.sees('Bright lights');
  await app.sees('Very Good!');
  reconnect();
  // Sends again without typing or choosing anew, which works only if the form kept both.
  await app.press('Submit');
  await app.sees('Thank you for your review!');
  await app.press('Close');
  await app.sees('Edit your review');
});

test('a review that hangs covers no other form', async () => {
  const app = await openVenue({});
  await app.press('Rate this venue');
  await app.press('5 stars');
  const arrive = delayReply('v2/venue/rate_and_review_venue');
  await app.press('Submit');
  await app.seesNo('Submit');
  // Opens the form of a second venue on top of the one still waiting; it has to be usable and to
  // submit on its own.
  push('WriteReview', { venue_id: 'second_avenue_arena_football' });
  await app.press('4 stars');
  await app.sees('Very Good!');
  await app.press('Submit');
  await app.sees('Thank you for your review!');
  // The first reply is released only after the second review has gone through.
  arrive();
});

test('all reviews, with a retry when they cannot be loaded', async () => {
  const app = await openVenue({ user_vikram: 4, user_meera: 5, user_asha: 5 });
  await app.sees('See all reviews');
  const reconnect = cutOff('v2/venue/get_venue_reviews');
  await app.press('See all reviews');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Excellent');
  // Ten in the evening in London is the next day in India: the review keeps its own day.
  await app.sees('5th March, 2026');
  await app.press('review by vikram');
  expect(openRoute()).toEqual({ name: 'UserProfile', params: { user_id: 'user_vikram' } });
  // The profile further down is no way back from the next one.
  push('ReviewsPage', { venue_id });
  await app.press('review by meera');
  // One step back from the second profile must reach the list of reviews, although another profile
  // was opened earlier.
  back();
  expect(openRoute().name).toBe('ReviewsPage');
});

test('a venue shows its first four rules, and all of them on a screen of their own', async () => {
  const backend = newBackend();
  // Five rules, one more than the page shows, so that "Show More" is needed.
  backend.state.venues[venue_id].venue_rules = ['One', 'Two', 'Three', 'Four', 'Five'].map(
    (rule) => `Rule ${rule}`,
  );
  const app = await openApp({ backend, at: 'VenueScreen', params: { venue_id, sport: 'football' } });
  await app.sees('Rule Four');
  await app.seesNo('Rule Five');
  await app.press('Show More');
  await app.sees('Rule Five');
});
