import type {
  Channel,
  ChatMessage,
  IncomingChatMessage,
  PlayerSummary,
  PushData,
  UnsentMessage,
  UserRecord,
} from '@/domain/records';
import { india } from '@/domain/time';

/** A message as the player writes it. Its id is a number as text until it comes back with its true one. */
export const newMessage = (
  {
    _id,
    name = '',
    handle,
    profile_picture = '',
  }: Pick<UserRecord, '_id' | 'name' | 'handle' | 'profile_picture'>,
  channel: string,
  text: string,
  isSupport = false,
  now = new Date(),
): UnsentMessage => ({
  _id: clientId(now),
  messageId: clientId(now),
  author: { _id, name, handle, profile_picture },
  channel,
  type: 'text',
  message: text.trim(),
  created_at: now.toISOString(),
  is_deleted: false,
  _v: 0,
  ...(isSupport && { channel_type: 'support' }),
});

/** The backend takes two messages with one id for one message, so chance alone is not enough. */
const clientId = (now: Date) => `${now.getTime()}${Math.floor(Math.random() * 1_000_000_000)}`;

/** Where a message stands in a run of one author's: joined to the one above it, the one below it, or both. */
export type Join = 'NONE' | 'TOP' | 'BOTTOM' | 'BOTH';

export type ThreadRow =
  | { kind: 'day'; key: string; date: string }
  | { kind: 'message'; key: string; message: ChatMessage; join: Join; status: '' | 'PENDING' | 'FAILED' };

interface Conversation {
  /** What the backend has, newest first. */
  arrived: ChatMessage[];
  /** What has not come back, oldest first. */
  unsent: UnsentMessage[];
  userId: string;
  /** The oldest message is there, too. */
  isComplete: boolean;
}

/**
 * The rows of a thread, newest first, and what is on its way before what has arrived. Each day's strip stands above its
 * first message.
 */
export const threadRows = ({ arrived, unsent, userId, isComplete }: Conversation): ThreadRow[] => {
  const isOwn = ({ author }: ChatMessage) => author?._id === userId;
  const awaited = new Map(unsent.map((message) => [message.messageId, message]));
  const back = new Set(arrived.filter((message) => awaited.has(message.messageId ?? '') && isOwn(message)));
  const cameBack = new Set([...back].map(({ messageId }) => messageId));
  const pending = unsent.filter(({ messageId, is_deleted }) => !is_deleted && !cameBack.has(messageId));
  const shown = [
    ...pending.reverse(),
    ...arrived.filter((message) => {
      if (back.has(message)) return !awaited.get(message.messageId ?? '')?.is_deleted;
      return !message.failed || isOwn(message);
    }),
  ];
  return shown.flatMap((message, at) => {
    const [newer, older] = [shown[at - 1], shown[at + 1]];
    const status = message.failed ? 'FAILED' : at < pending.length ? 'PENDING' : '';
    const row = messageRow(message, joinOf(message, newer, older), status);
    const isFirstOfDay = older ? dayOf(older) !== dayOf(message) : isComplete;
    return isFirstOfDay ? [row, dayRow(message)] : [row];
  });
};

const joinOf = (message: ChatMessage, newer?: ChatMessage, older?: ChatMessage): Join => {
  const [above, below] = [areJoined(message, older), areJoined(message, newer)];
  if (above && below) return 'BOTH';
  if (above) return 'TOP';
  return below ? 'BOTTOM' : 'NONE';
};

const nearness = 2 * 60_000;

const areJoined = (one: ChatMessage, other?: ChatMessage) =>
  other !== undefined &&
  isText(one) &&
  isText(other) &&
  one.author?._id === other.author?._id &&
  Math.abs(Date.parse(one.created_at) - Date.parse(other.created_at)) < nearness &&
  dayOf(one) === dayOf(other);

export const isText = ({ type }: Pick<ChatMessage, 'type'>) =>
  type !== 'system_message' && type !== 'mvp_poll' && type !== 'mvp_delare';

type MessageRow = Extract<ThreadRow, { kind: 'message' }>;

/** A row that stays as it was is the same one, so that a list of thousands draws only what is new. */
const messageRow = (
  message: ChatMessage,
  join: MessageRow['join'],
  status: MessageRow['status'],
): MessageRow => {
  const held = rows.get(message);
  if (held?.join === join && held.status === status) return held;
  // The same before and after it has come back.
  const key = message.messageId ? `${message.author?._id} ${message.messageId}` : message._id;
  const row: MessageRow = { kind: 'message', key, message, join, status };
  rows.set(message, row);
  return row;
};
const rows = new WeakMap<ChatMessage, MessageRow>();

const dayRow = (message: ChatMessage): ThreadRow => ({
  kind: 'day',
  // A refused message of yesterday stands below those of today: the same day may come twice.
  key: `day of ${message.messageId ?? message._id}`,
  date: message.created_at,
});

/** The day in India; asked for thousands of messages whenever one comes in. */
const dayOf = (message: ChatMessage): string => {
  const held = days.get(message) ?? india(message.created_at).format('YYYYMMDD');
  days.set(message, held);
  return held;
};
const days = new WeakMap<ChatMessage, string>();

interface TextPart {
  text: string;
  isLink: boolean;
}

/** A text and the web addresses in it. The full stop or bracket after an address is not part of it. */
export const textParts = (text: string): TextPart[] =>
  text
    .split(/(https?:\/\/[^\s<>"]*[^\s<>"'.,:;!?)\]}])/i)
    .map((part, at) => ({ text: part, isLink: at % 2 === 1 }))
    .filter((part) => part.text);

/** The other player of a chat between two. */
export const peerOf = ({ admins = [] }: Partial<Channel>, userId: string): PlayerSummary | undefined =>
  admins.find(({ _id }) => _id !== userId);

const removals = ['kick_player', 'club_kickout'];
const partings = [...removals, 'left_the_game', 'left_the_club'];

type Notice = Pick<IncomingChatMessage, 'message_type' | 'message'>;

/** These notices begin with the user name of the player concerned. */
const isAbout = (kinds: string[], { message_type = 'joined', message }: Notice, handle: string) =>
  kinds.includes(message_type) && message.split(' ')[0] === handle;

/** Somebody has taken the player out of the game or club. */
export const tellsOfRemoval = (notice: Notice, handle: string) => isAbout(removals, notice, handle);

/** The player is not in the game or club any more, in whichever way. */
export const tellsOfParting = (notice: Notice, handle: string) => isAbout(partings, notice, handle);

/** The chat whose message a push brings. Alerts about a game or a club name its chat, too, but are no messages. */
export const chatOfPush = ({ notif_type, channel }: PushData = {}): string | undefined =>
  channel && notif_type?.endsWith('_chat') ? idOfChannel(channel) : undefined;

/** The chat that a push tells of; one of the support brings the whole record. */
export const idOfChannel = (channel = ''): string => {
  try {
    return JSON.parse(channel)?._id ?? channel;
  } catch {
    return channel;
  }
};
