/*
 * Lists the amenities that a venue's features grant, one row each with picture and title, in the
 * order that amenities returns them. The title is the key of a row. A venue without amenities
 * still renders the section, with no rows in it.
 */
import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { amenities } from '../facts';

/** The section "Amenities". */
export const AmenitiesSection = ({ venue }: { venue: Venue }) => (
  <PageSection heading="Amenities">
    <View style={styles.rows}>
      {amenities(venue).map(({ picture, title }) => (
        <View key={title} row ai="center" style={styles.row}>
          <Picture name={picture} width={24} />
          <Text style={styles.title}>{title}</Text>
        </View>
      ))}
    </View>
  </PageSection>
);

const styles = StyleSheet.create({
  rows: { gap: 18 },
  row: { gap: 14 },
  title: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_2 },
});
