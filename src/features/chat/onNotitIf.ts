import type { Channel } from '@/domain/records';

interface ChatNotification {
  key?: string;
  /** The chat as text. */
  chatroom?: string;
  collapse_key?: string;
  /** The player has tapped it. */
  userInteraction?: boolean;
  /** The app was in front. */
  foreground?: boolean;
  data?: { key?: string; chatroom?: string };
}

interface ChatHost {
  user?: { _id?: string };
  getChatrooms: (userId: string, isFirst: boolean) => void;
  client?: { getStatus: () => boolean; reconnect: () => void };
  navigateChat: (room: Channel) => void;
}

/**
 * Waits for a use. For a component that hears of chat notifications: brings its chats up to date, and opens the one
 * that was tapped.
 */
export const onNotitIf = (
  { key, chatroom, collapse_key, userInteraction, foreground, data }: ChatNotification,
  { user, getChatrooms, client, navigateChat }: ChatHost,
  { cancelAllLocalNotifications }: { cancelAllLocalNotifications: () => void },
) => {
  if (user?._id) {
    getChatrooms(user._id, false);
    if (client?.getStatus() === false) client.reconnect();
  }
  const room = chatroom ?? data?.chatroom;
  if (![key, data?.key].includes('Details') || !room) return;
  if (collapse_key) cancelAllLocalNotifications();
  const isTapped = !chatroom && userInteraction && foreground;
  if (collapse_key || isTapped) navigateChat(JSON.parse(room));
};
