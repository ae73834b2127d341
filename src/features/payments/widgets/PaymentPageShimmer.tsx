import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for the ways to pay while they are on their way. */
export const PaymentPageShimmer = () => (
  <View animate ph={16} pt={36} style={{ gap: 18 }}>
    {[3, 1, 3].map((rows, at) => (
      <View key={at} style={{ gap: 16 }} mb={12}>
        <ShimmerBlock w={130} h={18} />
        <ShimmerBlock h={rows * 62} br={16} />
      </View>
    ))}
  </View>
);
