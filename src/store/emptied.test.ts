/*
 * Takes the last entry out of several lists and checks that the store then holds an empty list, or
 * that the action succeeds, though the backend's answers omit empty values. Each test calls
 * `start` for a new backend, then changes it by dispatching or by writing to its `state`. All
 * dispatch to the one imported store.
 */
import { addPostedGame } from '@tests/addGame';
import { leaveOutEmpty } from '@tests/leaveOut';
import { player } from '@tests/player';
import { connect, signIn, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import type { Review } from '@/domain/records';
import { loadChannels } from '@/features/chat/inbox';
import { feedAndInvites } from '@/features/feed/actions';
import { favouriteVenue } from './actions/favourites';
import { deleteReview, submitReview } from './actions/reviews';
import { addSearchHistory, deleteSearchHistory, getUserRecentSearches } from './actions/search';
import { store } from './store';

const { dispatch, getState } = store;
const [user_id, venue_id] = ['user_asha', 'tower_park_turf_football'];

/** Asha, whose backend leaves out what is empty. */
const start = () => {
  // The wrapped backend is connected before the sign-in. The bare one is returned, so that tests
  // can edit its `state` directly.
  const { backend } = startSession();
  connect(leaveOutEmpty(backend));
  signIn(backend, 'asha');
  return backend;
};

test('the last one that is taken out of a list is gone, also where the answer leaves out what is empty', async () => {
  const { state } = start();
  // Emptied first, so that the length of 1 below counts just what this test adds.
  Object.assign(state, { favourites: {}, searches: {}, reviews: {} });

  await dispatch(favouriteVenue(venue_id, true));
  // Without this step, a list that was never filled would pass the check for 0 as well.
  expect(getState().userReducer.user_fav_venues).toHaveLength(1);
  expect(await dispatch(favouriteVenue(venue_id, false))).toMatchObject({ ok: true });
  expect(getState().userReducer.user_fav_venues).toHaveLength(0);

  const found = { _id: 'user_meera', handle: 'meera', name: 'Meera', profile_picture: '' };
  await addSearchHistory({ user_id, history: found });
  await dispatch(getUserRecentSearches(user_id));
  expect(getState().userReducer.recent_search).toHaveLength(1);
  // No reload follows: the deletion itself has to bring `recent_search` to [].
  await dispatch(deleteSearchHistory(found._id, { user_id }));
  expect(getState().userReducer.recent_search).toEqual([]);

  const written = { venue_id, user_id, rating: 4, review: 'Good', status: true as const };
  const answer = await dispatch(submitReview(written));
  const [review] = answer.ok ? answer.data.reviews : [];
  expect(await dispatch(deleteReview(review as Review))).toMatchObject({ ok: true });
});

test('an invite that was taken back leaves the Games tab, also where nothing else takes its place', async () => {
  const backend = start();
  backend.state.invites = {};
  const game = addPostedGame(backend, ['vikram']);
  // Vikram's request goes straight to the backend, so the store learns of the invite only by
  // `feedAndInvites`.
  await player(backend, 'vikram').post('v2/game/send/invite', { game: game._id, receiver: user_id });
  await dispatch(feedAndInvites());
  expect(getState().gameReducer.invites).toHaveLength(1);
  backend.state.invites = {};
  await dispatch(feedAndInvites());
  expect(getState().gameReducer.invites).toHaveLength(0);
});

test('chats are listed although none has unread messages', async () => {
  const { state } = start();
  // A read time in 2100 lies after the messages, which leaves `unread` empty.
  for (const { read } of Object.values(state.channels)) read[user_id] = '2100-01-01T00:00:00Z';
  expect(await dispatch(loadChannels('channels'))).toMatchObject({ ok: true, data: { unread: [] } });
});
