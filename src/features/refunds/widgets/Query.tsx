import { openChat } from '@/doors/chat';
import { ActiveConversationCard } from '@/features/settings/widgets/ActiveConversationCard';

/** Asks the support about a refund, known by its own id or by its order's or game's. */
export const Query = ({ id }: { id?: string }) => (
  <ActiveConversationCard
    icon="message-text"
    title="Raise a query"
    onPress={() => openChat({ support: 'refund', id })}
  />
);
