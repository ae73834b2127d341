import type { HistoryEntry } from './state';

const kept = 20;

/** Puts what a player has just looked up before what they looked up earlier, each once. */
export const remember = (
  held: HistoryEntry[] = [],
  entry: HistoryEntry,
  keyOf: (entry: HistoryEntry) => unknown,
): HistoryEntry[] => [entry, ...held.filter((other) => keyOf(other) !== keyOf(entry))].slice(0, kept);
