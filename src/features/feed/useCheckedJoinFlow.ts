import type { AnyGame } from '@/domain/records';
import { gameEvent } from '@/features/games/events';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { useAppDispatch } from '@/store/hooks';
import { checkIsValidGame } from '../joining/requests';
import { useJoinFlow } from '../joining/useJoinFlow';
import { canStillJoin } from './rules';

/** The way into a game from a list that may be out of date. What can't be joined any more shows why on its own page. */
export const useCheckedJoinFlow = () => {
  const dispatch = useAppDispatch();

  const check = async (game: AnyGame): Promise<boolean> => {
    const answer = await checkIsValidGame(game._id);
    if (!answer.ok) say(answer.message);
    else if (canStillJoin(game, answer.data)) return true;
    else {
      const { message, game: now } = answer.data;
      const game_full = now.users.length > 0 && message === 'game is full';
      push('GameDetails', { gameId: game._id, game_full });
      dispatch(gameEvent('Game Profile Page', game, { From: 'Lumo' }));
    }
    return false;
  };

  return useJoinFlow({ from: 'Lumo', returns: { prev_page: 'lumo' }, check });
};
