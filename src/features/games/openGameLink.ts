import { isAmong } from '@/domain/games';
import { openGame } from '@/doors/game';
import { push, thisScreen } from '@/platform/navigation';
import { loadGame } from '@/store/actions/games';
import type { Deferred } from '@/store/store';
import { gameOpened } from './events';

/** The link whose game is on its way. */
let awaited: { gameId: string; isStillOpen: () => boolean } | undefined;

/**
 * Opens the game that a link leads to: its page for those who are in it, the public view for all others. Further taps
 * open nothing more, and whoever has gone elsewhere meanwhile stays there.
 */
export const openGameLink =
  (gameId: string): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    if (awaited?.gameId === gameId && awaited.isStillOpen()) return;
    const link = { gameId, isStillOpen: thisScreen() };
    awaited = link;
    // Both pages have something to show at once.
    const answer = await dispatch(loadGame({ gameId }));
    if (awaited !== link) return;
    awaited = undefined;
    if (!link.isStillOpen()) return;
    // The public view tells what is wrong.
    if (!answer.ok) return push('GameDetails', { gameId });
    const game = answer.data;
    const userId = getState().loginReducer.user._id;
    openGame(game, userId);
    if (!isAmong(game.users, userId)) dispatch(gameOpened(game, 'Deep Link'));
  };
