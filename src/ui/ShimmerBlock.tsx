import { Colors } from './theme';
import { View, type ViewProps } from './View';

interface ShimmerBlockProps extends ViewProps {
  /** Makes it round, this many units across. */
  disc?: number;
}

/** One bar, box or disc of the outline that stands where something is loading. */
export const ShimmerBlock = ({ disc, ...box }: ShimmerBlockProps) => (
  <View w={disc} h={disc} br={disc ? disc / 2 : 4} bg={Colors.DARK_GREY} {...box} />
);
