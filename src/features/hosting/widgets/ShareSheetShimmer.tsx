import { Device } from '@/ui/Device';
import { Divider } from '@/ui/Divider';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/View';

/** Stands where a share screen is loading. */
export const ShareSheetShimmer = () => (
  <View pt={32} ph={16} testID="share-loading">
    <View row jc="space-between">
      {[1, 2, 3, 4].map((target) => (
        <View key={target} ai="center">
          <ShimmerBlock disc={56} mb={10} />
          <ShimmerBlock w={72} h={16} />
        </View>
      ))}
    </View>
    <View mv={28}>
      <Divider />
    </View>
    <View row ai="center" mb={14}>
      <ShimmerBlock w={20} h={20} mr={12} />
      <ShimmerBlock w={130} h={20} />
    </View>
    <ShimmerBlock w={Device.width * 0.6} h={18} mb={8} />
    <ShimmerBlock w={Device.width * 0.4} h={18} />
    <View mv={28}>
      <Divider />
    </View>
    <ShimmerBlock h={46} br={23} />
  </View>
);
