import { StyleSheet } from 'react-native';
import { BillLine } from './BillLine';
import { Divider } from './Divider';
import { moneyText } from './moneyText';
import { Text } from './Text';
import { TornEdge } from './TornEdge';
import { Colors } from './theme';
import { View } from './View';

/** One row of a bill. */
export interface BillRow {
  title?: string;
  /** An amount as it is shown. */
  value?: string;
  /** Whose it is. */
  imageUrl?: string;
  /** Small lines below. */
  extraText?: string;
  coinData?: string;
  /** Explains the row; it then carries the sign for that. */
  handleClick?: () => void;
}

interface SheetCardProps {
  /** Over the card. */
  heading?: string;
  data?: BillRow[];
  total?: { title: string; value: string };
  totalBlue?: boolean;
  /** Its amounts are being worked out. */
  isLoading?: boolean;
  /** Ends like a paper bill. */
  bottom?: boolean;
}

/** A bill on a card: its rows, and what they come to. */
export const SheetCard = ({ heading, data = [], total, totalBlue, isLoading, bottom }: SheetCardProps) => (
  <View style={{ gap: 12 }}>
    {heading ? (
      <Text role="heading" style={moneyText.header}>
        {heading}
      </Text>
    ) : null}
    <View>
      <View style={[styles.card, bottom && styles.torn]}>
        {data.map(({ title = '', value = '', imageUrl, extraText, coinData, handleClick }, at) => (
          <View key={`${title}${at}`}>
            <BillLine
              label={title}
              amount={value}
              imageUrl={imageUrl}
              isLoading={isLoading}
              onExplain={handleClick}
            />
            {[extraText, coinData].map((words) =>
              words ? (
                <Text key={words} ml={imageUrl === undefined ? 0 : 34} style={styles.extra}>
                  {words}
                </Text>
              ) : null,
            )}
          </View>
        ))}
        {total && (
          <>
            {data.length > 0 && <Divider />}
            <BillLine
              label={total.title}
              amount={total.value}
              isLoading={isLoading}
              color={totalBlue ? Colors.BLUE_BLUE_1 : Colors.WHITE_WHITE_1}
            />
          </>
        )}
      </View>
      {bottom && <TornEdge />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, gap: 14, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
  extra: { fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_3 },
  torn: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
