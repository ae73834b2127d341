import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands for a list of players that is loading; `titled` with the lines above it. */
export const PlayersShimmer = ({ titled = false }: { titled?: boolean }) => (
  <View animate ph={16} pt={24} testID="players-loading">
    {titled && (
      <View mb={32} style={{ gap: 10 }}>
        <ShimmerBlock w="70%" h={18} />
        <ShimmerBlock w="60%" h={18} />
      </View>
    )}
    {[0, 1, 2].map((row) => (
      <View row ai="center" key={row} mb={30} style={{ gap: 14 }}>
        <ShimmerBlock disc={48} />
        <View f={1} style={{ gap: 8 }}>
          <ShimmerBlock w="40%" h={18} />
          <ShimmerBlock w="25%" h={18} />
        </View>
      </View>
    ))}
  </View>
);
