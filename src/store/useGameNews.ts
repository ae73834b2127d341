import { useEffect, useState } from 'react';
import { joinRoom } from '@/server/rooms';
import { useAppSelector } from './hooks';

/**
 * Another number whenever a game's chat tells its open pages of a change, for what lies above them or was opened without
 * them. Only players of the game hear it, once the game is known.
 */
export const useGameNews = (gameId: string): number =>
  useNews(useAppSelector(({ gameReducer }) => gameReducer.games[gameId]?.game?.channel));

/** The same by the id of the chat, also a club's; without one there is nothing to hear. */
export const useNews = (channel?: string): number => {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (!channel) return;
    const tell = () => setCount((before) => before + 1);
    const room = joinRoom(channel, {
      // What has happened before, or during a break, was not heard.
      joined: tell,
      message: ({ type }) => {
        if (type !== 'text') tell();
      },
    });
    return room.close;
  }, [channel]);
  return count;
};
