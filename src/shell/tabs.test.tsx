import { beforeEach, expect, test, vi } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { storeData } from '@/platform/storage';
import { createBackend } from '../../backend/backend';
import { openApp } from '../../tests/openApp';
import { openRoute } from '../../tests/openRoute';

const litTabs = () =>
  ['Home', 'Games', 'Venues', 'Messages', 'Alerts'].filter((title) =>
    document.querySelector(`[data-testid="${title} dot"]`),
  );

const invite = (read: boolean) => ({
  _id: 'invite_one',
  invitee_status: 'invited' as const,
  game: 'game_one',
  sender: 'user_vikram',
  receiver: 'user_asha',
  created_at: '2030-01-01T00:00:00Z',
  read,
});

beforeEach(() => storeData('latestMessage', null));

test('a dot tells what is unread, until the player has been on its tab', async () => {
  const backend = createBackend();
  backend.state.invites.invite_one = invite(false);
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await vi.waitFor(() => expect(litTabs()).toEqual(['Games', 'Messages', 'Alerts']));

  await app.press('Messages');
  expect(openRoute().name).toBe('Chat');
  await vi.waitFor(() => expect(litTabs()).toEqual(['Games', 'Alerts']));
  await app.press('Games');
  await app.press('Home');
  await vi.waitFor(() => expect(litTabs()).toEqual(['Alerts']));
  expect(sentAnalytics.map(([, , event]) => event)).toEqual(
    expect.arrayContaining(['Chat Tab Click', 'Lumo Tab Click', 'Games Tab Click']),
  );
});

test('what was seen before lights nothing at the next start', async () => {
  const backend = createBackend();
  await openApp({ as: 'asha', at: 'Home', backend });
  await vi.waitFor(() => expect(litTabs()).toEqual(['Messages', 'Alerts']));

  backend.state.invites.invite_one = invite(true);
  await openApp({ as: 'asha', at: 'Home', backend });
  await vi.waitFor(() => expect(litTabs()).not.toEqual([]));
  expect(litTabs()).toEqual(['Alerts']);
});

test('keys and screen readers go on in the screen that opens, and return to the control that was left', async () => {
  const app = await openApp({ as: 'asha', at: 'Home' });
  await app.press('your-location');
  await app.sees('Set location');

  expect(document.activeElement?.textContent).toMatch(/^Set location/);
  await app.press('back');
  await app.seesNo('Set location');
  expect(document.activeElement?.getAttribute('aria-label')).toBe('your-location');
  await app.press('Venues');
  expect(document.activeElement?.getAttribute('aria-label')).toBe('Venues');
  expect(document.activeElement?.getAttribute('aria-current')).toBe('page');
});
