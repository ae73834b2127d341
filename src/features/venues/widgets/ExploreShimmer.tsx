import type { ExplorePart } from '@/store/slices/venue';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

/** Stands where the Venues tab is loading. */
export const ExploreShimmer = () => (
  <View animate testID="explore-loading" style={styles.page}>
    <ShimmerBlock h={46} br={23} />
    <Blocks width={128} height={140} />
    <ShimmerBlock w="60%" h={26} mt={10} mb={-6} />
    <Blocks width={313} height={195} />
  </View>
);

/** Stands for a part of the tab that is still on its way. */
export const PartShimmer = ({ part }: { part: ExplorePart }) => (
  <View animate mh={16} style={{ gap: 20, overflow: 'hidden' }}>
    {part !== 'sports' && <ShimmerBlock w="55%" h={26} />}
    <Blocks {...blocks[part]} />
  </View>
);

const blocks: Record<ExplorePart, { width: number; height: number }> = {
  sports: { width: 128, height: 140 },
  collections: { width: 313, height: 195 },
  favourites: { width: 116, height: 140 },
};

const Blocks = ({ width, height }: { width: number; height: number }) => (
  <View row style={{ gap: 16 }}>
    {[1, 2, 3].map((block) => (
      <ShimmerBlock key={block} w={width} h={height} br={8} />
    ))}
  </View>
);

const styles = {
  page: { flex: 1, paddingTop: 20, paddingHorizontal: 16, gap: 28, overflow: 'hidden' },
} as const;
