/*
 * Loads whom a game can be shared with and who is invited, changes those invites, and searches for
 * players and clubs. What is loaded goes into the store under its game's id, so a late reply
 * cannot land in another game; search results go to the caller alone. Readings that a change by
 * the player could outdate pass through `readUnlessOvertaken`. Sending and revoking share one
 * path, which takes turns and can read the list again to see whether the change took effect.
 */
import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  FeedPost,
  Game,
  SentGameInvite,
  ShareSearchResult,
  ShareTargets,
} from '@/domain/records';
import { readUnlessOvertaken } from '@/server/asItStands';
import { type Answer, ask, type Failure, type Method } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { filled, listOrNone } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type Asking, batch, type StoreAction } from '../store';
import { changedList } from './changedList';
import { loadGame } from './games';
import { latest } from './latest';
import { keepOfGame } from './ownGame';

const newSearch = latest();

/**
 * Loads whom a game can be shared with, and how far it is shared already. Its post on the feed may stay unknown, and
 * isn't waited for. Each part is kept as soon as it is there: later it could undo what the player changes meanwhile.
 */
export const fetchShareApi =
  (gameId: string, viewerId: string): Asking<Game> =>
  async (dispatch, getState) => {
    // Looks the game up at each call, as it may be loaded or changed while a request runs.
    // Undefined until the game is in the store.
    const own = () => getState().gameReducer.games[gameId];
    // Stores a successful reply and passes every answer on, so a failed reading leaves the store
    // as it was and can still be reported.
    const keeping = async <T>(reading: Promise<Answer<T>>, keep: (data: T) => StoreAction) => {
      const answer = await reading;
      if (answer.ok) dispatch(keep(answer.data));
      return answer;
    };
    dispatch(targetsLoading(true));
    keeping(
      readUnlessOvertaken(
        () => own()?.isShoutoutGiven,
        () => fetchPost(gameId),
      ),
      (post) => keepOfGame(gameId, { post, isShoutoutGiven: Boolean(post.shoutouts?.includes(viewerId)) }),
    );
    const [targets, invites, game] = await Promise.all([
      keeping(fetchAllList(), keepTargets),
      dispatch(fetchSentInvites(gameId)),
      dispatch(fetchGameInfo(gameId)),
    ]);
    // Reached when all three have answered, whether or not they succeeded.
    dispatch(targetsLoading(false));
    // A failure of the targets comes first, then one of the invites. With neither, the game's own
    // answer is returned, which may be a failure as well.
    return [targets, invites].find(isFailure) ?? game;
  };

const targetsLoading = (payload: boolean) => ({ type: commonConstants.RECENT_CHAT_LOADING, payload });

/**
 * Followers go before clubs: users [a, b] and clubs [c] give the recent chats [a, b, c].
 */
const keepTargets = ({ users, clubs }: ShareTargets) =>
  batch(
    { type: commonConstants.SINGLE_CHATS, payload: users },
    { type: commonConstants.GROUP_CHATS, payload: clubs },
    { type: commonConstants.RECENT_CHATS, payload: [...users, ...clubs] },
  );

const isFailure = (answer: Answer<unknown>): answer is Failure => !answer.ok;

const fetchPost = (gameId: string) =>
  ask('get', `v2/feed/fetch_shoutout_for_the_game/${pathId(gameId)}`, undefined, {
    needs: filled<Partial<FeedPost>>({}),
  });

export const fetchGameInfo = (gameId: string) => loadGame({ gameId });

/** The player's followers and clubs. */
export const fetchAllList = () => askShareTargets('get', 'v3/share/all');

/** The lists stand beside `data` in these replies. */
export const askShareTargets = (method: Method, path: string) =>
  ask(
    method,
    path,
    {},
    {
      // A list missing from the reply becomes empty, so that `keepTargets` can spread both.
      needs: ({ users = [], clubs = [] }: ApiReply & Partial<ShareTargets>): ShareTargets => ({
        users,
        clubs,
      }),
    },
  );

/** Players and clubs by name. Resolves with nothing when another text was searched for meanwhile. */
export const userShareSearch = async (query: { searchTerm: string }) => {
  const isLatest = newSearch();
  const answer = await ask('post', 'v2/search/share_chats', query, {
    needs: filled<ShareSearchResult>({ data: [], users: [], clubs: [] }),
  });
  // An overtaken search is dropped even if it failed, so its error doesn't show beside newer
  // results.
  return isLatest() ? answer : undefined;
};

interface InviteBody {
  game: string;
  sender: string;
  /** A player or a club. */
  receiver: string;
}

/**
 * The receiver may be a club, whose invite carries the id in `club`, so both fields are compared.
 */
export const sendGameInvite = (body: InviteBody) =>
  changeInvites('v2/game/send/invite', body, (invites) =>
    invites.some(({ receiver, club }) => [receiver, club].includes(body.receiver)),
  );

/**
 * Done once no invite has this id. That also holds for an empty list, or when somebody else
 * revoked it first.
 */
export const removeGameInvite = (inviteId: string, body: InviteBody) =>
  changeInvites(`v2/game/revoke/invite/${pathId(inviteId)}`, body, (invites) =>
    invites.every(({ _id }) => _id !== inviteId),
  );

const changeInvites =
  (
    path: string,
    body: InviteBody,
    isDone: (invites: SentGameInvite[]) => boolean,
  ): Asking<SentGameInvite[]> =>
  async (dispatch) => {
    const needs = listOrNone<SentGameInvite>();
    // All changes of game invites queue under one name, whichever game they concern.
    return changedList(await askInTurn('game invites', 'post', path, body, { needs }), {
      keep: (sentInvites) => dispatch(keepOfGame(body.game, { sentInvites })),
      read: () => dispatch(fetchSentInvites(body.game)),
      isDone,
    });
  };

/** Loads who is invited to a game. */
export const fetchSentInvites =
  (gameId: string): Asking<SentGameInvite[]> =>
  async (dispatch, getState) => {
    const path = `v3/invite/game_new/${pathId(gameId)}`;
    // The first function shows the list held at the moment, by which a change made during the
    // request is noticed.
    const answer = await readUnlessOvertaken(
      () => getState().gameReducer.games[gameId]?.sentInvites,
      () => ask('post', path, {}, { needs: listOrNone<SentGameInvite>() }),
    );
    if (answer.ok) dispatch(keepOfGame(gameId, { sentInvites: answer.data }));
    return answer;
  };
