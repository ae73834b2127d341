import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  FeedPost,
  Game,
  SentGameInvite,
  ShareSearchResult,
  ShareTargets,
} from '@/domain/records';
import { type Answer, ask, type Failure, type Method } from '@/server/ask';
import { askInTurn } from '@/server/askInTurn';
import { filled, list, listOrNone, record } from '@/server/needs';
import { commonConstants } from '../actionTypes';
import { type Asking, type AskingLatest, batch } from '../store';
import { latest } from './latest';
import { keepGame, keepOfGame } from './ownGame';

const newSearch = latest();

/** The last one that was opened to be shared. */
let openGame = '';

/** Loads whom a game can be shared with, and how far it is shared already. Its post on the feed may stay unknown. */
export const fetchShareApi =
  (gameId: string, viewerId: string): AskingLatest<Game> =>
  async (dispatch) => {
    openGame = gameId;
    dispatch(targetsLoading(true));
    const [targets, invites, post, game] = await Promise.all([
      fetchAllList(),
      ask('post', `v3/invite/game_new/${pathId(gameId)}`, {}, { needs: listOrNone<SentGameInvite>() }),
      ask('get', `v2/feed/fetch_shoutout_for_the_game/${pathId(gameId)}`, undefined, {
        needs: filled<Partial<FeedPost>>({}),
      }),
      fetchGameInfo(gameId),
    ]);
    if (openGame !== gameId) return;
    if (!targets.ok || !invites.ok || !game.ok) {
      dispatch(targetsLoading(false));
      return [targets, invites, game].find(isFailure);
    }
    const { users, clubs } = targets.data;
    dispatch(
      batch(
        { type: commonConstants.SINGLE_CHATS, payload: users },
        { type: commonConstants.GROUP_CHATS, payload: clubs },
        { type: commonConstants.RECENT_CHATS, payload: [...users, ...clubs] },
        keepGame(game.data),
        keepOfGame(gameId, {
          sentInvites: invites.data,
          ...(post.ok && {
            post: post.data,
            isShoutoutGiven: Boolean(post.data.shoutouts?.includes(viewerId)),
          }),
        }),
      ),
    );
    return game;
  };

const targetsLoading = (payload: boolean) => ({ type: commonConstants.RECENT_CHAT_LOADING, payload });

const isFailure = (answer: Answer<unknown>): answer is Failure => !answer.ok;

export const fetchGameInfo = (gameId: string) =>
  ask('get', `v2/game/${pathId(gameId)}`, {}, { needs: record<Game>() });

/** The player's followers and clubs. */
export const fetchAllList = () => askShareTargets('get', 'v3/share/all');

/** The lists stand beside `data` in these replies. */
export const askShareTargets = (method: Method, path: string) =>
  ask(
    method,
    path,
    {},
    {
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
  return isLatest() ? answer : undefined;
};

interface InviteBody {
  game: string;
  sender: string;
  /** A player or a club. */
  receiver: string;
}

export const sendGameInvite = (body: InviteBody) => changeInvites('v2/game/send/invite', body);

export const removeGameInvite = (inviteId: string, body: InviteBody) =>
  changeInvites(`v2/game/revoke/invite/${pathId(inviteId)}`, body);

const changeInvites =
  (path: string, body: InviteBody): Asking<SentGameInvite[]> =>
  async (dispatch) => {
    const answer = await askInTurn('game invites', 'post', path, body, {
      needs: list<SentGameInvite>(),
    });
    if (answer.ok) dispatch(keepOfGame(body.game, { sentInvites: answer.data }));
    return answer;
  };
