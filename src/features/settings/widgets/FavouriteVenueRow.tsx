import type { Venue } from '@/domain/records';
import { FavouriteHeart } from '@/features/venues/widgets/FavouriteHeart';
import { Picture } from '@/ui/Picture';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Image, Text, View } from '@/ui/UiKit';

/** A venue that the player has marked. */
export const FavouriteVenueRow = ({ venue }: { venue: Venue }) => {
  const { name, area, venue_display_picture } = venue.venue;
  return (
    <View animate row ai="center" style={{ gap: 14 }}>
      <Image uri={venue_display_picture} resizeMode="cover" style={styles.picture} />
      <View f={1}>
        <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
          {name}
        </Text>
        <View row ai="center" mt={2} style={{ gap: 6 }}>
          <Text style={styles.fact}>Venue</Text>
          <Picture name={getWhiteImageBasedOnSport(venue.type)} width={15} />
          <Text style={styles.fact}>•</Text>
          <Text numberOfLines={1} f={1} style={styles.fact}>
            {area}
          </Text>
        </View>
      </View>
      <FavouriteHeart silent venue={venue} />
    </View>
  );
};

const styles = {
  picture: { width: 44, height: 44, borderRadius: 8, backgroundColor: Colors.DARK_GREY },
  fact: { fontSize: 15, lineHeight: 20, color: Colors.WHITE_2_5 },
} as const;
