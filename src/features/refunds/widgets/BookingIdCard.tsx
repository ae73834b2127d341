import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { refundState } from '@/domain/refunds';
import { Divider } from '@/ui/Divider';
import { moneyText } from '@/ui/moneyText';
import { Colors, Text, View } from '@/ui/UiKit';
import { StatusChip } from './StatusChip';

interface BookingIdCardProps {
  /** Nothing while it isn't known. */
  booking_id?: string;
  children?: ReactNode;
}

export const BookingIdCard = ({ booking_id, children }: BookingIdCardProps) => (
  <View style={styles.card}>
    {booking_id ? <Fact name="Booking ID" value={`#${booking_id}`} /> : null}
    {children}
  </View>
);

interface NewBookingIdCardProps extends BookingIdCardProps {
  amount: number;
  status: string;
}

/** With what comes back, and how far it is. */
export const NewBookingIdCard = ({ booking_id, amount, status }: NewBookingIdCardProps) => (
  <BookingIdCard booking_id={booking_id}>
    {booking_id ? <Divider /> : null}
    <View row ai="center" jc="space-between">
      <Fact name="Refund amount" value={`Rs. ${amount.toFixed(2)}`} />
      <StatusChip state={refundState(status)} />
    </View>
  </BookingIdCard>
);

const Fact = ({ name, value }: { name: string; value: string }) => (
  <View style={{ gap: 4 }}>
    <Text style={moneyText.itemSubtitle}>{name}</Text>
    <Text style={moneyText.paymentName}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, gap: 16, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
});
