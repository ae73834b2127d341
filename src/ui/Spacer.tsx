import type { StyleProp, ViewStyle } from 'react-native';
import { styleAtoms } from './styleAtoms';
import { View } from './View';

interface SpacerProps {
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** Waits for a use. Room beside other things, as high as they are, or else below them. */
export const Spacer = ({ width, height, style }: SpacerProps) => {
  if (width) return <View w={width} style={[styleAtoms.h.hp100, style]} />;
  return height ? <View h={height} style={[styleAtoms.w.wp100, style]} /> : null;
};
