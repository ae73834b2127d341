import type { Routes } from '@/domain/routes';

/** Of which game the public page was opened: some ways there bring its record. */
export const gameIdOf = ({ gameId, game }: Routes['GameDetails']): string => {
  if (gameId || !game) return gameId ?? '';
  return '_id' in game ? game._id : game.game._id;
};
