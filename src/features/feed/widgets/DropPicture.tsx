import { useState } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import type { GameCollection } from '@/domain/records';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { useDeviceWidth } from '@/ui/Device';
import { Device, Image, View } from '@/ui/UiKit';

/** The picture at the top of a game drop. Where the screen has another shape, the colours of its edges go on. */
export const DropPicture = ({ collection }: { collection: GameCollection }) => {
  const picture = collection.inside_image || null;
  const [width, height] = [useDeviceWidth(), dropPictureHeight()];
  /** Width by height. A phone fits the picture to its place, and tells of each time. */
  const [known, setKnown] = useState<number>();
  const shape = known ?? width / height;
  const isNarrow = shape < width / height;
  const size = isNarrow ? { width: height * shape, height } : { width, height: width / shape };
  const place = {
    position: 'absolute',
    left: (width - size.width) / 2,
    top: (height - size.height) / 2,
  } as const;
  return (
    <View w={width} h={height} style={{ overflow: 'hidden' }}>
      {/* What it is called stands only in the picture. */}
      <View accessible role="heading" aria-label="Game drop" style={StyleSheet.absoluteFill}>
        {(isNarrow ? sides : ends).map((drawnOut) => (
          <Image
            key={String(drawnOut.transformOrigin)}
            uri={picture}
            resizeMode="cover"
            style={[size, place, drawnOut]}
          />
        ))}
        <Image uri={picture} onload={(now) => setKnown((before) => before ?? now)} style={[size, place]} />
      </View>
      <BackOnPicture />
    </View>
  );
};

export const dropPictureHeight = () => Device.height * 0.506;

// Each begins a point inside of the picture, whose last one may be half empty.
const sides: ImageStyle[] = [
  { transformOrigin: 'left', transform: [{ translateX: 30 }, { scaleX: -30 }] },
  { transformOrigin: 'right', transform: [{ translateX: -30 }, { scaleX: -30 }] },
];
const ends: ImageStyle[] = [
  { transformOrigin: 'top', transform: [{ translateY: 30 }, { scaleY: -30 }] },
  { transformOrigin: 'bottom', transform: [{ translateY: -30 }, { scaleY: -30 }] },
];
