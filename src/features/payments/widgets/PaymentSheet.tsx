import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import type { PaymentEnd, PaymentSheet as Sheet } from '@/platform/collecting';
import type { Answer } from '@/server/ask';
import { BottomSheet } from '@/ui/BottomSheet';
import { Colors, Text, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';

/** Stands for the pages of banks and UPI apps: here the player says how the payment ends. */
const PaymentSheet = ({ sheet }: { sheet?: Sheet }) => {
  const { isBusy, failure, run } = useTask();
  const choose = (end: PaymentEnd) =>
    run(async (): Promise<Answer<unknown> | undefined> => {
      try {
        await sheet?.choose(end);
      } catch {
        return { ok: false, offline: true, message: 'No connection. Try again: you are charged only once.' };
      }
    });
  return (
    <BottomSheet visible={sheet !== undefined} onBack={() => choose('cancelled')} label="Payment">
      <View ph={16} pt={28} pb={28}>
        <Text style={styles.note}>Test payment: no money moves</Text>
        <Text role="heading" mt={16} style={styles.amount}>
          {inRupees(sheet?.amount)}
        </Text>
        <Text mt={4} numberOfLines={2} style={styles.way}>
          {`to Zendaro, with ${sheet?.paidWith}`}
        </Text>
        <View mt={32} style={{ gap: 14 }}>
          <WideCapsuleButton
            text="Pay"
            testID="sheet-charged"
            height={52}
            loader={isBusy}
            textstyles={styles.button}
            onPress={() => choose('charged')}
          />
          <View row style={{ gap: 12 }}>
            {others.map(([end, text]) => (
              <View
                key={end}
                center
                f={1}
                h={52}
                testID={`sheet-${end}`}
                disabled={isBusy}
                onPress={() => choose(end)}
                style={styles.other}
              >
                <Text style={styles.button}>{text}</Text>
              </View>
            ))}
          </View>
        </View>
        {failure ? (
          <Text mt={16} role="alert" style={styles.failure}>
            {failure}
          </Text>
        ) : null}
      </View>
    </BottomSheet>
  );
};

export default PaymentSheet;

const others: [PaymentEnd, string][] = [
  ['failed', 'Let it fail'],
  ['cancelled', 'Cancel'],
];

const styles = StyleSheet.create({
  note: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#272A2E',
    fontFamily: 'Nexa-TextRegular',
    fontSize: 13,
    lineHeight: 18,
    color: Colors.WHITE_WHITE_2,
  },
  amount: { fontFamily: 'Nexa-ExtraBold', fontSize: 34, lineHeight: 42, color: Colors.WHITE_WHITE_1 },
  way: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_3 },
  other: { borderWidth: 1, borderColor: '#2F3235', borderRadius: 26 },
  button: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  failure: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: '#E5606B' },
});
