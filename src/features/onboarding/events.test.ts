/*
 * Dispatches the thunk for a player who picked swimming and padel, then reads from `sentAnalytics`
 * which sport properties were set and what the first tracked event held.
 */
import { expect, test } from 'vitest';
import { sentAnalytics } from '@/platform/analytics';
import { store } from '@/store/store';
import { sportsPicked } from './events';

test('a sport that was not picked is told of only where the services keep a "no"', () => {
  const { user } = store.getState().loginReducer;
  sentAnalytics.length = 0;
  store.dispatch(sportsPicked({ ...user, phone: '9000000001' }, ['swimming', 'padel']));

  const told = Object.fromEntries(
    sentAnalytics.filter(([, operation]) => operation === 'set').map(([, , name, value]) => [name, value]),
  );
  // Badminton, tennis and squash are absent because an unpicked sport of that group sets nothing.
  expect(told).toEqual({
    'PS Football': false,
    'PS Basketball': false,
    'PS Cricket': false,
    'PS Swimming': true,
    'PS Pickleball': false,
    'PS Padel': true,
  });
  expect(sentAnalytics[0]).toEqual([
    'Mixpanel',
    'track',
    'Signup - Sport Preferences Crossed',
    expect.objectContaining({ Padel: true, Football: false, Tennis: false }),
  ]);
  // `expect.objectContaining` ignores extra keys, so the absence needs a check of its own.
  expect(sentAnalytics[0][3]).not.toHaveProperty('Swimming');
});
