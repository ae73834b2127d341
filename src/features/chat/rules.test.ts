/*
 * Checks the pure rules that turn messages into rows, give new messages their ids and find links
 * in a text. `threadRows` takes and returns the newest first, so `look` reverses on the way in and
 * out and the cases read from top to bottom.
 */
import { expect, test } from 'vitest';
import type { ChatMessage } from '@/domain/records';
import { india } from '@/domain/time';
import { newMessage, textParts, threadRows } from './rules';

/** Said at this Indian time of the 9th or 10th of March. */
const said = (by: string, time: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  _id: `${by} ${time}`,
  author: { _id: by, name: by, profile_picture: '' },
  channel: 'A',
  type: 'text',
  message: 'Hi',
  created_at: new Date(`2030-03-${time}+05:30`).toISOString(),
  is_deleted: false,
  _v: 0,
  ...more,
});

/** The rows from top to bottom: a day, or who spoke and how their bubble is joined. */
const look = (messages: ChatMessage[], isComplete = true) =>
  threadRows({ arrived: messages.toReversed(), unsent: [], userId: 'me', isComplete })
    .reverse()
    .map((row) =>
      row.kind === 'day' ? india(row.date).format('YYYYMMDD') : `${row.message.author._id} ${row.join}`,
    );

test('bubbles of one author join within two minutes of a day, and each day has its strip', () => {
  // Gaps of 90 seconds join within a day, and so do 20 and 119; exactly 120 do not. The last one
  // follows after 11 seconds, but a system message joins with nothing.
  const talk = [
    said('ravi', '09T23:57:30'),
    said('ravi', '09T23:59:00'),
    said('ravi', '10T00:00:30'),
    said('ravi', '10T00:02:30'),
    said('me', '10T00:02:40'),
    said('me', '10T00:03:00'),
    said('me', '10T00:04:59'),
    said('me', '10T00:05:10', { type: 'system_message', message_type: 'joined' }),
  ];
  // `BOTTOM` is joined to the bubble below it, `TOP` to the one above.
  const rows = [
    'ravi BOTTOM',
    'ravi TOP',
    '20300310',
    // Over midnight they stand on two days; after two whole minutes they part.
    'ravi NONE',
    'ravi NONE',
    'me BOTTOM',
    'me BOTH',
    'me TOP',
    'me NONE',
  ];
  expect(look(talk)).toEqual(['20300309', ...rows]);
  // Older messages of that day may follow.
  expect(look(talk, false)).toEqual(rows);
});

test('what failed shows to its author alone', () => {
  const failed = { failed: true };
  expect(look([said('ravi', '09T10:00:00', failed), said('me', '09T10:00:00', failed)])).toEqual([
    '20300309',
    'me NONE',
  ]);
});

test('a refused message of yesterday stands below those of today, and each row has its own key', () => {
  const unsent = [{ ...said('me', '09T20:00:00'), type: 'text' as const, messageId: '1', failed: true }];
  const arrived = [said('ravi', '10T10:00:00'), said('ravi', '09T10:00:00')];
  const rows = threadRows({ arrived, unsent, userId: 'me', isComplete: true });
  // From the newest end: the refused text, the 9th, a message, the 10th, a message, and the 9th
  // again. As one day can have two strips, its date alone would not do as a key.
  expect(rows.map(({ kind }) => kind)).toEqual(['message', 'day', 'message', 'day', 'message', 'day']);
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
});

test('no two messages of a moment share an id', () => {
  // One moment for all of them, so the time can't be what sets the ids apart.
  const now = new Date();
  const write = () => newMessage({ _id: 'me', name: 'Me', handle: 'me' }, 'A', ' Hi ', false, now);
  const ids = Array.from({ length: 1000 }, write).flatMap(({ _id, messageId }) => [_id, messageId]);
  expect(new Set(ids).size).toBe(2000);
  expect(write().message).toBe('Hi');
});

// Commas, full stops and brackets after a link stay outside it, a scheme in capitals counts, and a
// scheme without a host does not.
test.each([
  ['no link', []],
  ['See https://zendaro.example/a?b=c#d, ok?', ['https://zendaro.example/a?b=c#d']],
  [
    '(http://localhost:8080/game/g1/) and HTTPS://A.example.',
    ['http://localhost:8080/game/g1/', 'HTTPS://A.example'],
  ],
  ['javascript:alert(1) ftp://x.example www.x.example https://', []],
  ['<https://x.example/"onclick>', ['https://x.example/']],
])('the links of "%s"', (text, links) => {
  const parts = textParts(text);
  expect(parts.filter(({ isLink }) => isLink).map((part) => part.text)).toEqual(links);
  // Put together, the parts give back the text, so nothing is lost between links.
  expect(parts.map((part) => part.text).join('')).toBe(text);
});
