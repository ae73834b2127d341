import { StyleSheet } from 'react-native';
import { Colors, Text, View } from '@/ui/UiKit';

interface AccountFieldProps {
  label: string;
  text: string;
  muted?: boolean;
  /** Opens the screen that changes it. */
  onPress?: () => void;
}

/** One thing that the app knows about the player. */
export const AccountField = ({ label, text, muted, onPress }: AccountFieldProps) => (
  <View>
    <Text style={accountLabel}>{label}</Text>
    <View onPress={onPress} testID={label} style={styles.box}>
      <Text fs={16} lh={22} c={muted ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1}>
        {text}
      </Text>
    </View>
  </View>
);

export const accountLabel = {
  marginBottom: 10,
  fontFamily: 'Nexa-Bold',
  fontSize: 13,
  lineHeight: 18,
  letterSpacing: 0.6,
  color: Colors.WHITE_WHITE_3,
} as const;

const styles = StyleSheet.create({
  box: {
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 16,
    borderRadius: 12,
    backgroundColor: '#141619',
  },
});
