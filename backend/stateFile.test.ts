import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createBackend } from './backend';
import { steps } from './olderState';
import { emptyState } from './state';
import { openStateFile } from './stateFile';
import { claimFile } from './stateFileLock';

let folder: string;
let path: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'state-'));
  path = join(folder, 'backend.json');
});

afterEach(() => rmSync(folder, { recursive: true }));

test('a change is kept before its reply leaves, and comes back', async () => {
  const backend = createBackend(openStateFile(path));
  const ask = (name: string, body: object) => backend.handle({ method: 'POST', path: name, body });
  await ask('v2/user/send_otp', { phone: '9000000001' });
  await ask('user/verify_otp1', { phone: '9000000001', otp: backend.state.outbox[0].code });
  expect(Object.values(openStateFile(path).state.sessions)).toEqual(['user_asha']);
});

test('a write that was cut off changes nothing', async () => {
  await openStateFile(path).save();
  writeFileSync(`${path}.next`, readFileSync(path, 'utf8').slice(0, 5000));
  const { state, save } = openStateFile(path);
  expect(state.users.user_asha.handle).toBe('asha');
  state.sessions.token = 'user_asha';
  await save();
  expect(openStateFile(path).state.sessions).toEqual({ token: 'user_asha' });
});

test('one write serves all who ask in the same moment, and none is answered before', async () => {
  const file = openStateFile(path);
  await file.save();
  const write = vi.spyOn(JSON, 'stringify');
  const writes = () => write.mock.calls.filter(([value]) => value === file.state).length;
  file.state.sessions.one = 'user_asha';
  const first = file.save();
  file.state.sessions.two = 'user_vikram';
  await Promise.all([first, file.save()]);
  expect(writes()).toBe(1);
  expect(openStateFile(path).state.sessions).toEqual({ one: 'user_asha', two: 'user_vikram' });
  file.state.sessions.three = 'user_meera';
  await file.save();
  expect(openStateFile(path).state.sessions).toHaveProperty('three');
  write.mockRestore();
});

test('a second backend is kept off the file as long as the first one runs', async () => {
  const release = await claimFile(path);
  await expect(claimFile(path)).rejects.toThrow('runs already');
  await (await claimFile(`${path}.other`))();
  release();
  (await claimFile(path))();
});

test('a file of today has taken all steps', () => {
  expect(emptyState().version).toBe(steps.length - 1);
});

test('an older file gets what is new, and a broken one stays until a fresh start is asked for', () => {
  const game = { start_time: '2027-03-05T18:00:00+05:30', users: ['user_asha'], safe_to_leave: 6 };
  writeFileSync(path, JSON.stringify({ users: {}, gone: {}, games: { game_one: game } }));
  expect(openStateFile(path).state).toMatchObject({
    users: {},
    clubs: {},
    games: { game_one: { ...game, votes: {}, removed_players: [] } },
  });
  for (const broken of ['{"users":', 'null']) {
    writeFileSync(path, broken);
    expect(() => openStateFile(path)).toThrow('--fresh');
    expect(readFileSync(path, 'utf8')).toBe(broken);
  }
  expect(openStateFile(path, { fresh: true }).state.users).toHaveProperty('user_asha');
});
