import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { RewardPreview } from '@/domain/routes';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { Device } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface GatherAndWinCardProps extends RewardPreview {
  from?: 'vesk_coin' | 'others';
  /** On a game's page, which has spacing of its own. */
  type?: 'game_info' | 'others';
  booking_id?: string;
}

/** Tells what a full game can win, and opens how that works, with the game as its example. */
export const GatherAndWinCard = ({
  from = 'vesk_coin',
  type = 'others',
  booking_id = '',
  sport = 'football',
  ...preview
}: GatherAndWinCardProps) => {
  const dispatch = useAppDispatch();
  const explain = () => {
    push('RewardsKnowmore', { sport, from, data: { users: 1, ...preview, sport } });
    dispatch(storeMixPanelEvent('Hosting - Learn about Gather & Win', { 'Booking ID': booking_id }));
  };
  return (
    <View mb={type !== 'game_info' && 32} ao={1} onPress={explain} testID="Gather & Win">
      <LinearGradient
        colors={['#371F5E', '#12234A']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <View f={1} jc="center">
          <Text style={styles.title}>Gather & Win</Text>
          <Text style={styles.text}>Get players to join and</Text>
          <View row ai="center" style={{ gap: 5 }}>
            <Text style={styles.text}>win upto</Text>
            <Text says="500 Vesk coins" style={[styles.text, styles.coins]}>
              500
            </Text>
            <Picture name="vesk_coin_blue" width={16} />
            <Picture name="front-button-white" width={12} tint={Colors.BLUE_BLUE_1} />
          </View>
        </View>
        <Picture name="reward_eligible" width={Device.width < 340 ? 90 : 104} />
      </LinearGradient>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    height: 126,
    paddingLeft: 18,
    paddingRight: 12,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: '#2B3340',
    borderRadius: 14,
    overflow: 'hidden',
  },
  title: {
    marginBottom: 6,
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 19,
    lineHeight: 26,
    color: Colors.WHITE_WHITE_1,
  },
  text: { fontSize: 15, lineHeight: 21, color: Colors.WHITE_2_5 },
  coins: { fontFamily: 'Nexa-Bold', color: Colors.BLUE_BLUE_1 },
});
