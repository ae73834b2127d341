import { StatusBar } from 'react-native';
import { venueLink } from '@/domain/shareLinks';
import { useReturnAfterSignIn } from '@/features/onboarding/useReturnAfterSignIn';
import { back, useParams } from '@/platform/navigation';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useOwnVenue } from './useOwnVenue';
import { VenuePage } from './widgets/VenuePage';
import { EarlyBack, VenuePageShimmer } from './widgets/VenuePageShimmer';

/** The page of one venue for one sport, where every booking starts. */
const VenueScreen = () => {
  const route = useParams('VenueScreen');
  const { page, failure, retry, claim } = useOwnVenue(route);
  useReturnAfterSignIn(venueLink(route.sport, route.venue_id));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      {!page && !failure && <VenuePageShimmer />}
      {page && <VenuePage {...page} claim={claim} />}
      {failure && (
        <View f={1} jc="center">
          <LoadFailed message={failure} onRetry={retry} />
        </View>
      )}
      {!page && <EarlyBack onPress={() => back()} />}
    </View>
  );
};

export default VenueScreen;
