import type { Venue } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { Picture } from '@/ui/Picture';
import { loadImage } from '@/ui/sportPictures';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { ratingText } from '../rules';

type VenueTileProps = {
  venue: Venue;
  onPress: () => void;
  /** Says so when the place was paid for. */
  withAd?: boolean;
  testID?: string;
};

/** A venue in a row that scrolls sideways. */
export const VenueTile = ({ venue: item, onPress, withAd = false, testID }: VenueTileProps) => {
  const { type, venue, configuration, ad } = item;
  return (
    <View w={venueTileWidth} onPress={onPress} testID={testID ?? `${venue.name}, ${venue.area}`}>
      <View style={styles.picture}>
        <Image
          uri={venue.spotlight_picture || venue.venue_cover_picture?.[0]}
          resizeMode="cover"
          style={{ width: venueTileWidth, height: 169 }}
        />
        {withAd && ad && <Text style={styles.ad}>Ad</Text>}
        <View row style={styles.sport}>
          <Picture name={loadImage(type)} width={14} />
          <Text style={styles.sportName}>{capitalizeFirstLetter(type)}</Text>
        </View>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {venue.name}, {venue.area}
      </Text>
      <View row ai="center">
        <Picture name="star" width={15} label="Rating" />
        <Text style={styles.fact}>{` ${ratingText(item)}  •  ₹${configuration.avg_price ?? 0} /hr`}</Text>
      </View>
    </View>
  );
};

export const venueTileWidth = 262;

const styles = {
  picture: { height: 169, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
  ad: {
    position: 'absolute',
    top: 12,
    left: 12,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: 'rgba(43, 46, 51, 0.85)',
    fontFamily: 'Nexa-TextBold',
    fontSize: 11,
    lineHeight: 19,
    color: Colors.WHITE_WHITE_1,
  },
  sport: {
    position: 'absolute',
    left: 0,
    bottom: 12,
    height: 28,
    paddingLeft: 10,
    paddingRight: 12,
    borderTopRightRadius: 14,
    borderBottomRightRadius: 14,
    alignItems: 'center',
    gap: 6,
    backgroundColor: 'rgba(12, 12, 13, 0.65)',
  },
  sportName: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
  name: {
    marginTop: 14,
    marginBottom: 6,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  fact: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 20, color: Colors.WHITE_2_5 },
} as const;
