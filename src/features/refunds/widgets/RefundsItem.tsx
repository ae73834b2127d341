import { StyleSheet } from 'react-native';
import type { RefundPayout } from '@/domain/records';
import { refundState } from '@/domain/refunds';
import { BookingSummaryCard } from '@/ui/BookingSummaryCard';
import { Colors, Text, View } from '@/ui/UiKit';
import { StatusChip } from './StatusChip';

interface RefundsItemProps {
  item: RefundPayout;
  handleClick: () => void;
}

/** A refund in the player's list. */
export const RefundsItem = ({ item, handleClick }: RefundsItemProps) => {
  const { _id, total_amount, coin = 0, status, game_id, game = game_id } = item;
  return (
    <View onPress={handleClick} testID={`refund ${_id}`} style={styles.card}>
      <View row ai="center" jc="space-between" style={styles.head}>
        <Text style={styles.amount}>{`₹ ${(total_amount || coin).toFixed(2)}`}</Text>
        <StatusChip state={refundState(status)} />
      </View>
      {game && <BookingSummaryCard booking={game_id ?? game} />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: Colors.BLACK_CARD_BLACK },
  head: { paddingHorizontal: 16, paddingTop: 16 },
  amount: { fontFamily: 'Nexa-TextBold', fontSize: 17, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
