import type { FollowListEntry, GamePlayer, PlayerSummary } from '@/domain/records';
import type { State, StoredUser } from './state';

/** What any player may see of another, as most lists carry it. */
export const summary = ({ _id, handle, name, profile_picture = '' }: StoredUser): PlayerSummary => ({
  _id,
  handle,
  name,
  profile_picture,
});

export const listEntry = (user: StoredUser): FollowListEntry => ({
  ...summary(user),
  bio: user.bio,
  skill_rating: user.skill_rating,
});

export const gamePlayer = (user: StoredUser): GamePlayer => ({
  ...summary(user),
  skill_rating: user.skill_rating,
  sports_interest: user.sports_interest,
  super_host: user.super_host,
});

/** Whose session this is; nobody's once it has ended. */
export const playerOf = (state: State, token: string): StoredUser | undefined =>
  state.users[state.sessions[token]];

/** The players of a list of ids, without accounts that are gone. */
export const playersOf = (state: State, ids: string[]): StoredUser[] =>
  ids.map((id) => state.users[id]).filter(Boolean);

export const summariesOf = (state: State, ids: string[]): PlayerSummary[] =>
  playersOf(state, ids).map(summary);

/** Whom a player can find: the others, once they have picked a user name. */
export const othersThan = (state: State, me: StoredUser): StoredUser[] =>
  Object.values(state.users).filter((user) => user !== me && user.handle !== newHandle);

/** Of a player who has picked none yet. */
export const newHandle = 'new_user';

/** Those of a list whom the player follows. */
export const friendsAmong = (me: StoredUser, ids: string[]): string[] =>
  ids.filter((id) => me.following.includes(id));

/** Who asks to follow the player, the newest first. */
export const askersOf = (state: State, { requests }: StoredUser): StoredUser[] =>
  playersOf(state, requests.toReversed());
