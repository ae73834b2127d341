/*
 * Checks the vote for the best player: how votes are counted and ranked, who may vote and when,
 * and how the time left is worded.
 */
import { expect, test } from 'vitest';
import { canVote, standingsOf, tallyVotes, timeToVote, votedFor } from './votes';

const player = (_id: string) => ({ _id, name: _id, handle: _id, profile_picture: '' });
const cast = (from: string, to: string) => ({ sender_id: player(from), target_id: player(to) });

test('votes count for players of the game, and each voter knows their own', () => {
  // The id 'gone' is not among the players, so meera's vote drops out of the tally, while votedFor
  // searches the votes themselves and still finds it.
  const votes = [cast('asha', 'meera'), cast('meera', 'gone'), cast('karthik', 'meera')];
  const tally = tallyVotes(['asha', 'meera'].map(player), { votes });
  expect(tally.meera.votes.map(({ _id }) => _id)).toEqual(['asha', 'karthik']);
  expect(tally.asha.votes).toEqual([]);
  expect(Object.keys(tally)).toEqual(['asha', 'meera']);
  expect(votedFor({ votes }, 'meera')?._id).toBe('gone');
  expect(votedFor({ votes }, 'vikram')).toBeUndefined();
});

test('of players with as many votes the later one in the game leads', () => {
  // Here b and c have two votes each and d has one. Reversing the game's order puts c before b,
  // and the stable sort keeps it so; a has no votes and is left out.
  const votes = [cast('a', 'b'), cast('b', 'c'), cast('c', 'd'), cast('d', 'c'), cast('e', 'b')];
  const standings = standingsOf(['a', 'b', 'c', 'd'].map(player), { votes });
  expect(standings.map(({ _id }) => _id)).toEqual(['c', 'b', 'd']);
});

const game = {
  voting: 'open',
  end_time: '2030-03-10T20:00:00+05:30',
  voting_end_time: 24,
  users: ['asha', 'meera', 'vikram'],
  no_shows: [{ user: 'vikram' }],
} as const;
const at = (time: string) => new Date(`2030-03-${time}+05:30`);

test.each([
  ['who came', 'asha', '10T20:01:00', {}, true],
  ['who did not', 'vikram', '10T20:01:00', {}, false],
  ['a stranger', 'karthik', '10T20:01:00', {}, false],
  ['who was there alone', 'asha', '10T20:01:00', { users: ['asha', 'vikram'] }, false],
  ['nobody before the end', 'asha', '10T19:59:00', {}, false],
  ['nobody once the time is up', 'asha', '11T20:00:00', {}, false],
  ['nobody after a host has closed the vote', 'asha', '10T20:01:00', { voting: 'closed' as const }, false],
])('a vote has %s', (_, userId, time, change, expected) => {
  // The fixture's lists are readonly through "as const", so the call gets copies.
  const { users, no_shows, ...rest } = { ...game, ...change };
  expect(canVote({ ...rest, users: [...users], no_shows: [...no_shows] }, userId, at(time))).toBe(expected);
});

// Minutes are rounded before they are split into hours: 2 h 59 min 30 s becomes 180 minutes, thus
// "3h : 0m" and not "2h : 60m". Ten seconds round to 0 but still give a text.
test.each([
  ['10T20:00:00', '24h : 0m'],
  ['11T17:00:30', '3h : 0m'],
  ['11T14:00:20', '6h : 0m'],
  ['11T17:54:50', '2h : 5m'],
  ['11T19:59:50', '0h : 0m'],
  ['11T20:00:00', undefined],
])('the time left to vote at %s is %s', (time, left) => expect(timeToVote(game, at(time))).toBe(left));
