import { newBackend } from '@tests/newBackend';
import { beforeEach, describe, expect, test } from 'vitest';
import type { AccountRecord, UserRecord } from '@/domain/records';
import type { Backend } from '../backend';

const asha = '9000000001';
const newNumber = '9123456789';

let now: Date;
let backend: Backend;

beforeEach(() => {
  now = new Date('2027-03-05T18:00:00+05:30');
  backend = newBackend({ clock: () => now });
});

const pass = (minutes: number) => {
  now = new Date(now.getTime() + minutes * 60_000);
};

const post = async (path: string, body: unknown = {}, token = '') => {
  const { body: reply } = await backend.handle({
    method: 'POST',
    path,
    headers: { 'x-access-token': token },
    body,
  });
  return reply;
};

const lastCode = () => backend.state.outbox.at(-1)?.code ?? '';
const wrongCode = () => (lastCode() === '0000' ? '1111' : '0000');

const signIn = async (phone: string): Promise<UserRecord & { token: string }> => {
  await post('v2/user/send_otp', { phone });
  const path = phone === newNumber ? 'user/verify_new_user_otp' : 'user/verify_otp1';
  return (await post(path, { phone, otp: lastCode() })).data as UserRecord & { token: string };
};

describe('one-time codes', () => {
  test('open a session for a player, and are told by text message alone', async () => {
    const sent = await post('v2/user/send_otp', { phone: asha });
    expect(sent.data).toMatchObject({ phone: asha, handle: 'asha', email: 'a**a@players.example' });
    expect(JSON.stringify(sent)).not.toContain(lastCode());
    expect(backend.state.outbox.at(-1)).toMatchObject({ to: asha, kind: 'sms' });

    const verified = await post('user/verify_otp1', { phone: asha, otp: lastCode() });
    expect(verified).toMatchObject({ status: 'success', message: 'existing user' });
    const { token } = verified.data as UserRecord;
    expect((await post('v2/user/get_user', {}, token)).data).toMatchObject({ handle: 'asha' });
  });

  test('make an account for a new number, which then exists', async () => {
    const { data } = await post('v2/user/send_otp', { phone: newNumber });
    expect((data as AccountRecord).handle).toBeUndefined();
    expect(await signIn(newNumber)).toMatchObject({ phone: newNumber, handle: 'new_user', following: [] });
    expect((await post('v2/user/send_otp', { phone: newNumber })).data).toMatchObject({ handle: 'new_user' });
  });

  test('may go to a verified address, never to another', async () => {
    await post('v2/user/send_via_email', { phone: asha });
    expect(backend.state.outbox.at(-1)).toMatchObject({ to: 'asha@players.example', kind: 'email' });
    backend.state.users.user_asha.email_status = false;
    expect((await post('v2/user/send_via_email', { phone: asha })).status).toBe('error');
    expect(backend.state.outbox).toHaveLength(1);
  });

  test('go to a new address only once a first one has arrived there', async () => {
    const { token } = await signIn(asha);
    const email = 'typo@players.example';
    const save = () => post('v2/user/modify_user/user_asha', { email, email_status: true }, token);
    expect((await save()).data).toMatchObject({ email, email_status: false });
    expect((await post('v2/user/send_via_email', { phone: asha })).status).toBe('error');

    await post('admin/support_email/user_asha', { email }, token);
    await post('v2/user/verify_email_code/user_asha', { email, code: lastCode() }, token);
    expect((await save()).data).toMatchObject({ email, email_status: true });
    await post('v2/user/send_via_email', { phone: asha });
    expect(backend.state.outbox.at(-1)).toMatchObject({ to: email, kind: 'email' });
  });

  test.each<[string, (code: string) => unknown]>([
    ['used once already', (otp) => post('user/verify_otp1', { phone: asha, otp })],
    ['ten minutes old', () => pass(11)],
    [
      'replaced by a newer one',
      async (code) => {
        // Two codes may be equal by chance.
        do await post('v3/user/m', { phone: asha });
        while (lastCode() === code);
      },
    ],
    [
      'guessed at five times',
      async () => {
        const otp = wrongCode();
        for (let guess = 0; guess < 5; guess += 1) await post('user/verify_otp1', { phone: asha, otp });
      },
    ],
  ])('are refused when %s', async (_, happen) => {
    await post('v2/user/send_otp', { phone: asha });
    const otp = lastCode();
    await happen(otp);
    expect(await post('user/verify_otp1', { phone: asha, otp })).toMatchObject({
      status: 'error',
      data: null,
    });
  });

  test('run out when nobody uses them, and come back after an hour', async () => {
    for (let code = 0; code < 20; code += 1) await post('v2/user/send_otp', { phone: asha });
    expect((await post('v2/user/send_otp', { phone: asha })).status).toBe('error');
    pass(61);
    expect((await signIn(asha)).handle).toBe('asha');
  });

  test.each([undefined, '', '12345', '+919000000001', 9000000001, ['9000000001'], { length: 10 }])(
    'are not sent to %j',
    async (phone) => {
      expect((await post('v2/user/send_otp', { phone })).status).toBe('error');
      expect(backend.state.outbox).toHaveLength(0);
    },
  );

  test('confirm an e-mail address for the player who asked', async () => {
    const { token } = await signIn(asha);
    await post('admin/support_email/user_asha', { email: 'New@Place.example' }, token);
    const code = lastCode();
    const { token: other } = await signIn('9000000002');
    const check = (session: string) =>
      post('v2/user/verify_email_code/x', { email: 'new@place.example', code }, session);
    expect((await check(other)).status).toBe('error');
    expect((await check(token)).status).toBe('success');
  });
});

