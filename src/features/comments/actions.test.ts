import { expect, test } from 'vitest';
import { loadGame } from '@/features/games/actions';
import { store } from '@/store/store';
import { addPostedGame } from '../../../tests/addGame';
import { walkWithMishaps } from '../../../tests/mishaps';
import { player } from '../../../tests/player';
import { startSession } from '../../../tests/session';
import { commentsIn, loadComments, removeComment, type Talk, writeComment } from './actions';

const talk: Talk = { gameId: 'game_one', postId: 'game_one' };
const words = 'Who brings the ball?';
const write = (place = talk, text = words) =>
  store.dispatch(
    writeComment(place, { text, picked: [] }, place.commentId ? { parent: place.commentId } : undefined),
  );

/** A game that Vikram hosts, and the comments that are open on the screen. */
const start = async () => {
  const { backend } = startSession();
  addPostedGame(backend, ['vikram', 'asha']);
  return backend;
};

test('a comment counts once whatever happens on its way, and the player reads what really did', async () => {
  await walkWithMishaps({
    start,
    road: async (starting) => {
      await starting;
      await store.dispatch(loadComments(talk));
      const answer = await write();
      // Who is told that it failed tries again.
      if (!answer.ok) expect(await write()).toMatchObject({ ok: true });
      expect(commentsIn(store.getState(), talk)?.map(({ message }) => message)).toEqual([words]);
    },
    end: async (starting) => {
      const { state } = await starting;
      expect(state.comments.game_one.map(({ message }) => message)).toEqual([words]);
      expect(state.alerts.user_vikram).toHaveLength(1);
      await store.dispatch(loadGame({ gameId: talk.gameId }));
      expect(store.getState().gameReducer.games.game_one.game?.feed_data?.comments).toBe(1);
    },
  });
}, 60_000);

test('a deletion that was lost on its way reads as what became of it', async () => {
  await walkWithMishaps({
    start: async () => {
      const backend = await start();
      const { post } = player(backend, 'asha');
      await post('v3/comment', { game: talk.gameId, message: words });
      await post('v3/comment', { game: talk.gameId, message: 'Never mind' });
      return backend;
    },
    road: async (starting) => {
      const { state } = await starting;
      await store.dispatch(loadComments(talk));
      const [{ _id }] = state.comments.game_one;
      const remove = () => store.dispatch(removeComment(talk, _id));
      if (!(await remove()).ok) expect(await remove()).toMatchObject({ ok: true });
      expect(commentsIn(store.getState(), talk)?.map(({ message }) => message)).toEqual(['Never mind']);
    },
    end: async (starting) => expect((await starting).state.comments.game_one).toHaveLength(1),
  });
}, 60_000);
