import { StyleSheet } from 'react-native';
import { Text, View } from '@/ui/UiKit';

interface FillBarProps {
  taken: number;
  limit: number;
}

/** How full a game is. The count may be above the limit, the bar ends at it. */
export const FillBar = ({ taken, limit }: FillBarProps) => (
  <View row ai="center" f={1} style={styles.row}>
    <View f={1} style={styles.track}>
      <View w={`${Math.min(100, Math.round((100 * taken) / limit))}%`} style={styles.fill} />
    </View>
    <Text style={styles.count}>{`${taken}/${limit}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { gap: 12 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '#2B3340' },
  fill: { height: 8, borderRadius: 4, backgroundColor: '#376DC8' },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 22, color: '#E8E9ED' },
});
