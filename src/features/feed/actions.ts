import { idOf, isAmong } from '@/domain/games';
import type { FeedSections, GameInvite, ListedGame } from '@/domain/records';
import { declineInvite, getInvitesToGame } from '@/features/joining/requests';
import { orAsItStands, readUnlessOvertaken } from '@/server/asItStands';
import { FeedPageLoad, newInvitesBanner } from '@/store/actions/games';
import { latest } from '@/store/actions/latest';
import { setGameNotificationStatus } from '@/store/actions/tabs';
import { gameConstants } from '@/store/actionTypes';
import {
  type Asking,
  type AskingLatest,
  batch,
  type Deferred,
  type RootState,
  type StoreAction,
} from '@/store/store';
import * as requests from './requests';

const newLoad = latest();

/** Fills the Games tab for the player's place; once more, if they have moved on meanwhile. */
export const feedAndInvites = (): AskingLatest<ListedGame[]> => async (dispatch, getState) => {
  const isLatest = newLoad();
  const { location } = getState().userReducer;
  if (getState().gameReducer.new_game_added) dispatch(newInvitesBanner(false));
  const [sections, games] = await Promise.all([
    readSections(getState),
    requests.getPublicGames({ loc: location }),
  ]);
  if (!isLatest()) return;
  if (getState().userReducer.location !== location) return dispatch(feedAndInvites());

  const changes: StoreAction[] = [];
  if (sections.ok) changes.push({ type: gameConstants.GET_GAMES_FEED_SUCCESS, payload: sections.data });
  if (games.ok) changes.push({ type: gameConstants.GET_GAMES_FEED_MERGED_SUCCESS, payload: games.data });
  if (sections.ok && games.ok) changes.push(FeedPageLoad(false));
  dispatch(batch(...changes));
  return sections.ok ? games : sections;
};

/** Loads only some sections of the Games tab, for a page that shows all of one. */
export const getGamesFeed =
  (sequence: (keyof FeedSections)[]): Asking<FeedSections> =>
  async (dispatch, getState) => {
    const answer = await readSections(getState, sequence);
    if (answer.ok) dispatch({ type: gameConstants.GET_GAMES_FEED_SUCCESS, payload: answer.data });
    return answer;
  };

const readSections = (getState: () => RootState, sequence?: (keyof FeedSections)[]) =>
  readUnlessOvertaken(
    () => getState().gameReducer.invites,
    () => requests.getFeedSections(getState().userReducer.location, sequence),
  );

/** The player has seen these: nothing lights the tab's dot for them any more. */
export const invitesSeen =
  (invites: GameInvite[]): Deferred =>
  (dispatch) => {
    requests.updateInviteReadStatus(invites.map(({ _id }) => _id));
    dispatch(setGameNotificationStatus(false));
  };

/** The player doesn't want to play: all that invites them to the game goes. */
export const declineGame =
  (gameId: string): Asking<null> =>
  async (dispatch, getState) => {
    const answer = await orAsItStands(await declineInvite(gameId), async () => {
      const left = await getInvitesToGame(gameId);
      return left.ok && left.data.length === 0 ? { ...left, data: null } : undefined;
    });
    const others = getState().gameReducer.invites.filter(({ game }) => !game || idOf(game) !== gameId);
    if (answer.ok) dispatch({ type: gameConstants.GET_GAMES_INVITES_SUCCESS1, payload: others });
    return answer;
  };

/** Recommends a game to the player's followers, or takes that back. */
export const giveShoutoutToPost =
  (postId: string, isGiven: boolean): Asking<unknown> =>
  async (_, getState) =>
    orAsItStands<unknown>(await requests.shoutout(postId, isGiven), async () => {
      const post = await requests.getShoutouts(postId);
      const isThere = post.ok && isAmong(post.data.shoutouts, getState().loginReducer.user._id);
      return isThere === isGiven ? post : undefined;
    });
