import { LinearGradient } from 'expo-linear-gradient';
import { useDeferredValue, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useDeviceWidth } from '@/ui/Device';
import { Colors, View } from '@/ui/UiKit';
import { Slide, Slider1 } from './Slides';

const slides = [
  <Slider1 key="1" />,
  <Slide key="2" title={'Join games happening\naround you'} picture="welcome_2" />,
  <Slide key="3" title={'Meet new friends\non court'} picture="welcome_3" />,
  <Slide key="4" title={'Win rewards as\nyou play'} picture="welcome_4" />,
];

/** The slides that introduce the app. Only a swipe moves them, by one page at most. */
export const Carousal = () => {
  const width = useDeviceWidth();
  const [offset] = useState(() => new Animated.Value(0));
  const [active, setActive] = useState(0);
  // The first slide and the button below don't wait for the others.
  const hasOthers = useDeferredValue(true, false);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = nativeEvent.contentOffset.x / width;
    const isAtRest = Math.abs(page - Math.round(page)) < 0.01;
    if (isAtRest) setActive(Math.round(page));
  };

  return (
    <View f={1}>
      <Animated.ScrollView
        horizontal
        pagingEnabled={Platform.OS !== 'web'}
        decelerationRate={0.9}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
          listener: follow,
        })}
        style={webPaging.scroller}
        testID="carousel"
      >
        {slides.map((slide, page) => {
          const opacity = offset.interpolate({
            inputRange: [(page - 1) * width, page * width, (page + 1) * width],
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          });
          return (
            <Animated.View key={slide.key} style={[webPaging.page, { width, opacity }]}>
              {(page === 0 || hasOthers) && slide}
            </Animated.View>
          );
        })}
      </Animated.ScrollView>
      <LinearGradient pointerEvents="none" colors={shade} locations={[0, 0.5, 1]} style={styles.shade} />
      <View row absolute center b={30} style={styles.dots}>
        {slides.map(({ key }, page) => (
          <View key={key} style={[styles.dot, page === active && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
};

const shade = ['rgba(12, 12, 13, 0)', 'rgba(12, 12, 13, 0.2)', Colors.BLACK_BG_BLACK] as const;

// The browser's own way of paging, which React Native's types don't know. Its pages stop each swipe.
const webPaging = (
  Platform.OS === 'web'
    ? {
        scroller: { scrollSnapType: 'x mandatory', cursor: 'grab' },
        page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' },
      }
    : {}
) as { scroller?: ViewStyle; page?: ViewStyle };

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 249 },
  dots: { left: 0, right: 0, pointerEvents: 'none' },
  dot: { width: 8, height: 8, marginHorizontal: 6, borderRadius: 4, backgroundColor: '#2E3336' },
  activeDot: { width: 17, backgroundColor: '#518CF0' },
});
