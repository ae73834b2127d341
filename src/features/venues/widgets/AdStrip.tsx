import type { Venue, VenueAd } from '@/domain/records';
import { Strip } from '@/ui/Strip';
import { Colors, Image, View } from '@/ui/UiKit';

type AdStripProps = {
  ads: VenueAd[];
  onPress: (venue: Venue) => void;
};

/** Banners of a sport's venues. */
export const AdStrip = ({ ads, onPress }: AdStripProps) => (
  <View pt={24}>
    <Strip
      items={ads}
      keyOf={({ venue: [venue] }) => venue._id}
      itemWidth={width}
      renderItem={({ image, venue: [venue] }) => (
        <View testID={`ad ${venue.venue.name}`} aria-label={venue.venue.name} onPress={() => onPress(venue)}>
          <Image uri={image} resizeMode="cover" style={styles.banner} />
        </View>
      )}
    />
  </View>
);

const width = 313;

export const adStripHeight = 255;

const styles = {
  banner: { width, height: 195, borderRadius: 6, backgroundColor: Colors.DARK_GREY },
} as const;
