import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Opacity of something that appears softly, without the motion library. */
export const useFadeIn = (delay: number) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 1,
      delay,
      duration: 200,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return opacity;
};
