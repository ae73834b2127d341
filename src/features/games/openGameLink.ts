import { isAmong } from '@/domain/games';
import { push } from '@/platform/navigation';
import { keepGame } from '@/store/actions/ownGame';
import type { Deferred } from '@/store/store';
import { gameOpened } from './events';
import { getGameById } from './requests';

/** Opens the game that a link leads to: its page for those who are in it, the public view for all others. */
export const openGameLink =
  (gameId: string): Deferred<Promise<void>> =>
  async (dispatch, getState) => {
    const answer = await getGameById(gameId);
    // The public view loads the game itself, and tells what is wrong with it.
    if (!answer.ok) return push('GameDetails', { gameId });
    const game = answer.data;
    if (isAmong(game.users, getState().loginReducer.user._id)) {
      // The page has something to show at once.
      dispatch(keepGame(game));
      return push('GameInfoScreen', {
        screen: 'GameInfo',
        params: { channel: { _id: game.channel, game } },
      });
    }
    push('GameDetails', { game: { game } });
    dispatch(gameOpened(game, 'Deep Link'));
  };
