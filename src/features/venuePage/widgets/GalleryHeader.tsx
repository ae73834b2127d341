import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { back } from '@/platform/navigation';
import { HeaderBand } from '@/ui/HeaderBand';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface GalleryHeaderProps {
  venue: Venue;
  /** At the right, such as "2/5". */
  count?: string;
}

/** Over the venue's pictures, without a colour of its own. */
export const GalleryHeader = ({ venue: { venue }, count }: GalleryHeaderProps) => (
  <HeaderBand colors={plain}>
    <View onPress={() => back()} testID="back" hitSlop={12}>
      <Picture name="back-button-new" width={24} />
    </View>
    <Text role="heading" numberOfLines={1} style={styles.name}>
      {`${venue.name}, ${venue.area}`}
    </Text>
    {count && <Text style={styles.count}>{count}</Text>}
  </HeaderBand>
);

const plain = [Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK] as const;

const styles = StyleSheet.create({
  name: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 19, lineHeight: 27, color: Colors.WHITE_WHITE_1 },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
});
