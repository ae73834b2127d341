import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('players hear of one another at once; who signs in next finds and hears nothing of the one before', async () => {
  const [phone, other] = await Promise.all([openPhone(), openPhone()]);
  // Priya is private.
  await Promise.all([phone.enter('9000000001'), other.enter('9000000007')]);

  await phone.press('explore-search-box');
  await phone.type('search-input', 'priya');
  await phone.press('player priya');
  await phone.press('follow-priya');
  await phone.sees('Requested');
  await other.sees('asks to follow you');
  await other.page.getByTestId('Alerts dot').waitFor();
  await other.press('Alerts');
  // The banner waits for nobody.
  await Promise.all([phone.press('notification'), other.press('Accept asha')]);
  await other.sees('asha started following you');

  await phone.sees('priya accepted your follow request');
  await phone.press('my-profile');
  await phone.press('settings-icon');
  await phone.press('Logout');
  await phone.press('Yes');
  await phone.sees('start playing');
  await phone.page.waitForFunction(() => !/asha|priya|9000000001/.test(JSON.stringify({ ...localStorage })));

  await phone.enter('9000000012');
  await other.press('follow-asha');
  await other.sees('Following');
  await phone.press('Alerts');
  await phone.sees('tarun started following you');
  await phone.seesNo('priya');
  await phone.press('Messages');
  await phone.sees('Tape ball under lights');
});
