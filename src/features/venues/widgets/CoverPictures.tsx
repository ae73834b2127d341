import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView } from 'react-native';
import { Image, View } from '@/ui/UiKit';

type CoverPicturesProps = {
  pictures: string[];
  width: number;
  height: number;
  /** The picture to begin with. */
  start?: number;
  onPress?: () => void;
  /** Told which picture is on show; whoever follows draws something in place of the dots. */
  onShow?: (index: number) => void;
  /** Drawn over each picture. */
  overlay?: ReactNode;
};

/** Pictures to swipe through. Only those next to the one on show are fetched, and none before the first swipe. */
export const CoverPictures = ({
  pictures,
  width,
  height,
  start = 0,
  onPress,
  onShow,
  overlay,
}: CoverPicturesProps) => {
  const [active, setActive] = useState(start);
  const [isTouched, setTouched] = useState(start > 0);
  const pager = useRef<ScrollView>(null);

  useLayoutEffect(() => {
    if (active > 0) pager.current?.scrollTo({ x: active * width, animated: false });
  }, [width]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // Under another screen the browser gives it no width, and it seems to be back at the first picture.
    if (layoutMeasurement.width === 0) return;
    setTouched(true);
    const index = Math.round(contentOffset.x / width);
    if (index === active || !pictures[index]) return;
    setActive(index);
    onShow?.(index);
  };

  return (
    <>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        scrollEnabled={pictures.length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={follow}
        // On a card they adorn what is pressed: the Tab key would stop there once more, at nothing.
        {...(Platform.OS === 'web' && !onShow && { tabIndex: -1 })}
      >
        {pictures.map((picture, index) => (
          <View
            key={index}
            w={width}
            h={height}
            ao={1}
            onPress={onPress}
            testID={onPress && `picture ${index + 1}`}
            aria-label={onPress && `Picture ${index + 1}`}
          >
            {Math.abs(index - active) <= (isTouched ? 1 : 0) && (
              <>
                <Image uri={picture} resizeMode="cover" style={{ width, height }} />
                {picture && overlay}
              </>
            )}
          </View>
        ))}
      </ScrollView>
      {pictures.length > 1 && !onShow && (
        <View row style={styles.dots} pointerEvents="none">
          {pictures.map((_, index) => (
            <View key={index} style={[styles.dot, index === active && styles.activeDot]} />
          ))}
        </View>
      )}
    </>
  );
};

const styles = {
  dots: { position: 'absolute', bottom: 12, alignSelf: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(225, 226, 229, 0.6)' },
  activeDot: { backgroundColor: '#fff' },
} as const;
