import { back } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { past } from './sampleConversations';
import { RecentBooking } from './widgets/RecentBooking';
import { SupportCard } from './widgets/SupportCard';
import { SupportFrame, SupportTitle } from './widgets/SupportFrame';

const SupportDetail = () => (
  <SupportFrame>
    <RecentBooking />
    <SupportCard icon="convo" title="Raise a query" />
    <Divider />
    <SupportTitle text="conversations for this thread" />
    {past.map((conversation) => (
      <SupportCard key={conversation.title} {...conversation} onPress={() => back()} />
    ))}
  </SupportFrame>
);

export default SupportDetail;
