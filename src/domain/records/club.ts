import type { PlayerSummary } from './user';

export type ClubSport =
  | 'Football'
  | 'Badminton'
  | 'Cricket'
  | 'Basketball'
  | 'Padel'
  | 'Tennis'
  | 'Squash'
  | 'Swimming'
  | 'Pickleball';

export type ClubPolicy = 'all' | 'captain';

export interface Club {
  _id: string;
  /** At most 20 characters, unique. */
  name: string;
  /** "" for none. */
  display_picture: string;
  description: string;
  /** Capitalised here, unlike every other record's sports. */
  sport: ClubSport[];
  captains: PlayerSummary[];
  /** Captains included. */
  members: PlayerSummary[];
  /** The id of the group chat. */
  channel: string;
  /** Who may invite. */
  invite_policy: ClubPolicy;
  /** Who may share games with the club. */
  game_policy: ClubPolicy;
  /** A user id. */
  created_by: string;
  is_deleted: boolean;
  /** Its presence tells a club from a player and a venue in mixed lists. */
  privacy: string;
  visibility?: string;
  /** Members whom the viewer knows; in suggestions only. */
  mutuals?: PlayerSummary[];
  created_at?: string;
}
