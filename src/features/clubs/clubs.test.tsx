import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff, loseReplies } from '@tests/session';
import { getAdapter } from 'axios';
import { expect, test } from 'vitest';
import type { Club } from '@/domain/records';
import type { Routes } from '@/domain/routes';
import { back, navigationRef, push } from '@/platform/navigation';
import { instance } from '@/server/client';

/** A club of Vikram's with these others in it, and the app on its page. */
const openClub = async (members: string[], change: Partial<Club> = {}) => {
  const backend = newBackend();
  const [vikram, meera] = ['vikram', 'meera'].map((handle) => player(backend, handle));
  const reply = await vikram.post('v3/club', { name: 'Night Owls', description: 'Late', sport: ['Tennis'] });
  const club = backend.state.clubs[(reply.data as Club)._id];
  club.members = ['user_vikram', ...members.map((handle) => `user_${handle}`)];
  Object.assign(club, change);
  const app = await openApp({
    backend,
    as: 'asha',
    at: 'ClubScreens',
    params: { screen: 'ClubTab', params: { clubId: club._id } },
  });
  await app.sees(members.includes('asha') ? 'created the club' : 'Join Club');
  return { ...app, club, vikram, meera };
};

test('a club is created once, under a name that only the backend can call taken', async () => {
  const app = await openApp({ as: 'asha', at: 'ClubScreens', params: { screen: 'NewClub' } });
  const reconnect = cutOff('v3/club');
  await app.type('Eg. FC Phoenix', 'Sunday Legs');
  await app.type('Give a description to your club.', 'Another one');
  await app.press('Cricket');
  await app.press('Create Club');
  await app.sees('No connection');
  await app.seesNo('already exists');
  reconnect();
  await app.press('Create Club');
  await app.sees('already exists');

  await app.type('Eg. FC Phoenix', 'A name of 21 letters.');
  await app.type('Eg. FC Phoenix', 'A name of 20 letters');
  await app.press('Only Captains');
  await app.press('All Members');
  await app.press('back');
  await app.press('Create Club');
  await app.sees('created the club');
  const made = Object.values(app.backend.state.clubs).filter(({ created_by }) => created_by === 'user_asha');
  expect(made.filter(({ name }) => name === 'A name of 20 letters')).toMatchObject([
    { sport: ['Cricket'], invite_policy: 'all', game_policy: 'captain', members: ['user_asha'] },
  ]);
});

test('a stranger asks to join, takes it back, and accepts an invite', async () => {
  const app = await openClub(['meera']);
  const items = () =>
    Object.values(app.backend.state.clubRequests).filter(({ club }) => club === app.club._id);
  const reconnect = cutOff('v3/club/request');
  await app.press('Join Club');
  await app.press('Request to join');
  await app.sees('No connection');
  reconnect();
  await app.press('Join Club');
  await app.press('Request to join');
  await app.press('Requested');
  await app.press('Yes, Cancel');
  await app.sees('Join Club');
  expect(items()).toEqual([]);

  // The push of the invite reaches the open page.
  await app.vikram.post('v3/club/invite', { club: app.club._id, user: 'user_asha' });
  await app.press('Accept Invite');
  await app.sees('joined the club');
  expect(app.club.members).toContain('user_asha');
  await expect
    .poll(() => app.store.getState().loginReducer.user.new_clubs.map(({ _id }) => _id))
    .toContain(app.club._id);
});

test('members see what the club allows, captains change it, and nobody changes who created it', async () => {
  const app = await openClub(['asha', 'meera']);
  await app.press('Club info');
  await app.press('Only Captains');
  await app.seesNo('Edit club info');
  await app.press('player-meera');
  await app.sees('View proflie');
  await app.seesNo('Make club captain');
  await app.press('backdrop');

  await app.vikram.post('v3/club/promote', { club: app.club._id, user: 'user_asha' });
  await app.sees('Edit club info');
  await app.press('player-vikram');
  await app.sees('View proflie');
  await app.seesNo('Remove vikram');
  await app.press('backdrop');
  await app.press('player-meera');
  await app.press('Make club captain');
  await app.press('Yes');
  await expect.poll(() => app.club.captains).toEqual(['user_vikram', 'user_asha', 'user_meera']);
});

