import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands where the reviews screen is loading. */
export const ReviewsPageShimmer = () => (
  <View animate ph={16} pt={24} testID="reviews-loading">
    <ShimmerBlock w="64%" h={22} mb={12} />
    <ShimmerBlock w="36%" h={16} mb={22} />
    <ShimmerBlock w="44%" h={18} mb={22} />
    <ShimmerBlock h={184} br={12} mb={28} />
    <View row ai="center" mb={16}>
      <ShimmerBlock disc={44} mr={12} />
      <View f={1}>
        <ShimmerBlock w="46%" h={16} mb={8} />
        <ShimmerBlock w="34%" h={14} />
      </View>
    </View>
    <ShimmerBlock h={14} mb={10} />
    <ShimmerBlock w="72%" h={14} />
  </View>
);
