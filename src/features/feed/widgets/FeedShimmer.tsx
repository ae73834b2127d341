import { LineComponent } from '@/ui/LineComponent';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for the Games tab while it loads. */
export const FeedShimmer = () => (
  <View animate f={1} testID="games-loading" style={{ overflow: 'hidden' }}>
    <ShimmerBlock h={46} br={23} mh={16} mt={20} mb={36} />
    <ShimmerBlock h={133} br={8} mh={16} mb={64} />
    <View row mh={16} mb={20} style={{ gap: 8 }}>
      <ShimmerBlock w={23} h={30} br={2} />
      <ShimmerBlock w={158} h={30} br={2} />
    </View>
    <ShimmerBlock h={133} br={8} mh={16} mb={64} />
    <ShimmerBlock w={250} h={30} br={2} mh={16} mb={28} />
    <GameShimmer />
  </View>
);

/** Waits for a use. The tab in fewer strokes: two titles with a card each. */
export const NewLumoShimmer = () => (
  <View animate f={1} testID="games-loading" style={{ overflow: 'hidden' }}>
    <ShimmerBlock w="60%" h={30} mh={16} mt={76} />
    <ShimmerBlock h={168} br={10} mh={16} mv={24} />
    <ShimmerBlock w="60%" h={20} mh={16} mb={10} />
    <ShimmerBlock w="60%" h={20} mh={16} mb={76} />
    <ShimmerBlock w="60%" h={30} mh={16} />
    <ShimmerBlock h={168} br={10} mh={16} mv={24} />
  </View>
);

/** Waits for a use. One game between two lines, as a game drop lists it. */
export const ShimmerFeedGameDrop = () => (
  <View animate testID="drop-loading" style={{ gap: 32 }}>
    <LineComponent />
    <GameShimmer />
    <LineComponent />
  </View>
);

/** The outline of one game's card. */
export const GameShimmer = ({ height = 308 }: { height?: number }) => (
  <View mh={16}>
    <View row style={{ gap: 12 }}>
      <ShimmerBlock disc={44} />
      <View f={1} style={{ gap: 8 }}>
        <ShimmerBlock w={113} h={18} br={2} />
        <ShimmerBlock w="84%" h={18} br={2} />
      </View>
    </View>
    <ShimmerBlock h={height} br={10} mv={24} />
  </View>
);
