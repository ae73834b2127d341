import type { Game } from '@/domain/records';
import { gameConstants } from '@/store/actionTypes';
import { type Asking, batch, type Deferred } from '@/store/store';
import { getGameByChannel, getGameRequests } from './requests';

/** Reads a game by its chat anew and makes it the open one. */
export const getGame =
  (channelId: string): Asking<Game> =>
  async (dispatch) => {
    const answer = await getGameByChannel(channelId);
    if (answer.ok)
      dispatch(
        batch(
          { type: gameConstants.GAME_INFO, payload: answer.data },
          { type: gameConstants.GAME, payload: answer.data },
        ),
      );
    return answer;
  };

/** Loads the join requests and nominations of a game. */
export const gameRequests =
  (gameId: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    const loading = (payload: boolean) => ({ type: gameConstants.GAME_REQUESTS_LOADING, payload });
    dispatch(batch(loading(true), { type: gameConstants.GAME_REQUESTS_DATA, payload: [] }));
    const answer = await getGameRequests(gameId);
    if (answer.ok) dispatch({ type: gameConstants.GAME_REQUESTS_DATA, payload: answer.data });
    dispatch(loading(false));
  };

/** The Games tab tells of an invite that came while the app was open. */
export const newInvitesBanner = (payload: boolean) => ({ type: gameConstants.NEW_GAME_ADDED, payload });
