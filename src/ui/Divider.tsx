import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** A line across the full width of its parent. */
export const Divider = ({ styles }: { styles?: StyleProp<ViewStyle> }) => (
  <View style={[dividerStyles.divider, styles]} />
);

export const dividerStyles = StyleSheet.create({
  divider: { width: '100%', height: 1, backgroundColor: '#272A2E' },
});
