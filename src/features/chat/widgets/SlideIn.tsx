import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Where something comes from, in points beside its place, and how long that takes. */
export interface Entrance {
  x?: number;
  y?: number;
  delay?: number;
  duration?: number;
}

interface SlideInProps {
  /** Judged once, when it appears; without it, it is simply there. */
  from?: Entrance;
  children: ReactNode;
}

/** Fades in on the way to its place. */
export const SlideIn = ({ from, children }: SlideInProps) => {
  const [entrance] = useState(() => from && { ...from, way: new Animated.Value(0) });
  useEffect(() => {
    if (!entrance) return;
    const { way, delay, duration = 200 } = entrance;
    Animated.timing(way, { toValue: 1, delay, duration, useNativeDriver: Platform.OS !== 'web' }).start();
  }, []);
  if (!entrance) return children;
  const { way, x = 0, y = 0 } = entrance;
  const comeFrom = (start: number) => way.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  return (
    <Animated.View
      style={{ opacity: way, transform: [{ translateX: comeFrom(x) }, { translateY: comeFrom(y) }] }}
    >
      {children}
    </Animated.View>
  );
};
