import type { Venue } from '@/domain/records';
import { ratingText } from '@/features/venues/rules';
import { CourtChips } from '@/features/venues/widgets/CourtChips';
import { DiscountLine } from '@/features/venues/widgets/DiscountLine';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';

interface HostingVenueCardProps {
  item: Venue;
  clickVenue: (venue: Venue) => void;
}

/** Waits for a use. A venue in a row, for lists that have no room for its large pictures. */
export const HostingVenueCard = ({ item, clickVenue }: HostingVenueCardProps) => {
  const { venue, configuration, distance = 0 } = item;
  return (
    <View mh={16} onPress={() => clickVenue(item)} testID={`host-at-${venue.name}`}>
      <View row style={{ gap: 14 }}>
        <Image uri={venue.venue_display_picture} resizeMode="cover" style={styles.picture} />
        <View f={1} jc="space-between">
          <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            {venue.name}
          </Text>
          <Text numberOfLines={1} style={styles.fact}>{`${venue.area} | ${distance} km`}</Text>
          <View row ai="center" style={{ gap: 5 }}>
            <Picture name="star" width={15} />
            <Text
              style={styles.fact}
            >{`${ratingText(item)}  •  ₹${configuration.avg_price ?? '--'} /hr`}</Text>
          </View>
          <LineComponent />
          <CourtChips venue={item} />
        </View>
      </View>
      <DiscountLine venue={item} />
    </View>
  );
};

const styles = {
  picture: { width: 120, height: 148, borderRadius: 10, backgroundColor: Colors.DARK_GREY },
  fact: { fontSize: 15, lineHeight: 21, color: Colors.WHITE_2_5 },
} as const;
