import { expect, test } from 'vitest';
import type { AlertRecord } from '@/domain/records';
import { alertKinds } from './alertKinds';
import { askersInShort, behind, endAfter, isRead, unreadIds } from './rules';
import { sentence } from './sentence';

const people = (...handles: string[]) =>
  handles.map((handle) => ({ _id: handle, handle, name: '', profile_picture: '' }));

const alert = (change: Partial<AlertRecord>): AlertRecord => ({
  _id: 'one',
  alertType: 'follows',
  lastUsers: people('vikram'),
  modified_at: '2027-03-05T18:00:00+05:30',
  readStatus: false,
  ...change,
});

test.each<[Partial<AlertRecord>, string]>([
  [{ lastUsers: people('asha') }, 'asha gave your game a shoutout'],
  // Whoever acted twice counts once.
  [{ lastUsers: people('asha', 'divya', 'asha') }, 'asha and divya gave your game a shoutout'],
  [{ lastUsers: people('asha', 'divya', 'meera') }, 'asha, divya and meera gave your game a shoutout'],
  [{ lastUsers: people('a', 'b', 'c', 'd', 'e') }, 'a, b and 3 more gave your game a shoutout'],
  [
    { alertType: 'clubInvite', club: { name: 'Night Owls' } as never },
    'vikram invited you to join Night Owls',
  ],
  [
    { alertType: 'clubInvite', action: 'done', club: { name: 'Night Owls' } as never },
    'You joined Night Owls',
  ],
  [{ alertType: 'leftCohost' }, ''],
])('%o reads "%s"', (change, words) => {
  const told = alert({ alertType: 'shoutout', ...change });
  const pieces = sentence(alertKinds[told.alertType], told);
  expect(pieces.map(({ text }) => text).join('')).toBe(words);
});

test('who is mentioned in a comment stands out', () => {
  const told = alert({ alertType: 'commentMention', commentReply: { message: 'ask @asha, she knows a@b' } });
  expect(sentence(alertKinds.commentMention, told).filter(({ look }) => look === 'mention')).toEqual([
    { text: '@asha,', look: 'mention' },
  ]);
});

test('an alert is read by either of its marks, and may stand for several', () => {
  const [unread, seen, grouped] = [
    alert({ readByUser: [] as string[] }),
    alert({ _id: 'two', readByUser: ['me'] }),
    alert({ _id: 'three', isAlertGrouped: true, groupedAlerts: ['four', 'one', 'five'] }),
  ];
  expect([unread, seen, alert({ readStatus: true })].map(isRead)).toEqual([false, true, true]);
  expect(unreadIds([unread, seen, grouped])).toEqual(['one', 'four', 'five']);
});

test('pages end with an empty one, or where they begin anew; a page that failed takes no alerts away', () => {
  const [a, b, c, d, e] = ['a', 'b', 'c', 'd', 'e'].map((_id) => alert({ _id }));
  const isEnd = endAfter([a, b]);
  expect([[c, d], [e], [e]].map(isEnd)).toEqual([false, false, true]);
  expect([[a, b], []].map(endAfter([a, b]))).toEqual([true, true]);
  expect(behind([a, b, c, d], [e, a, c])).toEqual([d]);
});

test.each([
  [1, 'a'],
  [2, 'a and b'],
  [3, 'a, b and 1 other'],
  [5, 'a, b and 3 others'],
])('%d players who ask to follow are "%s"', (count, words) => {
  expect(askersInShort(people('a', 'b', 'c', 'd', 'e').slice(0, count))).toBe(words);
});
