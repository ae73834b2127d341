import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { beforeEach, describe, expect, test } from 'vitest';
import type { PlayerSummary, UserRecord } from '@/domain/records';
import type { Backend } from '../backend';

let backend: Backend;
let asha: Player;
let vikram: Player;

beforeEach(() => {
  backend = newBackend();
  asha = player(backend, 'asha');
  vikram = player(backend, 'vikram');
  for (const { user } of [asha, vikram])
    Object.assign(user, { following: [], followers: [], sent_requests: [], requests: [] });
  backend.state.alerts = {};
});

const press = async () => (await asha.post('v2/user/send_friend_request/user_vikram')).data as UserRecord;

describe('the follow button', () => {
  test('follows a public player and takes it back', async () => {
    expect(await press()).toMatchObject({ handle: 'asha', following: ['user_vikram'] });
    expect(vikram.user.followers).toEqual(['user_asha']);
    expect(backend.state.alerts.user_vikram[0]).toMatchObject({ alertType: 'follows', users: ['user_asha'] });
    expect((await press()).following).toEqual([]);
    expect(vikram.user.followers).toEqual([]);
  });

  test('asks a private player, who may accept', async () => {
    vikram.user.visibility = 'private';
    expect(await press()).toMatchObject({ following: [], sent_requests: ['user_vikram'] });
    expect((await vikram.post('user/get_requests')).data).toMatchObject([{ handle: 'asha' }]);
    await vikram.post('v2/user/accept_friend_request/user_asha');
    expect(asha.user).toMatchObject({ following: ['user_vikram'], sent_requests: [] });
    expect(vikram.user).toMatchObject({ followers: ['user_asha'], requests: [] });
    expect(backend.state.alerts.user_vikram[0].action).toBe('done');
  });

  test('a request taken back can no longer be accepted', async () => {
    vikram.user.visibility = 'private';
    await press();
    expect((await press()).sent_requests).toEqual([]);
    expect((await vikram.post('v2/alerts')).data).toEqual({ alerts: [], followRequests: [] });
    expect((await vikram.post('v2/user/accept_friend_request/user_asha')).status).toBe('error');
    expect(vikram.user.followers).toEqual([]);
  });
});

test.each(['nobody', 'constructor', '__proto__', 'user_asha'])('nobody can follow %s', async (id) => {
  expect((await asha.post(`v2/user/send_friend_request/${id}`)).status).toBe('error');
  expect(asha.user).toMatchObject({ following: [], sent_requests: [] });
});

test('finds players in an address book however their numbers are written', async () => {
  const phoneNumbers = [
    [{ label: 'mobile', number: '+91 90000 00002' }],
    ['09000000003', { number: '044 2626 1234' }],
    [{ number: '9000000001' }],
    null,
  ];
  const data = [...phoneNumbers.map((numbers) => ({ givenName: 'x', phoneNumbers: numbers })), null, 'pass'];
  const matches = (await asha.post('user/sync_contacts', { data })).data as PlayerSummary[];
  expect(matches.map(({ handle }) => handle)).toEqual(['vikram', 'meera']);
  expect((await asha.post('user/sync_contacts', [])).data).toEqual([]);
});

test('followers come in pages of 15, the last one short', async () => {
  vikram.user.followers = Object.keys(backend.state.users).slice(2, 34);
  const page = async (skip: number) =>
    ((await asha.post('v2/user/user_followers/user_vikram', { skip })).data as unknown[]).length;
  expect([await page(0), await page(15), await page(30), await page(32)]).toEqual([15, 15, 2, 0]);
});
