import type { Backend } from '@backend/backend';
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { findSeen } from '@tests/seen';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { india } from '@/domain/time';
import { sentAnalytics } from '@/platform/analytics';
import { back, push } from '@/platform/navigation';

const litTabs = () =>
  ['Home', 'Games', 'Venues', 'Messages', 'Alerts'].filter((title) =>
    document.querySelector(`[data-testid="${title} dot"]`),
  );

const invite = (...read_by: string[]) => ({
  _id: 'invite_one',
  invitee_status: 'invited' as const,
  game: 'game_under_the_tower',
  sender: 'user_vikram',
  receiver: 'user_asha',
  created_at: '2030-01-01T00:00:00Z',
  read_by,
});

const readAllChats = ({ state }: Backend) => {
  for (const channel of Object.values(state.channels)) channel.read.user_asha = '2100-01-01T00:00:00Z';
};

const focus = (id: string) => (page.getByTestId(id).element() as HTMLElement).focus();
const focused = () => document.activeElement?.getAttribute('data-testid');

test('a dot tells what is new until the player has been on its tab, and of messages until they are read', async () => {
  const backend = newBackend();
  backend.state.invites.invite_one = invite();
  readAllChats(backend);
  const { channel } = addGame(backend, ['vikram', 'asha']);
  await player(backend, 'vikram').post('v3/dm/failed', { messages: [{ channel, message: 'On my way' }] });
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await expect.poll(litTabs).toEqual(['Games', 'Messages', 'Alerts']);
  // Its text speaks of games, too: the tab is told from it only once both are there.
  await app.sees('Gather & Win');

  await app.press('Messages');
  expect(openRoute().name).toBe('Chat');
  await expect.poll(litTabs).toEqual(['Games', 'Alerts']);
  await app.press('Games');
  await expect.poll(litTabs).toEqual(['Messages', 'Alerts']);
  push('GameInfoScreen', { screen: 'GameInfo', params: { tab: 1, channel: { _id: channel } } });
  await app.sees('On my way');
  back();
  await app.press('Home');
  await expect.poll(litTabs).toEqual(['Alerts']);
  expect(sentAnalytics.map(([, , event]) => event)).toEqual(
    expect.arrayContaining(['Chat Tab Click', 'Lumo Tab Click', 'Games Tab Click']),
  );
});

test('what was seen before lights nothing at the next start', async () => {
  const backend = newBackend();
  readAllChats(backend);
  backend.state.invites.invite_one = invite('user_asha');
  await openApp({ as: 'asha', at: 'Home', backend });
  await expect.poll(litTabs).not.toEqual([]);
  expect(litTabs()).toEqual(['Alerts']);
});

test('keys and screen readers go on in the screen that opens, and return to the control that was left', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.sees('YOUR LOCATION');
  focus('user-profile-avatar');
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}{Enter}');
  await app.sees('Set location');

  expect(document.activeElement?.textContent).toMatch(/^Set location/);
  await app.press('back');
  await app.seesNo('Set location');
  expect(focused()).toBe('your-location');

  await app.press('your-location');
  await app.press('back');
  await app.seesNo('Set location');
  expect(focused()).toBeNull();
  await app.press('Venues');
  expect(focused()).toBe('Venues');
  expect(document.activeElement?.getAttribute('aria-current')).toBe('page');
});

test('what the keyboard reaches is shown whole, beside the edge and under a bar, too', async () => {
  await page.viewport(360, 640);
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.sees('Second Avenue Arena');
  focus('See All');
  for (const venue of ['Second Avenue Arena, Anna Nagar', 'Tower Park Turf, Anna Nagar']) {
    await userEvent.keyboard('{Tab}');
    expect(focused()).toBe(venue);
    const { left, right } = document.activeElement?.getBoundingClientRect() ?? {};
    expect([Number(left) >= 0, Number(right) <= 360]).toEqual([true, true]);
  }
  await app.press('Second Avenue Arena, Anna Nagar');
  await app.sees('See all reviews');
  await expect.poll(() => findSeen('hostagame-button', true)).toBeTruthy();
  focus('See all reviews');
  await userEvent.keyboard('{Tab}');
  const { bottom } = page.getByTestId('rateVenue').element().getBoundingClientRect();
  expect(bottom).toBeLessThan(page.getByTestId('hostagame-button').element().getBoundingClientRect().top);
});

test('after a night in the pocket, the tabs name days and times as of the morning', async () => {
  const evening = india(new Date()).startOf('day').hour(20).minute(7);
  const setClock = (now: number) => vi.useFakeTimers({ toFake: ['Date'], now, shouldAdvanceTime: true });
  setClock(evening.valueOf());
  onTestFinished(() => void vi.useRealTimers());
  const backend = newBackend();
  const { channel } = addGame(backend, ['asha', 'vikram']);
  await player(backend, 'vikram').post('v3/dm/failed', { messages: [{ channel, message: 'On my way' }] });
  const app = await openApp({ as: 'asha', at: 'Chat', backend });
  await app.sees('08:07 pm');
  await app.press('Games');
  await app.sees('Tomorrow • ');
  await app.press('Alerts');
  await app.sees('Tomorrow  •  ');

  setClock(evening.add(12, 'hour').valueOf());
  document.dispatchEvent(new Event('visibilitychange'));
  await app.sees('Today  •  ');
  await app.seesNo('Tomorrow  •  ');
  await app.press('Games');
  await app.sees('Today • ');
  await app.press('Messages');
  await app.seesNo('08:07 pm');
});
