import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { LoaderArc } from './LoaderArc';
import { Colors } from './theme';
import { View, type ViewProps } from './View';

export interface LoaderArcProps {
  color: ColorValue;
  style?: StyleProp<ViewStyle>;
}

interface LoaderProps extends ViewProps {
  /** The arc's size and place. */
  loaderStyle?: StyleProp<ViewStyle>;
  color?: ColorValue;
}

/** The kit's spinner, in a box that takes all properties of `View`. */
export const Loader = ({ loaderStyle, color = Colors.BLUE_BLUE_1, ...box }: LoaderProps) => (
  <View accessible role="progressbar" aria-label="Loading" {...box}>
    <LoaderArc color={color} style={loaderStyle} />
  </View>
);
