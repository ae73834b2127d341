import type { Coupon, Offer, Venue } from '@/domain/records';
import { offerLines } from '@/features/booking/offerTerms';
import { OfferCard, offerStrip } from '@/features/booking/widgets/OfferCard';
import { View } from '@/ui/UiKit';
import { offersAndCoupons } from '../rules';

interface VenueOfferStripProps {
  venue: Venue;
  onPress: (offer: Offer | Coupon) => void;
}

/** A venue's offers and coupons, side by side. */
export const VenueOfferStrip = ({ venue, onPress }: VenueOfferStripProps) => {
  const entries = offersAndCoupons(venue);
  if (entries.length === 0) return null;
  return (
    <View scroll horizontal cStyle={offerStrip}>
      {entries.map((entry) => (
        <OfferCard key={entry._id} entry={entry} lines={offerLines(entry)} onPress={() => onPress(entry)} />
      ))}
    </View>
  );
};
