import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Device, View } from '@/ui/UiKit';

/** Stands where a profile is loading. */
export const ProfileShimmer = () => (
  <View animate ph={16} pt={28} testID="profile-loading">
    <View row ai="center" jc="space-between" mb={22}>
      <ShimmerBlock disc={92} />
      <ShimmerBlock w={168} h={40} br={20} />
    </View>
    {[0.5, 0.3, 0.75, 0.6].map((part) => (
      <ShimmerBlock key={part} w={Device.width * part} h={20} mb={14} />
    ))}
  </View>
);
