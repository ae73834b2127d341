import { StyleSheet } from 'react-native';
import { Colors, Text, View } from '@/ui/UiKit';
import { EntranceCard } from './EntranceCard';

/** The way to the rewards. */
export const WinBig = ({ onPress }: { onPress: () => void }) => (
  <View mt={40}>
    <View row ai="center" ph={16}>
      <View style={styles.rule} />
      <View mh={16}>
        <Text role="heading" style={styles.title}>
          Win Big
        </Text>
        <View style={styles.underline} />
      </View>
      <View style={styles.rule} />
    </View>
    <EntranceCard
      title="Gather & Win"
      text="See how your games earn rewards"
      picture="home_rewards"
      height={150}
      colors={['#6A3BD6', '#23104F']}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  rule: { flex: 1, height: 1, backgroundColor: Colors.SEPERATOR_SEPERATOR },
  title: { fontFamily: 'Caveat-Bold', fontSize: 32, lineHeight: 40, color: Colors.WHITE_WHITE_1 },
  underline: {
    height: 3,
    width: 62,
    marginTop: -2,
    marginLeft: 14,
    borderRadius: 2,
    backgroundColor: Colors.COMPLEMENTARY_COLORS_YELLOW,
    transform: [{ rotate: '-4deg' }],
  },
});
