/*
 * Lets the player pick an area of the city held as selected_city, from a search by typed words or
 * from lists of recent and popular areas. The screen starts loading both lists, which UsualAreas
 * then reads from the store. Each row, whichever list it stands in, ends in pickArea, which hands
 * a UserLocation to pickPlace and leaves progress, failure and closing to usePick.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Area, UserLocation } from '@/domain/records';
import { clearLocationResults, recentLocationSearch } from '@/store/actions/recentPlaces';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { pickPlace, placeOfArea, popularAreas } from './areas';
import { searchArea } from './requests';
import { placeName } from './rules';
import { usePick } from './usePick';
import { PlaceListTitle, PlaceRow, PlacesShimmer } from './widgets/PlaceRow';
import { PlaceSearch, PoweredBy } from './widgets/PlaceSearch';

/** Finds an area of one city by its name. */
const LocationSearchScreen = () => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, pick } = usePick();
  const city = useAppSelector(({ locationReducer }) => locationReducer.selected_city);
  // Called here rather than in UsualAreas, so that loading and clearing follow the life of the
  // screen, even if PlaceSearch takes its children away and puts them back.
  const usual = useUsualAreas();

  const pickArea = (place: UserLocation) => pick(() => dispatch(pickPlace(place)));

  // The credit needs at least six areas: five show none. The note doesn't depend on the count, so
  // it also explains an empty result.
  const found = (areas: Area[]) => (
    <>
      <AreaRows areas={areas} onPick={pickArea} />
      {areas.length > 5 && <PoweredBy />}
      <View style={styles.note}>
        <Text ul mb={4} c={Colors.WHITE_WHITE_1}>
          Note
        </Text>
        <Text c={Colors.WHITE_2_5}>Only showing areas from {city.city}.</Text>
      </View>
    </>
  );

  return (
    <PlaceSearch
      title={`Pick an area in ${city.city}`}
      placeholder={`Search for areas in ${city.city}`}
      isBusy={isBusy}
      failure={failure}
      search={(typed) => searchArea(typed, city)}
      found={found}
    >
      <UsualAreas {...usual} onPick={pickArea} />
    </PlaceSearch>
  );
};

interface Picking {
  onPick: (place: UserLocation) => void;
}

/** What the player picked before in this city, and what others like to pick. */
const UsualAreas = ({
  failure,
  load,
  onPick,
}: Picking & Pick<ReturnType<typeof useUsualAreas>, 'failure' | 'load'>) => {
  const { search_popular_areas, selected_city } = useAppSelector(({ locationReducer }) => locationReducer);
  const { recent_loc_search, search_loc_loading } = useAppSelector(({ userReducer }) => userReducer);
  // While the recent searches load, the shimmer also stands in for the popular areas and their
  // failure.
  if (search_loc_loading) return <PlacesShimmer rows={2} />;
  // Those held may still be of the city before.
  const popular = search_popular_areas.filter(({ cityId }) => cityId._id === selected_city.cityId);
  // Entries without a locality go before the cut to ten. Of 12 held with 4 such entries, 8 rows
  // remain; cutting first could leave as few as 6.
  const recent = recent_loc_search.filter((place) => 'locality' in place).slice(0, 10);
  return (
    <>
      {recent.length > 0 && <PlaceListTitle text="Recent searches" />}
      {recent.map((place) => (
        <PlaceRow key={place.locality} name={placeName(place)} onPress={() => onPick(place)} />
      ))}
      {popular.length > 0 && <PlaceListTitle text="Popular areas" />}
      <AreaRows areas={popular.slice(0, 10)} onPick={onPick} />
      {failure && popular.length === 0 ? <LoadFailed message={failure} onRetry={load} /> : null}
    </>
  );
};

const useUsualAreas = () => {
  const dispatch = useAppDispatch();
  const city = useAppSelector(({ locationReducer }) => locationReducer.selected_city);
  const user_id = useUserId();
  useEffect(
    () => () => {
      dispatch(clearLocationResults());
    },
    [],
  );
  // Only the answer of popularAreas is returned, so `failure` speaks of the popular areas alone.
  // The recent searches run beside it and show their progress through search_loc_loading.
  return useLoad(() => {
    dispatch(recentLocationSearch({ ...city, user_id }));
    return dispatch(popularAreas());
  });
};

const AreaRows = ({ areas, onPick }: Picking & { areas: Area[] }) =>
  areas.map((area) => (
    <PlaceRow key={area._id} name={area.locality_name} onPress={() => onPick(placeOfArea(area))} />
  ));

const styles = StyleSheet.create({
  note: {
    marginTop: 16,
    marginHorizontal: 16,
    padding: 14,
    borderRadius: 12,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
});

export default LocationSearchScreen;
