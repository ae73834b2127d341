import type { Club, PlayerSummary, UserRecord } from '@/domain/records';
import type { State, StoredClub, StoredUser } from './state';

/** A player as most lists carry one. */
export const summary = ({ _id, handle, name, profile_picture = '' }: StoredUser): PlayerSummary => ({
  _id,
  handle,
  name,
  profile_picture,
});

/** The players of a list of ids, without accounts that are gone. */
export const playersOf = (state: State, ids: string[]): StoredUser[] =>
  ids.map((id) => state.users[id]).filter(Boolean);

export const clubRecord = (state: State, club: StoredClub): Club => ({
  ...club,
  captains: playersOf(state, club.captains).map(summary),
  members: playersOf(state, club.members).map(summary),
});

export const clubsOf = (state: State, userId: string): Club[] =>
  Object.values(state.clubs)
    .filter((club) => !club.is_deleted && club.members.includes(userId))
    .map((club) => clubRecord(state, club));

/** The whole account with its profile, as the player's own app keeps it. */
export const userRecord = (state: State, user: StoredUser): UserRecord => {
  const habits = state.habits[user._id] ?? { with: [], at: [] };
  return {
    ...user,
    fav_venues: (state.favourites[user._id] ?? []).map(({ venue }) => venue),
    new_clubs: clubsOf(state, user._id),
    frequently_play_with: habits.with.flatMap(({ user: id, count }) =>
      playersOf(state, [id]).map((player) => ({ user: summary(player), count })),
    ),
    frequently_play_at: habits.at.flatMap(({ venue: id, count }) => {
      const venue = state.venues[id];
      return venue ? [{ venue, count }] : [];
    }),
    mutuals: [],
    games_played_together: 0,
  };
};
