import { createContext } from 'react';
import type { OwnGame } from '@/store/slices/game';

interface GameOfChat extends OwnGame {
  /** The message under which the leaderboard stands. */
  leaderboardUnder?: string;
}

/** The game whose chat is shown, with what was loaded for it. Other chats have none. */
export const ChatGame = createContext<GameOfChat>({});
