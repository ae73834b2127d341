import type { GameCollection } from '@/domain/records';
import { push } from '@/platform/navigation';
import { Strip } from '@/ui/Strip';
import { Colors, Device, Image, View } from '@/ui/UiKit';

/** The game drops, each as a wide picture. */
export const GameDropCards = ({ data }: { data: GameCollection[] }) => {
  const isNarrow = Device.width <= 390;
  const width = data.length === 1 ? Device.width - 32 : isNarrow ? 340 : 359;
  return (
    <Strip
      items={data}
      keyOf={({ _id }) => _id}
      itemWidth={width}
      renderItem={(collection) => (
        <View
          w={width}
          h={gameDropCardHeight}
          br={14}
          bg={Colors.DARK_GREY}
          ao={0.9}
          onPress={() => push('GameDrop', { collection })}
          testID={`game drop ${collection._id}`}
          style={{ overflow: 'hidden' }}
        >
          <Image
            uri={collection.outside_image}
            resizeMode="cover"
            style={{ width, height: gameDropCardHeight }}
          />
        </View>
      )}
    />
  );
};

export const gameDropCardHeight = 156;
