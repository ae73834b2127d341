import { StyleSheet } from 'react-native';
import { BillLine } from '@/ui/BillLine';
import { moneyText } from '@/ui/moneyText';
import { Colors, Text, View } from '@/ui/UiKit';

interface RefundItemProps {
  /** Over the card. */
  title: string;
  cardTitle: string;
  /** As it is shown. */
  price: string;
  onTrack?: () => void;
  mt?: number;
}

/** One refund on a receipt, with the way to where it is. */
export const RefundItem = ({ title, cardTitle, price, onTrack, mt }: RefundItemProps) => (
  <View mt={mt} style={{ gap: 12 }}>
    <Text role="heading" style={moneyText.header}>
      {title}
    </Text>
    <View style={styles.card}>
      <BillLine label={cardTitle} amount={price} color={Colors.WHITE_WHITE_1} />
      {onTrack && (
        <View as="flex-start" hitSlop={8} testID="Track Refund" onPress={onTrack}>
          <Text style={styles.link}>Track Refund</Text>
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, gap: 10, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
  link: {
    fontFamily: 'Nexa-Bold',
    fontSize: 15,
    lineHeight: 21,
    textDecorationLine: 'underline',
    color: Colors.BLUE_BLUE_1,
  },
});
