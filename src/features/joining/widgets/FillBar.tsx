import { StyleSheet } from 'react-native';
import { Text, View } from '@/ui/UiKit';

interface FillBarProps {
  taken: number;
  limit: number;
  /** So many of them are guests, who have a colour of their own. */
  guests?: number;
}

/** How full a game is. The count may be above the limit, the bar ends at it. */
export const FillBar = ({ taken, limit, guests = 0 }: FillBarProps) => (
  <View row ai="center" f={1} style={styles.row}>
    <View row f={1} style={styles.track}>
      <View w={partOf(taken - guests, limit)} style={styles.fill} />
      <View w={partOf(guests, limit)} style={[styles.fill, styles.guests]} />
    </View>
    <Text says={`${taken} of ${limit} players`} style={styles.count}>
      {`${taken}/${limit}`}
    </Text>
  </View>
);

const partOf = (spots: number, limit: number) =>
  `${Math.min(100, Math.round((10_000 * spots) / limit) / 100)}%` as const;

const styles = StyleSheet.create({
  row: { gap: 12 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '#2B3340' },
  fill: { height: 8, backgroundColor: '#376DC8' },
  guests: { flexShrink: 1, backgroundColor: '#FFBE43' },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 22, color: '#E8E9ED' },
});
