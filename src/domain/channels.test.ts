import { expect, test } from 'vitest';
import { addUnreadMsg, isTimePast, modifyChannel, msgZero, showLastMessage, withArrived } from './channels';
import type { Channel } from './records';

const me = { _id: 'me' };
const now = '2024-01-17T12:00:00+05:30';
const channels: Channel[] = [
  { _id: 'A', type: 'solo', counter: 2 },
  { _id: 'B', type: 'club', counter: 0 },
  {
    _id: 'C',
    type: 'game',
    counter: 5,
    last_message: { author: { _id: 'x', name: 'X' }, type: 'text', message: 'old', is_deleted: true },
  },
];
const message = {
  _id: 'message_one',
  created_at: now,
  channel: 'C',
  author: 'ravi',
  name: 'Ravi Kumar',
  handle: 'ravi_k',
  type: 'text',
  message: 'On my way',
} as const;

const counters = (list: Channel[]) => list.map(({ _id, counter }) => `${_id}${counter}`).join(' ');

test.each([
  ['another player writes', message, '', 'C6 A2 B0'],
  ['another player writes in the open chat', message, 'C', 'C0 A2 B0'],
  ['the player writes on another phone', { ...message, channel: 'B', author: 'me' }, '', 'B0 A2 C5'],
  ['the channel is on top already', { ...message, channel: 'A' }, '', 'A3 B0 C5'],
  ['the channel is not in the list', { ...message, channel: 'D' }, '', ''],
])('the list when %s', (_case, incoming, openChannelId, result) => {
  expect(counters(modifyChannel(channels, incoming, me, openChannelId))).toBe(result);
  expect(counters(channels), 'the old list stays as it was').toBe('A2 B0 C5');
});

test('an arrived message replaces the whole preview, and counts once', () => {
  const once = modifyChannel(channels, message, me, '');
  expect(counters(modifyChannel(once, message, me, ''))).toBe('C6 A2 B0');
  const [first] = once;
  expect(first.last_message_time).toBe(now);
  expect(first.last_message).toEqual({
    _id: 'message_one',
    author: { _id: 'ravi', name: 'Ravi Kumar', handle: 'ravi_k' },
    type: 'text',
    message: 'On my way',
  });
});

test('what arrives while the list is read counts once, also in a chat that the answer does not reach', () => {
  const at = (minute: number) => `2024-01-17T06:3${minute}:00.000Z`;
  const read: Channel[] = [{ _id: 'A', type: 'solo', counter: 4, last_message_time: at(1) }];
  const now: Channel[] = [
    { _id: 'B', type: 'club', counter: 1, last_message_time: at(3) },
    { _id: 'A', type: 'solo', counter: 2, last_message_time: at(2) },
    { _id: 'C', type: 'game', counter: 5, last_message_time: at(0) },
  ];
  const arrived = [
    { ...message, channel: 'A', created_at: at(1), messageId: '', profile_picture: '' },
    { ...message, channel: 'A', created_at: at(2), messageId: '', profile_picture: '' },
    { ...message, channel: 'B', created_at: at(3), messageId: '', profile_picture: '' },
  ];
  expect(counters(withArrived(read, now, arrived, me, () => false))).toBe('B1 A5');
  expect(counters(withArrived(read, now, arrived, me, ({ created_at }) => created_at === at(2)))).toBe(
    'B1 A0',
  );
});

test('unread counts come with each page and go when the chat opens', () => {
  expect(counters(addUnreadMsg(channels, [{ channel: 'B', messages: 3 }]))).toBe('A0 B3 C0');
  expect(counters(msgZero(channels, 'C'))).toBe('A2 B0 C0');
  expect(msgZero(channels, 'D')).toEqual(channels);
});

test.each([
  ['text', { _id: 'ravi', name: 'Ravi Kumar', handle: 'ravi_k' }, 'ravi_k: hello'],
  ['text', { _id: 'ravi', name: 'Ravi Kumar' }, 'Ravi: hello'],
  ['text', { _id: 'me', name: 'Asha' }, 'You: hello'],
  ['system_message', { _id: 'me', name: 'Asha' }, 'hello'],
] as const)('the preview of a %s by %o', (type, author, preview) => {
  expect(showLastMessage({ last_message: { type, author, message: 'hello' } }, me)).toBe(preview);
});

test('a channel without messages has no preview', () => {
  expect(showLastMessage({}, me)).toBe('');
});

test('the time of a row', () => {
  expect(isTimePast('2024-01-17T00:05:00+05:30', now)).toBe('12:05 am');
  expect(isTimePast('2024-01-16T23:59:00+05:30', now)).toBe('16th Jan');
  expect(isTimePast('2024-01-18T17:30:00+05:30', now)).toBe('05:30 pm');
});
