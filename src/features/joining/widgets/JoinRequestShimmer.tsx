import { PlayerRequestLoading } from '@/ui/PlayerRequestLoading';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for join requests that are loading. */
export const JoinRequestShimmer = () => (
  <View animate ph={16} pt={24} testID="requests-loading">
    <ShimmerBlock w="36%" h={26} br={6} />
    <ShimmerBlock w="82%" h={18} br={5} mt={14} mb={32} />
    <PlayerRequestLoading />
  </View>
);
