import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { useTopRow } from '../useTopRow';

interface StickyBarProps {
  venue: Venue;
  /** How far the page has scrolled. */
  scrolled: Animated.Value;
  onBack: () => void;
  onShare: () => void;
}

/** Takes over from the cover once that has scrolled away. */
export const StickyBar = ({ venue: { venue }, scrolled, onBack, onShare }: StickyBarProps) => {
  const top = useTopRow();
  const isShown = useIsShown(scrolled);
  return (
    <Animated.View style={[styles.bar, { height: top + 56 }, follow(scrolled), !isShown && styles.away]}>
      <Image
        uri={venue.venue_cover_picture?.[0] ?? ''}
        resizeMode="cover"
        blurRadius={5}
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View row ai="center" style={[styles.row, { marginTop: top }]}>
        <View row ai="center" f={1} onPress={onBack} testID="back" hitSlop={8} style={styles.title}>
          <Picture name="back-button" width={22} />
          <Text numberOfLines={1} style={styles.name}>
            {`${venue.name}, ${venue.area}`}
          </Text>
        </View>
        <View onPress={onShare} testID="share" hitSlop={12}>
          <Picture name="venue-share-new" width={20} />
        </View>
      </View>
    </Animated.View>
  );
};

/** Until the bar comes, neither the keyboard nor a screen reader shall find its controls beside the cover's. */
const useIsShown = (scrolled: Animated.Value) => {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const listener = scrolled.addListener(({ value }) => setShown(value > comesAt));
    return () => scrolled.removeListener(listener);
  }, [scrolled]);
  return isShown;
};

const comesAt = 250;

const follow = (scrolled: Animated.Value) => ({
  opacity: scrolled.interpolate({ inputRange: [comesAt, 346], outputRange: [0, 1], extrapolate: 'clamp' }),
  transform: [
    {
      translateY: scrolled.interpolate({
        inputRange: [0, 350],
        outputRange: [-340, 0],
        extrapolate: 'clamp',
      }),
    },
  ],
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  away: { display: 'none' },
  shade: { backgroundColor: 'rgba(18, 19, 21, 0.86)' },
  row: { height: 40, paddingHorizontal: 20, gap: 20 },
  title: { gap: 14 },
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 25, color: Colors.WHITE_WHITE_1 },
});
