import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

test('a player mentions a friend below a game on the feed, and hears of the answer', async () => {
  const asha = await openPhone('/game/game_one_spot_left');
  const vikram = await openPhone('/games');
  await Promise.all([asha.signIn('9000000001'), vikram.signIn('9000000002')]);
  await vikram.sees('Your Games');
  await asha.press('Write a comment');
  await asha.type('comment-input', 'Just the one for you, @vik');
  await asha.press('mention-vikram');
  await asha.press('Post');

  await vikram.press('Zendaro. asha: mentioned you in a comment');
  await vikram.sees('Just the one for you, @vikram');
  await vikram.press('reply-asha');
  await vikram.type('comment-input', '@asha only if you wait for the next');
  await vikram.press('Post');
  await vikram.sees('a few seconds');

  await asha.sees('vikram: replied to your comment');
  await asha.press('View 1 more reply');
  await asha.sees('only if you wait for the next');

  await vikram.press('back');
  await vikram.sees('View 1 more reply');
  await vikram.press('back');
  await vikram.press('Alerts');
  await vikram.sees('asha mentioned you in a comment');
});

test('a finger that has held a comment for long may lift, and then delete it', async () => {
  const phone = await openPhone('/game/game_one_spot_left');
  /** Nothing catches a second tap any more. */
  const isCalm = () => phone.page.waitForFunction(() => !document.querySelector('[data-testid=tap-catcher]'));
  await phone.signIn('9000000003');
  await phone.press('Write a comment');
  await phone.type('comment-input', 'Which gate?');
  await phone.press('Post');
  await phone.sees('a few seconds');
  await phone.press('back');
  await phone.press('Write a comment');
  const comment = await phone.sees('Which gate?');
  await isCalm();

  const { x = 0, y = 0 } = (await comment.asElement()?.boundingBox()) ?? {};
  const finger = await phone.context.newCDPSession(phone.page);
  const touchPoints = [{ x: x + 10, y: y + 10 }];
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await phone.sees('Delete comment');
  await isCalm();
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await phone.press('Delete comment');
  await phone.seesNo('Which gate?');
});
