import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for Home's content while the player's place is being found out. */
export const LnadingShimmer = () => (
  <View testID="home-loading" f={1} ph={16} pt={20} style={{ gap: 16, overflow: 'hidden' }}>
    <ShimmerBlock h={46} br={23} />
    <ShimmerBlock h={157} br={16} />
    <ShimmerBlock h={134} br={16} />
    <ShimmerBlock h={26} w="50%" br={8} />
    <ShimmerBlock h={169} br={8} />
    <ShimmerBlock h={20} w="60%" br={8} />
  </View>
);
