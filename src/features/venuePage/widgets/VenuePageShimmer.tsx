import { Colors, View } from '@/ui/UiKit';
import { useTopRow } from '../useTopRow';
import { CoverControl } from './CoverControl';
import { coverHeight } from './VenueCover';

/** The outline of a venue's page while the venue loads. */
export const VenuePageShimmer = ({ onBack }: { onBack: () => void }) => {
  const top = useTopRow();
  return (
    <View animate testID="venue-loading">
      <View h={coverHeight} pt={top} ph={16} bg={Colors.DARK_GREY}>
        <CoverControl icon="back-button" onPress={onBack} testID="back" />
      </View>
      <View row jc="space-between" mt={28} mh={16}>
        <View w="62%" h={28} br={6} bg={Colors.DARK_GREY} />
        <View w={36} h={36} br={18} bg={Colors.DARK_GREY} />
      </View>
      {(['34%', '52%'] as const).map((width) => (
        <View key={width} w={width} h={20} br={5} mt={16} mh={16} bg={Colors.DARK_GREY} />
      ))}
    </View>
  );
};
