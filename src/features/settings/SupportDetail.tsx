import { back } from '@/platform/navigation';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { Divider } from '@/ui/Divider';
import { past } from './sampleConversations';
import { ActiveConversationCard } from './widgets/ActiveConversationCard';
import { SupportFrame, SupportTitle } from './widgets/SupportFrame';

const SupportDetail = () => (
  <SupportFrame>
    <BookingSummaryCard />
    <ActiveConversationCard icon="convo" title="Raise a query" />
    <Divider />
    <SupportTitle text="conversations for this thread" />
    {past.map((conversation) => (
      <ActiveConversationCard key={conversation.title} {...conversation} onPress={() => back()} />
    ))}
  </SupportFrame>
);

export default SupportDetail;
