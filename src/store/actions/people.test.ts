import { beforeEach, expect, test } from 'vitest';
import { instance } from '@/server/client';
import { backendAdapter, noNetwork } from '../../../tests/backendAdapter';
import { delayReply, startSession } from '../../../tests/session';
import { store } from '../store';
import { favouriteVenue } from './favourites';
import { getContactSync, sendFriendRequest, userFollower } from './people';

let { backend, me } = startSession();

beforeEach(() => {
  ({ backend, me } = startSession());
});

const login = () => store.getState().loginReducer;

test('followers come page by page, each once, and a failed page keeps what is held', async () => {
  const others = Object.keys(backend.state.users).filter((id) => id !== me._id);
  me.followers = others.slice(0, 20);
  const held = () => login().user_follower.map(({ _id }) => _id);

  await store.dispatch(userFollower(me._id, 0));
  expect(held()).toHaveLength(15);
  expect(login()).toMatchObject({ everything_loaded: false, user_follow_following_fetching: false });

  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(userFollower(me._id, 15))).toMatchObject({ ok: false, offline: true });
  expect(login()).toMatchObject({ everything_loaded: false, user_follow_following_fetching: false });
  expect(held()).toHaveLength(15);

  instance.defaults.adapter = backendAdapter(backend);
  // Somebody new moves the others down: the second page begins with one that is held already.
  me.followers = [others[20], ...me.followers];
  await Promise.all([store.dispatch(userFollower(me._id, 15)), store.dispatch(userFollower(me._id, 15))]);
  expect(held()).toHaveLength(20);
  expect(new Set(held()).size).toBe(20);
  expect(login().everything_loaded).toBe(true);
});

test('the address book finds players, and a player may pass', async () => {
  const friend = Object.values(backend.state.users)[1];
  const contact = { givenName: 'V', displayName: 'V', phoneNumbers: [{ number: `+91 ${friend.phone}` }] };
  await store.dispatch(getContactSync([contact]));
  expect(login()).toMatchObject({ modify: false, contacts: [{ _id: friend._id }] });
  expect(await store.dispatch(getContactSync('pass'))).toMatchObject({ ok: true, data: [] });
  expect(login()).toMatchObject({ modify: false, contacts: [] });
});

test('players followed in quick succession are all followed, however late a reply comes', async () => {
  const others = Object.values(backend.state.users).filter((user) => user !== me);
  for (const user of others) user.visibility = 'public';
  const [one, other] = others.map(({ _id }) => _id).filter((id) => !me.following.includes(id));
  const arrive = delayReply(`v2/user/send_friend_request/${one}`);
  const pressed = [one, other].map((id) => store.dispatch(sendFriendRequest(id)));
  setTimeout(arrive);
  await Promise.all(pressed);
  expect(login().user.following).toEqual(expect.arrayContaining([one, other]));
});

test('a venue becomes a favourite and stops being one', async () => {
  const venue = Object.keys(backend.state.venues).at(-1) ?? '';
  const favourites = () => store.getState().userReducer.user_fav_venues.map((entry) => entry.venue._id);
  await store.dispatch(favouriteVenue(venue));
  expect(favourites()).toContain(venue);
  await store.dispatch(favouriteVenue(venue));
  expect(favourites()).not.toContain(venue);
});
