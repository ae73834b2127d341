import Svg, { Line } from 'react-native-svg';

/** Parts the chips of a card from its words. */
export const DashedLine = () => (
  <Svg width="100%" height={1} style={{ marginVertical: 14 }}>
    <Line x1="0" y1="0.5" x2="100%" y2="0.5" stroke="#2F3235" strokeWidth={1} strokeDasharray="4 4" />
  </Svg>
);
