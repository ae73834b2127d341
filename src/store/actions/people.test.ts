/*
 * Checks the follow, address book and favourite actions by dispatching them to the app's store and
 * comparing two sides: what the store shows and what `backend.state` holds. `me` is the signed-in
 * player's record inside that state, so changing it changes what the backend answers next. Replies
 * can be held back, lost or cut off by swapping the adapter, which is how the tests set up races
 * and failures. The store is shared by the tests, so a new session is started before each one.
 */
import { backendAdapter, noNetwork } from '@tests/backendAdapter';
import { delayReply, loseReplies, startSession } from '@tests/session';
import { beforeEach, expect, test } from 'vitest';
import { instance } from '@/server/client';
import { store } from '../store';
import { favouriteVenue } from './favourites';
import { getContactSync, sendFriendRequest, userFollower } from './people';
import { myProfile } from './profiles';

/**
 * This first session gives both variables their types; `beforeEach` replaces the pair, so closures
 * must read `backend` and `me` when they run and not keep a copy.
 */
let { backend, me } = startSession();

beforeEach(() => {
  ({ backend, me } = startSession());
});

const login = () => store.getState().loginReducer;

// The page size is 15, so 20 followers make one full page, which cannot yet be the last, and a
// short second one.
test('followers come page by page, each once, and a failed page keeps what is held', async () => {
  const others = Object.keys(backend.state.users).filter((id) => id !== me._id);
  me.followers = others.slice(0, 20);
  const held = () => login().user_follower.map(({ _id }) => _id);

  await store.dispatch(userFollower(me._id, 0));
  expect(held()).toHaveLength(15);
  expect(login()).toMatchObject({ everything_loaded: false, user_follow_following_fetching: false });

  // An offline page ends the loading mark without touching the list, so the same `skip` can be
  // asked for again.
  instance.defaults.adapter = noNetwork;
  expect(await store.dispatch(userFollower(me._id, 15))).toMatchObject({ ok: false, offline: true });
  expect(login()).toMatchObject({ everything_loaded: false, user_follow_following_fetching: false });
  expect(held()).toHaveLength(15);

  instance.defaults.adapter = backendAdapter(backend);
  // Somebody new moves the others down: the second page begins with one that is held already.
  me.followers = [others[20], ...me.followers];
  // There are 21 followers now, so the page after 15 brings six: `others[14]`, held already, and
  // five new ones, which makes 20. Both calls ask with the same `skip`, and each cuts the held
  // list back to 15 before adding its page, so the second answer repeats the first instead of
  // doubling it.
  await Promise.all([store.dispatch(userFollower(me._id, 15)), store.dispatch(userFollower(me._id, 15))]);
  expect(held()).toHaveLength(20);
  expect(new Set(held()).size).toBe(20);
  expect(login().everything_loaded).toBe(true);
});

test('the address book finds players, and a player may pass', async () => {
  const friend = Object.values(backend.state.users)[1];
  // The phone writes the number with country code and a space, the account without them; the two
  // must still match.
  const contact = { givenName: 'V', displayName: 'V', phoneNumbers: [{ number: `+91 ${friend.phone}` }] };
  await store.dispatch(getContactSync([contact]));
  expect(login()).toMatchObject({ modify: false, contacts: [{ _id: friend._id }] });
  // Passing is an answer of its own: its empty list replaces the match found just before.
  expect(await store.dispatch(getContactSync('pass'))).toMatchObject({ ok: true, data: [] });
  expect(login()).toMatchObject({ modify: false, contacts: [] });
});

test('players followed in quick succession are all followed, however late a reply comes', async () => {
  const others = Object.values(backend.state.users).filter((user) => user !== me);
  for (const user of others) user.visibility = 'public';
  // Somebody followed already would need no request, and the reply delayed below would never be
  // asked for.
  const [one, other] = others.map(({ _id }) => _id).filter((id) => !me.following.includes(id));
  const arrive = delayReply(`v2/user/send_friend_request/${one}`);
  const pressed = [one, other].map((id) => store.dispatch(sendFriendRequest(id, true)));
  // Both presses are awaited together, so a timer has to let the held reply go once they have
  // begun.
  setTimeout(arrive);
  await Promise.all(pressed);
  expect(login().user.following).toEqual(expect.arrayContaining([one, other]));
});

test('a follow stays, although the own profile was asked for before it', async () => {
  backend.state.users.user_meera.visibility = 'public';
  me.following = [];
  // The follow reads the own profile on this same path and is awaited before `arrive()`, so only
  // the reply to `myProfile` may be held back.
  const arrive = delayReply('v2/user/get_my_profile');
  const loading = store.dispatch(myProfile());
  await store.dispatch(sendFriendRequest('user_meera', true));
  arrive();
  await loading;
  // The profile that arrives last was asked for when nobody was followed; taken as it is, it would
  // empty this list.
  expect(login().user.following).toEqual(['user_meera']);
});

const favourites = () => store.getState().userReducer.user_fav_venues?.map((entry) => entry.venue._id);

test.each([
  [
    'a favourite',
    (wanted: boolean) => store.dispatch(favouriteVenue('tower_park_turf_football', wanted)),
    'v2/user/set_favourite_venue',
    () => backend.state.favourites.user_asha?.some(({ venue }) => venue === 'tower_park_turf_football'),
    () => favourites()?.includes('tower_park_turf_football'),
  ],
  [
    'a followed player',
    (wanted: boolean) => store.dispatch(sendFriendRequest('user_meera', wanted)),
    'v2/user/send_friend_request',
    () => me.following.includes('user_meera'),
    () => login().user.following.includes('user_meera'),
  ],
])(
  '%s is what the player wanted, also after a lost answer or a press elsewhere',
  async (_, press, path, isSo, isShown) => {
    backend.state.users.user_meera.visibility = 'public';
    // Starts from a known state, so that the first wanted `true` is a real change.
    await press(false);
    for (const wanted of [true, false]) {
      const reconnect = loseReplies(path);
      // In the first round the backend acts but its reply is lost, so the action has to find out
      // how things stand. In the second the wish is already fulfilled; a request that merely turns
      // the state around would undo it.
      for (let time = 0; time < 2; time++) {
        expect(await press(wanted)).toMatchObject({ ok: true });
        expect([isSo(), isShown()]).toEqual([wanted, wanted]);
        reconnect();
      }
    }
  },
);
