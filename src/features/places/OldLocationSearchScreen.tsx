/*
 * Lets the player take the device's position, a recent search or a place found by name. Found and
 * recent places share the same rows and go through pickFoundPlace, which still has to look up
 * their position; the GPS row goes through pickCurrentPlace instead. Both run inside usePick,
 * which supplies the busy state and the failure shown by PlaceSearch.
 */
import { useEffect } from 'react';
import type { PlaceSuggestion } from '@/domain/records';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { clearLocationResults, recentSearches } from '@/store/actions/recentPlaces';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { pickCurrentPlace } from './currentPlace';
import { findPlaces, nameOfPosition, pickFoundPlace } from './foundPlaces';
import { usePick } from './usePick';
import { PlaceListTitle, PlaceRow, PlacesShimmer } from './widgets/PlaceRow';
import { PlaceSearch, PoweredBy } from './widgets/PlaceSearch';

/** The earlier picker: finds any place by its name. A live setting brings it back in place of the newer one. */
const OldLocationSearchScreen = () => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, pick } = usePick();
  const user = useUser();
  const { recent_loc_search, search_loc_loading } = useAppSelector(({ userReducer }) => userReducer);

  // Runs once for each mount, with the user id of that moment; leaving the screen clears the
  // results.
  useEffect(() => {
    dispatch(recentSearches({ user_id: user._id }));
    return () => {
      dispatch(clearLocationResults());
    };
  }, []);

  const pickCurrent = () => {
    // Sent before the pick starts, so that From holds the locality the player is leaving, not the
    // new one. The 2 below is the `near` distance in kilometres.
    dispatch(storeMixPanelEvent('Switch to current location', { From: user.location?.locality }));
    pick(() => dispatch(pickCurrentPlace((at) => dispatch(nameOfPosition(at)), 2)));
  };

  const rows = (places: PlaceSuggestion[]) =>
    places.map((place) => (
      <PlaceRow
        key={place.eLoc}
        name={place.placeName}
        detail={place.placeAddress}
        onPress={() => pick(() => dispatch(pickFoundPlace(place)))}
      />
    ));

  // Only entries with an eLoc fit these rows, since pickFoundPlace looks the place up by it. The
  // filter comes before the cut, so other entries don't use up the ten.
  const recent = recent_loc_search.filter((place) => 'eLoc' in place).slice(0, 10);

  return (
    <PlaceSearch
      title="Set location"
      placeholder="Search for area, street name... "
      isBusy={isBusy}
      failure={failure}
      search={findPlaces}
      found={(places) => (
        <>
          {rows(places)}
          <PoweredBy />
        </>
      )}
    >
      <PlaceRow name="Current Location" detail="Using GPS" icon="gps" onPress={pickCurrent} />
      {search_loc_loading && <PlacesShimmer rows={2} />}
      {recent.length > 0 && (
        <>
          <PlaceListTitle text="Recent searches" />
          {rows(recent)}
          <PoweredBy />
        </>
      )}
    </PlaceSearch>
  );
};

export default OldLocationSearchScreen;
