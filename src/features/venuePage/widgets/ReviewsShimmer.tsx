import { Colors, View } from '@/ui/UiKit';

const bar = (w: number | `${number}%`, h: number, mb: number) => (
  <View w={w} h={h} mb={mb} br={4} bg={Colors.DARK_GREY} />
);

/** Stands where the reviews screen is loading. */
export const ReviewsShimmer = () => (
  <View animate ph={16} pt={24} testID="reviews-loading">
    {bar('64%', 22, 12)}
    {bar('36%', 16, 22)}
    {bar('44%', 18, 22)}
    <View h={184} mb={28} br={12} bg={Colors.DARK_GREY} />
    <View row ai="center" mb={16}>
      <View w={44} h={44} mr={12} br={22} bg={Colors.DARK_GREY} />
      <View f={1}>
        {bar('46%', 16, 8)}
        {bar('34%', 14, 0)}
      </View>
    </View>
    {bar('100%', 14, 10)}
    {bar('72%', 14, 0)}
  </View>
);
