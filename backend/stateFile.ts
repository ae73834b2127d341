import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { bringUpToDate } from './olderState';
import { seed } from './seed';
import { renewGames } from './seed/games';
import { type State, stateFrom } from './state';

/** How much there is at least in a new state. */
type Amounts = Parameters<typeof seed>[1];

/** Keeps the whole state in one file. A write that is cut off leaves the file as it was. */
export const openStateFile = (
  path: string,
  { fresh = false, now = new Date(), ...amounts }: { fresh?: boolean; now?: Date } & Amounts = {},
) => {
  let written = !fresh && existsSync(path) ? readFileSync(path, 'utf8') : '';
  const state = written ? parse(written, path, now) : seed(now, amounts);
  renewGames(state, now);

  const write = () => {
    const text = JSON.stringify(state);
    if (text === written) return;
    mkdirSync(dirname(path), { recursive: true });
    const next = `${path}.next`;
    writeFileSync(next, text);
    renameSync(next, path);
    written = text;
  };

  let writing: Promise<void> | undefined;
  /** One write serves all who ask for it in the same moment. */
  const save = () => {
    writing ??= nextTurn().then(() => {
      writing = undefined;
      write();
    });
    return writing;
  };
  return { state, save };
};

const parse = (text: string, path: string, now: Date): State => {
  try {
    const held: Partial<State> = JSON.parse(text);
    const state = stateFrom(held);
    bringUpToDate(state, held, now);
    return state;
  } catch {
    throw new Error(`${path} is not a state file. Start with --fresh to replace it.`);
  }
};
