import type { Offer, VenueType } from '@/domain/records';
import { offerLines } from '@/features/venuePage/rules';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { offersInOrder } from '../rules';
import { cardHeight, OfferCard, offerStrip } from './OfferCard';

interface OfferStripProps {
  data: Offer[];
  /** The chosen kind of court. */
  category: VenueType;
  /** The offer that holds for what is picked, or 0. */
  offer_index: string | 0;
  handlePress: (offer: Offer) => void;
}

/** The offers of the day. */
export const OfferStrip = ({ data, category, offer_index, handlePress }: OfferStripProps) => (
  <View scroll horizontal cStyle={offerStrip}>
    {offersInOrder(data, offer_index).map((offer) => (
      <OfferCard
        key={offer._id}
        entry={offer}
        lines={offerLines(offer)}
        onPress={() => handlePress(offer)}
        showsHours
        isApplied={offer._id === offer_index}
        isDim={Boolean(offer.set_format_status) && offer.format !== category}
      />
    ))}
  </View>
);

export const OfferShimmer = () => <ShimmerBlock mh={16} h={cardHeight} br={12} />;
