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
  /** The same for a player without an account: their place in the list. */
  guest?: number;
  /** More than the amount, and crossed out beside it. */
  before?: string;
  /** Small lines below. */
  extraText?: string;
  coinData?: string;
  /** Below them, and where it leads. */
  link?: string;
  onLink?: () => void;
  /** Explains the row; it then carries the sign for that. */
  handleClick?: () => void;
  /** The amount's. */
  testID?: string;
}

interface SheetCardProps {
  /** Over the card. */
  heading?: string;
  data?: BillRow[];
  total?: { title: string; value: string; testID?: string };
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
        {data.map(
          ({ title = '', value = '', extraText, coinData, link, onLink, handleClick, ...row }, at) => {
            const beside = row.imageUrl === undefined ? 0 : 34;
            return (
              <View key={`${title}${at}`}>
                <BillLine
                  {...row}
                  label={title}
                  amount={value}
                  isLoading={isLoading}
                  onExplain={handleClick}
                />
                {[extraText, coinData].map((words) =>
                  words ? (
                    <Text key={words} ml={beside} style={styles.extra}>
                      {words}
                    </Text>
                  ) : null,
                )}
                {link && (
                  <View as="flex-start" ml={beside} mt={4} hitSlop={8} testID={link} onPress={onLink}>
                    <Text style={[styles.extra, styles.link]}>{link}</Text>
                  </View>
                )}
              </View>
            );
          },
        )}
        {total && (
          <>
            {data.length > 0 && <Divider />}
            <BillLine
              label={total.title}
              amount={total.value}
              testID={total.testID}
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
  link: { fontFamily: 'Nexa-Bold', color: Colors.BLUE_BLUE_1 },
  torn: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
