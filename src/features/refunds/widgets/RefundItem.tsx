import { StyleSheet } from 'react-native';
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
      <View row jc="space-between" style={{ gap: 12 }}>
        <Text style={[styles.text, styles.cardTitle]}>{cardTitle}</Text>
        <Text style={[styles.text, styles.price]}>{price}</Text>
      </View>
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
  text: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  cardTitle: { flexShrink: 1 },
  price: { flexShrink: 0 },
  link: {
    fontFamily: 'Nexa-Bold',
    fontSize: 15,
    lineHeight: 21,
    textDecorationLine: 'underline',
    color: Colors.BLUE_BLUE_1,
  },
});
