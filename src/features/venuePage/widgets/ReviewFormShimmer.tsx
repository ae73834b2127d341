import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

/** Stands where the stars and the text of a review are about to. */
export const ReviewFormShimmer = () => (
  <View animate ph={16} testID="review-loading">
    <View w={120} h={21} mt={60} mb={36} br={4} as="center" bg={Colors.DARK_GREY} />
    <View row jc="center">
      {[1, 2, 3, 4, 5].map((star) => (
        <View key={star} ph={6} pv={4}>
          <Picture name="black_star" width={44} />
        </View>
      ))}
    </View>
    <View w={96} h={18} mt={19} mb={35} br={4} as="center" bg={Colors.DARK_GREY} />
    <View h={136} br={12} bg={Colors.DARK_GREY} />
  </View>
);
