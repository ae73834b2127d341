import type { LinearGradientPoint, LinearGradientProps } from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

/** The browser blends colours itself. The phone's library would first measure each box, and then draw it again. */
export const LinearGradient = ({ colors, locations, start, end, style, ...box }: LinearGradientProps) => (
  <View
    {...box}
    style={[
      { backgroundImage: blend(colors, locations, start ?? [0, 0], end ?? [0, 1]), ...wholeBox } as ViewStyle,
      style,
    ]}
  />
);

const blend = (
  colors: LinearGradientProps['colors'],
  locations: LinearGradientProps['locations'],
  start: LinearGradientPoint,
  end: LinearGradientPoint,
) => {
  const [from, to] = [start, end].map((point) => ('x' in point ? [point.x, point.y] : point));
  const [right, down] = [Math.sign(to[0] - from[0]), Math.sign(to[1] - from[1])];
  // Between two sides or two corners of the box; the points' places there need not be its ends.
  const sides = [down && (down > 0 ? 'bottom' : 'top'), right && (right > 0 ? 'right' : 'left')].filter(
    Boolean,
  );
  const place = ([x, y]: number[]) =>
    ((right < 0 ? 1 - x : x) * right * right + (down < 0 ? 1 - y : y) * down * down) / sides.length;
  const stops = colors.map((color, index) => {
    const part = locations?.[index] ?? index / (colors.length - 1);
    return `${String(color)} ${100 * (place(from) + part * (place(to) - place(from)))}%`;
  });
  return `linear-gradient(to ${sides.join(' ')}, ${stops.join(', ')})`;
};

/** Without it the first colour would show again under the lower border. */
const wholeBox = { backgroundOrigin: 'border-box' };
