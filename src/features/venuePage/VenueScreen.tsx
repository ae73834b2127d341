import { StatusBar } from 'react-native';
import { venueLink } from '@/domain/shareLinks';
import { useReturnAfterSignIn } from '@/features/onboarding/useReturnAfterSignIn';
import { loadGamesAt } from '@/features/venues/actions/venuePage';
import { useOwnVenue } from '@/features/venues/useOwnVenue';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { VenuePage } from './widgets/VenuePage';
import { EarlyBack, VenuePageShimmer } from './widgets/VenuePageShimmer';

/** The page of one venue for one sport, where every booking starts. */
const VenueScreen = () => {
  const route = useParams('VenueScreen');
  const { load, ...own } = useOwnVenue(route);
  const { venue, failure, isLoading } = own;
  const dispatch = useAppDispatch();
  // Who comes back may have joined one of them, or a day has passed.
  useLoadInView(() => (venue && !isLoading ? dispatch(loadGamesAt(venue._id, route.venue_id)) : undefined));
  // Whatever word stands for the sport, the link leads to the venue.
  useReturnAfterSignIn(venueLink(route.sport ?? 'any', route.venue_id));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      {venue ? (
        <VenuePage {...own} venue={venue} load={load} />
      ) : (
        <>
          {failure ? <LoadFailed message={failure} onRetry={load} /> : <VenuePageShimmer />}
          <EarlyBack onPress={() => back()} />
        </>
      )}
    </View>
  );
};

export default VenueScreen;
