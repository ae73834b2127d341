/*
 * Checks that votes and ratings end up right on the backend and in the store when their requests
 * meet mishaps. Each test hands walkWithMishaps a start, a road and an end; what start returns is
 * passed to the other two. The road demands that the answer agrees with what the backend holds,
 * and the end sends again and checks the final state.
 */
import { addGame } from '@tests/addGame';
import { walkWithMishaps } from '@tests/mishaps';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { votedFor } from '@/domain/votes';
import { store } from '@/store/store';
import { rateAPlayer, voteForPlayerMvp } from './actions';

/** Behind the player since an hour. */
const startAfterGame = () => {
  const { backend } = startSession();
  // 3,600,000 milliseconds are one hour, so the game is over and its vote is open.
  const end_time = new Date(Date.now() - 3_600_000).toISOString();
  const game = addGame(backend, ['asha', 'vikram', 'karthik'], { end_time, voting: 'open' });
  return { backend, game };
};

test('a vote counts once, whatever happens to it, and the player reads what stands', () =>
  walkWithMishaps({
    start: startAfterGame,
    road: async ({ game }) => {
      const answer = await store.dispatch(voteForPlayerMvp(game._id, 'user_vikram'));
      // Success isn't demanded here, just honesty: the answer may be ok only if the backend holds
      // the vote, and must be ok if it does.
      expect(answer.ok).toBe(game.votes.user_asha === 'user_vikram');
    },
    end: async ({ backend, game }) => {
      await store.dispatch(voteForPlayerMvp(game._id, 'user_vikram'));
      // The second choice replaces the first: one vote remains, and one line in the chat that
      // isn't deleted.
      await store.dispatch(voteForPlayerMvp(game._id, 'user_karthik'));
      expect(game.votes).toEqual({ user_asha: 'user_karthik' });
      const lines = backend.state.messages[game.channel].filter(({ is_deleted }) => !is_deleted);
      expect(lines.map(({ message }) => message)).toEqual(['asha voted for karthik']);
      const { votes } = store.getState().gameReducer.games[game._id];
      expect(votes && votedFor(votes, 'user_asha')?._id).toBe('user_karthik');
    },
  }));

test('a rating counts once, whatever happens to it, and the player reads what stands', () =>
  walkWithMishaps({
    start: () => {
      const place = startAfterGame();
      const vikram = place.backend.state.users.user_vikram;
      // A known level to start from: one rating of 4 lifts 2 to 2.5. Any other level at the end
      // means that the rating was lost or counted differently.
      vikram.skill_rating = { football: 2 };
      return { ...place, vikram };
    },
    road: async ({ game, vikram }) => {
      const answer = await store.dispatch(rateAPlayer(game._id, [{ userId: 'user_vikram', rating: 4 }]));
      expect(answer.ok).toBe(vikram.skill_rating.football === 2.5);
    },
    end: async ({ game, vikram }) => {
      // Sends the same rating again, which must leave the level at 2.5 if the road has already
      // brought it there.
      await store.dispatch(rateAPlayer(game._id, [{ userId: 'user_vikram', rating: 4 }]));
      expect(vikram.skill_rating.football).toBe(2.5);
    },
  }));
