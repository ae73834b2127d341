/*
 * Tests the server over real HTTP and a real socket, on a free port of this machine, with a new
 * backend and a temporary folder in place of the built app. All tests share that one backend, so
 * what one changes stays for those after it. The last one switches a flag and empties the alerts,
 * which matters to anything added below it.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { io } from 'socket.io-client';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openServer } from './server/server';

const folder = mkdtempSync(join(tmpdir(), 'web-'));
const backend = newBackend();
/**
 * The folder is still empty here. Its files are written before the first request, not before the
 * server is made.
 */
const server = openServer(backend, folder);
let origin: string;

beforeAll(async () => {
  writeFileSync(join(folder, 'index.html'), '<title>The app</title>');
  writeFileSync(join(folder, 'index-a1B2c3D4.js'), 'start()');
  // Port 0 lets the system choose a free one, so the origin is known only once the server listens.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  // Connections that are kept alive would otherwise hold up the closing of the server.
  server.closeAllConnections();
  server.close();
  rmSync(folder, { recursive: true });
});

/**
 * A form must come without a Content-Type in the headers, because fetch adds the one with the
 * right boundary.
 */
const post = (path: string, body: BodyInit, headers: HeadersInit = {}) =>
  fetch(`${origin}/api/${path}`, { method: 'POST', body, headers });

// Some cases hang on details. The broken form names no boundary, the endless body is just above
// the limit for JSON, and "constructor" is a name that ordinary objects inherit. The slashes in
// the last path are encoded, or fetch would resolve the dots before sending. No case asks for
// text/html, which would bring the app's page instead of a 404 for a missing file.
test.each<[string, string, RequestInit, number]>([
  ['an unknown path', '/api/v2/nowhere', { method: 'POST' }, 404],
  ['a path that is no text', '/api/%E0%A4%A', {}, 400],
  ['a broken body', '/api/v2/user/get_user', { method: 'POST', body: '{"a":' }, 400],
  [
    'a broken form',
    '/api/user/upload_user_image/profile',
    { method: 'POST', body: 'x', headers: { 'Content-Type': 'multipart/form-data' } },
    400,
  ],
  ['an endless body', '/api/v2/user/get_user', { method: 'POST', body: 'x'.repeat(1_100_000) }, 413],
  ['a request without a session', '/api/v2/user/get_my_profile', { method: 'POST' }, 401],
  ['a missing file', '/main.js', {}, 404],
  ['a missing picture', '/pictures/uploads/constructor', {}, 404],
  ['a file outside of the app', '/..%2f..%2fetc%2fhosts.txt', {}, 404],
])('answers %s with an error', async (_, path, request, status) => {
  const response = await fetch(origin + path, request);
  expect(response.status).toBe(status);
  expect(await response.json()).toMatchObject({ status: 'error', message: expect.any(String), data: null });
});

test('lets the app ask from another origin, but keeps the codes to this machine', async () => {
  const headers = {
    Origin: 'http://elsewhere.example',
    'Access-Control-Request-Headers': 'x-access-token,os-version',
  };
  const preflight = await fetch(`${origin}/api/v2/user/get_user`, { method: 'OPTIONS', headers });
  expect(preflight.ok).toBe(true);
  expect(preflight.headers.get('Access-Control-Allow-Origin')).toBe('*');
  expect(preflight.headers.get('Access-Control-Allow-Headers')).toBe('x-access-token,os-version');
  // The outbox still answers, but without this header a browser doesn't let a page from elsewhere
  // read it.
  expect(
    (await fetch(`${origin}/outbox`, { headers })).headers.get('Access-Control-Allow-Origin'),
  ).toBeNull();
});

test('starts the app at any link into it, and lets the browser keep the hashed files', async () => {
  // One link has a dot like a file name, and one ends in a cut-off escape that can't be decoded.
  // Both must still open the app.
  for (const link of ['/venue/tower-park', '/venue/tower.park', '/venue/tower%2'])
    expect(await (await fetch(origin + link, { headers: { Accept: 'text/html' } })).text()).toContain(
      'The app',
    );
  const script = await fetch(`${origin}/index-a1B2c3D4.js`);
  // Although the reply is compressed, the text below can be compared directly, since fetch unpacks
  // it and leaves the header.
  expect(script.headers.get('Content-Encoding')).toMatch(/br|gzip/);
  expect(script.headers.get('Cache-Control')).toContain('immutable');
  expect(await script.text()).toBe('start()');
});

test('a picture that was uploaded is served at the address in the reply', async () => {
  const { token } = player(backend, 'asha');
  const form = new FormData();
  // The byte 255 never occurs in UTF-8, so the picture would come back changed if it were handled
  // as text on the way.
  form.append('image', new Blob([new Uint8Array([1, 2, 255])], { type: 'image/jpeg' }), 'me.jpg');
  const uploaded = await post('user/upload_user_image/profile', form, { 'x-access-token': token });
  const picture = await fetch((await uploaded.json()).data.profile_picture);
  expect(picture.headers.get('Content-Type')).toBe('image/jpeg');
  expect(new Uint8Array(await picture.arrayBuffer())).toEqual(new Uint8Array([1, 2, 255]));
});

test('a device hears of changed documents and of its own pushes', async () => {
  const device = io(origin, { transports: ['websocket'] });
  // Hears only what comes after the call, so it must be called before the action that causes the
  // event.
  const next = (name: string) => new Promise<unknown>((hear) => device.once(name, hear));
  try {
    expect(await next('documents')).toMatchObject({ Flags: { game_wallet: true } });
    const changed = next('documents');
    await fetch(`${origin}/documents/Flags`, { method: 'PUT', body: '{"game_wallet":false}' });
    // The other flag is still there: a change touches just the fields that it names.
    expect(await changed).toMatchObject({ Flags: { game_wallet: false, Skill_filter: true } });

    const vikram = player(backend, 'vikram');
    vikram.user.following = [];
    backend.state.alerts = {};
    backend.state.users.user_asha.device_tokens = [{ token: 'this-phone' }];
    // Waits until the server has confirmed the device, or the push could be sent before anyone
    // listens for it.
    await device.emitWithAck('register_device', 'this-phone');
    const pushed = next('push');
    await vikram.post('v2/user/send_friend_request/user_asha');
    expect(await pushed).toMatchObject({ message: 'vikram: started following you' });
  } finally {
    device.close();
  }
});
