import { test } from 'vitest';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

const signIn = async (number: string) => {
  const phone = await openPhone();
  await phone.enter(number);
  return phone;
};

test('players run a club together: one creates it, the other leads it too, lets a third in, and has to go', async () => {
  const [asha, vikram, meera] = await Promise.all(['9000000001', '9000000002', '9000000003'].map(signIn));

  await asha.press('user-profile-avatar');
  await asha.press('new-club');
  await asha.press('club-picture');
  const picture = asha.page.waitForEvent('filechooser');
  await asha.press('Choose from your gallery');
  const uploaded = asha.page.waitForResponse(/club_profile_picture/);
  await (await picture).setFiles('src/assets/icons/icon.png');
  await uploaded;
  await asha.type('Eg. FC Phoenix', 'Night Owls');
  await asha.type('Give a description to your club.', 'We play after midnight');
  await asha.press('Tennis');
  await asha.press('Squash');
  await asha.press('Create Club');
  await asha.sees('created the club');
  await asha.press('Club info');
  await asha.press('Invite members');
  await asha.press('search');
  await asha.type('mobileTextBox', 'vikram');
  // The banner waits for nobody.
  await Promise.all([vikram.press('notification'), asha.press('invite-vikram')]);
  await asha.sees('Invited');
  await asha.press('back');
  await asha.press('back');

  await vikram.press('Accept Invite');
  await asha.sees('2 Members');
  await vikram.type('message-input', 'Who brings the balls?');
  await vikram.press('send-message');
  await asha.press('Messages');
  await asha.sees('Who brings the balls?');
  await asha.press('Club info');
  await asha.press('player-vikram');
  await asha.press('Make club captain');
  await asha.press('Yes');
  await asha.sees('vikram is now a captain');

  await meera.press('explore-search-box');
  await meera.type('search-input', 'Night Owls');
  await meera.press('club Night Owls');
  await meera.press('Join Club');
  await meera.press('Request to join');
  await meera.sees('Requested');
  await vikram.press('Club info');
  await vikram.press('member-requests');
  await vikram.press('Accept meera');
  await asha.sees('3 Members');
  // Her page tells it without being opened anew.
  await meera.sees('3 Members');

  await asha.press('player-vikram');
  await asha.press('Remove vikram');
  await asha.press('Yes');
  await meera.sees('2 Members');
  await vikram.sees('Book a nearby venue');
});
