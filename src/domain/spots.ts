import type { AnyGame } from './records';

const levels = [20, 40, 70, 99, 100];

/** How many of five dots a game's card lights, 0 to 5. An over-full game lights none. */
export const fillPercentage = (filled: number, total: number): number => {
  const percent = Math.round((100 * filled) / total);
  return percent > 0 ? levels.findIndex((upTo) => percent <= upTo) + 1 : 0;
};

type Filled = Pick<AnyGame, 'limit' | 'users' | 'offline_users'>;

/** Players and guests; the carts and the backend also count the spots that payments under way hold. */
export const takenSpots = ({ users, offline_users = [] }: Filled, held = 0): number =>
  users.length + offline_users.length + held;

/** Spots still open; an over-full game has none, not a negative number. */
export const openSpots = (game: Filled, held = 0): number => Math.max(0, game.limit - takenSpots(game, held));

export const isFull = (game: Filled, held = 0): boolean => openSpots(game, held) === 0;
