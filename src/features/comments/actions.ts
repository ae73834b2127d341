import { followedBy } from '@/domain/pages';
import type { CommentsRead, GameComment } from '@/domain/records';
import { orAsItStands, readUnlessOvertaken } from '@/server/asItStands';
import { type Answer, inTime } from '@/server/ask';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { loadGame } from '@/store/actions/games';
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

/** What is said there, as far as it was read. */
export const commentsIn = ({ gameReducer }: RootState, { gameId, commentId = gameId }: Talk) =>
  gameReducer.games[gameId]?.comments?.[commentId];

const keep =
  (talk: Talk, comments: CommentsRead): Deferred =>
  (dispatch, getState) => {
    const { gameId, commentId = gameId } = talk;
    const others = getState().gameReducer.games[gameId]?.comments;
    dispatch(keepOfGame(gameId, { comments: { ...others, [commentId]: comments } }));
  };

/** Adds older comments to these until there are as many as wanted, and one page at least. */
const readOn = async (
  talk: Talk,
  { list, last }: CommentsRead,
  wanted: number,
): Promise<Answer<CommentsRead>> => {
  const { gameId, postId, commentId } = talk;
  const answer = await (commentId
    ? requests.getCommentReplies(commentId, last)
    : requests.getComments(gameId, postId, last));
  if (!answer.ok) return answer;
  const { data } = answer;
  const read: CommentsRead = {
    list: followedBy(list, data.list),
    // Where the same page came again, nothing follows.
    last: data.last === last ? undefined : data.last,
  };
  return read.last && read.list.length < wanted ? readOn(talk, read, wanted) : { ...answer, data: read };
};

const load =
  (talk: Talk, read: (held?: CommentsRead) => Promise<Answer<CommentsRead>>): Asking<CommentsRead> =>
  async (dispatch, getState) => {
    const held = () => commentsIn(getState(), talk);
    const answer = await readUnlessOvertaken(held, () => read(held()));
    if (answer.ok) dispatch(keep(talk, answer.data));
    return answer;
  };

/** Reads anew what is said, as far back as the player has come. */
export const loadComments = (talk: Talk) =>
  load(talk, (held) => readOn(talk, { list: [] }, held?.list.length ?? 0));

/** Reads what was said before the comments that are held. */
export const loadOlder = (talk: Talk) =>
  load(talk, (held = { list: [] }) => readOn(talk, held, held.list.length + 1));

/** Whom a reply answers: a comment or another reply, and by name where the player asked for that. */
export interface Answered {
  parent: string;
  player?: string;
}

export const writeComment =
  (talk: Talk, { text, picked }: Draft, answered?: Answered): Asking<unknown> =>
  async (dispatch, getState) => {
    const { gameId } = talk;
    const before = new Set(commentsIn(getState(), talk)?.list.map(({ _id }) => _id));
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
      inTime(dispatch(loadComments(talk))),
      inTime(dispatch(loadGame({ gameId: talk.gameId }))),
    ]);
    const { list, last } = commentsIn(getState(), talk) ?? { list: [] };
    if (given.ok && !now.ok) dispatch(keep(talk, { list: changed(list, given.data), last }));
    return orAsItStands<unknown>(given, async () => (now.ok && isDone(now.data.list) ? now : undefined), 404);
  };
