import { StyleSheet } from 'react-native';
import type { VeskCoinTransaction } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { bookingText, coinRow } from '../coinEntries';

interface CoinTransactionRowProps {
  entry: VeskCoinTransaction;
  write: (amount: number) => string | number;
}

/** Coins that came or went. */
export const CoinTransactionRow = ({ entry, write }: CoinTransactionRowProps) => {
  const { title, picture, id, date, amount } = coinRow(entry, write);
  return (
    <View accessible row h={coinRowHeight(entry)} style={styles.row} testID="coin-entry">
      <View center style={styles.disc}>
        <Picture name={picture} width={24} />
      </View>
      <View f={1} style={{ gap: 3 }}>
        <View row jc="space-between" style={{ gap: 12 }}>
          <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
            {title}
          </Text>
          <Text style={styles.title}>{amount}</Text>
        </View>
        {id && (
          <Text numberOfLines={1} ellipsizeMode="middle" style={styles.text}>
            {id}
          </Text>
        )}
        <Text numberOfLines={1} style={styles.text}>
          {date}
        </Text>
      </View>
    </View>
  );
};

/** With the room below it. */
export const coinRowHeight = (entry: VeskCoinTransaction) => (bookingText(entry) ? 100 : 80);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, gap: 14 },
  disc: { width: 48, height: 48, borderRadius: 24, backgroundColor: Colors.BLACK_CARD_BLACK },
  title: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});
