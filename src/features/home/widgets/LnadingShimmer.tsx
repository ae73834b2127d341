import { Colors, Device, View } from '@/ui/UiKit';

/** Stands for Home's content while the player's place is being found out. */
export const LnadingShimmer = () => (
  <View testID="home-loading" f={1} ph={16} pt={22} style={styles.page}>
    <Block height={48} round={24} />
    <Block height={157} round={16} />
    <Block height={134} round={16} />
    <Block height={26} width={Device.width / 2} />
    <Block height={169} />
    <Block height={20} width={Device.width * 0.6} />
  </View>
);

const Block = ({ height, width, round = 8 }: { height: number; width?: number; round?: number }) => (
  <View h={height} w={width} br={round} bg={Colors.DARK_GREY} />
);

const styles = { page: { gap: 16, overflow: 'hidden' } } as const;
