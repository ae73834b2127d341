import { useState } from 'react';
import { back } from '@/platform/navigation';
import { ChoiceCards } from '@/ui/ChoiceCards';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { moneyText } from '@/ui/moneyText';
import { Colors, Text, View } from '@/ui/UiKit';
import { InstantSign } from './widgets/InstantSign';

const groups = [
  {
    heading: 'Instant refund',
    isInstant: true,
    choice: { value: 'coins', title: 'Vesk Coins', icon: 'vesk_coin', text: 'Instant refund' },
  },
  {
    heading: 'Other Options',
    isInstant: false,
    choice: {
      value: 'source',
      title: 'Source Account',
      text: 'Funds will reach your account within 4-7 business days.',
    },
  },
];

/** A choice that is shown, but kept nowhere. */
const RefundStatus = () => {
  const [picked, setPicked] = useState('coins');
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Refund mode" onPress={() => back()} />
      <View ph={16} pt={28} style={{ gap: 16 }}>
        {groups.map(({ heading, isInstant, choice }) => (
          <View key={heading} mb={16} style={{ gap: 16 }}>
            <View row ai="center" style={{ gap: 6 }}>
              <Text role="heading" style={moneyText.heading}>
                {heading}
              </Text>
              {isInstant && <InstantSign />}
            </View>
            <ChoiceCards choices={[choice]} picked={picked} onPick={setPicked} />
          </View>
        ))}
      </View>
    </View>
  );
};

export default RefundStatus;
