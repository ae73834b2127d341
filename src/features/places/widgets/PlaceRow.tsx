import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface PlaceRowProps {
  name: string;
  /** In smaller letters below the name. */
  detail?: string;
  /** Name of the picture at the left. */
  icon?: string;
  /** Leads on to something. */
  hasArrow?: boolean;
  onPress: () => void;
}

export const PlaceRow = ({ name, detail, icon = 'location_grey', hasArrow, onPress }: PlaceRowProps) => (
  <View row ai="center" style={styles.row} testID={name} onPress={onPress}>
    <View center style={styles.icon}>
      <Picture name={icon} width={20} />
    </View>
    <View f={1}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {detail ? (
        <Text numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      ) : null}
    </View>
    {hasArrow && <Picture name="chevron-right" width={20} />}
  </View>
);

export const PlaceListTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.title}>
    {text}
  </Text>
);

/** Stands where places are loading. */
export const PlacesShimmer = ({ rows = 4, hasTitle = true }: { rows?: number; hasTitle?: boolean }) => (
  <View testID="places-loading">
    {hasTitle && <ShimmerBlock w="40%" h={16} mh={16} mt={28} mb={12} />}
    {Array.from({ length: rows }, (_, row) => (
      <View key={row} row ai="center" style={styles.row}>
        <ShimmerBlock w={36} h={36} br={10} mr={14} />
        <ShimmerBlock w="60%" h={18} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 56, paddingHorizontal: 16, paddingVertical: 8 },
  icon: { width: 36, height: 36, marginRight: 14, borderRadius: 10, backgroundColor: '#191B1F' },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  detail: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 19, color: Colors.WHITE_WHITE_3 },
  title: { ...Typo.CAPITALS_NEXA_BOLD_13, marginTop: 28, marginBottom: 8, marginHorizontal: 16 },
});
