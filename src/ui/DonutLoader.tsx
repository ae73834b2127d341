import Svg, { Circle } from 'react-native-svg';

interface DonutLoaderProps {
  radius?: number;
  strokeWidth?: number;
  color?: string;
  /** In percent. The ring shows what is gone, so it fills as this falls. */
  progress?: number;
}

export const DonutLoader = ({
  radius = 8,
  strokeWidth = 4,
  color = '#699C5A',
  progress = 99,
}: DonutLoaderProps) => {
  const centre = radius + strokeWidth;
  const length = 2 * Math.PI * radius;
  const ring = { cx: centre, cy: centre, r: radius, stroke: color, strokeWidth, fill: 'none' };
  return (
    <Svg width={2 * radius} height={2 * radius} viewBox={`0 0 ${2 * centre} ${2 * centre}`}>
      <Circle {...ring} strokeOpacity={0.1} />
      <Circle
        {...ring}
        strokeLinecap="round"
        strokeDasharray={length}
        strokeDashoffset={(Math.min(progress, 100) * length) / 100}
        transform={`rotate(-90 ${centre} ${centre})`}
      />
    </Svg>
  );
};
