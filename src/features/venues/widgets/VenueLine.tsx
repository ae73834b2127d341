import type { Venue } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Device, Image, Text, Typo, View } from '@/ui/UiKit';
import { ratingText } from '../rules';
import { CourtChips } from './CourtChips';
import { DiscountLine, discountLineHeight } from './DiscountLine';

type VenueLineProps = {
  venue: Venue;
  onPress: () => void;
};

/** A venue in a collection's list, with its picture beside the text. */
export const VenueLine = ({ venue: item, onPress }: VenueLineProps) => {
  const { type, venue, configuration } = item;
  return (
    <View h={venueLineHeight(item)} ph={16} onPress={onPress} testID={`${venue.name}, ${venue.area}`}>
      <View row>
        <Image uri={venue.venue_display_picture} resizeMode="cover" style={styles.picture} />
        <View f={1} ml={16}>
          <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            {venue.name}
          </Text>
          <Text numberOfLines={1} mt={2} c={Colors.WHITE_2_5} style={Typo.CARD_TEXT_NEXA_TEXT_REGULAR_15_1}>
            {venue.area}
          </Text>
          <View row ai="center" style={styles.facts}>
            <Picture name={getGreySportImage(type)} width={16} label={type} />
            <Text style={styles.fact}>•</Text>
            <Picture name="star-grey-new" width={15} label="Rating" />
            <Text numberOfLines={1} style={styles.fact}>
              {`${ratingText(item)}  •  ₹${configuration.avg_price ?? 0} /hr`}
            </Text>
          </View>
          <CourtChips venue={item} />
        </View>
      </View>
      <DiscountLine venue={item} />
    </View>
  );
};

const pictureHeight = 148;

/** Lists place their rows by it, without measuring. */
export const venueLineHeight = (venue: Venue) => pictureHeight + discountLineHeight(venue) + 46;

const styles = {
  picture: {
    // Leaves the facts their line on small phones.
    width: Device.width < 340 ? 92 : 120,
    height: pictureHeight,
    borderRadius: 8,
    backgroundColor: Colors.DARK_GREY,
  },
  facts: {
    gap: 6,
    height: 42,
    marginBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.SEPERATOR_SEPERATOR,
  },
  fact: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
} as const;
