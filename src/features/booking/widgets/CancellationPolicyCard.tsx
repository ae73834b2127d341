import { StyleSheet } from 'react-native';
import { minutesUntil } from '@/domain/games';
import { trueTimes } from '@/domain/slotRows';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

interface CancellationPolicyCardProps {
  /** The start of the first slot, as its row has it. */
  start_time: string;
  /** Hours before it. */
  cancellation_time: number;
  /** The last moment, ready to show. */
  cancel_time: string;
}

/** Until when the booking can be cancelled for free. */
export const CancellationPolicyCard = ({
  start_time,
  cancellation_time,
  cancel_time,
}: CancellationPolicyCardProps) => {
  const { start_time_utc } = trueTimes({ start_time, end_time: start_time });
  const isExpired = useAsOfNow((now) => minutesUntil(start_time_utc, now) < cancellation_time * 60);
  return (
    <View>
      <CartTitle text="Cancellation Policy" />
      {isExpired ? (
        <Text style={styles.text}>
          {
            'Safe cancellation has expired for this game.\nIf you cancel, you will lose the entire amount paid.'
          }
        </Text>
      ) : (
        <>
          <Text style={styles.text}>
            {'Cancel before '}
            <Text testID="cancellationValue" style={[styles.text, styles.time]}>{`${cancel_time} `}</Text>
            to avail a refund. Service fee is non-refundable.
          </Text>
          <Text mt={12} style={styles.text}>
            If you cancel after the above time, you will lose the entire amount paid.
          </Text>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_2 },
  time: { fontFamily: 'Nexa-TextBold', color: Colors.BLUE_BLUE_1 },
});
