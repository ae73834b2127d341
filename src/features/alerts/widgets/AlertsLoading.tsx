import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands where the alerts are loading. */
export const AlertsLoading = () => (
  <View animate ph={16} pt={40} testID="alerts-loading">
    {[0, 1, 2, 3].map((row) => (
      <View row key={row} mb={56} style={{ gap: 16 }}>
        <ShimmerBlock disc={30} mt={5} />
        <View f={1}>
          <ShimmerBlock disc={40} mb={14} />
          <ShimmerBlock w="90%" h={18} br={5} mb={10} />
          <ShimmerBlock w="45%" h={18} br={5} />
        </View>
      </View>
    ))}
  </View>
);
