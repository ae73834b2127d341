import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** The outline of the player's refunds while they load. */
export const RefundsShimmer = () => (
  <View animate ph={16} pt={16} style={{ gap: 16 }} testID="refunds-loading">
    {[0, 1, 2].map((entry) => (
      <ShimmerBlock key={entry} h={168} br={16} />
    ))}
  </View>
);
