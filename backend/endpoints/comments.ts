import { isMentioned, longestComment } from '@/domain/comments';
import { hasEnded } from '@/domain/games';
import type { GameComment } from '@/domain/records';
import { addAlert } from '../alerts';
import { found, keptText, pageOf, text, texts } from '../checks';
import { commentRecord, commentsOf } from '../commentRecords';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { postOf } from '../gameRecords';
import { newId } from '../ids';
import { tellPages } from '../notices';
import { playersOf } from '../players';
import { isInvited } from '../spots';
import type { SentAlert, State, StoredComment, StoredGame } from '../state';
import { findPlayers } from './search';

/** So long the same words in the same place are one comment: its answer may have got lost. */
const sameComment = 60_000;

export const comments: Endpoints = {
  'POST v3/comment/fetch': (call): GameComment[] => {
    const { state, body } = call;
    const { _id } = openGame(call, text(body.game));
    const page = pageOf(after(commentsOf(state, _id), body.last_comment), { limit: body.limit }, 20);
    return page.map((comment) => commentRecord(state, _id, comment));
  },
  // The thread turns its page round, so that the newest stands on top there, too.
  'POST v3/comment/fetch/replies': (call): GameComment[] => {
    const { state, body } = call;
    const { gameId, comment } = findComment(state, text(body.parent));
    openGame(call, gameId);
    const replies = commentsOf(state, gameId, comment._id);
    const page = pageOf(after(replies, body.last_reply), { limit: body.limit }, 2);
    return page.toReversed().map((reply) => commentRecord(state, gameId, reply));
  },

  'POST v3/comment': (call) => write(call, openGame(call, text(call.body.game))),
  'POST v3/comment/reply': (call) => {
    const { gameId, comment } = findComment(call.state, text(call.body.parent));
    return write(call, openGame(call, gameId), comment);
  },
  // Its replies go with it.
  'DELETE v3/comment/:comment_id': (call) => {
    const { state, me, params } = call;
    const { gameId, comment } = findComment(state, params.comment_id);
    if (comment.user !== me._id) throw new Refusal('Only the person who wrote a comment can delete it.', 403);
    state.comments[gameId] = state.comments[gameId].filter(
      ({ _id, parent }) => _id !== comment._id && parent !== comment._id,
    );
    tellPages(call, state.games[gameId].channel);
  },

  'GET v3/comment/user/:text': ({ state, me, params }) => findPlayers(state, text(params.text), me),
  'GET v2/feed/comment/count/:post_id': ({ state, params: { post_id } }): number =>
    commentsOf(state, state.posts[post_id]?.game ?? post_id).length,
};

/**
 * What is said about a private game is for its players, for those who are invited, and for whoever has a part in the talk
 * or is named there. Hosts who have left it still have alerts that lead here.
 */
const openGame = ({ state, me }: Call, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  const isPart = ({ user, message }: StoredComment) => user === me._id || isMentioned(message, me.handle);
  const hasJoined = [...game.users, ...game.players_left].includes(me._id);
  const isOpen = !game.private_game || hasJoined || isInvited(state, game, me._id);
  if (!isOpen && !state.comments[gameId]?.some(isPart))
    throw new Refusal('Only its players comment on a private game.', 403);
  return game;
};

/** What follows the last one that the app holds. */
const after = (list: StoredComment[], last: unknown) =>
  list.slice(list.findIndex(({ _id }) => _id === last) + 1);

const findComment = (state: State, commentId: string) => {
  for (const [gameId, held] of Object.entries(state.comments)) {
    const comment = held.find(({ _id }) => _id === commentId);
    if (comment) return { gameId, comment };
  }
  return found<never>(undefined, 'comment');
};

/** An answer to a reply stands below the same comment. */
const write = (call: Call, game: StoredGame, answered?: StoredComment): GameComment => {
  const { state, me, now, body } = call;
  const message = keptText(body.message, longestComment);
  if (!message) throw new Refusal('Write something first.');
  const parent = answered && (answered.parent ?? answered._id);
  const held = state.comments[game._id] ?? [];
  const same = held.find(
    (comment) =>
      comment.user === me._id &&
      comment.parent === parent &&
      comment.message === message &&
      now.getTime() - Date.parse(comment.created_at) < sameComment,
  );
  if (same) return commentRecord(state, game._id, same);
  if (!answered && hasEnded(game, now))
    throw new Refusal('This game has ended and takes no new comments, only replies.');

  const comment = { _id: newId('comment'), user: me._id, message, parent, created_at: now.toISOString() };
  state.comments[game._id] = [...held, comment];
  tellWhomItConcerns(call, game, message, answered);
  tellPages(call, game.channel);
  return commentRecord(state, game._id, comment);
};

/** Nobody is told twice of one comment: the later reason here counts. */
const tellWhomItConcerns = (call: Call, game: StoredGame, message: string, answered?: StoredComment) => {
  const { state, body } = call;
  const told = new Map<string, SentAlert>();
  if (!answered) for (const userId of game.host) told.set(userId, 'commentOnGame');
  for (const { _id, handle } of playersOf(state, texts([body.mentions].flat())))
    if (isMentioned(message, handle)) told.set(_id, 'commentMention');
  if (answered) told.set(answered.user, 'commentReply');
  // Without a post, the game stands for itself.
  const post = postOf(state, game._id)?._id ?? game._id;
  for (const [userId, alertType] of told)
    addAlert(call, userId, { alertType, game: game._id, post, message });
};
