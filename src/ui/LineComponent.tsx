import { type StyleProp, View, type ViewStyle } from 'react-native';

/** A line as wide as its parent lets it stretch: margins count. */
export const LineComponent = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ height: 1, backgroundColor: '#272A2E' }, style]} />
);
