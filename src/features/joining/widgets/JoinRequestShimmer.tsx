import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for join requests that are loading. */
export const JoinRequestShimmer = () => (
  <View animate ph={16} pt={24} testID="requests-loading">
    <ShimmerBlock w="36%" h={26} br={6} />
    <ShimmerBlock w="82%" h={18} br={5} mt={14} mb={32} />
    {[0, 1].map((row) => (
      <View row key={row} mb={40} style={{ gap: 14 }}>
        <ShimmerBlock disc={44} />
        <View f={1}>
          <ShimmerBlock w="44%" h={18} br={5} />
          <ShimmerBlock w="30%" h={16} br={5} mt={8} mb={20} />
          <View row style={{ gap: 8 }}>
            <ShimmerBlock w={120} h={40} br={20} />
            <ShimmerBlock w={120} h={40} br={20} />
          </View>
        </View>
      </View>
    ))}
  </View>
);
