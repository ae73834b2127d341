import Svg, { Path } from 'react-native-svg';
import { View } from './UiKit';

/** Parts the chips of a card from its words. The drawing is wider than any card, which cuts it off. */
export const DashedLine = () => (
  <View h={1} mv={14}>
    <Svg width="100%" height={1}>
      <Path d="M0 .5H1000" stroke="#3A3E45" strokeWidth={1} strokeDasharray="4 4" />
    </Svg>
  </View>
);
