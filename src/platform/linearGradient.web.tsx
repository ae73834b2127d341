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
  const ways = sides.filter(({ isAhead }) => isAhead(from, to));
  // Where between two sides, or two corners, of the box a point lies; the colours need not begin and end there.
  const place = (point: number[]) =>
    ways.reduce((sum, { distance }) => sum + distance(point), 0) / ways.length;

  const stops = colors.map((color, index) => {
    const part = locations?.[index] ?? index / (colors.length - 1);
    return `${String(color)} ${100 * (place(from) + part * (place(to) - place(from)))}%`;
  });
  return `linear-gradient(to ${ways.map(({ name }) => name).join(' ')}, ${stops.join(', ')})`;
};

interface Side {
  name: string;
  /** Whether the colours run towards it. */
  isAhead: (from: number[], to: number[]) => boolean;
  /** From the side across, as a part of the box. */
  distance: (point: number[]) => number;
}

const sides: Side[] = [
  { name: 'bottom', isAhead: (from, to) => to[1] > from[1], distance: ([, y]) => y },
  { name: 'top', isAhead: (from, to) => to[1] < from[1], distance: ([, y]) => 1 - y },
  { name: 'right', isAhead: (from, to) => to[0] > from[0], distance: ([x]) => x },
  { name: 'left', isAhead: (from, to) => to[0] < from[0], distance: ([x]) => 1 - x },
];

/** Without it the first colour would show again under the lower border. */
const wholeBox = { backgroundOrigin: 'border-box' };
