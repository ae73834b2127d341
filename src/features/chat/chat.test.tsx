import type { Backend } from '@backend/backend';
import { addGame, addSplitGame } from '@tests/addGame';
import { atGamePage } from '@tests/atGamePage';
import { newBackend } from '@tests/newBackend';
import { openApp } from '@tests/openApp';
import { openRoute } from '@tests/openRoute';
import { player } from '@tests/player';
import { cutOff } from '@tests/session';
import type { AxiosAdapter } from 'axios';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { ChannelListPage } from '@/domain/records';
import { push } from '@/platform/navigation';
import { instance } from '@/server/client';

const say = (backend: Backend, handle: string, channel: string, ...texts: string[]) =>
  player(backend, handle).post('v3/dm/failed', {
    messages: texts.map((message) => ({ channel, message, messageId: message })),
  });

const soloOf = ({ state }: Backend, ...ids: string[]) =>
  Object.values(state.channels).find(
    ({ type, members }) => type === 'solo' && ids.every((id) => members.includes(id)),
  )?._id ?? '';

const summaryOf = (handle: string) => ({ _id: `user_${handle}`, handle, name: handle, profile_picture: '' });

const unread = () => page.getByLabelText(/unread/).elements().length;

test('a message is unread until the player looks at its chat, and not again after that', async () => {
  const backend = newBackend();
  const chat = soloOf(backend, 'user_asha', 'user_vikram');
  backend.state.messages = { ...backend.state.messages, [chat]: [] };
  for (const { read } of Object.values(backend.state.channels)) read.user_asha = new Date().toISOString();
  const app = await openApp({ backend, as: 'asha', at: 'Chat' });
  await app.sees('Sunday Legs');
  expect(unread()).toBe(0);

  await say(backend, 'vikram', chat, 'One', 'Two');
  await expect.element(page.getByLabelText('2 unread')).toBeVisible();
  await app.press('chat-vikram');
  await app.sees('Two');
  await expect.poll(unread).toBe(0);

  // Under another screen nobody reads it.
  push('ProfilePage');
  await expect.poll(() => openRoute().name).toBe('ProfilePage');
  await say(backend, 'vikram', chat, 'Three');
  await expect.poll(unread).toBe(1);
  window.history.back();
  await app.sees('Three');
  await expect.poll(unread).toBe(0);
  window.history.back();
  await app.sees('Sunday Legs');
  await expect.poll(() => app.store.getState().messagesReducer.channelsLoading).toBe(false);
  expect(unread()).toBe(0);

  await say(backend, 'vikram', chat, 'Four');
  await expect.poll(unread).toBe(1);
  await app.press('search-chats');
  await app.type('mobileTextBox', 'vikram');
  await expect.poll(unread).toBe(2);
  await app.press('chat-vikram');
  await app.sees('Four');
  window.history.back();
  await expect.poll(() => openRoute().name).toBe('ChannelSearch');
  await expect.poll(unread).toBe(0);
});

test('keys lead from the field to the newest message, and back to it from the question that follows', async () => {
  const backend = newBackend();
  const chat = soloOf(backend, 'user_asha', 'user_vikram');
  backend.state.messages[chat] = [];
  await say(backend, 'vikram', chat, 'Older');
  await say(backend, 'asha', chat, 'Newest');
  const app = await openApp({ backend, as: 'asha', at: 'Chat' });
  await app.press('chat-vikram');
  await app.sees('Newest');
  const isAt = (name: RegExp) =>
    expect.poll(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent).toMatch(name);
  (page.getByTestId('message-input').element() as HTMLElement).focus();
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  await isAt(/^You: Newest$/);
  await userEvent.keyboard('{Enter}');
  await isAt(/^Copy Text$/);
  await userEvent.keyboard('{Tab}{Enter}');
  await isAt(/^(No|Yes)$/);
  await userEvent.keyboard('{Escape}');
  await isAt(/^You: Newest$/);
});

