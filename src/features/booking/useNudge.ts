import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Brings the whole grid into view when bars come to lie over the lower end of the page. */
export const useNudge = (bars: number) => {
  const ref = useRef<ScrollView>(null);
  const place = useRef({ offset: 0, height: 0, end: 0 });
  useEffect(() => {
    const { offset, height, end } = place.current;
    const wanted = end - (height - bars - 16);
    if (bars > 0 && wanted > offset) ref.current?.scrollTo({ y: wanted, animated: true });
  }, [bars]);
  return {
    props: {
      ref,
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        place.current.height = layout.height;
      },
      onScroll: ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
        place.current.offset = contentOffset.y;
      },
    },
    setGrid: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      place.current.end = layout.y + layout.height;
    },
  };
};
