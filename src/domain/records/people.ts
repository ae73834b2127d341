import type { Club } from './club';
import type { SkillRating, SportKey } from './sport';
import type { PlayerSummary } from './user';

/** A player in follow lists and suggestions. */
export interface FollowListEntry extends PlayerSummary {
  /** The highest gives the sport and level shown. */
  skill_rating?: SkillRating;
  bio?: string | string[];
  /** Only on recommended players. */
  mutuals?: PlayerSummary[];
  fav_sports?: SportKey[];
}

/** Whole lists; `followings` holds records here. */
export interface FollowLists {
  mutuals: FollowListEntry[];
  followers: FollowListEntry[];
  followings: FollowListEntry[];
}

/** An address-book entry as the phone gives it. */
export interface SyncedContact {
  phoneNumbers: { label?: string; number: string }[];
  givenName: string;
  displayName: string;
}

export type ContactMatch = PlayerSummary;

export interface SyncedContacts {
  contacts: FollowListEntry[];
  /** For when nobody matched. */
  suggestions: FollowListEntry[];
}

/** Players and clubs to share a game or a club with. */
export interface ShareTargets {
  users: ShareablePlayer[];
  clubs: Club[];
}

export interface ShareablePlayer extends PlayerSummary {
  created_at?: string;
}

export interface ShareSearchResult extends ShareTargets {
  /** Both, mixed; `captains` tells the clubs. */
  data: (ShareablePlayer | Club)[];
}
