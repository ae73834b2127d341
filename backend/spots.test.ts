import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { expect, test } from 'vitest';
import type { Backend } from './backend';
import { type Call, inNameOf } from './endpoint';
import { openRoomConnection } from './rooms';
import { leaveSpot, takeSpot, whyNotJoin } from './spots';
import type { StoredGame } from './state';

const now = new Date('2030-03-10T09:00:00+05:30');

const change = (backend: Backend, handle: string, work: (call: Call) => void) =>
  backend.change((emit) => {
    const { user: me, token } = player(backend, handle);
    work({ state: backend.state, now, params: {}, body: {}, list: [], token, me, emit });
  });

/** Notices and messages that a player's device hears in a room. */
const listen = (backend: Backend, handle: string, room: string) => {
  const heard: string[] = [];
  const connection = openRoomConnection(backend, (name, text) =>
    heard.push(name === 'send_message' ? JSON.parse(text).message : name),
  );
  connection.joinRoom(JSON.stringify({ ROOM: room, TOKEN: player(backend, handle).token }));
  return heard;
};

test('what keeps a player out of a game', () => {
  const backend = newBackend();
  const { state } = backend;
  const why = (handle: string, given: Partial<StoredGame> = {}, options?: { paying: boolean }) =>
    whyNotJoin({ state, now }, addGame(backend, ['asha', 'vikram'], given), `user_${handle}`, options);

  expect(why('karthik')).toBeUndefined();
  expect(why('meera')).toBe('dues');
  expect(why('karthik', { limit: 2 })).toBe('full');
  expect(why('vikram', { limit: 2 })).toBeUndefined();
  expect(why('karthik', { booking_status: 'timedout' })).toBe('over');
  expect(why('karthik', { pay_to_join: true })).toBe('pay_to_join');
  expect(why('karthik', { pay_to_join: true }, { paying: true })).toBeUndefined();
  expect(why('karthik', { private_game: true })).toBe('private');

  const invite = {
    _id: 'invite_one',
    game: 'game_one',
    sender: 'user_asha',
    receiver: 'user_karthik',
    invitee_status: 'invited' as const,
    created_at: '',
  };
  state.invites.invite_one = invite;
  expect(why('karthik', { private_game: true })).toBeUndefined();
  state.invites.invite_one = {
    ...invite,
    sender: 'user_karthik',
    receiver: undefined,
    invitee_status: 'requested',
  };
  expect(why('karthik', { private_game: true })).toBe('private');
  state.invites.invite_one.invitee_status = 'accepted';
  expect(why('karthik', { private_game: true })).toBeUndefined();

  const hold = { _id: 'hold', game: 'game_one', user: 'user_divya', held_until: '2030-03-10T09:05:00+05:30' };
  state.heldSpots.hold = hold;
  expect(why('karthik', { limit: 3 })).toBe('full');
  expect(why('divya', { limit: 3 })).toBeUndefined();
  hold.held_until = '2030-03-10T08:59:00+05:30';
  expect(why('karthik', { limit: 3 })).toBeUndefined();
});

test('a spot is taken once, and whoever waits hears when it is free again', async () => {
  const backend = newBackend();
  const game = addGame(backend, ['asha', 'vikram'], { limit: 3, waitlist: ['user_divya', 'user_karthik'] });
  await change(backend, 'karthik', (call) => takeSpot(call, game));
  await change(backend, 'karthik', (call) => takeSpot(call, game));
  expect(game).toMatchObject({
    users: ['user_asha', 'user_vikram', 'user_karthik'],
    waitlist: ['user_divya'],
  });

  const [asha, karthik, stranger] = ['asha', 'karthik', 'divya'].map((who) =>
    listen(backend, who, game.channel),
  );
  await change(backend, 'asha', (call) => leaveSpot(call, game, 'user_karthik', 'removed'));
  await change(backend, 'vikram', (call) => leaveSpot(call, game, 'user_vikram', 'left'));
  const removed = 'karthik was removed from the game';
  expect(asha).toEqual(['join_room', removed, 'vikram left the game']);
  expect(karthik).toEqual(['join_room', removed]);
  expect(stranger).toEqual(['join_error']);

  const alerts = backend.state.alerts.user_divya.filter(({ alertType }) => alertType === 'WlGameSpotOpened');
  expect(alerts).toHaveLength(1);
  expect(backend.state.outbox.filter(({ to, kind }) => to === 'divya' && kind === 'push')).toHaveLength(2);
});

test('a removed player does not come back into a private game through their club; whoever left does', () => {
  const backend = newBackend();
  const { state } = backend;
  const game = addGame(backend, ['asha', 'vikram', 'karthik'], { private_game: true });
  const [club] = Object.values(state.clubs);
  club.members = game.users;
  state.invites.club = {
    _id: 'club',
    game: game._id,
    sender: 'user_asha',
    club: club._id,
    invitee_status: 'invited',
    created_at: '',
  };
  const call = inNameOf({ state, now, emit: () => {} }, 'user_asha');
  leaveSpot(call, game, 'user_vikram', 'removed');
  leaveSpot(call, game, 'user_karthik', 'left');
  expect(whyNotJoin(call, game, 'user_vikram')).toBe('private');
  expect(whyNotJoin(call, game, 'user_karthik')).toBeUndefined();
});

test('spots that nobody paid for in time are offered once to whoever waits, without anybody asking', async () => {
  let time = now;
  const backend = newBackend({ clock: () => time });
  const { state } = backend;
  // Who has let the time run out may still wait.
  addGame(backend, ['asha'], { limit: 3, waitlist: ['user_divya', 'user_karthik'] });
  const held_until = new Date('2030-03-10T09:05:00+05:30').toISOString();
  for (const who of ['karthik', 'vikram'])
    state.heldSpots[who] = { _id: who, game: 'game_one', user: `user_${who}`, held_until };
  const told = () =>
    state.outbox.filter(({ text }) => text.includes('a spot has opened')).map(({ to }) => to);
  await backend.settle();
  expect(told()).toEqual([]);
  time = new Date(held_until);
  await backend.settle();
  await backend.settle();
  expect(told()).toEqual(['divya', 'karthik']);
});
