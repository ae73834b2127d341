import { StyleSheet } from 'react-native';
import { indianRupeeComma1 } from '@/domain/money';
import { CircularImage } from '@/ui/CircularImage';
import { moneyText } from '@/ui/moneyText';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import type { HistoryRow } from '../history';

interface TransactionItemProps {
  data: HistoryRow;
  /** Lists what the line sums up. */
  onInfo: () => void;
}

/** One movement of a game's wallet. */
export const TransactionItem = ({ data, onInfo }: TransactionItemProps) => {
  const { title, extra, refunds, badge, subtitle, imageUrl, date, amount } = data;
  return (
    <View accessible={!refunds} row style={{ gap: 14 }}>
      <View>
        {badge === 'Check' ? (
          <View center w={44} h={44} br={22} bg="#272A2E">
            <Picture name="Venue" width={24} />
          </View>
        ) : (
          <CircularImage url={imageUrl} size={44} defaultImage="empty_user_profile" />
        )}
        {badge && (
          <View style={styles.badge}>
            <Picture name={badge} width={18} />
          </View>
        )}
      </View>
      <View f={1} style={{ gap: 2 }}>
        <View row style={{ gap: 8 }}>
          <View row f={1} ai="center" style={styles.words}>
            <Text numberOfLines={1} style={moneyText.itemTitle}>
              {title}
            </Text>
            {refunds && (
              <View testID="player refunds" aria-label="Player refunds" onPress={onInfo} hitSlop={12}>
                <Picture name="service-info" width={16} />
              </View>
            )}
            {extra ? (
              <View row ai="center" style={{ gap: 6 }}>
                <View style={styles.dot} />
                <Text style={[moneyText.itemSubtitle, styles.extra]}>{extra}</Text>
              </View>
            ) : null}
          </View>
          <Text style={styles.amount}>
            {`${amount < 0 ? '-' : '+'} ${indianRupeeComma1(Math.abs(amount))}`}
          </Text>
        </View>
        {subtitle ? (
          <Text numberOfLines={1} style={moneyText.itemSubtitle}>
            {subtitle}
          </Text>
        ) : null}
        <Text numberOfLines={1} style={styles.date}>
          {date}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -4,
    top: 28,
    borderRadius: 10,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  // Both take a line of their own on a narrow phone.
  words: { flexWrap: 'wrap', columnGap: 6 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.BLUE_BLUE_1 },
  extra: { flexShrink: 1 },
  date: { fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  amount: {
    fontFamily: 'Nexa-TextBold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
});
