import type { Club } from './club';
import type { PlayerSummary } from './user';

/** The viewer's relation to a club of which they are no member. */
export type ClubUserState = 'none' | 'invited' | 'requested';

export interface ClubLoad {
  club: Club;
  user_state?: ClubUserState;
  /** The invitation to accept. */
  requestId?: string;
}

/** An open invitation, join request or nomination of a club. */
export interface ClubRequest {
  _id: string;
  type: 'club_invite' | 'club_request' | 'nomination';
  club: string;
  /** Who asked, invited or nominated. */
  sender: PlayerSummary;
  /** None on a join request. */
  receiver?: PlayerSummary;
  invitee_status?: ClubInviteeStatus;
}

/** "rejected" here is "declined" for a game. */
export type ClubInviteeStatus = 'invited' | 'requested' | 'nominated' | 'rejected' | 'accepted';

/** An invitation already sent: people are ids. */
export interface SentClubInvite {
  _id: string;
  type: ClubRequest['type'];
  club: string;
  sender: string;
  /** None on a join request. */
  receiver?: string;
  invitee_status: ClubInviteeStatus;
}