test('a first text stays on screen until its chat can be started', async () => {
  const app = await openApp({ as: 'asha', at: 'NewMessages' });
  await app.type('search-players', 'karth');
  await app.press('write-karthik');
  const reconnect = cutOff('v3/channel/start');
  await app.type('message-input', 'Hi Karthik');
  await app.press('send-message');
  await app.sees('No connection');
  await app.sees('Hi Karthik');
  reconnect();
  await app.press('Retry');
  await app.seesNo('Retry');
  const chat = () => soloOf(app.backend, 'user_asha', 'user_karthik');
  await expect.poll(() => app.backend.state.messages[chat()]).toMatchObject([{ message: 'Hi Karthik' }]);
  await say(app.backend, 'karthik', chat(), 'Hello Asha');
  await app.sees('Hello Asha');
});

test.each([
  ['asha', 'vikram has split the bill'],
  ['vikram', 'The host has split the bill.'],
])(
  'who may owe a share finds the way to pay it, also while the split cannot be loaded: %s',
  async (as, text) => {
    const backend = newBackend();
    const game = addSplitGame(backend, ['vikram', 'asha'], { owing: ['asha'] });
    backend.state.messages[game.channel] = [
      {
        _id: 'message_split',
        type: 'system_message',
        message_type: 'split_bill',
        message: 'vikram has split the bill',
        author: 'user_vikram',
        created_at: new Date().toISOString(),
        is_deleted: false,
      },
    ];
    const app = await openApp({ backend, as, at: 'Chat' });
    const reconnect = cutOff('v3/wallet/getWalletData');
    await app.press(`chat-${game.name}`);
    await expect.poll(() => app.store.getState().gameReducer.games[game._id]?.splitFailure).toBeTruthy();
    await app.sees(text);
    if (as === 'vikram') return expect(page.getByText('Pay', { exact: true }).elements()).toEqual([]);
    reconnect();
    await app.press('Pay');
    await app.sees('Would you like to pay for another player?');
  },
);

test('whoever has the chat open when the bill is split can pay, also if the split cannot be loaded', async () => {
  const backend = newBackend();
  const { _id, channel } = addGame(backend, ['vikram', 'asha'], {
    booking_date: '2020-03-10T00:00:00+05:30',
    start_time: '2020-03-10T18:00:00+05:30',
    end_time: '2020-03-10T19:00:00+05:30',
    voting: 'no_mvp',
  });
  const app = await openApp({ backend, as: 'asha', ...atGamePage({ _id, channel }, 1) });
  await expect.poll(() => app.store.getState().gameReducer.games[_id]?.split).toBeTruthy();
  const reconnect = cutOff('v3/wallet/getWalletData');
  await player(backend, 'vikram').post('v3/wallet/splitBill', { game_id: _id, numOfUsers: 2, demo: false });
  await app.press('Pay');
  await app.sees('No connection');
  reconnect();
  await app.press('Retry');
  await app.sees('Would you like to pay for another player?');
});

test('whoever reads older messages stays there while new ones arrive', async () => {
  const backend = newBackend();
  const { channel, _id, name } = addGame(backend, ['vikram', 'asha', 'meera']);
  const lines = Array.from({ length: 50 }, (_, at) => `Line ${at + 1} of the talk`);
  await say(backend, 'vikram', channel, ...lines);
  const app = await openApp({ backend, as: 'asha', ...atGamePage({ _id, channel }, 1) });
  await app.sees(name);
  await app.sees('Line 50 of the talk');

  // Two more pages load on the way.
  for (const line of [31, 21, 11, 1]) await app.sees(`Line ${line} of the talk`);
  const place = () => page.getByText('Line 1 of the talk').element().getBoundingClientRect().top;
  const before = place();
  const list = page.getByTestId('messages').element();
  const { scrollHeight } = list;
  await say(backend, 'meera', channel, 'Am I late?');
  await expect.element(page.getByRole('log')).toHaveTextContent('meera: Am I late?');
  await expect.poll(() => list.scrollHeight).toBeGreaterThan(scrollHeight);
  await expect.poll(() => Math.abs(place() - before)).toBeLessThan(2);

  await app.type('message-input', 'Not at all');
  await app.press('send-message');
  await app.sees('Not at all');
  await app.sees('Am I late?');
});

