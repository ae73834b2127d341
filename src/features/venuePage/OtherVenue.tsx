import { venueLink } from '@/domain/shareLinks';
import { getVenueInfoInside } from '@/features/venues/actions/venuePage';
import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, push, useParams } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { CloseByVenueStrip } from './widgets/CloseByVenueStrip';
import { bookBarHeight, VenueBookButton } from './widgets/VenueBookButton';
import { VenueCover } from './widgets/VenueCover';
import { EarlyBack, VenuePageShimmer } from './widgets/VenuePageShimmer';

/** The short form of a venue's page. */
const OtherVenueScreen = () => {
  const dispatch = useAppDispatch();
  const route = useParams('OtherVenue');
  const { venue, near, failure, load } = useOwnVenue(route);
  const leave = () => back();

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      {venue ? (
        <>
          <View scroll f={1} cStyle={{ gap: 38, paddingBottom: bookBarHeight }}>
            <VenueCover
              venue={venue}
              onBack={leave}
              onShare={() => share(venueLink(venue.type, venue._id))}
              onPress={() => push('VenueImage', route)}
            />
            <CloseByVenueStrip
              venues={near?.close_by_venue ?? []}
              onPress={(other) => dispatch(getVenueInfoInside(other))}
            />
          </View>
          <VenueBookButton onPress={() => push('Bookings', route)} />
        </>
      ) : (
        <>
          {failure ? <LoadFailed message={failure} onRetry={load} /> : <VenuePageShimmer />}
          <EarlyBack onPress={leave} />
        </>
      )}
    </View>
  );
};

export default OtherVenueScreen;
