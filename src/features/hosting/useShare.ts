import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { fetchShareApi } from '@/store/actions/sharing';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** A game to share, and whom with. Whenever its screen comes back into view, it looks who has joined meanwhile. */
export const useShare = (gameId: string) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]);
  const targets = useAppSelector(({ commonReducer }) => commonReducer.recent_chats);
  const userId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const [isLoaded, setLoaded] = useState(false);
  const [failure, setFailure] = useState('');

  const load = async () => {
    setFailure('');
    const answer = await dispatch(fetchShareApi(gameId, userId));
    if (answer.ok) setLoaded(true);
    else setFailure(answer.message);
  };
  useEffect(() => {
    if (isFocused) load();
  }, [isFocused]);

  const { game, post, isShoutoutGiven = false } = own ?? {};
  return { game, post, isShoutoutGiven, targets, userId, isLoaded, failure, load };
};
