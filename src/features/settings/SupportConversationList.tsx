import { back } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { View } from '@/ui/UiKit';
import { active, past } from './sampleConversations';
import { ActiveConversationCard } from './widgets/ActiveConversationCard';
import { SupportFrame, SupportTitle } from './widgets/SupportFrame';

const SupportConversationList = () => (
  <SupportFrame>
    {[
      { title: 'active conversations', conversations: active },
      { title: 'past conversations', conversations: past },
    ].map(({ title, conversations }, at) => (
      <View key={title} style={{ gap: 16 }}>
        {at > 0 && <Divider styles={{ marginTop: 16 }} />}
        <SupportTitle text={title} />
        {conversations.map((conversation) => (
          <ActiveConversationCard key={conversation.title} {...conversation} onPress={() => back()} />
        ))}
      </View>
    ))}
  </SupportFrame>
);

export default SupportConversationList;
