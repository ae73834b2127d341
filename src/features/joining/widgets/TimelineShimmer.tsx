import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { gameListCardHeight } from './GameListCard';

/** The outline of a timeline while its games load. */
export const TimelineShimmer = () => (
  <View animate testID="games-loading">
    <ShimmerBlock w={110} h={41} br={21} as="center" mt={26} mb={52} />
    {[0, 1, 2].map((entry) => (
      <View row key={entry} pl={16} pr={16} mb={20} style={{ gap: 12 }}>
        <ShimmerBlock disc={22} />
        <View f={1}>
          <ShimmerBlock w={166} h={20} br={5} mb={14} />
          <ShimmerBlock h={gameListCardHeight} br={18} />
        </View>
      </View>
    ))}
  </View>
);
