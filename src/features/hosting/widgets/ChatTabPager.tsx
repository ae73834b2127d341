import { SwipeTabs } from '@/ui/SwipeTabs';
import { ChatTabList, type ChatTabListProps } from './ChatTabList';

/** Waits for a use. Three pages of chats to share with, under their titles. */
export const ChatTabPager = (chats: ChatTabListProps) => (
  <SwipeTabs
    tabs={[
      { title: 'All', content: <ChatTabList tab={0} {...chats} /> },
      { title: 'Clubs', content: <ChatTabList tab={1} {...chats} /> },
      { title: 'Lumoies', content: <ChatTabList tab={2} {...chats} /> },
    ]}
  />
);
