import { Colors, Device, View } from '@/ui/UiKit';

/** Stands where venue cards are loading. */
export const VenueCardShimmer = ({ cards = 2 }: { cards?: number }) => (
  <View testID="venues-loading">
    {Array.from({ length: cards }, (_, card) => (
      <View key={card} mh={16} mb={52}>
        <View h={200} br={10} bg={Colors.DARK_GREY} mb={20} />
        {[0.6, 0.38, 0.3].map((share) => (
          <View key={share} w={Device.width * share} h={20} br={4} mb={12} bg={Colors.DARK_GREY} />
        ))}
      </View>
    ))}
  </View>
);
