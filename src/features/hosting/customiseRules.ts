import type { Game } from '@/domain/records';
import type { GameCustomisation } from './requests';

/** What a host can change of a game, each field of it. */
export const customisationOf = (
  game: Game,
): { [Field in keyof Required<GameCustomisation>]: GameCustomisation[Field] } => ({
  _id: game._id,
  name: game.name,
  description: game.description,
  type: game.type,
  limit: game.limit,
  pay_to_join: game.pay_to_join,
  private_game: game.private_game,
  revision: game.revision,
});

/** What differs from the game. The rest was only touched, and stays as other hosts have it. */
export const changesOf = (entries: Partial<GameCustomisation>, game: Game): Partial<GameCustomisation> => {
  const stored = customisationOf(game);
  const isNew = ([field, value]: [string, unknown]) => value !== stored[field as keyof GameCustomisation];
  return Object.fromEntries(Object.entries(entries).filter(isNew));
};

export const isChanged = (entries: Partial<GameCustomisation>, game: Game): boolean =>
  Object.keys(changesOf(entries, game)).length > 0;

/** As it is stored. In a browser the name may still be empty for the next one. */
export const toSave = ({
  name = '',
  description,
  ...others
}: Partial<GameCustomisation>): Partial<GameCustomisation> => ({
  ...others,
  ...(name.trim() && { name: name.trim() }),
  ...(description !== undefined && { description: description.trim() }),
});
