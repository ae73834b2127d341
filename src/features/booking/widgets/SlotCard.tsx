import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Waits for a use. Stands for a list of slots while it loads: three bars, with room for a label above each. */
export const SlotCard = () => (
  <View style={{ gap: 16 }}>
    {[1, 2, 3].map((slot) => (
      <ShimmerBlock key={slot} h={40} br={20} mt={20} />
    ))}
  </View>
);
