import { useEffect } from 'react';
import { joinRoom } from '@/server/rooms';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLoad } from '@/ui/useLoad';
import { loadVote } from './actions';

/**
 * A game with its votes. What is held may be older than the vote: a screen that opens reads both anew. It also hears of
 * each vote itself, since the game's page needn't be open below it.
 */
export const useVote = (gameId: string) => {
  const dispatch = useAppDispatch();
  const { game, votes } = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]) ?? {};
  const { failure, load } = useLoad(() => dispatch(loadVote(gameId)), [gameId]);

  const channel = game?.channel;
  useEffect(() => {
    if (!channel) return;
    const room = joinRoom(channel, {
      joined: load,
      message: ({ type }) => {
        if (type !== 'text') load();
      },
    });
    return room.close;
  }, [channel]);

  return { game, votes, failure, load };
};
