import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { VenueCollection } from '@/domain/records';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { useDeviceWidth } from '@/ui/Device';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';

export const CollectionCover = ({ collection }: { collection: VenueCollection }) => {
  const width = useDeviceWidth();
  return (
    <View h={collectionCoverHeight(width)}>
      <Image
        uri={collection.collection_cover_pic ?? ''}
        resizeMode="cover"
        style={{ width, height: pictureHeight(width) }}
      />
      <LinearGradient
        colors={['rgba(12, 12, 13, 0)', Colors.BLACK_BG_BLACK]}
        style={[styles.fade, { top: pictureHeight(width) - 120 }]}
      />
      <BackOnPicture />
      <Text role="heading" numberOfLines={1} style={[Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1, styles.name]}>
        {collection.name}
      </Text>
    </View>
  );
};

const pictureHeight = (width: number) => width * 0.62;

/** With the room between the cover and the first venue. */
export const collectionCoverHeight = (width: number) => pictureHeight(width) + 48;

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, height: 120 },
  name: { position: 'absolute', left: 16, right: 16, bottom: 28, color: Colors.WHITE_WHITE_1 },
});
