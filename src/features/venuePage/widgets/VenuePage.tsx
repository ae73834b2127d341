import { useState } from 'react';
import { Animated } from 'react-native';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { venueLink } from '@/domain/shareLinks';
import { OfferConditions } from '@/features/booking/widgets/OfferConditions';
import { getVenueInfoInside } from '@/features/venues/actions/venuePage';
import { back, push } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { useAppDispatch } from '@/store/hooks';
import type { OwnVenue } from '@/store/slices/venue';
import { useScrolled } from '@/ui/FloatingBar';
import { useFadeIn } from '@/ui/useFadeIn';
import { closeByVenueOpened, venueEvent } from '../events';
import { venueRoute } from '../rules';
import { AmenitiesSection } from './AmenitiesSection';
import { BookVenue } from './BookVenue';
import { CloseByVenueStrip } from './CloseByVenueStrip';
import { GamesToJoinStrip } from './GamesToJoinStrip';
import { MissingPart } from './MissingPart';
import { ReviewsList } from './ReviewsList';
import { ReviewToast } from './ReviewToast';
import { StickyBar } from './StickyBar';
import { VenueAddress } from './VenueAddress';
import { bookBarHeight } from './VenueBookButton';
import { VenueCover } from './VenueCover';
import { VenueHeader } from './VenueHeader';
import { VenueInfoSection } from './VenueInfoSection';
import { VenueRules } from './VenueRules';

interface VenuePageProps extends OwnVenue {
  venue: Venue;
  load: () => void;
}

export const VenuePage = ({ venue, near, games, isLoading, load }: VenuePageProps) => {
  const dispatch = useAppDispatch();
  const opacity = useFadeIn(100);
  const { scrolled, onScroll } = useScrolled();
  const [offer, setOffer] = useState<Offer | Coupon>();
  const [isOfferOpen, setOfferOpen] = useState(false);

  const shareVenue = () => {
    share(venueLink(venue.type, venue._id));
    dispatch(venueEvent('Venue - Share via', venue));
  };
  const openGallery = () => {
    push('VenueImage', venueRoute(venue));
    dispatch(venueEvent('Venue - Open Gallery', venue));
  };
  const openOffer = (entry: Offer | Coupon) => {
    setOffer(entry);
    setOfferOpen(true);
    const { special_offer } = entry;
    const name = 'name' in entry ? entry.name : undefined;
    dispatch(venueEvent('Venue - Offer Click', venue, { 'Offer Name': name, 'Offer Type': special_offer }));
  };
  const openOther = (other: Venue) => {
    dispatch(getVenueInfoInside(other));
    dispatch(closeByVenueOpened(other, venue));
  };

  const controls = { venue, scrolled, onBack: () => back(), onShare: shareVenue };

  return (
    <>
      <Animated.ScrollView
        style={{ flex: 1, opacity }}
        contentContainerStyle={{ paddingBottom: bookBarHeight }}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        testID="venue-page"
      >
        <VenueCover {...controls} onPress={openGallery} />
        <VenueHeader venue={venue} onOffer={openOffer} />
        {games ? (
          <GamesToJoinStrip games={games} venueId={venue._id} />
        ) : (
          <MissingPart
            heading="Games to join"
            message="These games could not be loaded."
            isLoading={isLoading}
            onRetry={load}
          />
        )}
        <VenueAddress venue={venue} />
        <VenueInfoSection venue={venue} />
        <AmenitiesSection venue={venue} />
        <VenueRules venue={venue} />
        {near ? (
          <>
            <ReviewsList venue={venue} near={near} />
            <CloseByVenueStrip venues={near.close_by_venue} onPress={openOther} />
          </>
        ) : (
          <MissingPart
            heading="Reviews and other venues"
            message="They could not be loaded."
            isLoading={isLoading}
            onRetry={load}
          />
        )}
      </Animated.ScrollView>
      <StickyBar {...controls} />
      {venue.status && <BookVenue venue={venue} />}
      {offer && (
        <OfferConditions offer={offer} toggle={isOfferOpen} handleClose={() => setOfferOpen(false)} />
      )}
      <ReviewToast venueId={venue._id} />
    </>
  );
};
