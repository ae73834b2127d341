import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
} from 'react-native';
import { Colors } from './theme';

interface FloatingBarProps {
  /** How far the page has scrolled. */
  scrolled: Animated.Value;
  /** Where the bar begins to come, and where it is there. */
  from: number;
  until: number;
  /** Else it is as high as its content. */
  height?: number;
  children: ReactNode;
}

/** Slides in over a page once the picture at its top has scrolled away. */
export const FloatingBar = ({ scrolled, from, until, height, children }: FloatingBarProps) => {
  const isShown = useIsShown(scrolled, from);
  const opacity = scrolled.interpolate({
    inputRange: [from, until],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const translateY = scrolled.interpolate({
    inputRange: [0, until],
    outputRange: [-until, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      style={[styles.bar, { height, opacity, transform: [{ translateY }] }, !isShown && styles.away]}
    >
      {children}
    </Animated.View>
  );
};

/** Until the bar comes, neither the keyboard nor a screen reader shall find its controls beside the picture's. */
const useIsShown = (scrolled: Animated.Value, from: number) => {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const listener = scrolled.addListener(({ value }) => setShown(value > from));
    return () => scrolled.removeListener(listener);
  }, [scrolled, from]);
  return isShown;
};

/** For an animated scroll view: how far it has scrolled, and the handler that keeps count. */
export const useScrolled = () => {
  const [scrolled] = useState(() => new Animated.Value(0));
  const follow = Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
    useNativeDriver: Platform.OS !== 'web',
  });
  return { scrolled, onScroll: Platform.OS === 'web' ? followWhileShown(follow) : follow };
};

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** The browser tells of the end of a scroll late: a page covered by then has no height, and seems to be at its top. */
const followWhileShown =
  (follow: ScrollHandler): ScrollHandler =>
  (event) => {
    if (event.nativeEvent.layoutMeasurement.height > 0) follow(event);
  };

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  away: { display: 'none' },
});
