/*
 * Checks the feed's rules without an app or a backend: small records go in, and lines of text,
 * rows or plain answers come out. The makers at the top fill in just what the rules read, and a
 * fixed night in India stands for the present wherever time matters.
 */
import { describe, expect, test } from 'vitest';
import type { GameInvite, ListedGame, ShoutoutGiver } from '@/domain/records';
import { dayRows } from './dayRows';
import { feedRows } from './feedRows';
import { canStillJoin, distinct, invitedGames, inviteLine, postPage, shoutoutLine, startsIn } from './rules';

/**
 * What tells a player from a club is the `handle`: the rules look for that field and for no other
 * mark. A club made below has none, so it is named by its `name`.
 */
const player = (handle: string) => ({ _id: handle, handle, name: handle, profile_picture: '' });
const club = (name: string): ShoutoutGiver => ({ _id: `club ${name}`, name, display_picture: '' });

const game = (_id: string, given: Partial<ListedGame> = {}) =>
  ({ _id, sport_name: 'football', start_time: '2027-03-05T18:00:00+05:30', ...given }) as ListedGame;

describe('what brings a game to the player', () => {
  // In the last row the club comes third and is still the one named. The count is all who invite
  // less the one named: 3 - 1 = 2 others.
  test.each<[string, ShoutoutGiver[]]>([
    ['', []],
    ['Invite from asha', [player('asha')]],
    ['Invite from asha and 1 other', [player('asha'), player('divya')]],
    ['Invite from Late Tackles and 2 others', [player('asha'), player('divya'), club('Late Tackles')]],
  ])('"%s"', (line, inviting) => expect(inviteLine(inviting)).toBe(line));

  // In the third row the viewer's own shoutout is dropped although "me" is among the followed,
  // which leaves divya and karthik: one name and 1 other. The order is that of the shoutouts, not
  // of the followed. In the last row the followed host silences the line.
  test.each([
    ['', ['karthik'], ['divya']],
    ['Shoutout by divya', ['divya', 'karthik'], ['divya']],
    ['Shoutout by divya and 1 other', ['divya', 'me', 'karthik'], ['karthik', 'divya', 'me']],
    ['', ['divya'], ['divya', 'host']],
  ])('"%s" is told of shoutouts by %j to who follows %j', (line, shoutouts, following) => {
    const posted = { host: [player('host')], shoutouts: shoutouts.map(player) };
    expect(shoutoutLine(posted, { _id: 'me', following })).toBe(line);
  });

  test('a game is one, however many invite to it, and each of them counts once', () => {
    const invite = (from: string, to: string, by?: string) =>
      ({ _id: from, sender: player(from), game: game(to), club: by && club(by) }) as GameInvite;
    // Game "one" has four invites, but two come through the same club and two from asha, so two
    // inviters are left. The games keep the order in which they first appear.
    const invited = invitedGames([
      invite('asha', 'one'),
      invite('divya', 'two'),
      invite('karthik', 'one', 'Net Gains'),
      invite('meera', 'one', 'Net Gains'),
      invite('asha', 'one'),
    ]);
    expect(invited.map(({ game, inviting }) => [game._id, inviting.map(({ name }) => name)])).toEqual([
      ['one', ['asha', 'Net Gains']],
      ['two', ['divya']],
    ]);
    // Same name, different ids: both have to stay, since the name counts only where there is no
    // id.
    const namesakes = [
      { ...player('one'), name: 'Asha' },
      { ...player('two'), name: 'Asha' },
    ];
    expect(distinct(namesakes)).toEqual(namesakes);
  });
});

const post = { _id: 'post', shoutouts: [], comments: 2 };

// With neither, `feed` is false and there is no `feed_data`, so nothing is spread over the game's
// own id and "one" remains.
test.each([
  ['a list', { feed: post }, 'post'],
  ['its own record', { feed: true, feed_data: post }, 'post'],
  ['neither', { feed: false }, 'one'],
])('comments and shoutouts open the post that a game carries in %s', (_, given, id) =>
  expect(postPage({ _id: 'one', ...given })._id).toBe(id),
);

