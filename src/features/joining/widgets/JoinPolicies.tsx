import { StyleSheet } from 'react-native';
import { CartTitle } from '@/features/checkout/widgets/CartTitle';
import { Colors, Text, View } from '@/ui/UiKit';

export const RefundPolicyNote = () => (
  <View>
    <CartTitle text="Refund Policy" />
    <Text style={styles.text}>
      If the game doesn't happen due to a lack of players or unavailability of the venue, your entire payment
      will be refunded.
    </Text>
  </View>
);

interface CancellationPolicyProps {
  /** Hours before the start. */
  safe_to_leave: number;
  /** Fewer are left. */
  is_leave_time_expired: boolean;
  /** The host has booked the slot. */
  booking_status: boolean;
}

/** Until when a player can leave a game without a fee. */
export const CancellationPolicy = ({
  safe_to_leave,
  is_leave_time_expired,
  booking_status,
}: CancellationPolicyProps) => {
  const paragraphs =
    cancellationWords[booking_status ? 'booked' : 'open'][is_leave_time_expired ? 'late' : 'early'];
  return (
    <View>
      <CartTitle text="Cancellation Policy" />
      {paragraphs.map((paragraph, at) => {
        const [before, after] = paragraph.split('#');
        return (
          <Text key={at} mt={at > 0 && 12} style={styles.text}>
            {before}
            {after && <Text style={styles.hours}>{`${safe_to_leave} hrs before`}</Text>}
            {after}
          </Text>
        );
      })}
    </View>
  );
};

/** "#" stands for the hours. */
const cancellationWords = {
  open: {
    early: [
      'Until the host books the slot, you may leave the game at any time to avail a refund of your share.',
      'Once the slot is booked, you need to leave # the start time to avail a refund. Service fee is non-refundable.',
    ],
    late: [
      'Until the host books the slot, you may leave the game at any time to avail a refund of your share. Service fee is non-refundable.',
      'If you leave after the slot is booked, you will be charged a cancellation fee.',
    ],
  },
  booked: {
    early: [
      'You may leave the game # the start time to avail a refund of your share. Service fee is non-refundable.',
      'If you leave after the above mentioned time, you will be charged a cancellation fee.',
    ],
    late: [
      'Safe cancellation has expired for this game.\nIf you leave, you will be charged a cancellation fee.',
    ],
  },
};

const styles = StyleSheet.create({
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_WHITE_2 },
  hours: { fontFamily: 'Nexa-TextBold', color: Colors.BLUE_BLUE_1 },
});
