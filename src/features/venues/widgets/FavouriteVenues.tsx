import type { FavouriteVenue, Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Strip } from '@/ui/Strip';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';

type FavouriteVenuesProps = {
  favourites: FavouriteVenue[];
  onPress: (venue: Venue) => void;
};

export const FavouriteVenues = ({ favourites, onPress }: FavouriteVenuesProps) => (
  <View>
    <View row ai="center" ph={16} mb={16}>
      <Picture name="heart" width={22} />
      <Text role="heading" ml={8} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
        Your Favourites
      </Text>
    </View>
    <Strip
      items={favourites}
      keyOf={({ venue }) => venue._id}
      itemWidth={116}
      renderItem={({ venue }) => (
        <View
          w={116}
          onPress={() => onPress(venue)}
          testID={`favvenues - ${venue.venue.name}-${venue.venue.area}`.toLowerCase()}
        >
          <Image uri={venue.venue.venue_display_picture} resizeMode="cover" style={styles.picture} />
          <Text numberOfLines={1} mt={10} c={Colors.WHITE_WHITE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
            {venue.venue.name}
          </Text>
          <Text numberOfLines={1} mt={2} fs={13} c={Colors.WHITE_2_5}>
            {venue.venue.area}
          </Text>
        </View>
      )}
    />
  </View>
);

const styles = { picture: { width: 116, height: 111, borderRadius: 8, backgroundColor: '#000' } } as const;
