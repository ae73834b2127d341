import { back, push } from '@/platform/navigation';
import { Divider } from '@/ui/Divider';
import { View } from '@/ui/UiKit';
import { MenuRow } from './widgets/MenuRow';
import { RecentBooking } from './widgets/RecentBooking';
import { SupportCard } from './widgets/SupportCard';
import { SupportFrame, SupportTitle } from './widgets/SupportFrame';

const Support = () => (
  <SupportFrame>
    <SupportCard
      hasDot
      icon="convo"
      title="1 Active Conversations"
      onPress={() => push('SupportConversationList')}
    />
    <Divider />
    <SupportTitle text="Recent booking" />
    <RecentBooking onPress={() => push('SupportDetail')} />
    <SupportCard icon="history" title="Issue with recent bookings" />
    <Divider />
    {menus.map(({ title, rows }) => (
      <View key={title}>
        <SupportTitle text={title} />
        {rows.map(([name, icon]) => (
          <MenuRow key={name} name={name} icon={icon} onPress={() => back()} />
        ))}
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
