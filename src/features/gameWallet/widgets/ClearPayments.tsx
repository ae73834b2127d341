import { useState } from 'react';
import type { SplitBillData } from '@/domain/records';
import { moneyText } from '@/ui/moneyText';
import { ProTip } from '@/ui/NoteBox';
import { PageSection } from '@/ui/PageSection';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { duesIn, type Payee } from '../rules';
import { PlayerDue } from './PlayerDue';

const shownAtFirst = 3;

interface ClearPaymentsProps {
  split: SplitBillData;
  payee: Payee;
}

/** Who still owes a share. */
export const ClearPayments = ({ split, payee }: ClearPaymentsProps) => {
  const [isExpanded, setExpanded] = useState(false);
  const owing = duesIn(split, 'pending');
  if (owing.length === 0) return null;
  const shown = isExpanded ? owing : owing.slice(0, shownAtFirst);
  return (
    <PageSection heading="Get players to clear these payments">
      <Text mt={-12} style={moneyText.itemSubtitle}>
        {`To settle the venue and initiate ${payee.whose} refund.`}
      </Text>
      <View mt={24} mb={32} style={{ gap: 24 }}>
        {shown.map((due, position) => (
          <PlayerDue key={due._id} due={due} position={position} />
        ))}
        {owing.length > shownAtFirst && (
          <RoundedButton
            text={isExpanded ? 'Show less' : 'See more'}
            as="center"
            horizontalPadding={20}
            colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
            borderColor="#2E3336"
            onPress={() => setExpanded(!isExpanded)}
          />
        )}
      </View>
      <ProTip
        title="Pro tip"
        subtitle="If you collect any offline payments from players, you can manually mark them as ‘paid’ to help keep track."
        subtitle2="You can do this by clicking on the player’s name from Game Info."
      />
    </PageSection>
  );
};
