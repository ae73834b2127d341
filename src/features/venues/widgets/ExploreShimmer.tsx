import { Colors, View } from '@/ui/UiKit';

/** Stands where the Venues tab is loading. */
export const ExploreShimmer = () => (
  <View animate testID="explore-loading" style={styles.page}>
    <Block width="100%" height={48} round={24} />
    <Blocks width={128} height={140} />
    <Block width="60%" height={26} round={6} />
    <Blocks width={313} height={195} />
  </View>
);

const Blocks = ({ width, height }: { width: number; height: number }) => (
  <View row style={{ gap: 16 }}>
    {[1, 2, 3].map((block) => (
      <Block key={block} width={width} height={height} round={8} />
    ))}
  </View>
);

const Block = ({ width, height, round }: { width: number | `${number}%`; height: number; round: number }) => (
  <View w={width} h={height} br={round} bg={Colors.DARK_GREY} />
);

const styles = {
  page: { flex: 1, paddingTop: 20, paddingHorizontal: 16, gap: 28, overflow: 'hidden' },
} as const;
