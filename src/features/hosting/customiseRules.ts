import type { Game } from '@/domain/records';
import type { GameCustomisation } from './requests';

/** What a host can change of a game. */
export const customisationOf = (game: Game): GameCustomisation => ({
  _id: game._id,
  name: game.name,
  description: game.description,
  type: game.type,
  limit: game.limit,
  pay_to_join: game.pay_to_join,
  private_game: game.private_game,
});

export const isChanged = (form: GameCustomisation, game: Game): boolean => {
  const stored = customisationOf(game);
  return (Object.keys(stored) as (keyof GameCustomisation)[]).some((field) => form[field] !== stored[field]);
};
