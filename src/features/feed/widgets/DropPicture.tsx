import { StyleSheet } from 'react-native';
import type { GameCollection } from '@/domain/records';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { useDeviceWidth } from '@/ui/Device';
import { Device, Image, View } from '@/ui/UiKit';

/** The picture at the top of a game drop. */
export const DropPicture = ({ collection }: { collection: GameCollection }) => {
  const picture = collection.inside_image || null;
  const size = { width: useDeviceWidth(), height: dropPictureHeight() };
  return (
    <View style={[size, { overflow: 'hidden' }]}>
      {/* Where the screen is too wide for the picture, its colours go on beside it. */}
      <Image
        uri={picture}
        resizeMode="cover"
        blurRadius={40}
        style={[StyleSheet.absoluteFill, styles.larger]}
      />
      <Image uri={picture} style={size} />
      <BackOnPicture />
    </View>
  );
};

export const dropPictureHeight = () => Device.height * 0.506;

const styles = StyleSheet.create({
  // Blurred, its edges are half dark.
  larger: { transform: [{ scale: 1.5 }] },
});
