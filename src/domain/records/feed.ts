import type { Club } from './club';
import type { ListedGame } from './game';
import type { SkillRating, SportKey } from './sport';
import type { PlayerSummary } from './user';

export type InviteStatus = 'invited' | 'accepted' | 'declined' | 'requested' | 'nominated';

/** An invite, a join request or a nomination of a game. */
export interface GameInvite {
  _id: string;
  sender: PlayerSummary;
  receiver?: PlayerSummary;
  /** The invited club, or the one that the invite came through. */
  club?: Pick<Club, '_id' | 'name' | 'display_picture'>;
  /** A record among the feed's invites. */
  game?: ListedGame | string;
  invitee_status: InviteStatus;
}

/** An invite already sent, as the share lists know it: with ids. */
export interface SentGameInvite {
  _id: string;
  sender?: string;
  receiver?: string;
  club?: string;
  invitee_status: InviteStatus;
}

/** The post that shows a game on the Lumo feed. */
export interface FeedPost {
  _id: string;
  /** Records in lists, else ids. */
  shoutouts?: (string | Pick<PlayerSummary, '_id' | 'handle'>)[];
  comments?: number;
  last_comment?: LastComment;
}

export interface LastComment {
  user: CommentAuthor;
  message: string;
  comment: GameComment;
  created_at: string;
}

export type CommentAuthor = Pick<PlayerSummary, '_id' | 'handle' | 'profile_picture'>;

/** A comment or a reply to one. */
export interface GameComment {
  _id: string;
  /** Words that begin with "@" are mentions. */
  message: string;
  user: CommentAuthor;
  created_at: string;
  /** Takes replies. */
  thread: boolean;
  /** Only their number counts. */
  replies: unknown[];
  /** Still listed, not drawn. */
  is_deleted?: boolean;
}

/** The newest of what is said somewhere, newest first. */
export interface CommentsRead {
  list: GameComment[];
  /** Older ones follow this one; nothing where these are all. */
  last?: string;
}

/** Who gave a shoutout: a player, or a club. */
export type ShoutoutGiver = PlayerSummary | Pick<Club, '_id' | 'name' | 'display_picture'>;

/** The parts of the feed that were asked for, and no others. */
export interface FeedSections {
  bill?: FeedBill;
  upcoming_game?: ListedGame[];
  to_follow?: PlayerToFollow[];
  invites?: GameInvite[];
  game_collection?: GameCollection[];
}

/** Games that wait for the player's deed. */
export interface FeedBill {
  pay: ListedGame[];
  split: ListedGame[];
  mvp: ListedGame[];
  rewards: { game: ListedGame }[];
}

export interface PlayerToFollow extends Omit<PlayerSummary, 'profile_picture'> {
  profile_picture?: string;
  skill_rating?: SkillRating;
  fav_sports?: SportKey[];
}

/** A game drop. */
export interface GameCollection {
  _id: string;
  /** On the card. */
  outside_image: string;
  /** On the screen. */
  inside_image: string;
}