test('signing out ends the session and the pushes of that device, and can be repeated', async () => {
  const { token } = await signIn(asha);
  backend.state.users.user_asha.device_tokens = [{ token: 'this-phone' }, { token: 'other-phone' }];
  const leave = () => post('user/alter_user_logout/user_asha', { fcm_token: { token: 'this-phone' } }, token);
  expect((await leave()).status).toBe('success');
  expect((await post('v2/user/get_user', {}, token)).data).toBeNull();
  expect(backend.state.users.user_asha.device_tokens).toEqual([{ token: 'other-phone' }]);
  expect((await leave()).status).toBe('success');
});

describe('changing the account', () => {
  test('answers the whole record each time', async () => {
    const { token, ...before } = await signIn(asha);
    const { data } = await post('v2/user/modify_user/user_asha', { bio: 'Left foot only' }, token);
    expect(data).toEqual({ ...before, bio: ['Left foot only'] });
  });

  test.each<[object, string]>([
    [{ handle: 'Vikram' }, 'a taken user name'],
    [{ handle: 'two words' }, 'a blank in a user name'],
    [{ handle: 'Admin' }, 'a refused word'],
    [{ name: 'R2D2' }, 'digits in a name'],
    [{ email: 'nobody' }, 'half an address'],
    [{ fav_sports: ['chess'] }, 'an unknown sport'],
    [{ sports_interest: [null] }, 'an empty interest'],
    [{ profile_picture: 'javascript:alert(1)' }, 'a script as a picture'],
  ])('refuses %j: %s', async (fields) => {
    const { token } = await signIn(asha);
    const before = structuredClone(backend.state.users.user_asha);
    expect((await post('v2/user/modify_user/user_asha', fields, token)).status).toBe('error');
    expect(backend.state.users.user_asha).toEqual(before);
  });

  test('reaches only the own account, and only what is the player’s to change', async () => {
    const { token } = await signIn(asha);
    expect((await post('v2/user/modify_user/user_vikram', { bio: 'Hacked' }, token)).status).toBe('error');
    await post('v2/user/modify_user/user_asha', { phone: newNumber, super_host: false, _id: 'x' }, token);
    expect(backend.state.users.user_asha).toMatchObject({ phone: asha, super_host: true, _id: 'user_asha' });
  });

  test('suggests a free user name that may be picked at once', async () => {
    const { token, _id } = await signIn(newNumber);
    for (const firstName of ['Asha', 'Jo', '', 'அஷா', 'Admin', 'Venkatanarasimharajuvaripeta']) {
      const { handle } = (await post('v2/user/get_unique_handle', { firstName }, token)).data as {
        handle: string;
      };
      expect(handle).toMatch(/^[a-z0-9]{3,20}$/);
      expect((await post('v2/user/check_user_name', { handle }, token)).data).toEqual([]);
      expect((await post(`v2/user/modify_user/${_id}`, { handle }, token)).data).toMatchObject({ handle });
    }
  });

  test('shows no picture from elsewhere, and none that another player has uploaded', async () => {
    const { token } = await signIn(asha);
    backend.state.users.user_vikram.profile_picture = '/pictures/uploads/his';
    const pick = (profile_picture: string) =>
      post('v2/user/modify_user/user_asha', { profile_picture }, token);
    for (const address of ['https://elsewhere.example/me.jpg', '/pictures/uploads/his'])
      expect((await pick(address)).status, address).toBe('error');
    await pick('http://phone.example:8080/pictures/avatar.svg');
    expect(backend.state.users.user_asha.profile_picture).toBe('/pictures/avatar.svg');
  });

  test('keeps one interest for each sport, since all games of the player carry them', async () => {
    const { token } = await signIn(asha);
    const sports_interest = Array(1000).fill({ sport: 'football', position: 'Goalkeeper' });
    await post('v2/user/modify_user/user_asha', { sports_interest }, token);
    expect(backend.state.users.user_asha.sports_interest).toEqual(sports_interest.slice(0, 1));
  });

  test('takes no picture that the state has no room for', async () => {
    const { token } = await signIn(asha);
    const large = 'x'.repeat(8_000_000);
    for (let at = 0; at < 40; at += 1) backend.state.uploads[at] = large;
    const image = 'data:image/png;base64,AAAA';
    expect((await post('user/upload_user_image/profile', { image }, token)).status).toBe('error');
  });

  test('keeps an uploaded picture and forgets the one before', async () => {
    const { token } = await signIn(asha);
    const upload = (image: unknown) => post('user/upload_user_image/profile', { image }, token);
    for (const letters of ['AAAA', 'BBBB']) {
      const picture = `data:image/jpeg;base64,${letters}`;
      expect((await upload(picture)).data).toMatchObject({ handle: 'asha', profile_picture: picture });
    }
    expect(Object.keys(backend.state.uploads)).toHaveLength(1);
    expect((await upload('data:image/svg+xml;base64,AAAA')).status).toBe('error');
    expect((await upload(undefined)).status).toBe('error');
  });
});
