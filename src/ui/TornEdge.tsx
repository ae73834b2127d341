import Svg, { Path } from 'react-native-svg';
import { Colors } from './theme';

const teeth = 36;

/** The lower edge of a card that ends like a paper bill, right below it. */
export const TornEdge = ({ color = Colors.BLACK_CARD_BLACK }: { color?: string }) => (
  <Svg width="100%" height={8} viewBox={`0 0 ${teeth * 2} 2`} preserveAspectRatio="none">
    <Path d={`M0 0H${teeth * 2}${'l-1 2-1-2'.repeat(teeth)}Z`} fill={color} />
  </Svg>
);
