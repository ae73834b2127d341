import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { dial } from '@/platform/dialling';
import { openDirections } from '@/platform/directions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { venueEvent } from '../events';

/** The section "Address", with the way there and the venue's phone. */
export const VenueAddress = ({ venue: item }: { venue: Venue }) => {
  const dispatch = useAppDispatch();
  const location = useAppSelector(({ userReducer }) => userReducer.location);
  const { address, contact, latLong } = item.venue;

  const showWay = () => {
    openDirections(location, latLong);
    dispatch(venueEvent('Venue - Get Directions', item));
  };
  const call = () => {
    dial(contact);
    dispatch(venueEvent('Venue - Call', item));
  };

  return (
    <PageSection heading="Address">
      <Text style={styles.address}>{address}</Text>
      <View row mt={20} style={{ gap: 12 }}>
        <View row center onPress={showWay} testID="getDirectionButton" style={styles.pill}>
          <Picture name="Location" width={18} />
          <Text style={styles.label}>Get Directions</Text>
        </View>
        {contact ? (
          <View row center onPress={call} testID="callButton" aria-label="Call" style={styles.pill}>
            <Picture name="Call" width={18} />
          </View>
        ) : null}
      </View>
    </PageSection>
  );
};

const styles = StyleSheet.create({
  address: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_2 },
  pill: {
    height: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: '#2F3235',
    backgroundColor: '#131416',
    gap: 8,
  },
  label: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});
