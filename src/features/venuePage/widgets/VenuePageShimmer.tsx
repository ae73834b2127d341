import { CoverControl } from '@/ui/CoverControl';
import { asWayBack } from '@/ui/lastPress';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { useTopRow } from '@/ui/useTopRow';
import { coverHeight } from './VenueCover';

/** The outline of a venue's page while the venue loads. */
export const VenuePageShimmer = () => (
  <View animate testID="venue-loading">
    <ShimmerBlock h={coverHeight} br={0} />
    <View row jc="space-between" mt={28} mh={16}>
      <ShimmerBlock w="62%" h={28} br={6} />
      <ShimmerBlock disc={36} />
    </View>
    {(['34%', '52%'] as const).map((width) => (
      <ShimmerBlock key={width} w={width} h={20} br={5} mt={16} mh={16} />
    ))}
  </View>
);

/** The way back while there is no cover yet to hold it. */
export const EarlyBack = ({ onPress }: { onPress: () => void }) => (
  <View style={{ position: 'absolute', left: 16, top: useTopRow() }}>
    <CoverControl icon="back-button" onPress={asWayBack(onPress)} testID="back" label="Back" />
  </View>
);
