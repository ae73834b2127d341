import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface MvpCardProps {
  title: string;
  subTitle: string;
  /** Stands out at the end of the line, or in one of its own. */
  timeAfter?: string;
  time?: string;
  onClick: () => void;
}

/** Leads to the vote for the best player, or to how it stands. */
export const MvpCard = ({ title, subTitle, timeAfter, time, onClick }: MvpCardProps) => (
  <View onPress={onClick} testID={title} ao={0.9}>
    <LinearGradient colors={['#1E1B16', '#141312']} style={styles.card}>
      <View center style={[styles.disc, { top: time ? -34 : -50 }]}>
        <View center style={[styles.disc, styles.inner]}>
          <Picture name="mvp_icon_1" width={40} />
        </View>
      </View>
      <View row ai="center" style={styles.title}>
        <Text style={styles.heading}>{title}</Text>
        <Picture name="front-button-white" width={14} />
      </View>
      <Text fs={15} lh={22} c={Colors.WHITE_2_5}>
        {subTitle}
        <Text ff="Nexa-Bold" fs={15} lh={22} c="#FFBE43">
          {timeAfter}
        </Text>
      </Text>
      {time ? <Text style={styles.time}>{time}</Text> : null}
    </LinearGradient>
  </View>
);

const styles = StyleSheet.create({
  card: {
    minHeight: 104,
    justifyContent: 'center',
    padding: 18,
    paddingRight: 100,
    gap: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#2F2A20',
    borderRadius: 14,
  },
  title: { gap: 8 },
  heading: {
    flexShrink: 1,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  time: { fontFamily: 'Nexa-Bold', fontSize: 17, lineHeight: 24, color: '#FFBE43' },
  disc: {
    position: 'absolute',
    right: -30,
    width: 180,
    height: 180,
    borderRadius: 90,
    backgroundColor: 'rgba(255, 193, 7, 0.03)',
  },
  inner: { position: 'relative', right: 0, width: 88, height: 88 },
});
