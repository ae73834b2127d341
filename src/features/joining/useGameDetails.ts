import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { onReturn } from '@/platform/foreground';
import type { Failure } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { notLoaded } from '@/store/slices/game';
import { loadGameDetails } from './actions';
import { gameViewed } from './events';

/** A game as somebody who isn't in it sees it; loaded anew whenever its page comes into view, also with the app. */
export const useGameDetails = (gameId: string) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? notLoaded;
  const [failure, setFailure] = useState<Failure>();

  const load = async () => {
    setFailure(undefined);
    const answer = await dispatch(loadGameDetails(gameId));
    if (answer.ok) dispatch(gameViewed(answer.data));
    else setFailure(answer);
  };
  useEffect(() => {
    if (!isFocused) return;
    load();
    return onReturn(load);
  }, [isFocused, gameId]);

  return { ...own, failure, load };
};
