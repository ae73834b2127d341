import { type Call, Refusal } from './endpoint';
import type { StoredGame } from './state';

/** The record, or the end of a request about something that isn't there. */
export const found = <T>(record: T | undefined, what: string): T => {
  if (!record) throw new Refusal(`This ${what} doesn't exist any more.`, 404);
  return record;
};

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A text that is kept, trimmed; anything else and what is too long is refused. */
export const keptText = (value: unknown, most: number): string => {
  if (typeof value !== 'string') throw new Refusal('A text is missing.');
  const kept = value.trim();
  if (kept.length > most) throw new Refusal(`This text is longer than ${most} characters.`);
  return kept;
};

/** A setting that is kept. */
export const keptFlag = (value: unknown): boolean => {
  if (typeof value !== 'boolean') throw new Refusal('A setting is neither on nor off.');
  return value;
};

/** A text that is asked about, trimmed; anything else counts as empty. */
export const text = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

export const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.map(text).filter(Boolean) : [];

/** A number of things. */
export const count = (value: unknown, otherwise: number): number =>
  Number.isInteger(value) && Number(value) >= 0 ? Number(value) : otherwise;

/** What follows the `skip` entries that the app holds: as many as it asks for, else `size`. */
export const pageOf = <T>(list: T[], { skip, limit }: Call['body'], size: number): T[] =>
  list.slice(count(skip, 0)).slice(0, count(limit, 0) || size);

/** For what only its hosts may see or do. */
export const hostedGame = ({ state, me }: Call, gameId: string): StoredGame => {
  const game = found(state.games[gameId], 'game');
  if (!game.host.includes(me._id)) throw new Refusal('Only a host of this game can do that.', 403);
  return game;
};
