import { StyleSheet } from 'react-native';
import { inRs } from '@/domain/money';
import type { SplitBillData } from '@/domain/records';
import { BillLine } from '@/ui/BillLine';
import { PageSection } from '@/ui/PageSection';
import { Colors, View } from '@/ui/UiKit';
import { collectedOffline, duesIn, type Payee } from '../rules';
import { PlayerDue } from './PlayerDue';

interface OfflineCollectedPaymentsProps {
  split: SplitBillData;
  payee: Payee;
}

/** Shares that hosts have collected outside the app. */
export const OfflineCollectedPayments = ({ split, payee }: OfflineCollectedPaymentsProps) => {
  const collected = duesIn(split, 'marked_by_host_as_paid');
  if (collected.length === 0) return null;
  return (
    <PageSection heading={`Offline payments collected by ${payee.isOwn ? 'you' : 'the hosts'}`}>
      <View style={{ gap: 24 }}>
        {collected.map((due, position) => (
          <PlayerDue key={due._id} due={due} position={position} />
        ))}
        <View style={styles.line} />
        <BillLine label="Total" amount={inRs(collectedOffline(split))} color={Colors.BLUE_BLUE_1} />
      </View>
    </PageSection>
  );
};

const styles = StyleSheet.create({
  line: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: '#2E3336' },
});
