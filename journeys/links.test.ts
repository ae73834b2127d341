import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone, codeFor, origin } = startZendaro();

test('a link opened signed out is open after the sign-in; then a push leads on, and back leads home', async () => {
  const phone = await openPhone('/venues');
  const seesTab = (title: string) => phone.page.waitForSelector(`[data-testid="${title}"][aria-current]`);
  await phone.signIn('9000000001');
  await seesTab('Venues');

  await followAsha();
  await phone.press('Zendaro. rahul: started following you');
  await seesTab('Alerts');
  await phone.page.goBack();
  await seesTab('Home');
  // Not into the sign-in.
  await phone.page.goBack();
  await phone.page.waitForURL('about:blank');
});

/** Another player does, with a session of his own. */
const followAsha = async () => {
  const phone = '9000000008';
  await ask('v2/user/send_otp', { phone });
  const { token } = await ask('user/verify_otp1', { phone, otp: await codeFor(phone) });
  await ask('v2/user/send_friend_request/user_asha', {}, token);
};

const ask = async (path: string, body: object, token = '') => {
  const headers = { 'Content-Type': 'application/json', 'x-access-token': token };
  const request = { method: 'POST', headers, body: JSON.stringify(body) };
  const { data } = await (await fetch(`${origin()}/api/${path}`, request)).json();
  return data;
};
