import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, expect, test } from 'vitest';
import type {
  AlertsPage,
  ChannelListPage,
  Club,
  ClubLoad,
  ClubRequest,
  SentClubInvite,
  UserRecord,
} from '@/domain/records';
import type { Backend } from '../backend';

let backend: Backend;
let asha: Player;
let vikram: Player;
let meera: Player;
let club: Club;

beforeEach(async () => {
  backend = newBackend();
  [asha, vikram, meera] = ['asha', 'vikram', 'meera'].map((handle) => player(backend, handle));
  Object.assign(backend.state, { alerts: {}, clubRequests: {} });
  const reply = await asha.post('v3/club', { name: 'Night Owls', description: 'Late', sport: ['Tennis'] });
  club = reply.data as Club;
});

const get = async ({ token }: Player, path: string) =>
  (await backend.handle({ method: 'GET', path, headers: { 'x-access-token': token } })).body.data;
const load = (who: Player) => get(who, `v3/club/${club._id}`) as Promise<ClubLoad>;
const pending = (who: Player) => get(who, `v3/club/pending/${club._id}`) as Promise<ClubRequest[]>;
const invite = async (who: Player, { user }: Player) =>
  (await who.post('v3/club/invite', { club: club._id, user: user._id })).data as SentClubInvite[];
const enter = async (who: Player) => {
  const [{ _id }] = (await invite(asha, who)).filter(({ receiver }) => receiver === who.user._id);
  await who.post('v3/club/invite/accept', { request: _id });
};
const stored = () => backend.state.clubs[club._id];
const alertsOf = ({ user }: Player) =>
  (backend.state.alerts[user._id] ?? []).map(({ alertType, action }) => [alertType, action]);
const lastNotice = () => backend.state.messages[club.channel].at(-1);

test('an invite brings the player in, and goes with them when they leave', async () => {
  const [{ _id }] = await invite(asha, vikram);
  expect(await invite(asha, vikram)).toHaveLength(1);
  expect(await load(vikram)).toMatchObject({ user_state: 'invited', requestId: _id });
  expect((await meera.post('v3/club/invite/accept', { request: _id })).status).toBe('error');
  await vikram.post('v3/club/invite/accept', { request: _id });
  expect(stored().members).toEqual(['user_asha', 'user_vikram']);
  expect(lastNotice()).toMatchObject({ message_type: 'club_joined', message: 'vikram joined the club' });
  expect(alertsOf(vikram)).toEqual([['clubInvite', 'done']]);
  expect((await asha.post(`v3/club/sent_invites/${club._id}`)).data).toMatchObject([
    { invitee_status: 'accepted' },
  ]);

  await vikram.post(`v3/club/leave/${club._id}`);
  expect(lastNotice()).toMatchObject({ message_type: 'left_the_club', message: 'vikram left the club' });
  expect((await asha.post(`v3/club/sent_invites/${club._id}`)).data).toEqual([]);
  expect(await load(vikram)).toMatchObject({ user_state: 'none' });
});

test('a request waits for one of the captains, and for nobody else', async () => {
  await enter(vikram);
  await meera.post(`v3/club/request/${club._id}`);
  await meera.post(`v3/club/request/${club._id}`);
  expect(await load(meera)).toMatchObject({ user_state: 'requested' });
  expect(await pending(vikram)).toEqual([]);
  const [request, ...others] = await pending(asha);
  expect(others).toEqual([]);
  expect(request).toMatchObject({ type: 'club_request', sender: { handle: 'meera' } });
  expect(alertsOf(asha)).toContainEqual(['clubJoinRequest', 'pending']);

  await meera.post(`v3/club/request/revoke/${club._id}`);
  expect(alertsOf(asha)).not.toContainEqual(['clubJoinRequest', 'pending']);
  expect((await asha.post(`v3/club/request/accept/${request._id}`)).status).toBe('error');

  await meera.post(`v3/club/request/${club._id}`);
  await asha.post(`v3/club/request/accept/${(await pending(asha))[0]._id}`);
  expect(stored().members).toContain('user_meera');
  expect(alertsOf(asha)).toContainEqual(['clubJoinRequest', 'done']);
  expect(alertsOf(meera)).toEqual([['acceptedClubInvite', undefined]]);
});

test('whoever becomes captain is asked what still waits, and whoever was one is not', async () => {
  await enter(vikram);
  await meera.post(`v3/club/request/${club._id}`);
  const asks = async (who: Player) =>
    ((await who.post('v2/alerts', {})).data as AlertsPage).alerts.filter(
      ({ alertType }) => alertType === 'clubJoinRequest',
    );
  expect([(await asks(asha)).length, (await asks(vikram)).length]).toEqual([1, 0]);
  await asha.post(`v3/club/leave/${club._id}`);
  expect(await asks(asha)).toEqual([]);
  expect(await asks(vikram)).toMatchObject([{ lastUsers: [{ handle: 'meera' }], action: 'pending' }]);
});

test('where only captains invite, a member’s invite waits for them first', async () => {
  await enter(vikram);
  expect(await invite(vikram, meera)).toMatchObject([{}, { invitee_status: 'nominated' }]);
  expect(await load(meera)).toMatchObject({ user_state: 'none' });
  const [nomination] = await pending(asha);
  expect(nomination).toMatchObject({ sender: { handle: 'vikram' }, receiver: { handle: 'meera' } });
  await asha.post(`v3/club/nomination/accept/${nomination._id}`);
  expect(await load(meera)).toMatchObject({ user_state: 'invited', requestId: nomination._id });
  expect(stored().members).not.toContain('user_meera');
});

