import type { Game } from '@/domain/records';
import { gameConstants } from '../actionTypes';
import type { OwnGame } from '../slices/game';

/** Keeps a whole game as it is now, for every screen that was opened for it. */
export const keepGame = (game: Game) => ({ type: gameConstants.GAME, payload: game });

/** Has the game's page wait, or ends that. */
export const pageLoading = (gameId: string, isLoading: boolean) => ({
  type: gameConstants.GAME_INFO_PAGE_LOADING,
  payload: { gameId, isLoading },
});

/** Keeps what was loaded beside a game, such as its requests or its split. */
export const keepOfGame = (gameId: string, parts: Omit<OwnGame, 'game'>) => ({
  type: gameConstants.OF_GAME,
  payload: { gameId, ...parts },
});
