import { addGame } from '@tests/addGame';
import { backendRooms } from '@tests/backendRooms';
import { player } from '@tests/player';
import { cutOff, delayReply, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { showLastMessage } from '@/domain/channels';
import type { ChannelListPage, IncomingChatMessage } from '@/domain/records';
import { changeRoomLines, joinRoom } from '@/server/rooms';
import { store } from '@/store/store';
import { loadNewest, openThread } from './actions';
import { inboxMessageCame, leaveChat, loadChannels, seeChat } from './inbox';

const { dispatch, getState } = store;

/** Asha, whose lists hear of all messages, has a new game with Meera. */
const start = async (lines = backendRooms) => {
  const { backend, me } = startSession();
  const { channel } = addGame(backend, ['asha', 'meera']);
  changeRoomLines(lines(backend));
  const listen = () => {
    const message = (incoming: IncomingChatMessage) => dispatch(inboxMessageCame(incoming));
    return new Promise<() => void>((resolve) => {
      const { close } = joinRoom(me._id, { message, joined: () => resolve(close) });
    });
  };
  const breakOff = await listen();
  const meeraSays = (message: string) =>
    player(backend, 'meera').post('v3/dm/failed', { messages: [{ channel, message }] });
  await meeraSays('One');
  await dispatch(loadChannels('channels'));
  await dispatch(loadChannels('games'));
  const row = (list: 'channels' | 'games') =>
    getState().messagesReducer[list].find(({ _id }) => _id === channel);
  const unreadThere = async () => {
    const { unread } = (await player(backend, 'asha').post('v3/channel/user')).data as ChannelListPage;
    return unread.find((entry) => entry.channel === channel)?.messages ?? 0;
  };
  return { backend, channel, meeraSays, row, unreadThere, listen, breakOff };
};

test('a message that comes while the lists are read anew keeps its preview and is counted', async () => {
  const { meeraSays, row } = await start();
  const arrive = delayReply('v3/channel/user');
  const reading = dispatch(loadChannels('channels'));
  await meeraSays('Two');
  arrive();
  await reading;
  for (const list of ['channels', 'games'] as const)
    expect(row(list)).toMatchObject({ counter: 2, last_message: { message: 'Two' } });
});

test('a message whose sender has no name is listed, too', async () => {
  const { meeraSays, row } = await start((backend) => (hear) => {
    const withoutName = ({ name: _, handle: __, ...message }: IncomingChatMessage) => message;
    const send_message = (text: string) => hear.send_message(JSON.stringify(withoutName(JSON.parse(text))));
    return backendRooms(backend)({ ...hear, send_message });
  });
  await meeraSays('Two');
  expect(showLastMessage(row('channels')!, { _id: 'asha' })).toBe(': Two');
});

test('after a break all that is unread counts once, with what comes while the lists are read anew', async () => {
  const { channel, meeraSays, row, unreadThere, listen, breakOff } = await start();
  breakOff();
  for (const text of ['Two', 'Three', 'Four']) await meeraSays(text);
  await listen();
  for (const list of ['channels', 'games'] as const) {
    const arrive = delayReply('v3/channel/user');
    const reading = dispatch(loadChannels(list));
    await meeraSays(`Meanwhile, ${list}`);
    arrive();
    await reading;
    expect(row(list)).toMatchObject({
      counter: await unreadThere(),
      last_message: { message: `Meanwhile, ${list}` },
    });
  }
  expect(await unreadThere()).toBe(6);

  // What is seen before the answer comes isn't unread any more.
  const arrive = delayReply('v3/channel/user');
  const reading = dispatch(loadChannels('channels'));
  await meeraSays('Hello?');
  dispatch(openThread(channel));
  dispatch(seeChat(channel));
  await dispatch(loadNewest(channel));
  dispatch(leaveChat(channel));
  await meeraSays('Anybody?');
  arrive();
  await reading;
  expect(row('channels')).toMatchObject({ counter: 1, last_message: { message: 'Anybody?' } });
});

test('a chat that is new to the list appears, however much is written in the others meanwhile', async () => {
  const { channel, meeraSays, backend } = await start();
  const vikram = player(backend, 'vikram');
  const { data } = await vikram.post('v3/channel/start/conversation', { user: 'user_asha' });
  const { _id } = data as { _id: string };
  await vikram.post('v3/dm/failed', { messages: [{ channel: _id, message: 'Hi' }] });
  const arrive = delayReply('v3/channel/user');
  const reading = dispatch(loadChannels('channels'));
  await meeraSays('Two');
  const reconnect = cutOff('v3/channel/user');
  arrive();
  await reading;
  reconnect();
  expect(
    getState()
      .messagesReducer.channels.slice(0, 2)
      .map((row) => row._id),
  ).toEqual([channel, _id]);
});

test('what was read without a connection stays read, and the backend learns of it', async () => {
  const { channel, meeraSays, row, unreadThere } = await start();
  const reconnect = cutOff('v3/socket/read');
  dispatch(openThread(channel));
  dispatch(seeChat(channel));
  await dispatch(loadNewest(channel));
  dispatch(leaveChat(channel));
  await dispatch(loadChannels('channels'));
  expect([row('channels')?.counter, await unreadThere()]).toEqual([0, 1]);
  reconnect();
  await dispatch(loadChannels('channels'));
  await expect.poll(unreadThere).toBe(0);
  await meeraSays('Two');
  await dispatch(loadChannels('channels'));
  expect([row('channels')?.counter, await unreadThere()]).toEqual([1, 1]);
});
