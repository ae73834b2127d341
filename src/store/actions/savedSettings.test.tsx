import { openApp } from '@tests/openApp';
import { delayReply } from '@tests/session';
import { expect, test } from 'vitest';
import { go, navigationRef } from '@/platform/navigation';
import { store } from '../store';
import { userAccountUpdate } from './preferences';

const shown = () => navigationRef.getCurrentRoute()?.name;

test('saving closes the screen that asked for it, and no other', async () => {
  await openApp({ as: 'asha', at: 'Privacy' });
  await expect.poll(shown).toBe('Privacy');
  await store.dispatch(userAccountUpdate({ visibility: 'private' }));
  await expect.poll(shown).toBe('Home');

  go('Privacy');
  await expect.poll(shown).toBe('Privacy');
  const arrive = delayReply('v2/user/user_account_update');
  const save = store.dispatch(userAccountUpdate({ visibility: 'public' }));
  go('PrivacyPolicy');
  await expect.poll(shown).toBe('PrivacyPolicy');
  arrive();
  await save;
  expect(store.getState().loginReducer.user.visibility).toBe('public');
  expect(shown()).toBe('PrivacyPolicy');
});
