import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import type { RouteName } from '@/domain/routes';
import { back, push } from '@/platform/navigation';
import { userConstants } from '@/store/actionTypes';

/** Asha is private, and Divya asks to follow her. */
const openSettings = async (...screens: RouteName[]) => {
  const backend = newBackend();
  const [asha, divya] = ['asha', 'divya'].map((handle) => player(backend, handle));
  Object.assign(asha.user, { visibility: 'private', followers: [], following: [], requests: [] });
  Object.assign(divya.user, { following: [], sent_requests: [] });
  await divya.post('v2/user/send_friend_request/user_asha');
  const app = await openApp({ backend, as: 'asha', at: 'Settings' });
  await app.sees('Privacy');
  for (const screen of screens) push(screen as 'Privacy');
  return { ...app, asha };
};

test('going public asks first, lets in whoever waits, and stands in the menu at once', async () => {
  const app = await openSettings();
  await app.sees('Private');
  await app.press('Privacy');
  await app.press('Public account');
  await app.press('Cancel');
  const isPicked = (name: string) =>
    document.querySelector(`[data-testid="${name}"]`)?.getAttribute('aria-checked');
  await expect.poll(() => isPicked('Private account')).toBe('true');

  await app.press('Public account');
  const reconnect = cutOff('v2/user/user_account_update');
  await app.press('Yes');
  await app.sees('No connection');
  expect(app.asha.user.visibility).toBe('private');
  reconnect();
  await app.press('Save');
  await app.sees('Past bookings');
  await app.sees('Public');
  expect(app.asha.user).toMatchObject({ followers: ['user_divya'], requests: [] });
  expect(app.backend.state.alerts.user_divya[0]).toMatchObject({ alertType: 'acceptedFollowRequest' });
});

test('sports and address are saved, and only their own screen closes', async () => {
  const app = await openSettings('Account');
  await app.press('preferred-sports');
  await app.press('Padel');
  await app.press('Football');
  await app.press('Save');
  await app.sees('Padel');
  expect(app.asha.user.fav_sports).toEqual(['cricket', 'badminton', 'padel']);

  await app.press('asha@players.example');
  await app.sees('asha@players.example');
  await app.type('emailTextBox', 'Asha@Players');
  await app.sees('asha@players');
  expect(document.querySelector('[data-testid="submit"]')).toBeNull();
  await app.type('emailTextBox', 'New@Players.example');
  const arrive = delayReply('v2/user/modify_user/user_asha');
  await app.press('submit');
  await expect.poll(() => app.asha.user.email).toBe('new@players.example');
  back();
  arrive();
  await app.sees('new@players.example');
  expect(openRoute().name).toBe('Account');
});

test('a new address is saved, and then confirmed by a code', async () => {
  const app = await openSettings('Account');
  await app.press('asha@players.example');
  await app.type('emailTextBox', 'New@Players.example');
  const reconnect = cutOff('admin/support_email');
  await app.press('submit');
  await app.sees('No connection');
  expect(app.asha.user).toMatchObject({ email: 'new@players.example', email_status: false });
  reconnect();
  await app.press('submit');
  await app.sees('A code has been sent to new@players.example');
  await app.type('otp-input', app.backend.state.outbox.at(-1)?.code ?? '');
  await app.press('submit');
  await expect.poll(() => openRoute().name).toBe('Account');
  expect(app.asha.user.email_status).toBe(true);
});

test('favourites that arrive late are shown, and one that is taken out can be put back', async () => {
  const app = await openSettings();
  app.store.dispatch({ type: userConstants.USER_FAV_VENUS, payload: [] });
  const arrive = delayReply('v2/user/fetch_favourite_venues');
  await app.press('Account');
  await app.sees('PREFERRED SPORTS');
  await app.seesNo('FAVOURITE VENUES');
  arrive();
  await app.sees('FAVOURITE VENUES');
  const [{ venue: id }] = app.backend.state.favourites.user_asha;
  const { name } = app.backend.state.venues[id].venue;
  const isHeld = () => app.backend.state.favourites.user_asha.some(({ venue }) => venue === id);
  await app.press(`favourite ${name}`);
  await expect.poll(isHeld).toBe(false);
  await app.press(`favourite ${name}`);
  await expect.poll(isHeld).toBe(true);
});

test('a switch turns on once the player is sure, and back when the backend has not heard of it', async () => {
  const app = await openSettings('Notifications');
  const isOn = () => document.querySelector('[data-testid="Comments"]')?.getAttribute('aria-checked');
  const kept = () => app.backend.state.preferences.user_asha?.comments ?? false;
  await app.press('Comments');
  await app.press('Cancel');
  expect(isOn()).toBe('false');
  await app.press('Comments');
  await app.press('Yes');
  await expect.poll(kept).toBe(true);
  expect(isOn()).toBe('true');

  cutOff('v2/preferences');
  await app.press('Comments');
  await app.sees('No connection');
  await expect.poll(isOn).toBe('true');
  expect(kept()).toBe(true);
});

test('without the alerts, too, a player answers who asks to follow them', async () => {
  const app = await openSettings('Requests');
  await app.press('Accept divya');
  await app.press('follow-divya');
  await app.sees('Following');
  expect(app.asha.user.followers).toEqual(['user_divya']);
});

test('whoever cannot be logged out is told, and stays', async () => {
  const app = await openSettings();
  const reconnect = cutOff('user/alter_user_logout');
  await app.press('Logout');
  await app.press('Yes');
  await app.sees('You could not be logged out');
  expect(openRoute().name).toBe('Settings');
  reconnect();
  await app.press('Logout');
  await app.press('Yes');
  await expect.poll(() => openRoute().name).toBe('WelcomeScreen');
});
