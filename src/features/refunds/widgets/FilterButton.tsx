import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Text, View } from '@/ui/UiKit';

interface FilterButtonProps {
  title: string;
  selected: boolean;
  onClick: () => void;
}

/** Narrows a list; once selected, another press takes it back. */
export const FilterButton = ({ title, selected, onClick }: FilterButtonProps) => (
  <View onPress={onClick} testID={`only ${title}`} aria-pressed={selected} hitSlop={4}>
    <LinearGradient
      colors={selected ? ['#41474D', '#191C1F'] : ['transparent', 'transparent']}
      style={[styles.chip, selected && styles.selected]}
    >
      <Text style={[styles.title, selected && styles.light]}>{title}</Text>
      {selected && <Picture name="close" width={14} />}
    </LinearGradient>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 36,
    paddingHorizontal: 16,
    gap: 8,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: '#2E3336',
  },
  selected: { borderColor: 'transparent' },
  title: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 20, color: '#A5A5A5' },
  light: { color: '#E1E2E5' },
});
