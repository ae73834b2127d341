import type { FeedPost, GameComment } from '@/domain/records';
import { authorOf } from './notices';
import type { State, StoredComment } from './state';

/** What is said about a game, or below one of its comments; the newest first. */
export const commentsOf = (state: State, gameId: string, parent?: string): StoredComment[] =>
  (state.comments[gameId] ?? []).filter((comment) => comment.parent === parent).toReversed();

export const commentRecord = (state: State, gameId: string, comment: StoredComment): GameComment => {
  const { _id, message, created_at, user } = comment;
  const { handle, profile_picture = '' } = authorOf(state, user);
  return {
    _id,
    message,
    created_at,
    user: { _id: user, handle: handle ?? '', profile_picture },
    thread: true,
    replies: commentsOf(state, gameId, _id).map((reply) => reply._id),
  };
};

/** What is said last, as the public page of a game shows it. */
export const lastComment = (state: State, gameId: string): Pick<FeedPost, 'last_comment'> => {
  const [latest] = commentsOf(state, gameId);
  if (!latest) return {};
  const comment = commentRecord(state, gameId, latest);
  const { user, message, created_at } = comment;
  return { last_comment: { user, message, comment, created_at } };
};
