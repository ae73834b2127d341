import type { AlertType } from '@/domain/records';

/** What a press leads to. */
export type Target =
  | 'player'
  | 'gameInfo'
  | 'gameChat'
  | 'publicGame'
  | 'openSpot'
  | 'comments'
  | 'gameRequests'
  | 'club'
  | 'clubRequests'
  | 'joinedClub';

export interface AlertKind {
  /** Name of a picture. */
  icon: string;
  /** Whose pictures stand beside it, and what they open. */
  pictures: 'players' | 'player' | 'game' | 'club';
  picturesOpen?: Target;
  /** Names stand in braces: "who" is the latest of "all". */
  says?: string;
  /** Once the question is answered. */
  saysThen?: string;
  card?: 'game' | 'comment' | 'mention';
  /** Where the sentence and its card lead. */
  opens?: Target;
  clubOpens?: Target;
  /** What the player can do right here. */
  controls?: 'followBack' | 'followRequest' | 'clubInvite' | 'gameRequests' | 'clubRequests';
}

const player = 'profile-2';
const club = 'ClubIconPurple';
const game = 'GameIcon';

/** What the alerts look like, say and open. */
export const alertKinds: Record<AlertType, AlertKind> = {
  follows: {
    icon: player,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} started following you.',
    opens: 'player',
    controls: 'followBack',
  },
  acceptedFollowRequest: {
    icon: player,
    pictures: 'players',
    says: '{who} accepted your follow request',
    opens: 'player',
  },
  followRequest: {
    icon: player,
    pictures: 'player',
    picturesOpen: 'player',
    says: '{who} requested to follow you',
    saysThen: '{who} started following you',
    opens: 'player',
    controls: 'followRequest',
  },

  shoutout: {
    icon: 'Shoutout',
    pictures: 'players',
    picturesOpen: 'player',
    says: '{all} gave your game a shoutout',
    card: 'game',
    opens: 'gameInfo',
  },
  commentMention: {
    icon: 'CommentIcon',
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} mentioned you in a comment: {comment}',
    card: 'mention',
    opens: 'comments',
  },
  commentReply: {
    icon: player,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} replied to your comment',
    card: 'comment',
    opens: 'comments',
  },
  commentOnGame: {
    icon: player,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{all} commented on your game.',
    opens: 'comments',
  },

  gameJoinRequest: {
    icon: game,
    pictures: 'game',
    picturesOpen: 'gameChat',
    says: 'New players want to join {game}',
    controls: 'gameRequests',
  },
  gameNomination: {
    icon: game,
    pictures: 'game',
    says: 'New players want to join {game}',
    controls: 'gameRequests',
  },
  joinedWaitlist: {
    icon: player,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} joined the waitlist for {game}',
    opens: 'gameInfo',
  },
  WlGameSpotOpened: {
    icon: game,
    pictures: 'game',
    picturesOpen: 'publicGame',
    says: 'A spot has opened up for {game}. Join now to reserve it.',
    opens: 'openSpot',
  },
  kickedOutOfGame: {
    icon: player,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} kicked you out of {game}',
  },
  madeCohost: {
    icon: game,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} made you co-host of\n{game}',
    opens: 'gameInfo',
  },
  removeCohost: {
    icon: game,
    pictures: 'game',
    picturesOpen: 'gameChat',
    says: 'You are no longer co-host of\n{game}',
    opens: 'gameInfo',
  },
  leftCohost: { icon: game, pictures: 'players', picturesOpen: 'gameChat' },
  NoShow: {
    icon: 'NoShowAlert',
    pictures: 'game',
    picturesOpen: 'gameChat',
    says: 'You have received a no-show for\n{game}.',
    opens: 'gameInfo',
  },

  clubInvite: {
    icon: club,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} invited you to join {club}',
    saysThen: 'You joined {club}',
    opens: 'club',
    controls: 'clubInvite',
  },
  clubJoinRequest: {
    icon: club,
    pictures: 'club',
    picturesOpen: 'club',
    says: '{who} wants to join {club}',
    saysThen: '{who} has joined {club}',
    opens: 'club',
    controls: 'clubRequests',
  },
  clubNomination: {
    icon: club,
    pictures: 'club',
    picturesOpen: 'club',
    says: 'New players wants to join {club}',
    saysThen: '{who} has joined {club}',
    opens: 'club',
    controls: 'clubRequests',
  },
  userJoinedClub: {
    icon: club,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} want to join {club}',
    controls: 'clubRequests',
  },
  acceptedClubInvite: {
    icon: club,
    pictures: 'players',
    says: '{who} accepted your request to join\n{club}',
    opens: 'player',
    clubOpens: 'club',
  },
  friendJoinedClub: { icon: club, pictures: 'players', says: '{who} has joined {club}', opens: 'joinedClub' },
  madeCaptain: {
    icon: club,
    pictures: 'players',
    picturesOpen: 'player',
    says: '{who} made you captain of {club}',
    opens: 'club',
  },
  leftCaptain: {
    icon: club,
    pictures: 'players',
    picturesOpen: 'player',
    says: 'You are no longer captain of\n{club}',
    opens: 'club',
  },
  removedFromClub: {
    icon: club,
    pictures: 'club',
    picturesOpen: 'club',
    says: 'You’ve been removed from {club}',
    opens: 'club',
  },
};

/** A newer backend may send others: they show who they are about, and no more. */
export const unknownKind: AlertKind = { icon: player, pictures: 'players' };