test('what the backend calls undelivered can be sent anew, and what it refuses says why', async () => {
  const backend = newBackend();
  const chat = soloOf(backend, 'user_asha', 'user_vikram');
  await say(backend, 'asha', chat, 'Lost on the way');
  Object.assign(backend.state.messages[chat].at(-1)!, { failed: true });
  const params = { screen: 'IndividualChat', params: { selectedUser: summaryOf('vikram') } } as const;
  const app = await openApp({ backend, as: 'asha', at: 'IndividualChat', params });
  await app.press('not-delivered');
  await app.sees('Your message was not sent. Hit retry or delete the message.');
  await app.press('Retry');
  await expect.poll(() => backend.state.messages[chat].at(-1)).not.toHaveProperty('failed');
  expect(backend.state.messages[chat].at(-1)).toMatchObject({ message: 'Lost on the way' });
  await expect.poll(() => page.getByTestId('not-delivered').elements()).toHaveLength(0);

  await app.type('message-input', 'x'.repeat(5001));
  await app.press('send-message');
  await app.press('not-delivered');
  await app.sees('This text is longer than 5000 characters.');
  await app.press('Delete');
  await expect.poll(() => page.getByTestId('not-delivered').elements()).toHaveLength(0);
});

test('a push opens a chat on top of another one; each shows and changes its own, also on the way back', async () => {
  const params = { screen: 'IndividualChat', params: { selectedUser: summaryOf('vikram') } } as const;
  const app = await openApp({ as: 'asha', at: 'IndividualChat', params });
  const { backend } = app;
  const write = async (text: string) => {
    await app.type('message-input', text);
    await app.press('send-message');
    await app.sees(text);
  };
  await write('Vikram, at six?');
  const other = soloOf(backend, 'user_asha', 'user_meera');
  await say(backend, 'meera', other, 'Asha, are you free?');
  await app.press('meera: Asha, are you free?');
  await app.seesNo('Vikram, at six?');
  await app.sees('Asha, are you free?');
  // The banner leaves with the news that it brought.
  expect(app.store.getState().commonReducer.notifcation_foreground).toBe(false);
  await write('Meera, at seven');
  window.history.back();
  await app.sees('Vikram, at six?');
  await app.seesNo('Meera, at seven');
  await write('Vikram, hurry');
  const textsOf = (id: string) =>
    backend.state.messages[soloOf(backend, 'user_asha', id)].slice(-2).map(({ message }) => message);
  await expect.poll(() => textsOf('user_vikram')).toEqual(['Vikram, at six?', 'Vikram, hurry']);
  expect(textsOf('user_meera')).toEqual(['Asha, are you free?', 'Meera, at seven']);
});

test('a list of chats that could not be read says so, and asks for no page without end', async () => {
  const backend = newBackend();
  const { post } = player(backend, 'asha');
  for (const { _id, handle } of Object.values(backend.state.users).slice(-30)) {
    const { data } = await post('v3/channel/start/conversation', { user: _id });
    if (data) await say(backend, 'asha', (data as { _id: string })._id, `Hi ${handle}`);
  }
  const app = await openApp({ backend, as: 'asha', at: 'Home' });
  let reconnect = cutOff('v3/channel/user');
  await app.press('Messages');
  await app.sees('No connection');
  await app.sees('Retry');
  await app.seesNo('Welcome to your inbox!');
  // It is asked for again by itself, too.
  reconnect();
  const list = page.getByTestId('list-channels');
  await expect.element(list).toBeVisible();

  const seen: string[] = [];
  reconnect = cutOff('v3/channel/user');
  const lost = instance.defaults.adapter as AxiosAdapter;
  instance.defaults.adapter = (config) => {
    seen.push(config.url ?? '');
    return lost(config);
  };
  // The list may still be on the way to its top.
  const scrollDown = () => {
    list.element().scrollTop = 100_000;
    return seen.length;
  };
  await expect.poll(scrollDown).toBeGreaterThan(0);
  await app.sees('Retry');
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(seen.filter((url) => url === 'v3/channel/user')).toHaveLength(1);
  reconnect();
  await app.press('Retry');
  await app.seesNo('Retry');
});

