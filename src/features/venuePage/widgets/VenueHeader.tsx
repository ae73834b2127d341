import { StyleSheet } from 'react-native';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { FavouriteHeart } from '@/features/venues/widgets/FavouriteHeart';
import { useAppDispatch } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { loadImage } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { openReviews } from '../reviewActions';
import { averageRating } from '../reviewRules';
import { ratingCount } from '../rules';
import { VenueOfferStrip } from './VenueOfferStrip';

interface VenueHeaderProps {
  venue: Venue;
  onOffer: (offer: Offer | Coupon) => void;
}

/** What the venue is: its name, sport, rating and offers. */
export const VenueHeader = ({ venue: item, onOffer }: VenueHeaderProps) => {
  const dispatch = useAppDispatch();
  const { type, venue, ratings_and_reviews } = item;
  const isRated = (ratings_and_reviews?.rating ?? 0) > 0;
  return (
    <View mt={24} mb={28} style={{ gap: 24 }}>
      <View ph={16}>
        <View row style={{ gap: 16 }}>
          <View f={1}>
            <Text role="heading" style={styles.name}>
              {venue.name}
            </Text>
            <Text numberOfLines={1} mt={4} style={styles.text}>
              {venue.area}
            </Text>
          </View>
          <FavouriteHeart venue={item} testID="favouriteButton" ground={Colors.DARK_GREY} />
        </View>
        <View row ai="center" mt={16} style={{ gap: 8 }}>
          <Picture name={loadImage(type)} width={18} />
          <Text style={styles.sport}>{capitalizeFirstLetter(type)}</Text>
          <View w={4} h={4} br={2} mh={4} bg={Colors.WHITE_WHITE_3} />
          <View
            row
            ai="center"
            hitSlop={12}
            disabled={!isRated}
            onPress={() => dispatch(openReviews(item))}
            testID="rating"
            style={{ gap: 5 }}
          >
            <Text style={styles.rating}>{averageRating(item, 11)}</Text>
            <Picture name="star-light-green" width={16} />
            <Text style={styles.text}>{ratingCount(item)}</Text>
          </View>
        </View>
      </View>
      <VenueOfferStrip venue={item} onPress={onOffer} />
    </View>
  );
};

const styles = StyleSheet.create({
  name: { fontFamily: 'Nexa-ExtraBold', fontSize: 25, lineHeight: 32, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_2_5 },
  sport: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  rating: { fontFamily: 'Nexa-TextBold', fontSize: 17, lineHeight: 22, color: '#7DB36B' },
});
