import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { back } from '@/platform/navigation';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

type CollectionBarProps = {
  name: string;
  /** How far the page has scrolled. */
  scrolled: Animated.Value;
};

/** Slides in over the list once the cover has scrolled away. */
export const CollectionBar = ({ name, scrolled }: CollectionBarProps) => (
  <Animated.View style={[styles.bar, follow(scrolled)]}>
    <LinearGradient
      colors={['#0B2F78', Colors.BLACK_BG_BLACK]}
      style={{ paddingTop: Math.max(useSafeAreaInsets().top, 12) }}
    >
      <View row ai="center" ph={16} h={52} onPress={() => back()} testID={`back from ${name}`}>
        <Picture name="back-button" width={22} />
        <Text numberOfLines={1} f={1} ml={14} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
          {name}
        </Text>
      </View>
    </LinearGradient>
    <LinearGradient colors={[Colors.BLACK_BG_BLACK, 'rgba(12, 12, 13, 0)']} style={styles.fade} />
  </Animated.View>
);

const follow = (scrolled: Animated.Value) => {
  const over = (outputRange: [number, number]) =>
    scrolled.interpolate({ inputRange: [0, 250], outputRange, extrapolate: 'clamp' });
  return { opacity: over([0, 1]), transform: [{ translateY: over([-250, 0]) }] };
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  fade: { height: 24, pointerEvents: 'none' },
});
