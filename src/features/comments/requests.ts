import { pathId } from '@/domain/ids';
import type { CommentsRead, GameComment, PlayerSummary } from '@/domain/records';
import { ask, type Needs } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { listOrNone, nothing, number, record } from '@/server/needs';

/** So many entries at most; a shorter page is the last one. Deleted ones are still listed. */
const page =
  (limit: number, newestLast = false): Needs<CommentsRead> =>
  (reply) => {
    const entries = listOrNone<GameComment>()(reply);
    if (!entries) return;
    const inOrder = newestLast ? [...entries].reverse() : entries;
    return {
      list: inOrder.filter(({ is_deleted }) => !is_deleted),
      last: entries.length < limit ? undefined : inOrder.at(-1)?._id,
    };
  };

/** The comment as it was kept, where the backend tells it. */
const written: Needs<GameComment | null> = (reply) => record<GameComment>()(reply) ?? null;

/**
 * What is said about a game, or was before the `last` one. `feed` is the game's post, or the game itself where there is
 * none.
 */
export const getComments = (gameId: string, feed: string, last?: string) =>
  askAndReport(
    'post',
    'v3/comment/fetch',
    { feed, limit: 20, last_comment: last ?? null, game: gameId },
    { needs: page(20) },
  );

/** The replies to a comment. Those of a page come with the newest last. */
export const getCommentReplies = (parent: string, last?: string) =>
  ask(
    'post',
    'v3/comment/fetch/replies',
    { parent, limit: 10, last_reply: last ?? null, sort: -1 },
    { needs: page(10, true) },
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

/** Waits for a use. */
export const getCommentCount = (postId: string) =>
  ask('get', `v2/feed/comment/count/${pathId(postId)}`, undefined, { needs: number });
