import type { LatLong } from '@/domain/records';
import { nameOfPosition } from '@/features/places/foundPlaces';
import { usePlace } from '@/features/places/usePlace';
import { commonMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useSessionStart } from './useSessionStart';
import { HomeContent } from './widgets/HomeContent';
import { HomeFrame } from './widgets/HomeFrame';
import { HomeJoinGames } from './widgets/HomeJoinGames';

/**
 * Waits for a use. The earlier Home, which no tab shows: it names places by the place search, and has games to join.
 */
const OldHomeScreen = () => {
  const dispatch = useAppDispatch();
  const saved = useAppSelector(({ loginReducer }) => loginReducer.user.location);
  const games = useAppSelector(({ gameReducer }) => gameReducer.gamesData);
  useSessionStart();

  const nameOf = ([lat, lng]: LatLong) => {
    const event = saved ? 'GEO Code More Than 10Kms' : 'GEO Code No Last Saved Location';
    const { lat: old_lat = '', lng: old_lng = '' } = saved ?? {};
    dispatch(commonMixPanelEvent(event, { lat, lng, old_lat, old_lng }));
    return dispatch(nameOfPosition([lat, lng]));
  };

  return (
    <HomeFrame isEarlierHome place={usePlace({ distance: 10, nameOf })}>
      <HomeContent usualSports={['football', 'badminton', 'basketball', 'cricket']}>
        <HomeJoinGames data={games} />
      </HomeContent>
    </HomeFrame>
  );
};

export default OldHomeScreen;
