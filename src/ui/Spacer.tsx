import type { StyleProp, ViewStyle } from 'react-native';
import { View } from './View';

interface SpacerProps {
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** Room beside other things, as high as they are, or else below them. */
export const Spacer = ({ width, height, style }: SpacerProps) => {
  if (width) return <View w={width} h="100%" style={style} />;
  return height ? <View w="100%" h={height} style={style} /> : null;
};
