/*
 * Plays through the orders in which pages and single messages can reach an open chat, and checks
 * what the thread then holds and whether it counts as complete. A minute number serves as both id
 * and time, so expected lists read as minutes counting down. Reading the newest anew takes two
 * threads: the present one and the one held when the page was asked for.
 */
import { expect, test } from 'vitest';
import type { ChatMessage } from './records';
import { emptyThread, type Thread, withMessages, withNewest, withNext, withOlder } from './threads';

/**
 * Texts of this form sort as their times do. Minutes past 59 roll over, so 90 is 13:30 and still
 * later than 59.
 */
const minute = (at: number) => new Date(Date.UTC(2030, 2, 10, 12, at)).toISOString();

/** Messages named by the minute in which they arrived, newest first. */
const messages = (from: number, to: number): ChatMessage[] =>
  Array.from({ length: from - to + 1 }, (_, at) => ({
    _id: `${from - at}`,
    author: { _id: 'ravi', name: 'Ravi', profile_picture: '' },
    channel: 'A',
    type: 'text',
    message: 'Hi',
    created_at: minute(from - at),
    is_deleted: false,
    _v: 0,
  }));

const thread = (from: number, to: number, isComplete = false): Thread => ({
  messages: messages(from, to),
  isLoaded: true,
  isComplete,
  wholeUntil: minute(from),
  gone: new Set(),
});

const idsOf = ({ messages }: Thread) => messages.map(({ _id }) => Number(_id));
const count = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, at) => from - at);

// A page from 45 to 26 overlaps a thread from 40 to 1 and joins it. It doesn't reach a thread that
// ends at 20, so that one starts anew.
test.each<[string, Thread, ChatMessage[], number[], boolean]>([
  ['a first page', emptyThread, messages(40, 21), count(40, 21), false],
  ['a short first page is all there is', emptyThread, messages(3, 1), [3, 2, 1], true],
  ['some were missed', thread(40, 1, true), messages(45, 26), count(45, 1), true],
  ['more were missed than a page holds', thread(20, 1, true), messages(45, 26), count(45, 26), false],
  ['the newest was deleted', thread(41, 10), messages(40, 21), count(40, 10), false],
  ['all were deleted', thread(3, 1, true), [], [], true],
])('the newest messages are read anew: %s', (_, held, page, expected, isComplete) => {
  const now = withNewest(held, held, page);
  expect(idsOf(now)).toEqual(expected);
  expect(now.isComplete).toBe(isComplete);
  // What arrived while the page was on its way is newer than the page.
  const meanwhile = withMessages(held, messages(50, 50));
  // 50 was not held at the question, so its absence from the page doesn't mean that it was
  // deleted.
  expect(idsOf(withNewest(meanwhile, held, page))).toEqual([50, ...expected]);
  const [deleted] = held.messages;
  if (!deleted) return;
  const without = withMessages(held, [{ ...deleted, is_deleted: true }]);
  expect(idsOf(withNewest(without, held, page))).not.toContain(Number(deleted._id));
});

// 24 messages are fewer than 100 and not the usual 20, so even 1, older than the page, goes.
test('a long page that is not full is the whole chat: what it lacks was deleted', () => {
  const held = thread(25, 1, true);
  expect(idsOf(withNewest(held, held, messages(25, 2), 100))).toEqual(count(25, 2));
});

test('a page of the usual size where a long one was asked for may have others before it', () => {
  const held = thread(45, 1, true);
  expect(idsOf(withNewest(held, held, messages(48, 29), 100))).toEqual(count(48, 1));
  expect(withNewest(held, held, messages(90, 71), 100).isComplete).toBe(false);
});

test('one that came alone hides no gap: the messages before it are read, and none stands behind one', () => {
  // 70 is taken in, but the thread stays whole only until 20. Otherwise the page ending at 51
  // would seem to join on.
  const held = withMessages(thread(20, 1, true), messages(70, 70));
  const now = withNewest(held, held, messages(70, 51));
  expect(idsOf(now)).toEqual(count(70, 51));
  expect(now.isComplete).toBe(false);
  expect(idsOf(withMessages(now, messages(30, 30)))).toEqual(count(70, 51));
  // Whatever follows on leaves no gap.
  const next = withNext(now, messages(71, 71));
  // The next message moved that mark to 71, which the page's oldest just meets.
  expect(idsOf(withNewest(next, next, messages(90, 71)))).toEqual(count(90, 51));
});

test('an answer that comes late brings back nothing that was deleted, and tears no gap', () => {
  const deleted = messages(12, 12).map((message) => ({ ...message, is_deleted: true }));
  expect(idsOf(withNewest(withMessages(emptyThread, deleted), emptyThread, messages(20, 1)))).not.toContain(
    12,
  );
  const held = thread(40, 21);
  expect(idsOf(withOlder(withMessages(held, deleted), messages(20, 1)))).not.toContain(12);

  const later = withNewest(held, held, messages(90, 71));
  // The later thread begins at 71: a page whose newest is 60 lies before the gap and is dropped,
  // while one from 80 to 61 overlaps and extends it.
  expect(idsOf(withNewest(later, held, messages(60, 41)))).toEqual(count(90, 71));
  expect(idsOf(withNewest(later, held, messages(80, 61)))).toEqual(count(90, 61));
});

test('messages come in any order and twice, and stand there once, in order', () => {
  let now = thread(5, 4);
  for (const at of [7, 6, 7, 5]) now = withMessages(now, messages(at, at));
  expect(idsOf(now)).toEqual([7, 6, 5, 4]);
  now = withOlder(now, messages(4, 1));
  expect(idsOf(now)).toEqual(count(7, 1));
  // Four messages are less than a full page, so none older are left.
  expect(now.isComplete).toBe(true);
  const [deleted] = messages(6, 6);
  expect(idsOf(withMessages(now, [{ ...deleted, is_deleted: true }]))).toEqual([7, 5, 4, 3, 2, 1]);
});
