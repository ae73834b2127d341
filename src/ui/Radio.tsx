import { StyleSheet, View } from 'react-native';

/** The mark of a choice. The row around it takes the press. */
export const Radio = ({ checked = false }: { checked?: boolean }) => (
  <View style={[radioStyles.ring, checked && radioStyles.checked]}>
    {checked && <View style={radioStyles.dot} />}
  </View>
);

export const radioStyles = StyleSheet.create({
  ring: {
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12.5,
    borderColor: '#2E3336',
  },
  checked: { borderColor: '#2B69D6' },
  dot: { width: 12, height: 12, borderRadius: 11, backgroundColor: '#2B69D6' },
});
