import { Animated, StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';

/** What lies over the heart's outline while `time` runs from 0 to 1. */
export type HeartAnimation = (time: Animated.Value) => React.ReactNode;

export const heartSize = 20;

/** A new favourite: the heart grows out of its middle. */
export const heartFillAnimation: HeartAnimation = (time) => (
  <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale: time }] }]}>
    <Picture name="heart" width={heartSize} />
  </Animated.View>
);

/** One that is taken back: the heart cracks, and its halves fall apart. */
export const heartBreakAnimation: HeartAnimation = (time) => {
  const fall = (way: number) => {
    const over = (outputRange: number[] | string[]) =>
      time.interpolate({ inputRange: [0, 0.35, 1], outputRange });
    return {
      opacity: over([1, 1, 0]),
      transform: [
        { translateX: over([0, way, 6 * way]) },
        { translateY: over([0, 0, 9]) },
        { rotate: over(['0deg', `${8 * way}deg`, `${40 * way}deg`]) },
      ],
    };
  };
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, fall(-1)]}>
        <Picture name="heart-left-half" width={heartSize} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, fall(1)]}>
        <Picture name="heart-right-half" width={heartSize} />
      </Animated.View>
    </>
  );
};
