import { addPostedGame } from '@tests/addGame';
import { walkWithMishaps } from '@tests/mishaps';
import { player } from '@tests/player';
import { startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { loadGame } from '@/store/actions/games';
import { store } from '@/store/store';
import { commentsIn, loadComments, removeComment, type Talk, writeComment } from './actions';

const talk: Talk = { gameId: 'game_one', postId: 'game_one' };
const words = 'Who brings the ball?';
const write = () => store.dispatch(writeComment(talk, { text: words, picked: [] }));

/** A game that Vikram hosts, and the comments that are open on the screen. */
const start = () => {
  const { backend } = startSession();
  addPostedGame(backend, ['vikram', 'asha']);
  return backend;
};

test('a comment counts once whatever happens on its way, and the player reads what really did', async () => {
  await walkWithMishaps({
    start,
    road: async () => {
      await store.dispatch(loadComments(talk));
      const answer = await write();
      // Who is told that it failed tries again.
      if (!answer.ok) expect(await write()).toMatchObject({ ok: true });
      expect(commentsIn(store.getState(), talk)?.list.map(({ message }) => message)).toEqual([words]);
    },
    end: async ({ state }) => {
      expect(state.comments.game_one.map(({ message }) => message)).toEqual([words]);
      expect(state.alerts.user_vikram.filter(({ game }) => game === talk.gameId)).toHaveLength(1);
      await store.dispatch(loadGame({ gameId: talk.gameId }));
      expect(store.getState().gameReducer.games.game_one.game?.feed_data?.comments).toBe(1);
    },
  });
});

test('a deletion that was lost on its way reads as what became of it', async () => {
  await walkWithMishaps({
    start,
    road: async (backend) => {
      const { post } = player(backend, 'asha');
      for (const message of [words, 'Never mind']) await post('v3/comment', { game: talk.gameId, message });
      await store.dispatch(loadComments(talk));
      const [{ _id }] = backend.state.comments.game_one;
      const remove = () => store.dispatch(removeComment(talk, _id));
      if (!(await remove()).ok) expect(await remove()).toMatchObject({ ok: true });
      expect(commentsIn(store.getState(), talk)?.list.map(({ message }) => message)).toEqual(['Never mind']);
    },
    end: ({ state }) => expect(state.comments.game_one).toHaveLength(1),
  });
});
