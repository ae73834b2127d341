import type { IncomingChatMessage, MessageType, NoticeType } from '@/domain/records';
import type { Call } from './endpoint';
import { newId } from './ids';
import { membersOf } from './members';
import type { State, StoredMessage } from './state';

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
  addMessage(
    call,
    channelId,
    {
      _id: newId('message'),
      type,
      message_type,
      message,
      author,
      created_at: call.now.toISOString(),
      is_deleted: false,
    },
    alsoTo,
  );
};

/** Stores a message and brings it to all who may read the chat: into its room and into their own. */
export const addMessage = (
  { state, emit }: Pick<Call, 'state' | 'emit'>,
  channelId: string,
  message: StoredMessage,
  alsoTo: string[] = [],
) => {
  state.messages[channelId] = [...(state.messages[channelId] ?? []), message];
  const to = [...new Set([...membersOf(state, state.channels[channelId]), ...alsoTo])];
  const payload = incomingMessage(state, channelId, message);
  emit({ name: 'send_message', room: channelId, to, payload });
  for (const member of to) emit({ name: 'send_message', room: member, to: [member], payload });
};

/** A message as the sockets carry it. */
export const incomingMessage = (
  state: State,
  channel: string,
  { author, is_deleted: _, ...message }: StoredMessage,
): IncomingChatMessage => {
  const { name = '', handle = '', profile_picture = '' } = state.users[author] ?? {};
  return { ...message, channel, author, name, handle, profile_picture };
};
