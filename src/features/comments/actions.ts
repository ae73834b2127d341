import { followedBy } from '@/domain/pages';
import type { GameComment } from '@/domain/records';
import { loadGame } from '@/features/games/actions';
import { orAsItStands, readUnlessOvertaken } from '@/server/asItStands';
import type { Answer } from '@/server/ask';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { keepOfGame } from '@/store/actions/ownGame';
import type { Asking, Deferred, RootState } from '@/store/store';
import * as requests from './requests';
import type { Draft } from './rules';

/** Where players talk: about a game, or below one of its comments. */
export interface Talk {
  gameId: string;
  /** The game's post, or the game itself where there is none. */
  postId: string;
  commentId?: string;
}

/** What is said there, the newest first, once it was read. */
export const commentsIn = ({ gameReducer }: RootState, { gameId, commentId = gameId }: Talk) =>
  gameReducer.games[gameId]?.comments?.[commentId];

const keep =
  (talk: Talk, comments: GameComment[]): Deferred =>
  (dispatch, getState) => {
    const { gameId, commentId = gameId } = talk;
    const others = getState().gameReducer.games[gameId]?.comments;
    dispatch(keepOfGame(gameId, { comments: { ...others, [commentId]: comments } }));
  };

export const loadComments =
  (talk: Talk): Asking<GameComment[]> =>
  async (dispatch, getState) => {
    const { gameId, postId, commentId } = talk;
    const answer = await readUnlessOvertaken(
      () => commentsIn(getState(), talk),
      () => (commentId ? requests.getCommentReplies(commentId) : requests.getComments(gameId, postId)),
    );
    if (answer.ok) dispatch(keep(talk, answer.data));
    return answer;
  };

/** Whom a reply answers: a comment or another reply, and by name where the player asked for that. */
export interface Answered {
  parent: string;
  player?: string;
}

export const writeComment =
  (talk: Talk, { text, picked }: Draft, answered?: Answered): Asking<unknown> =>
  async (dispatch, getState) => {
    const { gameId } = talk;
    const before = new Set(commentsIn(getState(), talk)?.map(({ _id }) => _id));
    const me = getState().loginReducer.user._id;
    const isNew = ({ _id, user, message }: GameComment) =>
      !before.has(_id) && user._id === me && message.trim() === text.trim();
    const mentions = picked.map(({ _id }) => _id);

    const answer = await dispatch(
      change(
        talk,
        () =>
          answered ? reply(gameId, text, mentions, answered) : requests.addComment(gameId, text, mentions),
        (held, written) => (written ? followedBy([written], held) : held),
        (now) => now.some(isNew),
      ),
    );
    if (answer.ok && !answered) {
      const name = getState().gameReducer.games[gameId]?.game?.name;
      dispatch(storeMixPanelEvent('Comment Added', { 'Game name': name, 'Game ID': gameId, From: 'Lumo' }));
    }
    return answer;
  };

const reply = (game: string, message: string, picked: string[], { parent, player }: Answered) => {
  const mentions = picked.length > 0 ? [player ?? [], picked].flat(2) : (player ?? null);
  return requests.addCommentReply({ game, parent, message, mentions });
};

export const removeComment = (talk: Talk, commentId: string) =>
  change(
    talk,
    () => requests.deleteComment(commentId),
    (held) => held.filter(({ _id }) => _id !== commentId),
    (now) => now.every(({ _id }) => _id !== commentId),
  );

/**
 * Changes what is said somewhere, and reads it anew with its game however that ended. `isDone` tells by it whether only
 * the answer got lost; `changed` stands in where it cannot be read.
 */
const change =
  <T>(
    talk: Talk,
    ask: () => Promise<Answer<T>>,
    changed: (held: GameComment[], data: T) => GameComment[],
    isDone: (now: GameComment[]) => boolean,
  ): Asking<unknown> =>
  async (dispatch, getState) => {
    const given = await ask();
    const [now] = await Promise.all([
      dispatch(loadComments(talk)),
      dispatch(loadGame({ gameId: talk.gameId })),
    ]);
    if (given.ok && !now.ok) dispatch(keep(talk, changed(commentsIn(getState(), talk) ?? [], given.data)));
    return orAsItStands<unknown>(given, async () => (now.ok && isDone(now.data) ? now : undefined), 404);
  };
