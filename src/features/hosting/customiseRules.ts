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

/** What differs from the game. The rest was only touched, and stays as other hosts have it. */
export const changesOf = (entries: Partial<GameCustomisation>, game: Game): Partial<GameCustomisation> => {
  const stored = customisationOf(game);
  const isNew = ([field, value]: [string, unknown]) => value !== stored[field as keyof GameCustomisation];
  return Object.fromEntries(Object.entries(entries).filter(isNew));
};
