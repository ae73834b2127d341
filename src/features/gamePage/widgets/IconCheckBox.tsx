import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { SwitchComponent } from '@/ui/SwitchComponent';
import { Colors, Text, View } from '@/ui/UiKit';

interface IconCheckBoxProps {
  icon: string;
  text: string;
  value: boolean;
  onChange: () => void;
  /** Whenever it changes, the switch returns to what `value` says. */
  reset?: unknown;
}

/** A card with a switch, which waits for `value` to change: a question may come first. */
export const IconCheckBox = ({ icon, text, value, onChange, reset }: IconCheckBoxProps) => (
  <LinearGradient colors={['#27292D', '#191A1C']} locations={[0, 0.05]} style={styles.card}>
    <Picture name={icon} width={22} />
    <View f={1}>
      <Text style={styles.text}>{text}</Text>
    </View>
    <SwitchComponent type value={value} onChange={onChange} toggleVisible={reset} label={text} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderRadius: 10,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
