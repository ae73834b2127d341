/*
 * Draws a translucent bar with a back arrow, the venue's name and area, and optionally the
 * position among the pictures. The name takes the space that is left and is cut to one line, so a
 * long one does not push the count away.
 */
import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { back } from '@/platform/navigation';
import { BackArrow } from '@/ui/BackArrow';
import { Colors, Device, Text, View } from '@/ui/UiKit';

interface GalleryHeaderProps {
  /**
   * For "2/5" the spoken text is "Picture 2 of 5"; without a count nothing stands at the right.
   */
  venue: Venue;
  /** At the right, such as "2/5". */
  count?: string;
}

/** Over the venue's pictures. */
export const GalleryHeader = ({ venue: { venue }, count }: GalleryHeaderProps) => (
  <View row ai="center" h={Device.height * 0.12 + 10.3} pt={24} pr={16} bg="rgba(12, 13, 13, 0.75)">
    <BackArrow onPress={() => back()} />
    <Text role="heading" numberOfLines={1} style={styles.name}>
      {`${venue.name}, ${venue.area}`}
    </Text>
    {count && (
      <Text says={`Picture ${count.replace('/', ' of ')}`} style={styles.count}>
        {count}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 25, color: Colors.WHITE_WHITE_1 },
  count: {
    marginLeft: 16,
    fontFamily: 'Nexa-TextBold',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_2,
  },
});
