import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

interface GlidingProps {
  index: number;
  /** Of each row of the list. */
  height: number;
  children: ReactNode;
}

/** A row that moves to its new place when the order of the list changes. */
export const Gliding = ({ index, height, children }: GlidingProps) => {
  const [shift] = useState(() => new Animated.Value(0));
  const before = useRef(index);
  useLayoutEffect(() => {
    const way = before.current - index;
    before.current = index;
    if (way === 0) return;
    shift.setValue(way * height);
    Animated.timing(shift, { toValue: 0, duration: 300, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [index]);
  return <Animated.View style={{ transform: [{ translateY: shift }] }}>{children}</Animated.View>;
};
