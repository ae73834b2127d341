import { beforeEach, expect, test } from 'vitest';
import { settings } from '@/domain/settings';
import { createIdentity, mixpanelKey, resetMixpanel, sentAnalytics } from '@/platform/analytics';
import { store } from '../store';
import { migrateCleverTapProfile, mixpanelIdentifyMigratedUser, storeMixPanelEvent } from './analytics';

const user = {
  _id: 'u1',
  phone: '9000000001',
  name: 'Asha Raman',
  handle: 'asha',
  email: 'asha@example.com',
};

beforeEach(() => {
  store.dispatch({ type: 'LOGOUT' });
  resetMixpanel();
  sentAnalytics.length = 0;
});

test('an event names the player, unless its own properties say otherwise', () => {
  store.dispatch(storeMixPanelEvent('Lumo Tab Click'));
  store.dispatch({ type: 'SET_USER', payload: user });
  store.dispatch(storeMixPanelEvent('Venue Open', { Name: 'Tower Park', Sport: 'football' }));
  const ofPlayer = { Name: 'Tower Park', Handle: 'asha', user_id: user.phone, Sport: 'football' };
  expect(sentAnalytics).toEqual([
    ['Mixpanel', 'track', 'Lumo Tab Click', { Name: '', Handle: '' }],
    ['Mixpanel', 'track', 'Venue Open', ofPlayer],
  ]);
});

test('what was done before the sign-in is tied to the phone number', () => {
  createIdentity(user.phone);
  expect(sentAnalytics).toEqual([
    ['Mixpanel', 'identify', user.phone],
    ['Mixpanel', 'set', expect.stringMatching(/^anonymous-/), { $user_id: user.phone }],
  ]);
});

test('a player of an earlier version is identified once, and nobody while signed out', () => {
  store.dispatch(mixpanelIdentifyMigratedUser());
  expect(sentAnalytics).toEqual([]);
  store.dispatch({ type: 'SET_USER', payload: user });
  store.dispatch(mixpanelIdentifyMigratedUser());
  store.dispatch(migrateCleverTapProfile());
  expect(sentAnalytics[0]).toEqual(['Mixpanel', 'identify', user.phone]);
  expect(sentAnalytics).toContainEqual(['Mixpanel', 'setOnce', '$avatar', '']);
  expect(sentAnalytics.at(-1)).toMatchObject([
    'CleverTap',
    'profileSet',
    { Name: 'asha', Phone: '+919000000001' },
  ]);
});

test('only the production backend counts as production', () => {
  const { production, test: forTests } = settings.analyticsTokens;
  expect(mixpanelKey(settings.productionBackendOrigin)).toBe(production);
  expect(mixpanelKey(`${settings.productionBackendOrigin}.staging`)).toBe(forTests);
  expect(mixpanelKey()).toBe(forTests);
});