// Half past two at night in India, when it is still yesterday elsewhere.
const night = new Date('2027-03-05T02:30:00+05:30');

// Days are counted by the calendar in India, not by 24 hours. From 02:30, a start at 23:30 is the
// same day and gives "in 21 hrs", while 01:00 of the next day is just 22.5 hours off and gives "in
// 1d". Further ahead, midnights are compared, so the 8th is 3 days away. A start at this very
// moment counts as begun.
test.each([
  ['2027-03-05T02:50:00+05:30', 'in 20 mins'],
  ['2027-03-05T07:30:00+05:30', 'in 5 hrs'],
  ['2027-03-05T23:30:00+05:30', 'in 21 hrs'],
  ['2027-03-06T01:00:00+05:30', 'in 1d'],
  ['2027-03-08T01:00:00+05:30', 'in 3d'],
  ['2027-04-04T18:00:00+05:30', 'in 1 month'],
  ['2027-03-05T02:30:00+05:30', ''],
])('a game at %s starts "%s"', (start, words) => expect(startsIn(start, night)).toBe(words));

// Each row after the first changes one field of a game that could be joined, so a false answer
// points to that field.
test.each([
  [true, {}],
  [false, { game_status: false }],
  [false, { users: [] }],
  [false, { pay_to_join: true }],
])('%s: a listed game can still be joined from its card when it says %j', (can, now) => {
  const { users, pay_to_join, game_status } = {
    users: ['one'],
    pay_to_join: false,
    game_status: true,
    ...now,
  };
  const check = { game: { users, pay_to_join }, game_status, message: '' };
  expect(canStillJoin({ pay_to_join: false }, check)).toBe(can);
});

test('the tab leaves out what is empty, and begins with the sports that the player likes', () => {
  // Puts the sport in place of the row's kind, so that the order of the sports can be read from
  // the same list.
  const kinds = (feed: Partial<Parameters<typeof feedRows>[0]>) =>
    feedRows({ games: [], ...feed }).map((row) => (row.kind === 'sport' ? row.sport : row.kind));
  const games = [
    game('one'),
    game('two', { sport_name: 'tennis' }),
    game('three', { sport_name: 'cricket' }),
  ];
  // Squash is liked but has no game, so it gets no row; the empty lists of the bill give none
  // either.
  expect(kinds({ games, fav_sports: ['tennis', 'squash'], bill: { pay: [], mvp: [] } })).toEqual([
    'search',
    'tennis',
    'football',
    'cricket',
    'discover',
    'end',
  ]);
  expect(kinds({ to_follow: [player('divya')], upcoming_game: games })).toEqual([
    'search',
    'upcoming',
    'empty',
    'discover',
    'to_follow',
    'end',
  ]);

  // The first row is the search and is skipped. The games to vote on appear twice, in a row of
  // their own and again as the last action.
  const [, vote, actions] = feedRows({
    games,
    bill: { mvp: games, rewards: [{ game: games[1] }], pay: [games[0]] },
  });
  expect(vote).toEqual({ kind: 'mvp', games });
  expect(
    actions.kind === 'actions' && actions.actions.map(({ kind, games: [{ _id }] }) => [kind, _id]),
  ).toEqual([
    ['pay', 'one'],
    ['rewards', 'two'],
    ['mvp', 'one'],
  ]);
});

test('games are listed by their day in India, and say how many weeks ahead it is', () => {
  // Half past midnight in India is 19:00 of the day before in UTC, so days taken in UTC would all
  // come out one too early.
  const at = (day: string) => game(day, { start_time: `2027-03-${day}T00:30:00+05:30` });
  const rows = dayRows([at('15'), at('05'), at('08'), at('06')], night);
  expect(rows.map(({ name, date, weeks, games: [{ _id }] }) => [_id, name, date, weeks])).toEqual([
    ['05', 'Today', 'Mar 5, Friday', ''],
    ['06', 'Tomorrow', 'Mar 6, Saturday', ''],
    ['08', 'Monday', 'Mar 8', 'Next week'],
    ['15', 'Monday', 'Mar 15', 'In 2 weeks'],
  ]);
});
