import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import type { Routes } from '@/domain/routes';
import { venueLink } from '@/domain/shareLinks';
import { back, useParams } from '@/platform/navigation';
import { setDeeplink } from '@/store/actions/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useOwnVenue } from './useOwnVenue';
import { VenuePage } from './widgets/VenuePage';
import { EarlyBack, VenuePageShimmer } from './widgets/VenuePageShimmer';

/** The page of one venue for one sport, where every booking starts. */
const VenueScreen = () => {
  const route = useParams('VenueScreen');
  const { page, failure, retry, claim } = useOwnVenue(route);
  useReturnAfterSignIn(route);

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

/** Guests who sign in from here find the venue open again. */
const useReturnAfterSignIn = ({ sport, venue_id }: Routes['VenueScreen']) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isGuest = useAppSelector(({ loginReducer }) => !loginReducer.token);
  useEffect(() => {
    if (isFocused && isGuest) dispatch(setDeeplink({ url: venueLink(sport, venue_id) }));
  }, [isFocused, isGuest]);
};
