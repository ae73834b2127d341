import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands where the stars and the text of a review are about to. */
export const ReviewFormShimmer = () => (
  <View animate ph={16} testID="review-loading">
    <ShimmerBlock w={120} h={21} mt={60} mb={36} as="center" />
    <View row jc="center">
      {[1, 2, 3, 4, 5].map((star) => (
        <View key={star} ph={6} pv={4}>
          <Picture name="black_star" width={44} />
        </View>
      ))}
    </View>
    <ShimmerBlock w={96} h={18} mt={19} mb={35} as="center" />
    <ShimmerBlock h={136} br={12} />
  </View>
);
