import { venueLink } from '@/domain/shareLinks';
import { getVenueInfoInside } from '@/features/venues/actions/venuePage';
import { back, go, push } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Colors, View } from '@/ui/UiKit';
import { CloseByVenueStrip } from './widgets/CloseByVenueStrip';
import { bookBarHeight, VenueBookButton } from './widgets/VenueBookButton';
import { VenueCover } from './widgets/VenueCover';
import { EarlyBack, VenuePageShimmer } from './widgets/VenuePageShimmer';

/** The short form of a venue's page, for the venue that is open in the store. */
const OtherVenueScreen = () => {
  const dispatch = useAppDispatch();
  const { venue, isLoading, close_by_venues } = useAppSelector(({ venueReducer }) => venueReducer);
  const leave = () => back();

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      {!venue._id ? (
        <>
          <VenuePageShimmer />
          <EarlyBack onPress={leave} />
        </>
      ) : (
        <View scroll f={1} cStyle={{ gap: 38, paddingBottom: bookBarHeight }}>
          <VenueCover
            venue={venue}
            onBack={leave}
            onShare={() => share(venueLink(venue.type, venue._id))}
            onPress={() => go('VenueImage')}
          />
          <CloseByVenueStrip
            venues={close_by_venues}
            onPress={(other) => dispatch(getVenueInfoInside(other))}
          />
        </View>
      )}
      {!isLoading && <VenueBookButton onPress={() => push('Bookings')} />}
    </View>
  );
};

export default OtherVenueScreen;
