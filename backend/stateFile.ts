import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { emptyState, type State, seed } from './state';

/** Keeps the whole state in one file. A write that is cut off leaves the file as it was. */
export const openStateFile = (path: string, { fresh = false, now = new Date(), footballVenues = 0 } = {}) => {
  mkdirSync(dirname(path), { recursive: true });
  let written = !fresh && existsSync(path) ? readFileSync(path, 'utf8') : '';
  const state: State = written ? { ...emptyState(), ...parse(written, path) } : seed(now, { footballVenues });

  const save = () => {
    const text = JSON.stringify(state);
    if (text === written) return;
    const next = `${path}.next`;
    writeFileSync(next, text);
    renameSync(next, path);
    written = text;
  };
  save();
  return { state, save };
};

const parse = (text: string, path: string): Partial<State> => {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(`${path} is not a state file. Start with --fresh to replace it.`);
  }
};
