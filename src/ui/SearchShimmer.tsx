import { Device } from './Device';
import { ShimmerBlock } from './ShimmerBlock';
import { View } from './View';

interface SearchShimmerProps {
  /** A title's bar stands above the rows. */
  type?: boolean;
  /** Wider apart. */
  toggle?: boolean;
}

/** Stands where a list of players is loading. */
export const SearchShimmer = ({ type, toggle }: SearchShimmerProps) => (
  <View testID="players-loading">
    {type && <ShimmerBlock w={Device.width * 0.4} h={18} mb={28} />}
    {[46, 44, 44].map((size, index) => (
      <View key={index} row ai="center" mb={toggle ? 40 : 36}>
        <ShimmerBlock disc={size} mr={14} />
        <View>
          <ShimmerBlock w={Device.width * 0.4} h={20} mb={8} />
          <ShimmerBlock w={Device.width * 0.3} h={18} />
        </View>
      </View>
    ))}
  </View>
);
