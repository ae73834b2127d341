/*
 * Calls `onNotitIf` once for each row with a mocked host and pushes, then counts the chats opened
 * and the notifications cancelled. The chats are fetched and the client reconnects in each row,
 * whatever the notification is about.
 */
import { expect, test, vi } from 'vitest';
import { onNotitIf } from './onNotitIf';

const chatroom = '{"_id":"room"}';

test.each([
  ['one that the phone has shown', { key: 'Details', chatroom, collapse_key: 'chat' }, 1, 1],
  ['one that is tapped in the app', { userInteraction: true, foreground: true }, 1, 0],
  ['one that only arrives', { foreground: true }, 0, 0],
  ['one about something else', { key: 'Offer', collapse_key: 'offer', data: { chatroom } }, 0, 0],
])('%s opens its chat or leaves it', (_, notification, opened, cancelled) => {
  const host = {
    user: { _id: 'asha' },
    getChatrooms: vi.fn(),
    client: { getStatus: () => false, reconnect: vi.fn() },
    navigateChat: vi.fn(),
  };
  const pushes = { cancelAllLocalNotifications: vi.fn() };
  // A row's own fields win: the last one replaces `data`, so neither key is `Details` and nothing
  // opens.
  onNotitIf({ data: { key: 'Details', chatroom }, ...notification }, host, pushes);
  expect(host.getChatrooms).toHaveBeenCalledWith('asha', false);
  expect(host.client.reconnect).toHaveBeenCalledOnce();
  expect(host.navigateChat.mock.calls).toEqual(Array(opened).fill([{ _id: 'room' }]));
  expect(pushes.cancelAllLocalNotifications).toHaveBeenCalledTimes(cancelled);
});
