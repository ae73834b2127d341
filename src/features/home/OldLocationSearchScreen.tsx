import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { PlaceSuggestion } from '@/domain/records';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { clearLocationResults, recentSearches } from '@/store/actions/recentPlaces';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { pickCurrentPlace } from './currentPlace';
import { findPlaces, nameOfPosition, pickFoundPlace } from './foundPlaces';
import { usePick } from './usePick';
import { useSearch } from './useSearch';
import { PickerFrame } from './widgets/PickerFrame';
import { PlaceListTitle, PlaceRow, PlacesShimmer } from './widgets/PlaceRow';
import { SearchField } from './widgets/SearchField';
import { NothingFound, PoweredBy } from './widgets/SearchOutcome';

/** The earlier picker: finds any place by its name. A live setting brings it back in place of the newer one. */
const OldLocationSearchScreen = () => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, pick } = usePick();
  const { text, change, search } = useSearch(findPlaces);
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const { recent_loc_search, search_loc_loading } = useAppSelector(({ userReducer }) => userReducer);

  useEffect(() => {
    dispatch(recentSearches({ user_id: user._id }));
    return () => {
      dispatch(clearLocationResults());
    };
  }, []);

  const pickCurrent = () => {
    dispatch(storeMixPanelEvent('Switch to current location', { From: user.location?.locality }));
    pick(() => dispatch(pickCurrentPlace((at) => dispatch(nameOfPosition(at)))));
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

  const usual = () => {
    const recent = recent_loc_search.filter((place) => 'eLoc' in place).slice(0, 10);
    return (
      <>
        <PlaceRow name="Current Location" detail="Using GPS" icon="gps" onPress={pickCurrent} />
        {search_loc_loading && <PlacesShimmer rows={2} />}
        {recent.length > 0 && (
          <>
            <PlaceListTitle text="Recent searches" />
            {rows(recent)}
            <PoweredBy />
          </>
        )}
      </>
    );
  };

  const found = () => {
    if (search.state === 'idle') return usual();
    if (search.state === 'searching') return <PlacesShimmer rows={2} hasTitle={false} />;
    if (search.state === 'failed')
      return <LoadFailed message={search.message} onRetry={() => change(text)} />;
    if (search.places.length === 0) return <NothingFound text={text.trim()} />;
    return (
      <>
        {rows(search.places)}
        <PoweredBy />
      </>
    );
  };

  return (
    <PickerFrame title="Set location" isBusy={isBusy} failure={failure}>
      <SearchField text={text} placeholder="Search for area, street name... " onChange={change} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingTop: 8, paddingBottom: 48 }}
      >
        {found()}
      </ScrollView>
    </PickerFrame>
  );
};

export default OldLocationSearchScreen;