test('a captain saves only what they have changed, whatever others do meanwhile', async () => {
  const app = await openClub(['asha'], { captains: ['user_vikram', 'user_asha'] as never });
  await app.press('Club info');
  await app.press('Edit club info');
  await app.press('Only Captains');
  await app.press('All Members');
  await app.press('back');
  await app.seesNo('All Members');
  await app.type('Give a description to your club.', 'Early birds');
  app.club.name = 'Day Owls';
  await app.press('Save');
  await app.sees('Early birds');
  await app.sees('Day Owls');
  expect(app.club).toMatchObject({ name: 'Day Owls', description: 'Early birds' });

  await app.press('Who can share games?');
  await app.press('All Members');
  await app.vikram.post('v3/club/invite', { club: app.club._id, user: 'user_meera' });
  const [{ _id: request }] = Object.values(app.backend.state.clubRequests).filter(
    ({ club, receiver }) => club === app.club._id && receiver === 'user_meera',
  );
  await app.meera.post('v3/club/invite/accept', { request });
  await app.press('Save');
  await app.sees('3 Members');
  expect(app.club.game_policy).toBe('all');
});

test('invites go out and come back, and a join request is not taken for one', async () => {
  const app = await openClub(['asha'], { captains: ['user_vikram', 'user_asha'] as never });
  await app.meera.post(`v3/club/request/${app.club._id}`);
  await app.press('Club info');
  await app.press('Invite members');
  await app.press('search');
  const search = (text: string) => app.type('mobileTextBox', text);
  await search('vi');
  await app.seesNo('Coudn');
  await search('vikram');
  await app.sees('In-club');
  await search('meera');
  await app.press('invite-meera');
  await app.sees('Requested');
  await search('karthik');
  await app.press('invite-karthik');
  await app.sees('Invited');
  await app.press('invite-karthik');
  await app.sees('Invite');
  await app.seesNo('Invited');
  await search('nobody at all');
  await app.sees('Coudn\'t find "nobody at all"');
  expect(
    Object.values(app.backend.state.clubRequests).filter(({ club }) => club === app.club._id),
  ).toMatchObject([{ sender: 'user_meera', invitee_status: 'requested' }]);
});

test('two clubs on top of each other each show and change their own invites', async () => {
  const app = await openClub(['asha'], { captains: ['user_asha'] as never });
  const asha = player(app.backend, 'asha');
  asha.user.followers = ['user_meera'];
  const reply = await asha.post('v3/club', { name: 'Day Owls', description: 'Early', sport: ['Tennis'] });
  const other = reply.data as Club;
  const invited = () =>
    Object.values(app.backend.state.clubRequests)
      .filter(({ receiver, club }) => receiver === 'user_meera' && [app.club._id, other._id].includes(club))
      .map(({ club }) => club);
  await app.press('Club info');
  await app.press('Invite members');
  await app.sees('meera');
  push('ClubScreens', { screen: 'ClubTab', params: { clubId: other._id } });
  await app.sees('created the club');
  await app.press('Club info');
  await app.press('Invite members');
  await app.press('invite-meera');
  await app.sees('Invited');
  for (let screen = 0; screen < 2; screen += 1) back();
  await app.seesNo('Invited');
  await app.press('invite-meera');
  await app.sees('Invited');
  expect(invited()).toEqual([other._id, app.club._id]);
  await app.press('invite-meera');
  await app.seesNo('Invited');
  expect(invited()).toEqual([other._id]);
});

