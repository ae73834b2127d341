import type { State, StoredChannel } from './state';

/** Whoever may read and write in a chat. That of a club ends with the club. */
export const membersOf = (
  state: State,
  { game = '', club: clubId = '', members }: StoredChannel,
): string[] => {
  const club = state.clubs[clubId];
  if (club) return club.is_deleted ? [] : club.members;
  return state.games[game]?.users ?? members;
};
