import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { loadVote } from './actions';

/** A game with its votes. What is held may be older than the vote: a screen that opens reads both anew. */
export const useVote = (gameId: string) => {
  const dispatch = useAppDispatch();
  const { game, votes } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const [failure, setFailure] = useState('');

  const load = async () => {
    setFailure('');
    const answer = await dispatch(loadVote(gameId));
    if (!answer.ok) setFailure(answer.message);
  };
  useEffect(() => {
    load();
  }, [gameId]);

  return { game, votes, failure, load };
};
