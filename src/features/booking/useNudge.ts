import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Brings the page's last part into view when bars come to lie over it. `below` is the room that the page keeps under
 * that part.
 */
export const useNudge = (bars: number, below: number) => {
  const ref = useRef<ScrollView>(null);
  const place = useRef({ offset: 0, height: 0, end: 0 });
  useEffect(() => {
    const { offset, height, end } = place.current;
    const wanted = end - (height - bars - 16);
    if (bars > 0 && wanted > offset) ref.current?.scrollTo({ y: wanted, animated: true });
  }, [bars]);
  return {
    ref,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      place.current.height = layout.height;
    },
    onScroll: ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      place.current.offset = contentOffset.y;
    },
    onContentSizeChange: (_width: number, height: number) => {
      place.current.end = height - below;
    },
  };
};
