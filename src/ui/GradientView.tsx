import { LinearGradient, type LinearGradientPoint } from 'expo-linear-gradient';
import type { StyleProp, ViewStyle } from 'react-native';
import { atAngle, type Gradient, type GradientStops } from './gradient';
import { View, type ViewProps } from './View';

interface GradientViewProps extends Omit<ViewProps, 'children'> {
  gc?: Gradient;
  /** Where along the gradient each colour stands. */
  gl?: GradientStops;
  angle?: number;
  /** In place of the angle: where it starts and ends, as parts of the box. */
  gStart?: LinearGradientPoint;
  gEnd?: LinearGradientPoint;
  /** The gradient's own style. */
  gs?: StyleProp<ViewStyle>;
}

/** Waits for a use. A box that holds one gradient and nothing else: without further properties a blue glow that fades downwards. */
export const GradientView = ({
  gc = ['rgba(8, 56, 146, 0.94)', 'rgba(6, 36, 92, 0.44)', 'rgba(12, 12, 13, 0)'],
  gl = [0.11, 0.55, 0.81],
  angle = 177.5,
  gStart = atAngle(angle).start,
  gEnd = atAngle(angle).end,
  gs = { height: 123 },
  ...box
}: GradientViewProps) => (
  <View {...box}>
    <LinearGradient colors={gc} locations={gl} start={gStart} end={gEnd} style={gs} />
  </View>
);
