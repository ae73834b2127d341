import type { IncomingChatMessage, MessageAuthor, MessageType, NoticeType } from '@/domain/records';
import type { Call, Happening } from './endpoint';
import { newId } from './ids';
import { membersOf } from './members';
import { pushGame } from './outbox';
import type { State, StoredGame, StoredMessage } from './state';

interface Notice {
  type?: Exclude<MessageType, 'text'>;
  message_type?: NoticeType;
  message: string;
  /** Whom it is about; the signed-in player where nothing is said. */
  author?: string;
  /** Hears it, too, although they are no member any more. */
  alsoTo?: string[];
}

/**
 * Writes into a chat what happened in its game or club. Everybody who has it open reads it at once, and pages that
 * show the game or club load anew. Add the notice after the change that it tells of.
 */
export const addNotice = (call: Call, channelId: string, { alsoTo = [], ...notice }: Notice) => {
  const { author = call.me._id, type = 'system_message', message_type, message } = notice;
  const { created_at } = addMessage(call, channelId, { type, message_type, message, author }, alsoTo);
  // What was said before they came is no news to them.
  if (message_type === 'joined' || message_type === 'club_joined')
    call.state.channels[channelId].read[author] = created_at;
};

/** Writes into a game's chat what has happened by itself: in the name of the first host. */
export const addGameNotice = (
  call: Call,
  { channel, host }: StoredGame,
  message_type: NoticeType,
  message: string,
) => addNotice(call, channel, { message_type, message, author: host[0] ?? '' });

/** Whether a game takes place also reaches players who have put the app away; whoever decided it knows. */
export const tellPlayers = (
  call: Call,
  game: StoredGame,
  message_type: NoticeType,
  message: string,
  doer?: string,
) => {
  addGameNotice(call, game, message_type, message);
  for (const userId of game.users) if (userId !== doer) pushGame(call, userId, game, message);
};

/**
 * Makes the open pages of a chat's game or club load anew, for what is nobody's news: it leaves no line in the chat.
 * Call it after the change.
 */
export const tellPages = ({ state, now, emit }: Happening, channelId: string) => {
  const nothing: StoredMessage = {
    _id: newId('message'),
    type: 'system_message',
    message: '',
    author: '',
    created_at: now.toISOString(),
    // Chats leave out what was deleted.
    is_deleted: true,
  };
  emit({
    name: 'send_message',
    room: channelId,
    to: membersOf(state, state.channels[channelId]),
    payload: incomingMessage(state, channelId, nothing),
  });
};

type NewMessage = Omit<StoredMessage, '_id' | 'created_at' | 'is_deleted'>;

/** Stores a message and brings it to all who may read the chat: into its room and into their own. */
export const addMessage = (
  { state, now, emit }: Happening,
  channelId: string,
  given: NewMessage,
  alsoTo: string[] = [],
): StoredMessage => {
  const held = state.messages[channelId] ?? [];
  const message = {
    _id: newId('message'),
    ...given,
    created_at: timeAfter(held.at(-1), now),
    is_deleted: false,
  };
  state.messages[channelId] = [...held, message];
  const to = [...new Set([...membersOf(state, state.channels[channelId]), ...alsoTo])];
  tellMessage({ state, emit }, channelId, message, to);
  return message;
};

/** No two messages of a chat have the same time, so that everybody sees them in the same order. */
const timeAfter = (last: StoredMessage | undefined, now: Date) => {
  const time = now.toISOString();
  return last && last.created_at >= time ? new Date(Date.parse(last.created_at) + 1).toISOString() : time;
};

/** Takes a message off every phone. */
export const deleteMessage = (
  { state, emit }: Pick<Call, 'state' | 'emit'>,
  channelId: string,
  message: StoredMessage,
) => {
  if (message.is_deleted) return;
  message.is_deleted = true;
  tellMessage({ state, emit }, channelId, message, membersOf(state, state.channels[channelId]));
};

/** Takes back what is not so any more. */
export const withdrawNotices = (
  call: Pick<Call, 'state' | 'emit'>,
  channelId: string,
  isMeant: (message: StoredMessage) => boolean,
) => {
  for (const message of call.state.messages[channelId] ?? [])
    if (message.type !== 'text' && isMeant(message)) deleteMessage(call, channelId, message);
};

/** Brings a message as it is now to these players. */
export const tellMessage = (
  { state, emit }: Pick<Call, 'state' | 'emit'>,
  channelId: string,
  message: StoredMessage,
  to: string[],
) => {
  const payload = incomingMessage(state, channelId, message);
  emit({ name: 'send_message', room: channelId, to, payload });
  for (const member of to) emit({ name: 'send_message', room: member, to: [member], payload });
};

const incomingMessage = (
  state: State,
  channel: string,
  { is_deleted, ...message }: StoredMessage,
): IncomingChatMessage => {
  const { _id: author, handle = '', ...person } = authorOf(state, message.author);
  return { ...message, ...person, channel, author, handle, ...(is_deleted && { is_deleted }) };
};

/** Who writes in the name of the support. */
export const supporter = {
  _id: 'support',
  name: 'Zendaro Support',
  handle: '',
  profile_picture: '/pictures/support.svg',
};

/** Whoever wrote a message; the name of an account that is gone stays empty. */
export const authorOf = (state: State, _id: string): MessageAuthor => {
  if (_id === supporter._id) return supporter;
  const { name = '', handle = '', profile_picture = '' } = state.users[_id] ?? {};
  return { _id, name, handle, profile_picture };
};
