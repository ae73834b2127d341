import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Divider } from '@/ui/Divider';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface CancelCardProps {
  title: string;
  /** What is left. */
  time?: string;
  note: string;
  /** There is no time left. */
  isOver?: boolean;
}

export const CancelCard = ({ title, time, note, isOver = false }: CancelCardProps) => (
  <LinearGradient colors={['#27292D', '#191A1C']} style={styles.card}>
    <View row ai="center" style={styles.head}>
      <Picture name={isOver ? 'leave_timer_over' : 'leave_timer'} width={34} />
      <View f={1}>
        <Text style={styles.title}>{title}</Text>
        {time && (
          <Text testID="time-to-leave" style={styles.time}>
            {time}
          </Text>
        )}
      </View>
    </View>
    <Divider />
    <Text style={styles.note}>{note}</Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  card: { marginTop: 36, padding: 16, gap: 14, borderRadius: 10 },
  head: { gap: 14 },
  title: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_2 },
  time: { fontFamily: 'Nexa-ExtraBold', fontSize: 25, lineHeight: 32, color: Colors.BLUE_BLUE_1 },
  note: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 21, color: Colors.WHITE_2_5 },
});
