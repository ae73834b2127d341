import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { cutOff } from '@tests/session';
import { test } from 'vitest';
import { push } from '@/platform/navigation';

test('players are brought into a club whose page is not open', async () => {
  const backend = newBackend();
  const [club] = Object.values(backend.state.clubs).filter(({ members }) => members.includes('user_asha'));
  const app = await openApp({ as: 'asha', at: 'Home', backend });
  await app.sees('Alerts');
  const reconnect = cutOff(`v3/club/${club._id}`);
  push('Invite', { clubId: club._id });
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Add Members');
  await app.press('search');
  await app.type('mobileTextBox', 'karthik');
  await app.sees('karthik');
  await app.press('back');
  await app.press('back');
  await app.sees('Alerts');
});
