import type { Club } from './club';
import type { AreaCoordinates, LatLong } from './place';
import type { SkillRating, SportInterest, SportKey } from './sport';
import type { Venue } from './venue';

/** A player as most lists carry one. */
export interface PlayerSummary {
  _id: string;
  handle: string;
  name: string;
  /** "" for none. */
  profile_picture: string;
}

/** The figures and lists that a profile page shows. */
export interface ProfileFigures {
  reliability: Reliability;
  skill_rating: SkillRating;
  sports_interest: SportInterest[];
  sport_stats: ProfileSportStats[];
  new_clubs: Club[];
  frequently_play_with: { user: PlayerSummary; count: number }[];
  frequently_play_at: { venue: Venue; count: number }[];
  super_host: boolean;
  /** Followers of this player whom the viewer knows. */
  mutuals: Pick<PlayerSummary, 'handle' | 'profile_picture'>[];
  games_played_together: number;
}

export interface Reliability {
  /** 0 to 100. */
  score: number;
  totalGames: number;
  noShows: number;
}

export interface ProfileSportStats {
  sport: SportKey;
  total_games: number;
  mvp_wins: number;
}

/** Another player's profile, or one's own. */
export interface PlayerProfile extends ProfileFigures {
  _id: string;
  name: string;
  handle: string;
  profile_picture?: string;
  bio?: string[];
  followers: string[];
  following: string[];
  sent_requests: string[];
  /** Anything but "public" is private. */
  visibility?: 'public' | 'private';
}

/** The signed-in player. */
export interface UserRecord extends PlayerProfile {
  /** Ten digits, without the country code. */
  phone: string;
  /** "new_user" until the player has picked one. */
  handle: string;
  email?: string;
  name_status?: boolean;
  email_status?: boolean;
  sport_status?: boolean;
  location_status?: boolean;
  signup_status?: boolean;
  sync_contacts?: boolean;
  /** In the order in which the player picked them. */
  fav_sports?: SportKey[];
  /** The area last saved. */
  location?: Partial<UserLocation>;
  /** Open follow requests to the player. */
  requests?: (string | { _id: string })[];
  device_tokens?: { token: string }[];
  /** Only in the replies that open a session. */
  token?: string;
  gender?: string;
  gender_status?: boolean;
  fav_venues?: string[];
  notif?: boolean;
  last_active?: string;
}

/** What the requests for a one-time code tell about an account. Without `handle` the number has none. */
export type AccountRecord = Partial<
  Pick<UserRecord, '_id' | 'phone' | 'name' | 'handle' | 'email' | 'email_status'>
>;

/** The player's area. */
export interface UserLocation {
  city: string;
  /** null: no served city covers the place. */
  cityId: string | null;
  lat: number;
  lng: number;
  /** May be empty; `subDistrict` stands in then. */
  locality: string;
  subDistrict?: string;
  zone?: string | null;
  /**
   * Where the device was when the player picked this place, null while that is unknown. As long as they stay there, it
   * stays their place.
   */
  picked_from?: LatLong | null;
  locality_name?: string;
  region?: string;
  coordinates?: LatLong | AreaCoordinates;
  location?: unknown;
  zoneId?: string;
  popular_area?: boolean;
  status?: boolean;
  _id?: string;
  __v?: number;
}

/** The label of a follow button. */
export type FollowState = 'Follow' | 'Requested' | 'Following';

/** A free user name. */
export interface HandleSuggestion {
  handle: string;
}
