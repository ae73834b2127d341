import { StyleSheet } from 'react-native';
import type { RefundState } from '@/domain/refunds';
import { Picture } from '@/ui/Picture';
import { Text, View } from '@/ui/UiKit';

const looks: Record<RefundState, { word: string; icon: string; color: string }> = {
  done: { word: 'Completed', icon: 'Booked', color: '#539459' },
  under_way: { word: 'Initiated', icon: 'Pending', color: '#DEA570' },
  failed: { word: 'Failed', icon: 'cancelled', color: '#DB5A74' },
};

interface StatusChipProps {
  /** Nothing is drawn without it. */
  state?: RefundState;
  /** In place of the state's own word. */
  word?: string;
}

/** How far a refund is. */
export const StatusChip = ({ state, word }: StatusChipProps) => {
  if (!state) return null;
  const { icon, color, ...look } = looks[state];
  return (
    <View row ai="center" style={styles.chip}>
      <Text style={[styles.word, { color }]}>{word ?? look.word}</Text>
      <Picture name={icon} width={18} tint={color} />
    </View>
  );
};

const styles = StyleSheet.create({
  chip: { gap: 6 },
  word: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21 },
});
