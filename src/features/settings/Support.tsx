import { back, push } from '@/platform/navigation';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { Divider } from '@/ui/Divider';
import { View } from '@/ui/UiKit';
import { ActiveConversationCard } from './widgets/ActiveConversationCard';
import { MenuRow } from './widgets/MenuRow';
import { SupportFrame, SupportTitle } from './widgets/SupportFrame';

const Support = () => (
  <SupportFrame>
    <ActiveConversationCard
      hasDot
      icon="convo"
      title="1 Active Conversations"
      onPress={() => push('SupportConversationList')}
    />
    <Divider />
    <SupportTitle text="Recent booking" />
    <BookingSummaryCard onClick={() => push('SupportDetail')} />
    <ActiveConversationCard icon="history" title="Issue with recent bookings" />
    <Divider />
    {menus.map(({ title, rows }) => (
      <View key={title}>
        <SupportTitle text={title} />
        <View mh={-16}>
          {rows.map(([name, icon]) => (
            <MenuRow key={name} name={name} icon={icon} onPress={() => back()} />
          ))}
        </View>
      </View>
    ))}
  </SupportFrame>
);

const menus = [
  {
    title: 'Support with other queries',
    rows: [
      ['List my venue on Zendaro', 'list_my_venue'],
      ['View my refunds', 'active_refunds'],
      ['Other querries', 'other_queries'],
    ],
  },
  {
    title: 'Contact Us',
    rows: [
      ['Email', 'email'],
      ['Whatsapp', 'whatsapp_support'],
    ],
  },
  { title: 'conversations', rows: [['View past conversations', 'convo']] },
];

export default Support;
