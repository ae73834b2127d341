import { fetchShareApi } from '@/store/actions/sharing';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { useGameNews } from '@/store/useGameNews';
import { useLoadInView } from '@/ui/useLoad';

/** A game to share, and whom with. Whenever its screen comes back into view, it looks who has joined meanwhile. */
export const useShare = (gameId: string) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]);
  const targets = useAppSelector(({ commonReducer }) => commonReducer.recent_chats);
  const userId = useUserId();
  const news = useGameNews(gameId);
  const { data, failure, load } = useLoadInView(
    () => dispatch(fetchShareApi(gameId, userId)),
    [gameId],
    [news],
  );

  const { game, post, isShoutoutGiven = false } = own ?? {};
  return { game, post, isShoutoutGiven, targets, userId, isLoaded: data !== undefined, failure, load };
};
