import { Colors, Device, View } from './UiKit';

type SearchShimmerProps = {
  /** A title's bar stands above the rows. */
  type?: boolean;
  /** Wider apart. */
  toggle?: boolean;
};

/** Stands where a list of players is loading. */
export const SearchShimmer = ({ type, toggle }: SearchShimmerProps) => (
  <View testID="players-loading">
    {type && <Bar share={0.4} height={18} below={28} />}
    {[46, 44, 44].map((size, index) => (
      <View key={index} row ai="center" mb={toggle ? 40 : 36}>
        <View w={size} h={size} br={size / 2} bg={Colors.DARK_GREY} mr={14} />
        <View>
          <Bar share={0.4} height={20} below={8} />
          <Bar share={0.3} height={18} />
        </View>
      </View>
    ))}
  </View>
);

const Bar = ({ share, height, below }: { share: number; height: number; below?: number }) => (
  <View w={Device.width * share} h={height} br={4} mb={below} bg={Colors.DARK_GREY} />
);
