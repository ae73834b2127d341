import { StyleSheet } from 'react-native';
import { india, type Time } from '@/domain/time';
import { Colors, Text, View } from '@/ui/UiKit';

/** The strip between the messages of two days. */
export const ChatDate = ({ date }: { date: Time }) => (
  <View row ai="center" style={styles.strip}>
    <View style={styles.line} />
    <Text fs={13} lh={18} c={Colors.WHITE_WHITE_3}>
      {india(date).format('ddd, Do MMM')}
    </Text>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  strip: { marginTop: 20, marginBottom: 16, gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: Colors.SEPERATOR_SEPERATOR },
});
