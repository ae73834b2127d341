import type { State, StoredChannel } from './state';

/** Whoever may read a chat. */
export const membersOf = (
  state: State,
  { game = '', club: clubId = '', members }: StoredChannel,
): string[] => {
  return state.clubs[clubId]?.members ?? state.games[game]?.users ?? members;
};

/** Nobody writes in a deleted club any more. */
export const isClosed = (state: State, { club = '' }: StoredChannel): boolean =>
  Boolean(state.clubs[club]?.is_deleted);
