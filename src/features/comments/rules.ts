import type { PlayerSummary } from '@/domain/records';

/** What somebody is writing. */
export interface Draft {
  text: string;
  /** Whom they have picked to mention. */
  picked: Pick<PlayerSummary, '_id'>[];
}

/** Whom the end of a text begins to mention; empty for nobody. Dots alone would lead out of the address of the search. */
export const searchedName = (text: string): string => /(?:^|\s)@(?!\.+$)(\S+)$/.exec(text)?.[1] ?? '';

/** The text with the picked player in place of what was searched for. */
export const withPicked = (text: string, handle: string): string =>
  `${text.slice(0, text.length - searchedName(text).length)}${handle} `;

/** The text as an answer to a player; `before` is whom it was meant for until now. */
export const addressedTo = (text: string, handle: string, before = ''): string => {
  const old = `@${before} `;
  return `@${handle} ${before && text.startsWith(old) ? text.slice(old.length) : text}`;
};
