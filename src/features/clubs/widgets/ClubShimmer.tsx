import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Device, View } from '@/ui/UiKit';

/** Stands where a club is loading. */
export const ClubShimmer = () => (
  <View f={1} ai="center" pt={20} testID="club-loading" style={{ gap: 16 }}>
    <ShimmerBlock disc={108} />
    {[0.5, 0.35, 0.7, 0.6].map((part) => (
      <ShimmerBlock key={part} w={Device.width * part} h={18} />
    ))}
  </View>
);
