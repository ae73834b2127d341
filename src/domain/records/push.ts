export interface PushNotification {
  /** "Game Invite" also marks an invite. */
  title?: string;
  /** Bold up to the first ":". */
  message?: string;
  /** Arrived while the app was open. */
  foreground: boolean;
  /** Was tapped. */
  userInteraction: boolean;
  data: PushData;
}

/** Every value is text; some hold a record as JSON, depending on the route. */
export interface PushData {
  /** A `PushKind` or other. */
  notif_type?: string;
  /** A `PushRoute`; any other leads to the alerts. */
  route?: string;
  /** An id, or a `Channel` as JSON for "support_chat". */
  channel?: string;
  /** A list of `PlayerSummary` as JSON. */
  admins?: string;
  /** An id, or a `Game` as JSON for comments. */
  game?: string;
  club?: string;
  feed?: string;
  profile_picture?: string;
}

export type PushKind =
  'game_chat' | 'solo_chat' | 'club_chat' | 'support_chat' | 'game_invite' | 'game_accepted' | 'alert';

export type PushRoute =
  | 'support_chat'
  | 'solo_chat'
  | 'game_chat'
  | 'game_info'
  | 'club_chat'
  | 'club_info'
  | 'game_invite'
  | 'shoutout'
  | 'comment'
  | 'commentReply'
  | 'waitlist'
  | 'game_nomination';

/** What the push service gives a device, kept whole. */
export interface PushRegistration {
  token: string;
  os?: string;
  /** The push project that the token is good for. */
  sender_id?: string;
}
