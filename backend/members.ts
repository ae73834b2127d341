import type { State, StoredChannel } from './state';

/** Whoever may read and write in a chat. */
export const membersOf = (state: State, { game = '', club = '', members }: StoredChannel): string[] =>
  state.games[game]?.users ?? state.clubs[club]?.members ?? members;
