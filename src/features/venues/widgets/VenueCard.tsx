import type { Venue } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import { useDeviceWidth } from '@/ui/Device';
import { useWasReadable } from '@/ui/flight';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';
import { type ListPlace, listedVenueOpened } from '../events';
import { ratingText } from '../rules';
import { CourtChips } from './CourtChips';
import { CoverPictures } from './CoverPictures';
import { DiscountLine, discountLineHeight } from './DiscountLine';
import { FavouriteHeart } from './FavouriteHeart';

type VenueCardProps = {
  item: Venue;
  clickVenue: (venue: Venue) => void;
  /** The list's place, for the analytics. */
  from?: ListPlace;
};

/** A venue in a list that scrolls down. In a row that scrolls sideways it is a `VenueTile`. */
export const VenueCard = ({ item, clickVenue, from }: VenueCardProps) => {
  const dispatch = useAppDispatch();
  const { venue, configuration, distance, ad } = item;
  const wasReadable = useWasReadable();
  const pictures = [venue.venue_cover_picture ?? []].flat();
  const width = useDeviceWidth() - 2 * sideMargin;
  const name = `venuesaroundyou - ${venue.name}-${venue.area}`.toLowerCase();

  const open = () => {
    clickVenue(item);
    dispatch(listedVenueOpened(item, from));
  };

  return (
    <View h={venueCardHeight(item)} mh={sideMargin}>
      <View onPress={open} testID={name} ao={0.9}>
        <View h={pictureHeight} style={styles.pictures}>
          <Image uri={pictures[0] ?? ''} resizeMode="cover" style={[styles.first, { width }]} />
          {wasReadable && pictures.length > 1 && (
            <CoverPictures pictures={pictures} width={width} height={pictureHeight} />
          )}
          {ad && (
            <View style={styles.ad}>
              <Text style={styles.adText}>Ad</Text>
            </View>
          )}
        </View>
        <View row style={styles.name}>
          <Text numberOfLines={1} f={1} mr={12} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            {venue.name}
          </Text>
          <Picture name="star" width={17} label="Rating" />
          <Text style={styles.rating}>{ratingText(item)}</Text>
        </View>
        <View row style={styles.facts}>
          <Text numberOfLines={1} style={[styles.fact, styles.area]}>
            {venue.area.trim()}
          </Text>
          {distance !== undefined && <Text style={styles.fact}>{`  •  ${distance} km`}</Text>}
          {configuration.avg_price !== undefined && (
            <Text style={styles.fact}>{`  •  ₹${configuration.avg_price} /hr`}</Text>
          )}
        </View>
        {wasReadable && <CourtChips venue={item} withSport />}
      </View>
      {wasReadable && (
        <>
          <DiscountLine venue={item} />
          <View style={styles.heart}>
            <FavouriteHeart venue={item} />
          </View>
        </>
      )}
    </View>
  );
};

const sideMargin = 16;
const pictureHeight = 200;
const textHeight = 116;
const spaceBelow = 52;

/** Lists place their cards by it, without measuring. */
export const venueCardHeight = (venue: Venue) =>
  pictureHeight + textHeight + discountLineHeight(venue) + spaceBelow;

const styles = {
  pictures: { borderRadius: 10, overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
  first: { position: 'absolute', height: pictureHeight },
  ad: {
    position: 'absolute',
    top: 14,
    left: 12,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'rgba(43, 46, 51, 0.85)',
  },
  adText: { fontFamily: 'Nexa-TextBold', fontSize: 11, lineHeight: 15, color: Colors.WHITE_WHITE_1 },
  heart: { position: 'absolute', top: 10, right: 10 },
  name: { height: 27, marginTop: 18, alignItems: 'center' },
  rating: {
    marginLeft: 5,
    fontFamily: 'Nexa-TextBold',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_1,
  },
  facts: { height: 22, marginTop: 5, marginBottom: 14, alignItems: 'center' },
  fact: {
    flexShrink: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 22,
    color: Colors.WHITE_2_5,
  },
  area: { flexShrink: 1 },
} as const;
