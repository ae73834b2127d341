import { expect, test } from 'vitest';
import { tallyVotes, votedFor } from './votes';

const player = (_id: string) => ({ _id, name: _id, handle: _id, profile_picture: '' });

test('votes count for players of the game, and each voter knows their own', () => {
  const cast = (from: string, to: string) => ({ sender_id: player(from), target_id: player(to) });
  const votes = [cast('asha', 'meera'), cast('meera', 'gone'), cast('karthik', 'meera')];
  const tally = tallyVotes(['asha', 'meera'].map(player), { votes });
  expect(tally.meera.votes.map(({ _id }) => _id)).toEqual(['asha', 'karthik']);
  expect(tally.asha.votes).toEqual([]);
  expect(Object.keys(tally)).toEqual(['asha', 'meera']);
  expect(votedFor({ votes }, 'meera')?._id).toBe('gone');
  expect(votedFor({ votes }, 'vikram')).toBeUndefined();
});
