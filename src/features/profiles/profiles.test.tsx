import type { StoredUser } from '@backend/state';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { cutOff } from '@tests/session';
import { expect, test } from 'vitest';
import type { RouteName, Routes } from '@/domain/routes';
import { back, go, push } from '@/platform/navigation';
import { myProfile } from '@/store/actions/profiles';

/** Asha and Vikram don't know each other yet. */
const openAt = async <Name extends RouteName>(
  at: Name,
  params?: Routes[Name],
  ofVikram: Partial<StoredUser> = {},
) => {
  const backend = newBackend();
  const [asha, vikram] = ['asha', 'vikram'].map((handle) => player(backend, handle));
  const alone = { following: [], followers: [], sent_requests: [], requests: [] };
  Object.assign(asha.user, alone);
  Object.assign(vikram.user, alone, ofVikram);
  const app = await openApp({ backend, as: 'asha', at, params });
  return { ...app, asha, vikram };
};

test('a private player shows their clubs and habits once they have let the viewer in', async () => {
  const app = await openAt('UserProfile', { user_id: 'user_vikram' }, { visibility: 'private' });
  await app.sees('This account is private');
  await app.press('follow-vikram');
  await app.sees('Requested');
  await app.seesNo('Frequently plays with');
  await app.vikram.post('v2/user/accept_friend_request/user_asha');
  await app.store.dispatch(myProfile());
  await app.sees('Frequently plays with');
  await app.seesNo('This account is private');
});

test('a page shows its own player, also when another one was opened on top or in its place', async () => {
  const app = await openAt('UserProfile', { user_id: 'user_vikram' });
  await app.sees('@vikram');
  push('UserProfile', { user_id: 'user_meera' });
  await app.sees('@meera');
  back();
  await app.sees('@vikram');
  const reconnect = cutOff('v2/user/get_user_profile');
  go('UserProfile', { user_id: 'user_meera' });
  await app.sees('No connection');
  await app.seesNo('@vikram');
  reconnect();
  await app.press('Retry');
  await app.sees('@meera');
});

test('the number of games played together is that of the list behind it', async () => {
  const app = await openAt('UserProfile', { user_id: 'user_vikram' });
  const { game_who_was_the_best: shared, ...others } = app.backend.state.games;
  for (const game of Object.values(others)) game.users = game.users.filter((id) => id !== 'user_asha');
  const reconnect = cutOff('v2/game/common_games');
  app.press('played-together');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees(shared.name);
  await app.seesNo(others.game_asha_overslept.name);
});

test('what a player changes about themselves stands on their profile at once', async () => {
  const app = await openAt('ProfilePage');
  await app.press('Edit Profile');
  await app.press('USERNAME');
  await app.type('Username', 'Vikram');
  await app.sees('This username already exists');
  await app.type('Username', 'asha r');
  await app.sees('You can’t have spaces');
  const reconnect = cutOff('v2/user/');
  await app.type('Username', 'Asha.R');
  await app.press('submit');
  await app.sees('No connection');
  reconnect();
  await app.press('submit');
  await app.sees('Edit profile');
  await app.press('BIO');
  await app.type('Bio', 'Plays anything');
  await app.press('submit');
  await app.sees('Edit profile');
  back();
  await app.sees('@asha.r');
  await app.sees('Plays anything');
  expect(app.asha.user).toMatchObject({ handle: 'asha.r', bio: ['Plays anything'] });
});

test('a new address counts once its code was typed', async () => {
  const app = await openAt('EditEmail');
  await app.type('Email', 'Asha@mail');
  await app.sees('Your email ID helps');
  await app.type('Email', 'Asha@Mail.in');
  await app.press('submit');
  await app.sees('A code has been sent to Asha@Mail.in');
  const code = app.backend.state.outbox.at(-1)?.code ?? '';
  await app.type('otp-input', code === '0000' ? '1111' : '0000');
  await app.press('submit');
  await app.sees('Invalid Code');
  await app.type('otp-input', code);
  await app.seesNo('Invalid Code');
  await app.press('submit');
  await app.sees('asha@mail.in');
  expect(openRoute().name).toBe('AlterProfile');
  expect(app.asha.user).toMatchObject({ email: 'asha@mail.in', email_status: true });
});

test.each([
  [{ user_id: 'user_vikram', from: 'other_user', type: 'mutual' }, 'No Mutual followers'],
  [{ user_id: 'user_vikram', from: 'other_user', type: 'following' }, 'Following list is empty'],
  [{ user_id: 'user_asha', from: 'other_user', type: 'follower' }, 'Followers list is empty'],
] as const)('the lists of %o begin with "%s"', async (params, empty) => {
  const app = await openAt('Follow_Following_Route', params);
  await app.sees(empty);
});

test('a long list of followers goes on where it is scrolled to', async () => {
  const handles = Object.keys(newBackend().state.users).slice(5, 50);
  const app = await openAt(
    'Follow_Following_Route',
    { user_id: 'user_vikram', from: 'other_user', type: 'follower' },
    { followers: handles },
  );
  await app.sees(handles[19].replace('user_', ''));
  await expect
    .poll(() => {
      for (const list of document.querySelectorAll('[data-testid="player-list"]'))
        list.scrollTop = list.scrollHeight;
      return findSeen(handles[44].replace('user_', ''), false);
    })
    .toBeTruthy();
});

test('the own followers come page by page', async () => {
  const backend = newBackend();
  const handles = Object.keys(backend.state.users).slice(5, 45);
  player(backend, 'asha').user.followers = handles;
  const app = await openApp({
    backend,
    as: 'asha',
    at: 'Follow_Following',
    params: { route_name: 'follower' },
  });
  for (const at of [14, 29, 39]) await app.sees(handles[at].replace('user_', ''));
});

test('whoever finds nobody in their address book can follow others', async () => {
  const backend = newBackend();
  // The numbers of real phones are in no sample of contacts.
  for (const user of Object.values(backend.state.users)) user.phone = user.phone.replace(/^9/, '7');
  player(backend, 'asha').user.following = [];
  const app = await openApp({ backend, as: 'asha', at: 'PlayermightKnow' });
  await app.sees('No matches found');
  await app.press('follow-nisha');
  await app.sees('Following');
  expect(player(backend, 'asha').user.following).toContain('user_nisha');
});

test.each([
  ['FindFriends', 'nisha'],
  ['PlayermightKnow', 'vikram'],
  ['DiscoverPlayers', 'Popular players around you'],
  ['DiscoverClubs', 'Box Sixers'],
  ['ClubsToJoin', 'Box Sixers'],
] as const)(
  '%s lists whom and what the backend suggests, and asks again after a lost reply',
  async (at, first) => {
    const backend = newBackend();
    player(backend, 'asha').user.following = [];
    const app = await openApp({ backend, as: 'asha', at: 'Home' });
    const reconnect = cutOff('v2/feed/', 'user/sample_contacts', 'v3/club/');
    push(at);
    await app.press('Retry');
    reconnect();
    await app.press('Retry');
    await app.sees(first);
  },
);
