import type { Club } from './club';
import type { Game } from './game';
import type { PlayerSummary } from './user';

export type ChannelType = 'game' | 'club' | 'solo' | 'support';

/** One conversation of the signed-in player. */
export interface Channel {
  _id: string;
  type: ChannelType;
  game?: Pick<Game, '_id' | 'name' | 'image' | 'sport_name'>;
  club?: Club;
  /** Both players of a conversation between two. */
  admins?: PlayerSummary[];
  /** The title and picture of a support chat. */
  name?: string;
  profile_picture?: string;
  last_message?: LastMessage;
  last_message_time?: string;
  /** Unread messages. */
  counter?: number;
}

export interface LastMessage {
  _id?: string;
  author: { _id: string; name: string; handle?: string };
  type: MessageType;
  message: string;
  is_deleted?: boolean;
}

export interface ChannelListPage {
  /** Newest first. */
  channels: Channel[];
  /** One entry for each channel with unread messages. */
  unread: { channel: string; messages: number }[];
}

/** Any other value is drawn as text. */
export type MessageType = 'text' | 'system_message' | 'mvp_poll' | 'mvp_delare';

/** The kind of a system message. Any other value is drawn as a plain line. */
export type NoticeType =
  | 'split_bill'
  | 'game_edited'
  | 'game_booked'
  | 'game_expired'
  | 'cancellation'
  | 'vm_cancellation'
  | 'game_bookedout'
  | 'slot_available'
  | 'mvp_open'
  | 'mvp_closed'
  | 'no_mvp'
  | 'mvp_vote'
  | 'joined'
  | 'left_the_game'
  | 'kick_player'
  | 'game_request'
  | 'club_joined'
  | 'left_the_club'
  | 'club_kickout';

export interface ChatMessage {
  /** A number as text until the echo of a sent message brings the true id. */
  _id: string;
  /** The sending device's own id. */
  messageId?: string;
  author: MessageAuthor;
  channel: string;
  type: MessageType;
  message_type?: NoticeType;
  message: string;
  created_at: string;
  is_deleted: boolean;
  _v: number;
  replyTo?: { userName: string; message: string };
  /** Not delivered. */
  failed?: boolean;
  /** Why the backend refused it. Sent anew, it would be refused again. */
  failure?: string;
  /** In a retry: the `_id` of the message that it replaces. */
  failed_message?: string;
  channel_type?: 'support';
}

export type MessageAuthor = Omit<PlayerSummary, 'handle'> & { handle?: string };

/** Sent with "join_room", as JSON text. */
export interface JoinRoomPayload {
  /** A channel's id, or the player's own for the list of chats. */
  ROOM: string;
  TOKEN: string;
}

/** Sent with "send_message", as JSON text. */
export interface OutgoingChatMessage {
  message: string;
  type: 'text';
  room: string;
  token: string;
  messageId: string;
  failed_message?: string;
  channel_type?: 'support';
}

/** Received with "send_message", as JSON text; one's own messages come back too. */
export interface IncomingChatMessage {
  _id: string;
  /** Missing on notices. */
  messageId?: string;
  /** An id, unlike in `ChatMessage`. */
  author: string;
  name: string;
  handle: string;
  profile_picture: string;
  channel: string;
  created_at: string;
  message: string;
  type: MessageType;
  message_type?: NoticeType;
  /** Its author has deleted it. */
  is_deleted?: boolean;
}

/** Sent, but not come back yet. `is_deleted`: it is to be deleted as soon as its true id is known. */
export interface UnsentMessage extends ChatMessage {
  type: 'text';
  messageId: string;
  /** It was handed to the network, so that the backend may have it. */
  hasLeft?: boolean;
  /** There is no chat yet: this starts it, and `channel` is only a name for it until then. */
  opens?: ChatStart;
}

/** With whom a chat is to be: a player, or the support. */
export type ChatStart = { user: string } | { support: 'general' | 'game' | 'refund'; id?: string };

/** By channel id, in the order sent. */
export type UnsentMessageStore = Record<string, UnsentMessage[]>;

/** Messages that the backend has not confirmed. */
export interface FailedMessages {
  messages: Pick<
    ChatMessage,
    | 'channel'
    | 'message'
    | 'type'
    | 'created_at'
    | 'messageId'
    | 'failed_message'
    | 'channel_type'
    // Deleted by its author before it came back: nobody is to read it.
    | 'is_deleted'
  >[];
}