test('the oldest chat can still be reached after a first message from somebody new', async () => {
  const backend = newBackend();
  const { post } = player(backend, 'asha');
  const others = Object.values(backend.state.users).slice(-31);
  const start = async (handle: string) => {
    const { data } = await player(backend, handle).post('v3/channel/start/conversation', {
      user: 'user_asha',
    });
    await say(backend, handle, (data as { _id: string })._id, `Hi from ${handle}`);
  };
  for (const { handle = '' } of others.slice(1)) await start(handle);
  const listed = async () =>
    ((await post('v3/channel/user', { limit: 1000 })).data as ChannelListPage).channels;
  const oldest = (await listed()).at(-1)?._id;

  const app = await openApp({ backend, as: 'asha', at: 'Chat' });
  const held = () => app.store.getState().messagesReducer;
  const list = page.getByTestId('list-channels');
  await expect.element(list).toBeVisible();
  const answered: unknown[] = [];
  const { adapter } = instance.defaults;
  instance.defaults.adapter = async (config) => {
    const reply = await (adapter as AxiosAdapter)(config);
    if (config.url === 'v3/channel/user') answered.push(JSON.parse(config.data).last_channel);
    return reply;
  };
  const scrollDown = () => {
    list.element().scrollTop = 100_000;
    return answered;
  };
  await expect.poll(scrollDown).toContain(oldest);

  await start(others[0].handle ?? '');
  await expect.poll(() => held().channels[0].last_message?.message).toBe(`Hi from ${others[0].handle}`);
  // The list shows it at its top.
  await expect.poll(() => list.element().scrollTop).toBe(0);
  await expect.poll(() => scrollDown() && held().channels.at(-1)?._id).toBe(oldest);
});

test('a chat that the player was removed from closes, and leaves the list', async () => {
  const backend = newBackend();
  const { _id, name, channel } = addGame(backend, ['vikram', 'asha']);
  await say(backend, 'vikram', channel, 'Hello');
  const app = await openApp({ backend, as: 'asha', at: 'Chat' });
  await app.press(`chat-${name}`);
  await app.sees('Game info');
  const remove = () => player(backend, 'vikram').post(`v2/game/kick_player/${_id}`, { user: 'user_asha' });
  expect(await remove()).toMatchObject({ status: 'success' });
  await expect.poll(() => openRoute().name).toBe('Chat');
  await app.seesNo(name);
});

test("a deleted club's chat stays in both lists, and says so", async () => {
  const backend = newBackend();
  const app = await openApp({ backend, as: 'asha', at: 'Chat' });
  await app.press('Clubs');
  await app.sees('Create a club');
  await app.sees('Marina Movers');
  const club = Object.values(backend.state.clubs).find(({ name }) => name === 'Marina Movers');
  const { token } = player(backend, backend.state.users[club?.created_by ?? ''].handle ?? '');
  await backend.handle({
    method: 'DELETE',
    path: `v3/club/${club?._id}`,
    headers: { 'x-access-token': token },
    body: {},
  });
  await app.sees('deleted the club');
  await app.press('All');
  await app.sees('deleted the club');
});

test('the support is asked with one press, and answers', async () => {
  const params = { screen: 'IndividualChat', params: { support: 'general' } } as const;
  const app = await openApp({ as: 'asha', at: 'IndividualChat', params });
  await app.sees('I am the Zendaro bot');
  await app.press('Refund related issues');
  await app.sees('Thank you for writing to us.');
  await app.seesNo('I am the Zendaro bot');

  await app.press('Refund related issues');
  await app.press('Delete Message');
  await app.press('Yes');
  await app.seesNo('Refund related issues');
});