test('the alert of a suggestion goes when the player joins by a request of their own', async () => {
  await enter(vikram);
  await invite(vikram, meera);
  expect(alertsOf(asha)).toContainEqual(['clubNomination', 'pending']);
  await meera.post(`v3/club/request/${club._id}`);
  const request = (await pending(asha)).find(({ type }) => type === 'club_request');
  await asha.post(`v3/club/request/accept/${request?._id}`);
  expect(alertsOf(asha)).toContainEqual(['clubJoinRequest', 'done']);
  expect(alertsOf(asha).map(([type]) => type)).not.toContain('clubNomination');
});

test('captains come and go, but never all of them', async () => {
  await enter(vikram);
  await enter(meera);
  const about = (who: Player) => ({ club: club._id, user: who.user._id });
  await asha.post('v3/club/promote', about(vikram));
  expect((await vikram.post('v3/club/demote', about(asha))).status).toBe('error');
  expect((await vikram.post('v3/club/kick', about(asha))).status).toBe('error');
  await asha.post('v3/club/demote', about(vikram));
  expect(stored().captains).toEqual(['user_asha']);

  await asha.post(`v3/club/leave/${club._id}`);
  expect(stored().captains).toEqual(['user_vikram']);
  // Whoever created the club comes back as any other member would.
  await asha.post(`v3/club/request/${club._id}`);
  await vikram.post(`v3/club/request/accept/${(await pending(vikram))[0]._id}`);
  await vikram.post('v3/club/promote', about(asha));
  expect(stored().captains).toEqual(['user_vikram', 'user_asha']);
  await asha.post(`v3/club/leave/${club._id}`);

  await vikram.post('v3/club/kick', about(meera));
  expect(lastNotice()).toMatchObject({ message_type: 'club_kickout', author: 'user_meera' });
  expect(alertsOf(meera)).toContainEqual(['removedFromClub', undefined]);
  await vikram.post(`v3/club/leave/${club._id}`);
  expect(await load(meera)).toMatchObject({ club: { is_deleted: true, members: [] } });
});

test('the chat of a deleted club can still be read, and takes no messages', async () => {
  await enter(vikram);
  const send = () =>
    vikram.post('v3/dm/failed', {
      messages: [{ channel: club.channel, message: 'Anybody?', messageId: '1' }],
    });
  const listed = async () =>
    ((await vikram.post('v3/channel/user', { type: 'club' })).data as ChannelListPage).channels.map(
      ({ _id }) => _id,
    );
  expect(await listed()).toContain(club.channel);
  const headers = { 'x-access-token': asha.token };
  await backend.handle({ method: 'DELETE', path: `v3/club/${club._id}`, headers });
  expect(lastNotice()?.message).toBe('asha deleted the club');
  expect((await send()).status).toBe('error');
  expect(await listed()).toContain(club.channel);
  expect((await vikram.post(`v3/dm/${club.channel}`)).data).toMatchObject([
    { message: 'asha deleted the club' },
    { message: 'vikram joined the club' },
    { message: 'asha created the club' },
  ]);
});

test('a name belongs to one club, however it is written', async () => {
  expect(await vikram.post('v3/club/name', { name: ' night owls' })).toMatchObject({ status: 'error' });
  expect(await vikram.post('v3/club/name', { name: 'Night Owl' })).toMatchObject({ status: 'success' });
  const change = async (body: object) => {
    const headers = { 'x-access-token': asha.token };
    return (await backend.handle({ method: 'PUT', path: `v3/club/${club._id}`, headers, body })).body;
  };
  expect(await change({ name: 'Sunday Legs' })).toMatchObject({ status: 'error' });
  expect(await change({ name: 'Night owls', game_policy: 'all' })).toMatchObject({ status: 'success' });
  expect(stored()).toMatchObject({ name: 'Night owls', description: 'Late', game_policy: 'all' });
});

test('a private player shows clubs, partners and venues to followers alone', async () => {
  Object.assign(vikram.user, { visibility: 'private', followers: [], requests: [] });
  Object.assign(asha.user, { following: [], sent_requests: [] });
  const profile = async () => (await asha.post('v2/user/get_user_profile/user_vikram')).data as UserRecord;
  const hidden = { new_clubs: [], frequently_play_with: [], frequently_play_at: [] };
  expect(await profile()).toMatchObject(hidden);
  asha.user.following = ['user_vikram'];
  const { frequently_play_with, games_played_together } = await profile();
  // What the profile counts is what the list holds.
  const { data } = await asha.post('v2/game/common_games/user_vikram', { limit: 100 });
  expect(data).toHaveLength(games_played_together);
  expect(frequently_play_with).toContainEqual({
    user: expect.objectContaining({ handle: 'asha' }),
    count: games_played_together,
  });
});

test('who has suggested a player can take it back, and the player sees what clubs ask of them', async () => {
  await enter(vikram);
  const [{ _id }] = (await invite(vikram, meera)).filter(({ receiver }) => receiver === 'user_meera');
  const askedOf = async (who: Player) =>
    (await who.post(`v2/group_invite/fetch_invite_by_user/${who.user._id}`)).data;
  expect(await askedOf(meera)).toEqual([]);
  expect((await meera.post(`v3/club/nomination/revoke/${_id}`)).status).toBe('error');
  await vikram.post(`v3/club/nomination/revoke/${_id}`);
  expect(await pending(asha)).toEqual([]);

  await invite(asha, meera);
  expect(await askedOf(meera)).toMatchObject([{ club: club._id, sender: { handle: 'asha' } }]);
});
