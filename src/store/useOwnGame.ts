import { useEffect, useState } from 'react';
import { loadGame } from './actions/games';
import { useAppDispatch, useAppSelector } from './hooks';
import { notLoaded } from './slices/game';

/**
 * The game that a screen was opened for, with what belongs to it, whatever other game a push or a link has opened
 * meanwhile. It is loaded if nobody has done so yet.
 */
export const useOwnGame = (gameId: string) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? notLoaded;
  const [failure, setFailure] = useState<string>();

  const load = async () => {
    setFailure(undefined);
    const answer = await dispatch(loadGame({ gameId }));
    if (!answer.ok) setFailure(answer.message);
    return answer;
  };
  const isMissing = !own.game;
  useEffect(() => {
    if (isMissing) load();
  }, [gameId]);

  return {
    ...own,
    /** Why there is nothing to show. */
    failure: isMissing ? failure : undefined,
    load,
  };
};
