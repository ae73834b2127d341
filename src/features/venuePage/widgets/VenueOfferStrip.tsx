import { StyleSheet } from 'react-native';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { isCoupon } from '@/features/booking/offerTerms';
import { Picture } from '@/ui/Picture';
import { getMinhourImage } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { offerLines, offersAndCoupons } from '../rules';

interface VenueOfferStripProps {
  venue: Venue;
  onPress: (offer: Offer | Coupon) => void;
}

/** A venue's offers and coupons, side by side. */
export const VenueOfferStrip = ({ venue, onPress }: VenueOfferStripProps) => {
  const entries = offersAndCoupons(venue);
  if (entries.length === 0) return null;
  return (
    <View scroll horizontal cStyle={styles.strip}>
      {entries.map((entry) => {
        const { badge, icon, ground } = lookOf(entry);
        const [title, subtitle] = offerLines(entry);
        return (
          <View
            key={entry._id}
            row
            ai="center"
            onPress={() => onPress(entry)}
            testID={title}
            style={styles.card}
          >
            {badge && <Picture name={badge} height={cardHeight - 2} />}
            <View center w={38} h={38} br={19} ml={14} bg={ground}>
              <Picture name={icon} width={20} />
            </View>
            <View ml={12} mr={18}>
              <Text style={styles.title}>{title}</Text>
              <Text style={styles.subtitle}>{subtitle}</Text>
            </View>
          </View>
        );
      })}
    </View>
  );
};

const lookOf = (entry: Offer | Coupon) => {
  if (isCoupon(entry)) return { icon: 'coupon-discount-card', ground: 'rgba(17, 39, 35, 1)' };
  if (entry.special_offer)
    return { badge: 'for_you_offer', icon: 'special-offer', ground: 'rgba(255, 190, 67, 0.16)' };
  const badge = entry.minhours > 1 ? getMinhourImage(entry.minhours) : undefined;
  return { badge, icon: 'Offer', ground: '#131E31' };
};

const cardHeight = 68;

const styles = StyleSheet.create({
  strip: { paddingHorizontal: 16, gap: 12 },
  card: {
    height: cardHeight,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    backgroundColor: '#131416',
    overflow: 'hidden',
  },
  title: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  subtitle: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});
