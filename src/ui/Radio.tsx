import { StyleSheet, View } from 'react-native';
import { Colors } from './theme';

interface RadioProps {
  checked?: boolean;
  /** While it is checked. */
  color?: string;
}

/** The mark of a choice. The row around it takes the press. */
export const Radio = ({ checked = false, color = '#2B69D6' }: RadioProps) => (
  <View style={[radioStyles.ring, checked && { borderColor: color }]}>
    {checked && <View style={[radioStyles.dot, { backgroundColor: color }]} />}
  </View>
);

const radioStyles = StyleSheet.create({
  ring: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12.5,
    borderColor: Colors.ICON_COLORS_ICON_DARK_BLUE,
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
