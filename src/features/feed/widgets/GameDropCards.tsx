import type { GameCollection } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useDeviceWidth } from '@/ui/Device';
import { Strip } from '@/ui/Strip';
import { Colors, Image, View } from '@/ui/UiKit';

/** The game drops, each as a wide picture. */
export const GameDropCards = ({ data }: { data: GameCollection[] }) => {
  const { width, height } = sizeFor(data.length, useDeviceWidth());
  return (
    <Strip
      items={data}
      keyOf={({ _id }) => _id}
      itemWidth={width}
      renderItem={(collection, at) => (
        <View
          w={width}
          h={height}
          br={14}
          bg={Colors.DARK_GREY}
          ao={0.9}
          onPress={() => push('GameDrop', { collection })}
          testID={`game drop ${collection._id}`}
          // What it is called stands only in the picture.
          aria-label={`Game drop ${at + 1}`}
          style={{ overflow: 'hidden' }}
        >
          <Image uri={collection.outside_image} resizeMode="cover" style={{ width, height }} />
        </View>
      )}
    />
  );
};

const sizeFor = (count: number, deviceWidth: number) => {
  const whole = deviceWidth - 32;
  const width = count === 1 ? whole : Math.min(whole, deviceWidth > 390 ? 359 : 340);
  // On a narrow phone the picture would lose its edges.
  return { width, height: Math.min(156, Math.round(0.45 * width)) };
};

export const gameDropCardHeight = (count: number, deviceWidth: number) => sizeFor(count, deviceWidth).height;
