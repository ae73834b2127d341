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
