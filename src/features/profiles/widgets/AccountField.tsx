import { StyleSheet } from 'react-native';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface AccountFieldProps {
  label: string;
  text: string;
  muted?: boolean;
  /** Opens the screen that changes it. */
  onPress?: () => void;
  testID?: string;
}

/** One thing that the app knows about the player. */
export const AccountField = ({ label, text, muted, onPress, testID = label }: AccountFieldProps) => (
  <View>
    <Text aria-hidden={Boolean(onPress)} style={accountLabel}>
      {label}
    </Text>
    <View onPress={onPress} testID={testID} aria-label={onPress && `${label}, ${text}`} style={styles.box}>
      <Text fs={16} lh={22} c={muted ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1}>
        {text}
      </Text>
    </View>
  </View>
);

export const accountLabel = { ...Typo.CAPITALS_NEXA_BOLD_13, marginBottom: 10 };

const styles = StyleSheet.create({
  box: {
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 16,
    borderRadius: 12,
    backgroundColor: '#141619',
  },
});
