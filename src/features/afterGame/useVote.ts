import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useGameNews } from '@/store/useGameNews';
import { useLoad } from '@/ui/useLoad';
import { loadVote } from './actions';

/**
 * A game with its votes. What is held may be older than the vote: a screen that opens reads both anew, and once more with
 * each vote.
 */
export const useVote = (gameId: string) => {
  const dispatch = useAppDispatch();
  const { game, votes } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const news = useGameNews(gameId);
  const { failure, load } = useLoad(() => dispatch(loadVote(gameId)), [gameId], [news]);

  return { game, votes, failure, load };
};
