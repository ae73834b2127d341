import { type ReactNode, startTransition, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
} from 'react-native';
import { useDeviceWidth } from './Device';
import { keyboardDismissMode } from './keyboard';
import { Text } from './Text';
import { Colors } from './theme';
import { turnedByArrows } from './turnedByArrows';
import { useFadeIn } from './useFadeIn';
import { View } from './View';

interface SwipeTabsProps {
  tabs: { title: string; content: ReactNode }[];
  /** The page to begin with. A new value brings that page to the front. */
  page?: number;
  /** Told which page has come to the front. */
  onChange?: (page: number) => void;
  /** The titles share the whole width. */
  wide?: boolean;
  /** Pages fade in when they are built. */
  animated?: boolean;
  /** How much narrower than the window a page is. That room lies between two pages, and half of it at either end. */
  padding?: number;
  /** What stands there: before the first page, between two and after the last. */
  headerComponent?: ReactNode;
  seperatorComponent?: ReactNode;
  footerComponent?: ReactNode;
}

/** Pages side by side, to swipe through or to pick by their titles. Each is built when it first comes into view. */
export const SwipeTabs = ({
  tabs,
  page = 0,
  onChange,
  wide,
  animated,
  padding = 0,
  headerComponent,
  seperatorComponent,
  footerComponent,
}: SwipeTabsProps) => {
  const [current, setCurrent] = useState(page);
  // A second step of the scroll can come before `current` has changed.
  const reported = useRef(page);
  const [seen, setSeen] = useState([page]);
  const [titles, setTitles] = useState<Record<string, LayoutRectangle>>({});
  const pager = useRef<ScrollView>(null);
  const hasWidth = useRef(false);
  const width = useDeviceWidth();
  const [start] = useState({ x: page * width, y: 0 });
  const [scrolled] = useState(() => new Animated.Value(start.x));

  const bring = (index: number) =>
    // A longer way would lead past pages that nobody has asked for.
    pager.current?.scrollTo({ x: index * width, animated: Math.abs(index - current) === 1 });

  useLayoutEffect(() => {
    // The browser knows no `contentOffset`, and pages of another width lie elsewhere.
    pager.current?.scrollTo({ x: current * width, animated: false });
  }, [width]);
  useLayoutEffect(() => {
    if (page !== current) bring(page);
  }, [page]);
  /** The browser can't move pages that were built under another screen: once seen, the first would lie in front. */
  const uncover = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0 && !hasWidth.current)
      pager.current?.scrollTo({ x: current * width, animated: false });
    hasWidth.current = layout.width > 0;
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // Under another screen the browser gives it no width, and it seems to be back at the first page.
    if (layoutMeasurement.width === 0) return;
    scrolled.setValue(contentOffset.x);
    const place = contentOffset.x / width;
    const inView = [Math.floor(place + 0.01), Math.ceil(place - 0.01)].filter((index) => tabs[index]);
    if (inView.some((index) => !seen.includes(index)))
      startTransition(() => setSeen((before) => [...before, ...inView]));
    const nearest = Math.round(place);
    if (nearest === reported.current || !tabs[nearest]) return;
    reported.current = nearest;
    setCurrent(nearest);
    onChange?.(nearest);
  };

  const places = tabs.map(({ title }) => titles[title]);
  return (
    // The header above fades out what scrolls below it, but not the titles.
    <View f={1} zi={1}>
      <View row role="tablist" {...turnedByArrows} style={[styles.titles, wide && styles.wide]}>
        {tabs.map(({ title }, index) => (
          <View
            key={title}
            role="tab"
            testID={title}
            aria-selected={index === current}
            onPress={() => bring(index)}
            onLayout={({ nativeEvent: { layout } }) => setTitles((held) => ({ ...held, [title]: layout }))}
            style={[styles.title, wide && styles.wideTitle]}
          >
            <Text
              fs={16}
              lh={22}
              ff={index === current ? 'Nexa-Bold' : 'Nexa-Regular'}
              c={index === current ? Colors.WHITE_WHITE_1 : Colors.WHITE_WHITE_3}
            >
              {title}
            </Text>
          </View>
        ))}
        {places.every(Boolean) && (
          <Animated.View style={[styles.line, { transform: lineUnder(places, scrolled, width) }]} />
        )}
      </View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        contentOffset={start}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={keyboardDismissMode}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={uncover}
        onScroll={follow}
      >
        {tabs.map(({ title, content }, index) => (
          <View
            key={title}
            // A screen reader would go on into the next one, and the Tab key turn to it.
            aria-hidden={index !== current}
            {...(Platform.OS === 'web' && { inert: index !== current })}
            // Phones would else build its box only while it is hidden, and take all it holds out for that.
            collapsable={false}
            w={width}
            ph={padding / 2}
            style={styles.page}
          >
            {seen.includes(index) && (animated ? <FadedIn>{content}</FadedIn> : content)}
            <View absolute style={{ left: 0, width: padding / 2 }}>
              {index === 0 && headerComponent}
            </View>
            <View absolute style={{ left: width - padding / 2 }}>
              {index < tabs.length - 1 ? seperatorComponent : footerComponent}
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
};

const FadedIn = ({ children }: { children: ReactNode }) => (
  <Animated.View style={{ flex: 1, opacity: useFadeIn(0) }}>{children}</Animated.View>
);

/** Moves and stretches a line of one point, from title to title as the pages go by. */
const lineUnder = (places: LayoutRectangle[], scrolled: Animated.Value, pageWidth: number) => {
  // One title alone has nowhere to go, but two places are the least to move between.
  const stops = places.length > 1 ? places : [places[0], places[0]];
  const follow = (outputRange: number[]) =>
    scrolled.interpolate({
      inputRange: stops.map((_, index) => index * pageWidth),
      outputRange,
      extrapolate: 'clamp',
    });
  return [
    { translateX: follow(stops.map(({ x }) => x)) },
    { scaleX: follow(stops.map((stop) => stop.width)) },
  ];
};

const styles = StyleSheet.create({
  titles: { paddingHorizontal: 8, borderBottomWidth: 1, borderBottomColor: Colors.SEPERATOR_SEPERATOR },
  wide: { paddingHorizontal: 0 },
  title: { paddingHorizontal: 12, paddingTop: 9, paddingBottom: 12 },
  wideTitle: { flex: 1, alignItems: 'center' },
  line: {
    position: 'absolute',
    left: 0,
    bottom: -1,
    width: 1,
    height: 2,
    transformOrigin: 'left',
    backgroundColor: Colors.BLUE_BLUE_1,
  },
  // In the browser a page is otherwise as high as its content: a long list would not scroll.
  page: { height: '100%' },
});
