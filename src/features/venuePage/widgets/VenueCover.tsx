import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { CoverPictures } from '@/features/venues/widgets/CoverPictures';
import { CoverControl } from '@/ui/CoverControl';
import { useDeviceWidth } from '@/ui/Device';
import { asWayBack } from '@/ui/lastPress';
import { Picture } from '@/ui/Picture';
import { Colors, Device, Text, View } from '@/ui/UiKit';
import { useTopRow } from '@/ui/useTopRow';

interface VenueCoverProps {
  venue: Venue;
  /** How far the page has scrolled. */
  scrolled?: Animated.Value;
  onBack: () => void;
  onShare: () => void;
  onPress: () => void;
}

export const coverHeight = 346;

/** The venue's pictures across the top of its page. They fade as the page scrolls, and grow when it is pulled down. */
export const VenueCover = ({ venue: { venue }, scrolled, onBack, onShare, onPress }: VenueCoverProps) => {
  const [shown, setShown] = useState(0);
  const top = useTopRow();
  const width = useDeviceWidth();
  const pictures = venue.venue_cover_picture ?? [];

  return (
    <Animated.View style={[styles.cover, scrolled && follow(scrolled)]}>
      {pictures.length > 0 ? (
        <CoverPictures
          pictures={pictures}
          width={width}
          height={coverHeight}
          onPress={onPress}
          onShow={setShown}
        />
      ) : (
        <View center style={StyleSheet.absoluteFill}>
          <Picture name="Venue" width={72} tint="#3A3E45" />
        </View>
      )}
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(12, 12, 13, 0.65)', 'rgba(12, 12, 13, 0)']}
        style={styles.shade}
      />
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(12, 12, 13, 0)', Colors.BLACK_BG_BLACK]}
        style={styles.fade}
      />
      <View row style={[styles.controls, { top }]}>
        <CoverControl icon="back-button" onPress={asWayBack(onBack)} testID="back" label="Back" />
        <CoverControl icon="venue-share-new" onPress={onShare} testID="share" label="Share" />
      </View>
      {pictures.length > 0 && (
        <View style={styles.counter} pointerEvents="none">
          <Text says={`Picture ${shown + 1} of ${pictures.length}`} style={styles.count}>
            {`${shown + 1}/${pictures.length}`}
          </Text>
        </View>
      )}
    </Animated.View>
  );
};

const follow = (scrolled: Animated.Value) => ({
  opacity: scrolled.interpolate({ inputRange: [0, 340], outputRange: [1, 0], extrapolate: 'clamp' }),
  transform: [
    {
      scale: scrolled.interpolate({
        inputRange: [-Device.height, 0],
        outputRange: [4, 1],
        extrapolateRight: 'clamp',
      }),
    },
  ],
});

const styles = StyleSheet.create({
  cover: { height: coverHeight, backgroundColor: Colors.DARK_GREY, transformOrigin: 'bottom' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 130 },
  fade: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 96 },
  controls: { position: 'absolute', left: 16, right: 16, justifyContent: 'space-between' },
  counter: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(12, 12, 13, 0.7)',
  },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
});
