import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { notLoaded } from '@/store/slices/game';
import { useLoadInView } from '@/ui/useLoad';
import { loadGameDetails } from './actions';
import { gameViewed } from './events';

/** A game as somebody who isn't in it sees it; loaded anew whenever its page comes into view. */
export const useGameDetails = (gameId: string) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? notLoaded;
  const { failure, status, load } = useLoadInView(async () => {
    const answer = await dispatch(loadGameDetails(gameId));
    if (answer.ok) dispatch(gameViewed(answer.data));
    return answer;
  }, [gameId]);

  return { ...own, failure, isUnknown: status === 404, load };
};
