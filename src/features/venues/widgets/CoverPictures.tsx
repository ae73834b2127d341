import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import { Image, View } from '@/ui/UiKit';

type CoverPicturesProps = {
  pictures: string[];
  width: number;
  height: number;
};

/** Pictures to swipe through. Those after the first are fetched once the player swipes. */
export const CoverPictures = ({ pictures, width, height }: CoverPicturesProps) => {
  const [active, setActive] = useState(0);
  const [isTouched, setTouched] = useState(false);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setTouched(true);
    setActive(Math.round(nativeEvent.contentOffset.x / width));
  };

  return (
    <>
      <ScrollView
        horizontal
        pagingEnabled
        scrollEnabled={pictures.length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={follow}
      >
        {pictures.map((picture, index) => (
          <View key={picture} w={width} h={height}>
            {(index === 0 || isTouched) && (
              <Image uri={picture} resizeMode="cover" style={{ width, height }} />
            )}
          </View>
        ))}
      </ScrollView>
      {pictures.length > 1 && (
        <View row style={styles.dots} pointerEvents="none">
          {pictures.map((picture, index) => (
            <View key={picture} style={[styles.dot, index === active && styles.activeDot]} />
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
