import { useState } from 'react';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';
import { FilterButton } from './widgets/FilterButton';
import { RefundPages, type RefundsShown } from './widgets/RefundPages';

const filters: { title: string; status: RefundsShown }[] = [
  { title: 'Completed', status: 'completed' },
  { title: 'Pending', status: 'scheduled' },
];

/** All money that came or comes back to the player. */
const Refund = () => {
  const [shown, setShown] = useState<RefundsShown>('');
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Refunds" onPress={() => back()} />
      <View row ph={16} pt={24} pb={8} zi={1} style={{ gap: 12 }}>
        {filters.map(({ title, status }) => (
          <FilterButton
            key={title}
            title={title}
            selected={shown === status}
            onClick={() => setShown(shown === status ? '' : status)}
          />
        ))}
      </View>
      {/* What still comes for another choice must not end up in this one. */}
      <RefundPages key={shown} status={shown} />
    </View>
  );
};

export default Refund;
