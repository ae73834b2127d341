import { test } from 'vitest';
import { india } from '@/domain/time';
import { startZendaro } from './zendaro';

const { openPhone } = startZendaro();

type Phone = Awaited<ReturnType<typeof openPhone>>;

const inAnnaNagar = {
  permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
  geolocation: { latitude: 13.085, longitude: 80.2101 },
};

const signIn = async (number: string) => {
  const phone = await openPhone('/', inAnnaNagar);
  await phone.enter(number);
  return phone;
};

/** From Home to an hour of tomorrow's evening. */
const pickAnHour = async (phone: Phone) => {
  await phone.press('Host');
  await phone.press('host-football');
  await phone.press('venuesaroundyou - tower park turf-anna nagar');
  await phone.press('Book a game');
  await phone.press(india(new Date()).add(1, 'day').format('D-MMM'));
  await phone.press('Evening');
  // The pages glide there.
  await phone.page.waitForFunction(() => {
    const pages = document.querySelector('[data-testid="bookings1"]');
    return pages && pages.scrollLeft === 3 * pages.clientWidth;
  });
  await phone.press('8 PM-slot');
  await phone.press('8:30 PM-slot');
  await phone.press('bookoing-next-button');
};

test('a host books a game, shapes it and invites a follower, who joins; no way leads back into the checkout', async () => {
  const [asha, nisha] = await Promise.all([signIn('9000000001'), signIn('9000000009')]);
  await pickAnHour(asha);
  await asha.press('book-now-button');
  await asha.press('veskCoinToggle');
  await asha.sees('redeemed!');
  await asha.press('booking-pay-button');
  await asha.sees('Your all set!');
  await asha.page.goBack();

  await asha.press('editGame');
  await asha.type('game-name', 'Late tackles');
  await asha.press('Block spots for offline players');
  await asha.press('more');
  await asha.press('more');
  await asha.press('save');
  await asha.sees('Set skill level');
  await asha.press('Save');
  await asha.sees('3/10');
  await asha.sees('Late tackles');

  await asha.press('invitePlayersButton');
  await asha.press('invite-nisha');
  await asha.sees('Invited');
  await nisha.press('Game Invite. asha: invites you to Late tackles');
  await nisha.press('Join');
  await nisha.press('Goalkeeper');
  await nisha.press('Save');
  await nisha.sees('You are committing to play this game');
  await nisha.press('Join');
  await nisha.press('Game info');
  await nisha.sees('4/10');

  await asha.press('search');
  await asha.press('back');
  await asha.sees('In-game');
  await asha.press('Finish');
  await asha.page.waitForSelector('[data-testid="Games"][aria-current]');
  await asha.page.goBack();
  await asha.seesNo('Your all set!');
  await asha.seesNo('Bill Details');
});

test('by the link of a private game a stranger can only ask to join', async () => {
  const asha = await signIn('9000000001');
  await pickAnHour(asha);
  await asha.press('book-later-button');
  await asha.press('cancel-leaveit-later-button');
  await asha.sees('Yet to book');
  await asha.press('editGame');
  await asha.press('Private game');
  await asha.press('Save');
  await asha.press('invitePlayersButton');
  await asha.press('Copy link');
  await asha.sees('Copied');
  const invitation = await asha.page.evaluate(() => navigator.clipboard.readText());
  const [path] = /\/game\/\w+/.exec(invitation) ?? [''];

  const vikram = await openPhone(path);
  await vikram.signIn('9000000002');
  await vikram.press('Request to Join');
  await vikram.press('Send Request');
  await vikram.sees('Requested');
});
