import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

interface SlideInProps {
  /** Judged once, when it appears. */
  isNew: boolean;
  children: ReactNode;
}

/** A message that comes while the chat is open rises from below; all others are simply there. */
export const SlideIn = ({ isNew, children }: SlideInProps) => {
  const [way] = useState(() => (isNew ? new Animated.Value(0) : undefined));
  useEffect(() => {
    if (way)
      Animated.timing(way, { toValue: 1, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start();
  }, []);
  if (!way) return children;
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [30, 0] });
  return <Animated.View style={{ opacity: way, transform: [{ translateY }] }}>{children}</Animated.View>;
};
