import type { Club } from './club';
import type { GameVenue } from './game';
import type { PlayerSummary } from './user';

export type AlertType =
  | 'follows'
  | 'acceptedFollowRequest'
  | 'followRequest'
  | 'clubInvite'
  | 'shoutout'
  | 'commentMention'
  | 'commentReply'
  | 'commentOnGame'
  | 'gameJoinRequest'
  | 'gameNomination'
  | 'kickedOutOfGame'
  | 'madeCohost'
  | 'removeCohost'
  | 'leftCohost'
  | 'WlGameSpotOpened'
  | 'joinedWaitlist'
  | 'NoShow'
  | 'clubJoinRequest'
  | 'clubNomination'
  | 'userJoinedClub'
  | 'madeCaptain'
  | 'leftCaptain'
  | 'removedFromClub'
  | 'acceptedClubInvite'
  | 'friendJoinedClub';

export interface AlertRecord {
  _id: string;
  alertType: AlertType;
  /** Who acted, the latest first. */
  lastUsers: PlayerSummary[];
  /** Whether the alert still waits for an answer. */
  action?: 'pending' | 'done' | 'declined';
  /** The club invitation to answer. */
  requestId?: string;
  game?: AlertGame;
  club?: Pick<Club, '_id' | 'name' | 'channel' | 'display_picture'>;
  comment?: { feed: string };
  commentReply?: { message: string };
  /** The post's id for a comment on a game, a record for a mention. */
  feed?: string | { last_comment: { message: string } };
  modified_at: string;
  readStatus: boolean;
  /** Wins over `readStatus` when set. */
  readByUser?: true | string | string[];
  /** Stands for the alerts in `groupedAlerts`. */
  isAlertGrouped?: boolean;
  groupedAlerts?: string[];
}

export interface AlertGame {
  _id: string;
  name: string;
  image: string | null;
  channel: string;
  start_time: string;
  end_time: string;
  /** Ids. */
  users: string[];
  venue?: { venue: Pick<GameVenue['venue'], 'name' | 'area'> };
}

export interface AlertsPage {
  /** Newest first. */
  alerts: AlertRecord[];
  followRequests: FollowRequestEntry[];
}

/** A player who asks to follow the viewer. */
export interface FollowRequestEntry extends PlayerSummary {
  /** false hides the name. */
  name_status?: boolean;
}

/** The newest invite and alert, for the dots on the tabs. */
export interface DotNotificationData {
  /** `read` lists who has seen it. */
  invite?: { _id: string; read?: string[] };
  alert?: { _id: string; readStatus: boolean };
}
