import type { Game, GameInvite } from '@/domain/records';
import { keepGame, keepOfGame } from '@/store/actions/ownGame';
import { gameConstants } from '@/store/actionTypes';
import type { Asking } from '@/store/store';
import { getGameByChannel, getGameById, getGameRequests } from './requests';

/** Reads a game anew, by its id or by its chat's. */
export const loadGame =
  (id: { gameId: string } | { channelId: string }): Asking<Game> =>
  async (dispatch) => {
    const answer = await ('gameId' in id ? getGameById(id.gameId) : getGameByChannel(id.channelId));
    if (answer.ok) dispatch(keepGame(answer.data));
    return answer;
  };

/** Loads the join requests and nominations of a game. */
export const gameRequests =
  (gameId: string): Asking<GameInvite[]> =>
  async (dispatch) => {
    const answer = await getGameRequests(gameId);
    if (answer.ok) dispatch(keepOfGame(gameId, { requests: answer.data }));
    return answer;
  };

/** The Games tab tells of an invite that came while the app was open. */
export const newInvitesBanner = (payload: boolean) => ({ type: gameConstants.NEW_GAME_ADDED, payload });

/** The Games tab loads anew when it next comes into view: a game that it lists has changed. */
export const FeedPageLoad = (payload: boolean) => ({ type: gameConstants.FEED_PAGE_LOAING, payload });
