import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Device, View } from '@/ui/UiKit';

/** Stands where venue cards are loading. */
export const VenueCardShimmer = () => (
  <View testID="venues-loading">
    {[1, 2].map((card) => (
      <View key={card} mh={16} mb={52}>
        <ShimmerBlock h={200} br={10} mb={20} />
        {[0.6, 0.38, 0.3].map((share) => (
          <ShimmerBlock key={share} w={Device.width * share} h={20} mb={12} />
        ))}
      </View>
    ))}
  </View>
);
