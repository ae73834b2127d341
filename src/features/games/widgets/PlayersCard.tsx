import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface PlayersCardProps {
  /** Fills the whole track. */
  totalCount?: number | string;
  currentCount?: number;
  /** Players at which the first gift box opens, and the last one. */
  min?: number | string;
  max?: number | string;
  /** An illustration of a rule, with fixed words beside it. */
  refund_policy?: boolean;
}

/** How near a game's players are to their reward. */
export const PlayersCard = ({
  totalCount,
  currentCount = 0,
  min,
  max,
  refund_policy = false,
}: PlayersCardProps) => {
  const [total, first, last] = [totalCount, min, max].map(Number);
  // More players than the scheme counts fill no more than the track.
  const filled = total > 0 ? Math.min(100, (100 * currentCount) / total) : 0;
  return (
    <LinearGradient colors={['#0F1F3C', '#0B182E']} style={styles.card}>
      <Text testID="reward-players" style={styles.count}>
        {`${currentCount} ${currentCount === 1 ? 'Player' : 'Players'}`}
      </Text>
      <View row ai="center" style={styles.line}>
        {refund_policy && <Picture name="People" width={20} />}
        <View f={1} style={styles.track}>
          <LinearGradient colors={['#4587F7', '#2769DA']} style={[styles.fill, { width: `${filled}%` }]} />
          {/* Where all of the reward takes no more players than some of it, there is one box. */}
          {first > 0 && first !== last && (
            <GiftBox
              count={first}
              picture={currentCount >= first ? 'gift_box' : 'min_gift_box'}
              isOpen={currentCount >= first}
              left={(100 * first) / last - 4}
            />
          )}
          {last > 0 && (
            <GiftBox
              count={last}
              picture={currentCount >= last ? 'max_gift_box' : 'gift_box_1'}
              isOpen={currentCount >= last}
            />
          )}
        </View>
        {refund_policy && <Text style={[styles.count, styles.light]}>5/12</Text>}
      </View>
    </LinearGradient>
  );
};

interface GiftBoxProps {
  count: number;
  picture: string;
  isOpen: boolean;
  /** Percent of the track; at its end where nothing is said. */
  left?: number;
}

const GiftBox = ({ count, picture, isOpen, left }: GiftBoxProps) => (
  <View
    accessible
    role="img"
    aria-label={`Reward at ${count} players`}
    ai="center"
    jc="space-between"
    style={[styles.gift, left === undefined ? { right: -1 } : { left: `${left}%` }]}
  >
    <Text style={[styles.count, isOpen && styles.light]}>{count}</Text>
    <Picture name={picture} width={isOpen ? 34 : 28} />
  </View>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: 18, paddingTop: 16, paddingBottom: 26, borderRadius: 12 },
  count: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: '#7F8CA8' },
  light: { color: Colors.WHITE_WHITE_1 },
  line: { marginTop: 26, gap: 12 },
  track: { height: 8, borderRadius: 4, backgroundColor: '#1A2842' },
  fill: { height: 8, borderRadius: 4 },
  gift: { position: 'absolute', bottom: -8, height: 60 },
});
