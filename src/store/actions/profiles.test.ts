/*
 * Checks the profile, coin, preference and push token actions against a backend whose records the
 * tests prepare directly. Most cases prepare `backend.state` or `me`, run an action, and then look
 * at its answer, the store or the records. The adapter is swapped to cut the network or to count
 * requests.
 */
import { backendAdapter, noNetwork } from '@tests/backendAdapter';
import { startSession } from '@tests/session';
import { beforeEach, describe, expect, test } from 'vitest';
import { instance } from '@/server/client';
import { store } from '../store';
import { userVeskCoins, userVeskCoinsAmount } from './coins';
import { setUserDeviceToken } from './installation';
import { fetchPreference, updatePreference, userAccountUpdate } from './preferences';
import { checkUserHandle, followSuggestions, myProfile, otherUserProfile } from './profiles';

let { backend, me } = startSession();

beforeEach(() => {
  ({ backend, me } = startSession());
});

/**
 * Reads the store anew at each call; keep the result in a variable to compare with an earlier
 * state.
 */
const user = () => store.getState().loginReducer.user;
const held = () => store.getState().userReducer;

describe('profiles', () => {
  test('the own one keeps what was held when it cannot be loaded', async () => {
    // The balance is the sum of the entries, 64.1 - 2 = 62.1.
    backend.state.coins.user_asha = [
      { type: 'reward', amount: 64.1, created_at: '2026-01-02T10:00:00+05:30' },
      { type: 'booking', amount: -2, created_at: '2026-01-01T10:00:00+05:30' },
    ];
    me.bio = ['New here.'];
    await store.dispatch(myProfile());
    expect(user()).toMatchObject({ handle: 'asha', phone: '9000000001', bio: ['New here.'] });
    expect(user().new_clubs).not.toHaveLength(0);
    expect(held()).toMatchObject({ user_coins: 62.1, user_page_loading: false });
    // The argument skips one entry, so the reward is passed over and the booking remains.
    expect(await userVeskCoins(1)).toMatchObject({ data: [{ amount: -2 }] });

    const before = user();
    instance.defaults.adapter = noNetwork;
    expect(await store.dispatch(myProfile())).toMatchObject({ ok: false, offline: true });
    await store.dispatch(userVeskCoinsAmount());
    // `toBe` asks for the same object: a failed load may not even replace the user with an equal
    // copy.
    expect(user()).toBe(before);
    expect(held()).toMatchObject({ user_coins: 62.1, user_page_loading: false });
  });

  test('others show what connects them to the viewer, and nothing private', async () => {
    const { user_vikram: vikram, user_meera: meera } = backend.state.users;
    me.following = [meera._id];
    // The viewer follows `meera`, who follows `vikram`, which makes her the one mutual. The viewer
    // is a follower too but must not be listed.
    vikram.followers = [meera._id, me._id];
    const answer = await store.dispatch(otherUserProfile(vikram._id));
    expect(answer).toMatchObject({ ok: true, data: { handle: 'vikram', mutuals: [{ handle: 'meera' }] } });
    const words = JSON.stringify(answer.ok && answer.data);
    // The quotes make each search match a whole JSON key or value, so `lat` is not found inside a
    // longer word.
    for (const secret of [vikram.phone, vikram.email, 'device_tokens', 'lat'])
      expect(words).not.toContain(`"${secret}"`);
    // The viewer's own record may reach the store after the answer awaited above, hence the
    // polling.
    await expect.poll(() => user().following).toEqual([meera._id]);
    expect(await store.dispatch(otherUserProfile('nobody'))).toMatchObject({ ok: false, status: 404 });
    expect(user().handle).toBe('asha');
  });

  test('suggestions leave out those on screen, followed or asked already', async () => {
    const [first, second, third, ...rest] = Object.keys(backend.state.users).filter((id) => id !== me._id);
    Object.assign(me, { following: [first], sent_requests: [second] });
    // The limit is far above the number of players, so anyone absent was left out on purpose and
    // not cut off.
    const answer = await followSuggestions({ skip: [third], limit: 100 });
    expect(answer.ok && answer.data.map(({ _id }) => _id).sort()).toEqual(rest.sort());
  });

  test('a user name is free for its own player only', async () => {
    // The answer lists other holders of the name, so an empty list means that it is free.
    expect(await checkUserHandle({ handle: 'asha', id: me._id })).toMatchObject({ ok: true, data: [] });
    expect(await checkUserHandle({ handle: 'vikram', id: me._id })).toMatchObject({
      data: [{ name: 'Vikram Iyer' }],
    });
  });
});

describe('preferences', () => {
  test('change one at a time', async () => {
    await updatePreference({ shoutout: false });
    // `follows` was not sent and must come back as it was, which shows that a change does not
    // reset the others.
    expect(await fetchPreference()).toMatchObject({
      data: { notifications: { shoutout: false, follows: false } },
    });
    expect(await updatePreference({})).toMatchObject({ ok: false });
  });

  test('an account that turns public lets in whoever was waiting', async () => {
    const { user_vikram: vikram } = backend.state.users;
    // A waiting request stands in both records, as `requests` here and `sent_requests` there, so
    // both are set to agree.
    Object.assign(me, { visibility: 'private', followers: [], requests: [vikram._id] });
    Object.assign(vikram, { following: [], sent_requests: [me._id] });
    await store.dispatch(userAccountUpdate({ visibility: 'public' }));
    expect(user()).toMatchObject({
      handle: 'asha',
      visibility: 'public',
      followers: [vikram._id],
      requests: [],
    });
    // The other player's record has to change in the same step, or the two would disagree about
    // who follows whom.
    expect(vikram).toMatchObject({ following: [me._id], sent_requests: [] });

    instance.defaults.adapter = noNetwork;
    expect(await store.dispatch(userAccountUpdate({ visibility: 'private' }))).toMatchObject({ ok: false });
    expect(user().visibility).toBe('public');
    // The loading mark must end after a failure too, or the settings would go on waiting.
    expect(store.getState().loginReducer.account_loading).toBe(false);
  });

  test('a push token is sent once, and taken from the former player', async () => {
    const token = { token: 'phone-1', os: 'android' };
    backend.state.users.user_vikram.device_tokens = [{ token: 'phone-1' }];
    let requests = 0;
    // Counts each request and passes it on to the same backend, so a token that is not sent again
    // can be told from one sent twice with the same result.
    instance.defaults.adapter = (config) => {
      requests += 1;
      return backendAdapter(backend)(config);
    };
    await store.dispatch(setUserDeviceToken(token));
    await store.dispatch(setUserDeviceToken(token));
    expect(requests).toBe(1);
    expect(me.device_tokens).toEqual([{ token: 'phone-1' }]);
    // A token belongs to one account at a time; otherwise the former player's messages would still
    // reach this phone.
    expect(backend.state.users.user_vikram.device_tokens).toEqual([]);

    // The next start: the account lists the token, this run has not sent it.
    store.dispatch({ type: 'LOGOUT' });
    await store.dispatch(myProfile());
    // Reset after the profile has loaded, so that its own requests do not count.
    requests = 0;
    await store.dispatch(setUserDeviceToken(token));
    expect(requests).toBe(0);
    // Although nothing was sent, the store has to know the token again after the logout.
    expect(held().device_token).toEqual(token);
  });
});
