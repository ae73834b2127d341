import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { scaled } from '@/ui/scaled';
import { Colors, Text, View } from '@/ui/UiKit';

/** Leads to the choice of a day and time. */
export const HeadingComponent = ({ pickDate }: { pickDate: () => void }) => (
  <View onPress={pickDate} testID="pick-date-and-time" ao={0.9} style={styles.card}>
    <LinearGradient
      colors={['#1B2A4A', '#15181D']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <View f={1} jc="center" pl={16}>
      <Text style={styles.title}>{'Looking for a specific\ndate & time?'}</Text>
      <View row ai="center" mt={10} style={{ gap: 8 }}>
        <Text numberOfLines={1} fs={scaled(14)} lh={19} c={Colors.WHITE_WHITE_2}>
          Filter venues by availability
        </Text>
        <Picture name="front-button-white" width={11} />
      </View>
    </View>
    <View>
      <Picture name="hosting_filter" width={scaled(124)} />
    </View>
  </View>
);

const height = 130;

/** With the space below it. */
export const headingHeight = height + 28;

const styles = StyleSheet.create({
  card: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  title: {
    fontFamily: 'Nexa-ExtraBold',
    fontSize: scaled(18),
    lineHeight: scaled(25),
    color: Colors.WHITE_WHITE_1,
  },
});
