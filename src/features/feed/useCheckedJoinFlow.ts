import type { AnyGame } from '@/domain/records';
import { gameEvent } from '@/features/games/events';
import { checkIsValidGame } from '@/features/joining/requests';
import { type Hindrance, useJoinFlow } from '@/features/joining/useJoinFlow';
import { push } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useAppDispatch } from '@/store/hooks';
import { canStillJoin } from './rules';

/** The way into a game from a list that may be out of date. What can't be joined any more shows why on its own page. */
export const useCheckedJoinFlow = () => {
  const dispatch = useAppDispatch();

  const check = async (game: AnyGame): Promise<Answer<Hindrance>> => {
    const answer = await checkIsValidGame(game._id);
    if (!answer.ok) return answer;
    if (canStillJoin(game, answer.data)) return { ...answer, data: null };
    const { message, game: now } = answer.data;
    const game_full = now.users.length > 0 && message === 'game is full';
    const showWhy = () => {
      push('GameDetails', { gameId: game._id, game_full });
      dispatch(gameEvent('Game Profile Page', game, { From: 'Lumo' }));
    };
    return { ...answer, data: showWhy };
  };

  return useJoinFlow({ from: 'Lumo', returns: { prev_page: 'lumo' }, check });
};
