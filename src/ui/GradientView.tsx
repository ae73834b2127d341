import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Device } from './Device';
import { atAngle, type Gradient, type GradientStops } from './gradient';
import { View, type ViewProps } from './View';

interface GradientViewProps extends Omit<ViewProps, 'children'> {
  gc?: Gradient;
  /** Where along the gradient each colour stands. */
  gl?: GradientStops;
  angle?: number;
  /** The gradient's own style. */
  gs?: StyleProp<ViewStyle>;
}

/** A box that holds one gradient and nothing else: without further properties a blue glow that fades downwards. */
export const GradientView = ({
  gc = ['rgba(8, 56, 146, 0.94)', 'rgba(6, 36, 92, 0.44)', 'rgba(12, 12, 13, 0)'],
  gl = [0.11, 0.55, 0.81],
  angle = 177.5,
  gs = { height: 123 },
  ...box
}: GradientViewProps) => {
  const { width, height } = StyleSheet.flatten(gs) ?? {};
  return (
    <View {...box}>
      <LinearGradient
        colors={gc}
        locations={gl}
        {...atAngle(angle, size(width, Device.width), size(height, 123))}
        style={gs}
      />
    </View>
  );
};

const size = (given: unknown, otherwise: number) => (typeof given === 'number' && given) || otherwise;
