import { pathId } from '@/domain/ids';
import type {
  Channel,
  ChannelListPage,
  ChatMessage,
  ChatStart,
  FailedMessages,
  PlayerSummary,
  UnsentMessage,
} from '@/domain/records';
import { pageSize } from '@/domain/threads';
import { ask } from '@/server/ask';
import { fields, listOrNone, nothing, record, withAbsent } from '@/server/needs';

/** The newest messages of a chat. */
export const getNewestMessages = (channelId: string, limit = pageSize) =>
  ask('post', `v3/dm/${pathId(channelId)}`, { limit }, { needs: listOrNone<ChatMessage>() });

/** Those before the one with this id. */
export const getOlderMessages = (channel: string, messageId: string) =>
  ask('post', 'v3/dm', { messageId, limit: pageSize, channel }, { needs: listOrNone<ChatMessage>() });

/**
 * Hands over a message that did not come back. The backend stores the same `messageId` once: what takes long is better
 * sent again than waited for.
 */
export const sendAgain = (unsent: UnsentMessage) => {
  const { channel, message, created_at, messageId, failed_message, channel_type, is_deleted } = unsent;
  const body: FailedMessages = {
    messages: [
      { channel, message, type: 'text', created_at, messageId, failed_message, channel_type, is_deleted },
    ],
  };
  return ask('post', 'v3/dm/failed', body, {
    needs: listOrNone<ChatMessage>(),
    patience: 15_000,
  });
};

/** Deletes one's own message for everyone, whether it was delivered or not. */
export const clearMessage = (messageId: string) =>
  ask('post', `v3/dm/clear/failed/${pathId(messageId)}`, {}, { needs: nothing, isRepeatable: true });

export const markRead = (channelId: string) =>
  ask('post', `v3/socket/read/${pathId(channelId)}`, {}, { needs: nothing });

/** The chat with a player or the support, which starts with this if there is none yet. */
export const startConversation = (start: ChatStart) => {
  const path = 'v3/channel/start/conversation';
  const needs = record<Channel>();
  if ('user' in start) return ask('post', path, start, { needs });
  const { support, id = '' } = start;
  return support === 'general'
    ? ask('post', `${path}/support`, {}, { needs })
    : ask('post', `${path}/support/${support}`, { [support]: id }, { needs });
};

/** A page of the player's chats: the first one, or what follows the channel with this id. */
export const getChannelPage = (limit: number, type?: 'club' | 'game', last_channel?: string) =>
  ask(
    'post',
    'v3/channel/user',
    { limit, type, last_channel },
    { needs: withAbsent(fields<ChannelListPage>(), { channels: [], unread: [] }) },
  );

/** Players to write to. */
export const searchPlayers = (searchTerm: string) =>
  ask('post', 'v2/search/peer_chats', { searchTerm }, { needs: listOrNone<PlayerSummary>() });

export const searchChannels = (searchTerm: string) =>
  ask('post', 'v2/search/channel_search', { searchTerm }, { needs: listOrNone<Channel>() });
