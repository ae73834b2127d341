import { PlayerRequestLoading } from '@/ui/PlayerRequestLoading';
import { View } from '@/ui/UiKit';

/** Stands where the follow requests are about to be drawn. */
export const FollowRequestShimmer = () => (
  <View animate ph={16} pt={28} testID="requests-loading">
    <PlayerRequestLoading />
  </View>
);
