/*
 * Drives the chat endpoints and the room connections of a test backend whose clock is set by hand.
 * A shared setup builds a game of three players and hands out helpers that work on one backend and
 * one time: some post or change the game, others collect what a room delivers or ask the endpoints
 * for what is stored. The tests then compare what was kept with what was told, also for players
 * who were removed, logged out or came late.
 */
import { addGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { type Player, player } from '@tests/player';
import { expect, test, vi } from 'vitest';
import type { ChannelListPage, ChatMessage, IncomingChatMessage } from '@/domain/records';
import { createBackend } from '../backend';
import type { Call } from '../endpoint';
import { openRoomConnection } from '../rooms';
import { leaveSpot, takeSpot } from '../spots';

const start = Date.parse('2030-03-10T12:00:00Z');

/** A game's chat of Asha and Meera, and what each of them hears in a room. */
const openChat = () => {
  // The clock reads this variable at each call, so time stands still until pass moves it.
  let time = start;
  const backend = newBackend({ clock: () => new Date(time) });
  const game = addGame(backend, ['asha', 'meera', 'vikram']);
  const [asha, meera, vikram] = ['asha', 'meera', 'vikram'].map((handle) => player(backend, handle));
  // Returns the live array: it goes on growing after the call, so a test joins first, acts, and
  // then compares.
  const hear = ({ token }: Player, room = game.channel) => {
    const heard: string[] = [];
    // A message is noted by its text, any other event by its name, which is why join_room and
    // join_error turn up among the texts.
    const connection = openRoomConnection(backend, (name, text) =>
      heard.push(name === 'send_message' ? (JSON.parse(text) as IncomingChatMessage).message : name),
    );
    connection.joinRoom(JSON.stringify({ ROOM: room, TOKEN: token }));
    return heard;
  };
  // Resolves with the endpoint's answer, so a test can also check that sending was refused.
  const say = (who: Player, message: string, more = {}) =>
    who.post('v3/dm/failed', { messages: [{ channel: game.channel, message, ...more }] });
  const read = async (who: Player, body = {}) =>
    ((await who.post(`v3/dm/${game.channel}`, body)).data as ChatMessage[]).map(({ message }) => message);
  // The endpoint leaves out chats with nothing unread, so a missing entry counts as 0.
  const unread = async (who: Player) => {
    const page = (await who.post('v3/channel/user', { type: 'game' })).data as ChannelListPage;
    return page.unread.find(({ channel }) => channel === game.channel)?.messages ?? 0;
  };
  /** What an endpoint of the game would do for its host. */
  const change = (work: (call: Call) => void) =>
    backend.change((emit) =>
      work({ state: backend.state, now: new Date(time), emit, me: asha.user } as Call),
    );
  const pass = (milliseconds: number) => {
    time += milliseconds;
  };
  return { backend, game, asha, meera, vikram, hear, say, read, unread, change, pass };
};

test('a message sent twice is stored once, and the echo comes back to its author alone', async () => {
  const { asha, meera, hear, say, read } = openChat();
  // Meera listens in the room of her own user id, not in that of the game, and still hears the
  // game's chat.
  const [ashaHears, meeraHears] = [hear(asha), hear(meera, meera.user._id)];
  await say(asha, 'At six?', { messageId: '1' });
  await say(asha, 'At six?', { messageId: '1' });
  // The same messageId as Asha's, but from another author, so it is a message of its own and not a
  // repeat.
  await say(meera, 'Yes', { messageId: '1' });
  expect(await read(asha)).toEqual(['Yes', 'At six?']);
  // The second 'At six?' is the answer to the repeat: it tells Asha that the message has arrived,
  // and Meera does not hear it.
  expect(ashaHears).toEqual(['join_room', 'At six?', 'At six?', 'Yes']);
  expect(meeraHears).toEqual(['join_room', 'At six?', 'Yes']);
});

test('unread is what others wrote since the last look; who joins starts with nothing', async () => {
  const { backend, game, asha, meera, say, unread, change, pass } = openChat();
  await say(asha, 'One');
  await say(asha, 'Two');
  expect([await unread(asha), await unread(meera)]).toEqual([0, 2]);
  // Three messages of one moment bear three times, and all of them were read.
  await meera.post(`v3/socket/read/${game.channel}`);
  expect(await unread(meera)).toBe(0);
  // Unread counts what is strictly later than the read mark, so the clock has to move on before
  // the next message.
  pass(1000);
  await say(asha, 'Three');
  expect(await unread(meera)).toBe(1);

  const divya = player(backend, 'divya');
  await change((call) => takeSpot(call, game, divya.user._id));
  // Three messages by Asha are in the chat by now, and none of them counts for a player who has
  // just joined.
  expect(await unread(divya)).toBe(0);
});

test('pages go back from the newest message, without those that were deleted', async () => {
  const { game, asha, vikram, say, read, hear } = openChat();
  const words = Array.from({ length: 25 }, (_, at) => `${at}`);
  for (const word of words) await say(asha, word);
  const [newest, ...rest] = (await asha.post(`v3/dm/${game.channel}`, { limit: 20 })).data as ChatMessage[];
  expect(newest.message).toBe('24');
  // The first page holds 24 down to 5, so the last of the rest is 5, and the page before it holds
  // the five that remain, 4 to 0.
  const older = await asha.post('v3/dm', { channel: game.channel, messageId: rest.at(-1)?._id, limit: 20 });
  expect((older.data as ChatMessage[]).map(({ message }) => message)).toEqual(['4', '3', '2', '1', '0']);

  const heard = hear(vikram);
  // Vikram did not write this message, so he is refused and the room hears nothing of his attempt.
  expect(await vikram.post(`v3/dm/clear/failed/${newest._id}`)).toMatchObject({ status: 'error' });
  await asha.post(`v3/dm/clear/failed/${newest._id}`);
  expect((await read(vikram))[0]).toBe('23');
  // A deletion reaches the room as a send_message that bears the text of the deleted message,
  // hence '24' after joining.
  expect(heard).toEqual(['join_room', '24']);
});

test('whoever is removed hears of it, and nothing after that', async () => {
  const { game, asha, vikram, hear, say, change } = openChat();
  const heard = hear(vikram);
  await change((call) => leaveSpot(call, game, vikram.user._id, 'removed'));
  await say(asha, 'Finally');
  expect(heard).toEqual(['join_room', 'vikram was removed from the game']);
  // The token is still his, but the room checks who belongs to the game when somebody joins.
  expect(hear(vikram)).toEqual(['join_error']);
  expect(await say(vikram, 'Hey!')).toMatchObject({ status: 'error' });
});

test('a message that cannot be kept is told to nobody, and ends nothing', async () => {
  const world = openChat();
  const full = new Error('no space left on device');
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // A second backend on the same state, so the game and Asha's token are known to it, but each
  // save fails.
  const backend = createBackend({ state: world.backend.state, save: () => Promise.reject(full) });
  const heard: string[] = [];
  const connection = openRoomConnection(backend, (name) => heard.push(name));
  connection.joinRoom(JSON.stringify({ ROOM: world.game.channel, TOKEN: world.asha.token }));
  const message = { room: world.game.channel, token: world.asha.token, message: 'Hello?' };
  // This must resolve although the save was rejected; if it threw, the test would end here.
  await connection.sendMessage(JSON.stringify(message));
  expect(heard).toEqual(['join_room']);
  expect(log).toHaveBeenCalledWith(full);
  log.mockRestore();
});

test('an ended session hears nothing more, and its connection is closed', async () => {
  const { backend, game, asha, meera, say } = openChat();
  const heard: string[] = [];
  const connection = openRoomConnection(backend, (name) => heard.push(name), {
    hangUp: () => heard.push('the end'),
  });
  connection.joinRoom(JSON.stringify({ ROOM: game.channel, TOKEN: meera.token }));
  await meera.post(`user/alter_user_logout/${meera.user._id}`);
  // The logout itself closes the connection, before anybody writes again.
  expect(heard).toEqual(['join_room', 'the end']);
  await say(asha, 'Is she gone?');
  expect(heard).toEqual(['join_room', 'the end']);
});

test('a chat between two is listed from its first message on, and pushed to the other', async () => {
  const { backend } = openChat();
  // In this test the name asha holds the player karthik, which is why the pushed text begins with
  // 'karthik:'.
  const [asha, divya] = ['karthik', 'divya'].map((handle) => player(backend, handle));
  const { data } = await asha.post('v3/channel/start/conversation', { user: divya.user._id });
  const { _id } = data as { _id: string };
  // Starting the same conversation again gives back the chat that exists, not a second one.
  expect(await asha.post('v3/channel/start/conversation', { user: divya.user._id })).toMatchObject({
    data: { _id },
  });
  const listed = async () =>
    ((await divya.post('v3/channel/user')).data as ChannelListPage).channels.map((channel) => channel._id);
  const send = (message: object) => asha.post('v3/dm/failed', { messages: [{ channel: _id, ...message }] });
  expect(await listed()).not.toContain(_id);
  // Deleted before it arrived.
  await send({ message: 'Oops', messageId: '1', is_deleted: true });
  // A message deleted before it arrived is stored as a marker, and that must not make the chat
  // appear for the other player.
  expect(await listed()).not.toContain(_id);
  await send({ message: 'Hi there' });
  expect((await listed())[0]).toBe(_id);
  expect(backend.state.outbox.at(-1)).toMatchObject({ to: 'divya', text: 'karthik: Hi there' });
});

test('the support answers with a line of its own', async () => {
  const { asha } = openChat();
  const { data } = await asha.post('v3/channel/start/conversation/support');
  const { _id } = data as { _id: string };
  await asha.post('v3/dm/failed', { messages: [{ channel: _id, message: 'Others' }] });
  const messages = (await asha.post(`v3/dm/${_id}`)).data as ChatMessage[];
  // Newest comes first, so the answer of the support stands before the message that caused it.
  expect(messages.map(({ author }) => author._id)).toEqual(['support', 'user_asha']);
});
