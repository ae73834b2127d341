import { LinearGradient } from 'expo-linear-gradient';
import { type Animated, StyleSheet } from 'react-native';
import { back } from '@/platform/navigation';
import { FloatingBar } from './FloatingBar';
import { blueToGround } from './HeaderBand';
import { HeaderFade } from './HeaderFade';
import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

interface FloatingTitleProps {
  title: string;
  scrolled: Animated.Value;
  /** Where it is there. */
  until: number;
}

/** Takes the place of a page's picture once that has scrolled away: the page's name, and the way back. */
export const FloatingTitle = ({ title, scrolled, until }: FloatingTitleProps) => (
  <FloatingBar scrolled={scrolled} from={0} until={until} height={110}>
    <LinearGradient colors={blueToGround} locations={[0, 0.6, 1]} style={StyleSheet.absoluteFill} />
    <View row ai="center" onPress={() => back()} testID="back" style={styles.row}>
      <View center style={styles.disc}>
        <Picture name="back-button-new" width={20} />
      </View>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
        {title}
      </Text>
    </View>
    <HeaderFade />
  </FloatingBar>
);

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 16, bottom: 12, paddingRight: 16, gap: 14 },
  disc: { width: 40, height: 40, borderRadius: 20, backgroundColor: 'rgba(12, 12, 13, 0.6)' },
});
