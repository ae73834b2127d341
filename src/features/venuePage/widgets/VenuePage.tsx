import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import type { Coupon, Offer, Venue } from '@/domain/records';
import { venueLink } from '@/domain/shareLinks';
import { OfferConditions } from '@/features/booking/widgets/OfferConditions';
import { getVenueInfoInside } from '@/features/venues/actions/venuePage';
import { back, go } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { useAppDispatch } from '@/store/hooks';
import type { OpenVenue } from '@/store/slices/venue';
import { useFadeIn } from '@/ui/useFadeIn';
import { closeByVenueOpened, venueEvent } from '../events';
import { Amenities } from './Amenities';
import { BookVenue } from './BookVenue';
import { CloseByVenueStrip } from './CloseByVenueStrip';
import { GamesToJoinStrip } from './GamesToJoinStrip';
import { ReviewsList } from './ReviewsList';
import { ReviewToast } from './ReviewToast';
import { StickyBar } from './StickyBar';
import { VenueAddress } from './VenueAddress';
import { bookBarHeight } from './VenueBookButton';
import { VenueCover } from './VenueCover';
import { VenueHeader } from './VenueHeader';
import { VenueInformation } from './VenueInformation';
import { VenueRules } from './VenueRules';

interface VenuePageProps extends OpenVenue {
  /** Makes this venue the store's open one. */
  claim: () => void;
}

export const VenuePage = ({ claim, ...page }: VenuePageProps) => {
  const { venue, close_by_venues, public_venue_games } = page;
  const dispatch = useAppDispatch();
  const opacity = useFadeIn(100);
  const [scrolled] = useState(() => new Animated.Value(0));
  const [offer, setOffer] = useState<Offer | Coupon>();
  const [isOfferOpen, setOfferOpen] = useState(false);

  const shareVenue = () => {
    share(venueLink(venue.type, venue._id));
    dispatch(venueEvent('Venue - Share via', venue));
  };
  const openGallery = () => {
    go('VenueImage');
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
  const follow = Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
    useNativeDriver: Platform.OS !== 'web',
  });

  return (
    <>
      <Animated.ScrollView
        style={{ flex: 1, opacity }}
        contentContainerStyle={{ paddingBottom: bookBarHeight }}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Platform.OS === 'web' ? followWhileShown(follow) : follow}
        testID="venue-page"
      >
        <VenueCover {...controls} onPress={openGallery} />
        <VenueHeader venue={venue} onOffer={openOffer} />
        <GamesToJoinStrip games={public_venue_games} venueId={venue._id} />
        <VenueAddress venue={venue} />
        <VenueInformation venue={venue} />
        <Amenities venue={venue} />
        <VenueRules venue={venue} />
        <ReviewsList page={page} />
        <CloseByVenueStrip venues={close_by_venues} onPress={openOther} />
      </Animated.ScrollView>
      <StickyBar {...controls} />
      {venue.status && <BookVenue venue={venue} onOpen={claim} />}
      {offer && (
        <OfferConditions offer={offer} toggle={isOfferOpen} handleClose={() => setOfferOpen(false)} />
      )}
      <ReviewToast />
    </>
  );
};

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** The browser tells of the end of a scroll late: a page covered by then has no height, and seems to be at its top. */
const followWhileShown =
  (follow: ScrollHandler): ScrollHandler =>
  (event) => {
    if (event.nativeEvent.layoutMeasurement.height > 0) follow(event);
  };
