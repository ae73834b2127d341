import { seed } from '@backend/seed';
import type { State } from '@backend/state';

let first: State | undefined;

/** The world of a first start. To make one takes its time, so a file's tests get copies of the same. */
export const newWorld = (): State => {
  first ??= seed(new Date());
  return structuredClone(first);
};
