import { pathId } from '@/domain/ids';
import type { GameComment, PlayerSummary } from '@/domain/records';
import { ask, type Needs } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { listOrNone, nothing, number, record } from '@/server/needs';

/** Deleted ones are still listed. */
const comments: Needs<GameComment[]> = (reply) =>
  listOrNone<GameComment>()(reply)?.filter(({ is_deleted }) => !is_deleted);

/** The comment as it was kept, where the backend tells it. */
const written: Needs<GameComment | null> = (reply) => record<GameComment>()(reply) ?? null;

/** What is said about a game, the newest first. `feed` is its post, or the game itself where there is none. */
export const getComments = (gameId: string, feed: string) =>
  askAndReport(
    'post',
    'v3/comment/fetch',
    { feed, limit: 20, last_comment: null, game: gameId },
    { needs: comments },
  );

/** The latest replies to a comment. They come with the newest last. */
export const getCommentReplies = (parent: string) =>
  ask(
    'post',
    'v3/comment/fetch/replies',
    { parent, limit: 10, last_reply: null, sort: -1 },
    { needs: (reply) => comments(reply)?.reverse() },
  );

export const addComment = (game: string, message: string, mentions: string[]) =>
  askAndReport('post', 'v3/comment/', { message, mentions, game }, { needs: written });

/** `parent` may be a reply, too; `mentions` begins with whom it answers. */
export const addCommentReply = (body: {
  game: string;
  parent: string;
  message: string;
  mentions: string | string[] | null;
}) => ask('post', 'v3/comment/reply', body, { needs: written });

export const deleteComment = (commentId: string) =>
  ask('delete', `v3/comment/${pathId(commentId)}`, undefined, { needs: nothing });

/** Players whom a comment can mention. */
export const getMentions = (searchString: string) =>
  ask('get', `v3/comment/user/${pathId(searchString)}`, undefined, { needs: listOrNone<PlayerSummary>() });

export const getCommentCount = (postId: string) =>
  ask('get', `v2/feed/comment/count/${pathId(postId)}`, undefined, { needs: number });
