import { StyleSheet } from 'react-native';
import type { GameCollection } from '@/domain/records';
import { CoverControl } from '@/features/venuePage/widgets/CoverControl';
import { back } from '@/platform/navigation';
import { Device, Image, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

/** The picture at the top of a game drop. */
export const DropPicture = ({ collection }: { collection: GameCollection }) => {
  const picture = collection.inside_image || null;
  const size = { width: Device.width, height: dropPictureHeight() };
  return (
    <View style={[size, { overflow: 'hidden' }]}>
      {/* Where the screen is too wide for the picture, its colours go on beside it. */}
      <Image uri={picture} resizeMode="cover" blurRadius={40} style={StyleSheet.absoluteFill} />
      <Image uri={picture} style={size} />
      <BackOnPicture />
    </View>
  );
};

export const BackOnPicture = () => {
  const { top } = useInsets();
  return (
    <View absolute style={{ top: Math.max(top + 8, 24), left: 16 }}>
      <CoverControl icon="back-button-new" onPress={() => back()} testID="back" />
    </View>
  );
};

export const dropPictureHeight = () => Device.height * 0.506;
