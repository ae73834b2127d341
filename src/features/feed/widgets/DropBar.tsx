import { LinearGradient } from 'expo-linear-gradient';
import { type Animated, StyleSheet } from 'react-native';
import { CoverControl } from '@/ui/CoverControl';
import { FloatingBar } from '@/ui/FloatingBar';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface DropBarProps {
  scrolled: Animated.Value;
  onBack: () => void;
}

export const DropBar = ({ scrolled, onBack }: DropBarProps) => (
  <FloatingBar scrolled={scrolled} from={0} until={250} height={100}>
    <LinearGradient colors={['#0A2E75', '#0B1B39']} style={StyleSheet.absoluteFill} />
    <View row ai="center" style={styles.row}>
      <CoverControl icon="back-button-new" onPress={onBack} testID="back" />
      <Text c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
        Game Drops
      </Text>
    </View>
  </FloatingBar>
);

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 16, right: 16, bottom: 10, gap: 14 },
});