test('inside of a club a second tap opens nothing more, and a member leads to the club again', async () => {
  const app = await openClub(['asha', 'meera']);
  const params = navigationRef.getRootState()?.routes.at(-1)?.state?.routes.at(-1)?.params;
  for (let tap = 0; tap < 2; tap += 1) push('UserProfile', { user_id: 'user_meera' });
  await app.sees('Meera Nair');
  back();
  await expect.poll(() => openRoute().name).toBe('ClubTab');
  push('UserProfile', { user_id: 'user_meera' });
  await app.sees('Meera Nair');
  push('ClubScreens', params as Routes['ClubScreens']);
  await expect.poll(() => openRoute().name).toBe('ClubTab');
});

test('a message of the chat is no reason to load the club again', async () => {
  const app = await openClub(['asha']);
  const asked: unknown[] = [];
  const usual = getAdapter(instance.defaults.adapter);
  instance.defaults.adapter = (config) => {
    asked.push(config.url);
    return usual(config);
  };
  const messages = [{ channel: app.club.channel, message: 'Anybody?', messageId: 'one' }];
  await app.vikram.post('v3/dm/failed', { messages });
  await app.sees('Anybody?');
  expect(asked).not.toContain(`v3/club/${app.club._id}`);
});

test('what was done to a club reads as done, though its answer got lost', async () => {
  const app = await openClub(['asha', 'meera'], { captains: ['user_vikram', 'user_asha'] as never });
  await app.press('Club info');
  loseReplies('v3/club/kick');
  await app.press('player-meera');
  await app.press('Remove meera');
  await app.press('Yes');
  await app.sees('meera has been removed from the club');
  loseReplies('v3/club/leave');
  await app.press('Leave club');
  await app.press('Leave');
  await expect.poll(() => openRoute().name).toBe('Home');
  expect(app.club.members).toEqual(['user_vikram']);
});

test('whoever is removed finds the club closed, with all that was open in it', async () => {
  const app = await openClub(['asha', 'meera']);
  await app.press('Club info');
  await app.press('player-meera');
  await app.press('View proflie');
  await app.sees('Meera Nair');
  await app.vikram.post('v3/club/kick', { club: app.club._id, user: 'user_asha' });
  await expect.poll(() => openRoute().name).toBe('Home');
});

test('members of a deleted club read what was said there, and write no more', async () => {
  const app = await openClub(['asha']);
  await app.press('message-input');
  const headers = { 'x-access-token': app.vikram.token };
  await app.backend.handle({ method: 'DELETE', path: `v3/club/${app.club._id}`, headers });
  await app.sees('vikram deleted the club');
  await app.seesNo('message-input');
  await app.press('Club info');
  await app.sees('Club Deleted');
  await app.seesNo('Leave club');
});

test('a captain who comes by an alert sees who asks by now, and loses nobody whom they have answered', async () => {
  const backend = newBackend();
  const [asha, meera, karthik] = ['asha', 'meera', 'karthik'].map((handle) => player(backend, handle));
  const reply = await asha.post('v3/club', { name: 'Night Owls', description: 'Late', sport: ['Tennis'] });
  const { _id: clubId } = reply.data as Club;
  const club = backend.state.clubs[clubId];
  club.members.push('user_vikram');
  await meera.post(`v3/club/request/${clubId}`);
  const params = { screen: 'ClubJoinRequest', params: { clubId } } as const;
  const app = await openApp({ backend, as: 'asha', at: 'ClubJoinScreens', params });
  await app.sees('meera');
  await karthik.post(`v3/club/request/${clubId}`);
  await app.sees('karthik');
  await karthik.post(`v3/club/request/revoke/${clubId}`);
  await app.seesNo('karthik');

  const reconnect = cutOff(`v3/club/pending/${clubId}`);
  await app.press('Accept meera');
  await app.seesNo('meera');
  reconnect();
  expect(club.members).toContain('user_meera');

  await player(backend, 'vikram').post('v3/club/invite', { club: clubId, user: 'user_karthik' });
  await app.sees('karthik');
  loseReplies('v3/club/nomination/accept');
  await app.press('Invite karthik');
  await app.seesNo('karthik');
  await app.seesNo('No connection');
});
