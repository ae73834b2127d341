import { ScrollView, StyleSheet } from 'react-native';
import { go } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { getCities, pickPlace, placeOfArea, placeOfCity, selectedCity } from './areas';
import { pickCurrentPlace } from './currentPlace';
import { reverseGeoCoding } from './requests';
import { usePick } from './usePick';
import { PickerFrame } from './widgets/PickerFrame';
import { PlaceListTitle, PlaceRow, PlacesShimmer } from './widgets/PlaceRow';

/** Where the player picks the place that venues and games are shown for. */
const LocationOutOfBoundsScreen = () => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, pick } = usePick();
  const { isLoading, loadFailure, load } = useCities();
  const { active_cities, popular_areas } = useAppSelector(({ locationReducer }) => locationReducer);
  const place = useAppSelector(({ userReducer }) => userReducer.user_location);
  const isOutside = useAppSelector(({ gameReducer }) => gameReducer.out_of_bounds);

  // Those held may still be of the city before.
  const areas = isOutside ? [] : popular_areas.filter(({ cityId }) => cityId._id === place.cityId);
  const isOwn = (city: string) => !isOutside && city.toLowerCase() === place.city?.toLowerCase();
  const cities = active_cities.filter(({ city }) => !isOwn(city));

  const searchAreas = () => {
    dispatch(selectedCity(place));
    go('Location');
  };

  const lists = () => {
    if (isLoading) return <PlacesShimmer />;
    if (loadFailure) return <LoadFailed message={loadFailure} onRetry={load} />;
    return (
      <>
        {areas.length > 0 && <PlaceListTitle text={`Popular areas in ${place.city}`} />}
        {areas.map((area) => (
          <PlaceRow
            key={area._id}
            name={area.locality_name}
            onPress={() => pick(() => dispatch(pickPlace(placeOfArea(area))))}
          />
        ))}
        {areas.length > 0 && (
          <View testID="See more" style={styles.more} onPress={searchAreas}>
            <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
              See more
            </Text>
          </View>
        )}
        {cities.length > 0 && <PlaceListTitle text="Cities we operate in" />}
        {cities.map((city) => (
          <PlaceRow
            key={city._id}
            name={city.city}
            icon="city"
            hasArrow
            onPress={() => pick(() => dispatch(pickPlace(placeOfCity(city), { isArea: false })))}
          />
        ))}
      </>
    );
  };

  return (
    <PickerFrame title="Set location" isBusy={isBusy} failure={failure}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.current}>
          <PlaceRow
            name="Use Current Location"
            icon="gps"
            hasArrow
            onPress={() => pick(() => dispatch(pickCurrentPlace(reverseGeoCoding)))}
          />
        </View>
        {lists()}
      </ScrollView>
    </PickerFrame>
  );
};

/** What was loaded before shows at once, and is loaded anew. */
const useCities = () => {
  const dispatch = useAppDispatch();
  const isEmpty = useAppSelector(({ locationReducer }) => locationReducer.active_cities.length === 0);
  const { isLoading, failure, load } = useLoad(() => dispatch(getCities()));
  return { isLoading: isEmpty && isLoading, loadFailure: isEmpty ? failure : '', load };
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 24, paddingBottom: 48 },
  current: {
    marginHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.SEPERATOR_SEPERATOR,
    borderRadius: 16,
    backgroundColor: '#121418',
  },
  more: { alignSelf: 'flex-start', marginLeft: 50, padding: 16 },
});

export default LocationOutOfBoundsScreen;
