import { type Animated, StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { FloatingBar } from '@/ui/FloatingBar';
import { asWayBack } from '@/ui/lastPress';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { useTopRow } from '@/ui/useTopRow';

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
  return (
    <FloatingBar scrolled={scrolled} from={250} until={346} height={top + 56}>
      <View style={[StyleSheet.absoluteFill, styles.cover]}>
        <Image
          uri={venue.venue_cover_picture?.[0] ?? ''}
          resizeMode="cover"
          blurRadius={5}
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View row ai="center" style={[styles.row, { marginTop: top }]}>
        <View
          row
          ai="center"
          f={1}
          onPress={asWayBack(onBack)}
          testID="back"
          aria-label={`Back from ${venue.name}, ${venue.area}`}
          hitSlop={8}
          style={styles.title}
        >
          <Picture name="back-button" width={22} />
          <Text numberOfLines={1} style={styles.name}>
            {`${venue.name}, ${venue.area}`}
          </Text>
        </View>
        <View onPress={onShare} testID="share" aria-label="Share" hitSlop={12}>
          <Picture name="venue-share-new" width={20} />
        </View>
      </View>
    </FloatingBar>
  );
};

const styles = StyleSheet.create({
  // What is blurred spreads over its edge.
  cover: { overflow: 'hidden' },
  shade: { backgroundColor: 'rgba(18, 19, 21, 0.86)' },
  row: { height: 40, paddingHorizontal: 20, gap: 20 },
  title: { gap: 14 },
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 25, color: Colors.WHITE_WHITE_1 },
});
