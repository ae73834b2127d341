import type { Channel, UnsentMessageStore } from '@/domain/records';
import type { Thread } from '@/domain/threads';
import { chatRoomConstants } from '../actionTypes';
import { sliceOf } from '../slice';

interface ChatRoomState {
  /** The chats that are open, by channel id. */
  threads: Record<string, Thread | undefined>;
  /** What the player has sent and what has not come back yet. The device keeps it, too. */
  unsent: UnsentMessageStore;
  /** Chats that were found or started, by the name that they had until then. */
  started: Record<string, Channel | undefined>;
  /** The time of the newest message that the player has seen, by channel id. The backend may not know it yet. */
  seen: Record<string, string | undefined>;
}

const { set, slice } = sliceOf<ChatRoomState>();

export const chatRoomReducer = slice(
  { threads: {}, unsent: {}, started: {}, seen: {} },
  {
    [chatRoomConstants.THREAD_CHANGED]: (
      { channelId, thread }: { channelId: string; thread?: Thread },
      { threads },
    ) => ({ threads: { ...threads, [channelId]: thread } }),
    [chatRoomConstants.UNSENT_CHANGED]: set('unsent'),
    [chatRoomConstants.CHAT_STARTED]: (
      { name, channel }: { name: string; channel: Channel },
      { started },
    ) => ({
      started: { ...started, [name]: channel },
    }),
    [chatRoomConstants.CHAT_SEEN]: ({ channelId, time }: { channelId: string; time: string }, { seen }) => ({
      seen: { ...seen, [channelId]: time },
    }),
  },
);
