import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { Offer, VenueType } from '@/domain/records';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { offerLines } from '../offerTerms';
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

interface OfferRoomProps {
  isOpen: boolean;
  /** Between the parts of the page. */
  gap: number;
  children: ReactNode;
}

/** The place of the offers in a page: what lies below glides when they come and go. */
export const OfferRoom = ({ isOpen, gap, children }: OfferRoomProps) => {
  const [room] = useState(() => new Animated.Value(Number(isOpen)));
  useEffect(() => {
    // It can't move a height.
    Animated.timing(room, { toValue: Number(isOpen), duration: 200, useNativeDriver: false }).start();
  }, [isOpen]);
  const between = (closed: number, open: number) =>
    room.interpolate({ inputRange: [0, 1], outputRange: [closed, open] });
  return (
    <Animated.View
      style={{ height: between(0, cardHeight), marginTop: between(-gap, 0), overflow: 'hidden' }}
    >
      {isOpen && children}
    </Animated.View>
  );
};

export const OfferShimmer = () => <ShimmerBlock mh={16} h={cardHeight} br={12} />;
