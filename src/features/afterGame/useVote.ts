import { useEffect, useState } from 'react';
import { joinRoom } from '@/server/rooms';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { loadVote } from './actions';

/**
 * A game with its votes. What is held may be older than the vote: a screen that opens reads both anew. It also hears of
 * each vote itself, since the game's page needn't be open below it.
 */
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

  const channel = game?.channel;
  useEffect(() => {
    if (!channel) return;
    const read = () => dispatch(loadVote(gameId));
    const room = joinRoom(channel, {
      joined: read,
      message: ({ type }) => {
        if (type !== 'text') read();
      },
    });
    return room.close;
  }, [channel]);

  return { game, votes, failure, load };
};
